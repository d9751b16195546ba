import { CheckCircleOutline, ClockCircleOutline, EnvironmentOutline } from 'antd-mobile-icons'
import type { ReactNode } from 'react'
import { apiPost } from '../../app/requests'
import { openPage } from '../../app/stack'
import { RecordDetailPage } from '../../forms/RecordDetailPage'
import { ThemeButton } from '../../ui/buttons'
import { formatDateTime, formatDateTimeMinutes } from '../../ui/dates'
import { showBottomSheet } from '../../ui/dialogs'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { type RowAction, RowActionButton } from '../../ui/lists/rowActions'
import { usePagedList } from '../../ui/lists/usePagedList'
import { PeriodText, TitleText } from '../../ui/texts'
import styles from './AssocActivityCheckInPage.module.css'
import { AssocJoinSheet } from './AssocJoinSheet'
import { activityStatusTag, canCheckIn, canJoin } from './activityRules'
import { AssocActivity, AssocActivityUser, activityModule } from './assocActivities'

/** The association's activities that the member is invited to. */
export function AssocActivityCheckInListPage() {
  const list = usePagedList({ path: `${activityModule}/inbox/page`, record: AssocActivity })
  const join = async (activity: AssocActivity) => {
    const changed = await showBottomSheet<AssocActivity>(<AssocJoinSheet activity={activity} />, {
      dismissible: false,
    })
    if (changed) list.replace(activity, changed)
  }
  return (
    <ListPageScaffold
      title="活动打卡"
      list={list}
      searchKey="title"
      endMark="never"
      onOpen={({ id }) =>
        openPage(<RecordDetailPage title="活动详情" module={activityModule} formCode="App_ZMGZWYH_HDDK" id={id} />)
      }
    >
      {activity => (
        <>
          <div className={styles.head}>
            <TitleText>{activity.title}</TitleText>
            {activityStatusTag(activity.status)}
          </div>
          <div className={styles.body}>
            <Facts activity={activity} />
            {canJoin(activity) && <ThemeButton onPress={() => join(activity)}>参加</ThemeButton>}
            <RowActionButton action={checkIn} item={activity} />
          </div>
        </>
      )}
    </ListPageScaffold>
  )
}

const checkIn: RowAction<AssocActivity> = {
  label: '打卡',
  offered: canCheckIn,
  question: '确认打卡？',
  send: ({ id, receiveUser }) => apiPost(`${activityModule}/user/clockIn?id=${id}`, { ...receiveUser, signIn: true }),
  change: (_, reply) => ({ receiveUser: AssocActivityUser.read(reply.json()) }),
}

function Facts({ activity: { address, startTime, endTime, receiveUser } }: { activity: AssocActivity }) {
  return (
    <div className={styles.facts}>
      <Fact icon={<EnvironmentOutline />}>{address}</Fact>
      <Fact icon={<ClockCircleOutline />}>
        <PeriodText start={formatDateTimeMinutes(startTime)} end={formatDateTime(endTime, 'MM-dd HH:mm')} />
      </Fact>
      {receiveUser?.signInTime && (
        <Fact icon={<CheckCircleOutline />}>{formatDateTimeMinutes(receiveUser.signInTime)}</Fact>
      )}
    </div>
  )
}

const Fact = ({ icon, children }: { icon: ReactNode; children: ReactNode }) => (
  <div className={styles.fact}>
    {icon}
    <span>{children}</span>
  </div>
)
