import { loadRecord } from '../../app/useLoaded'
import { LoadedPage } from '../../forms/LoadedPage'
import { formatDateSlashes, formatDateTime } from '../../ui/dates'
import { DetailRow } from '../../ui/rows/DetailRow'
import { HtmlValue } from '../../ui/rows/HtmlValue'
import { AttachmentTile } from '../../ui/viewers/AttachmentTile'
import { FilePreview } from '../../ui/viewers/FilePreview'
import { officialDocument } from '../../ui/viewers/storedFile'
import styles from './AssocActivityDetailPage.module.css'
import { AssocParticipants } from './AssocParticipants'
import { activityStatusTag, hoursText } from './activityRules'
import { AssocActivity, activityModule } from './assocActivities'

/** An activity of the association with everybody who is invited. */
export const AssocActivityDetailPage = ({ id }: { id: string }) => (
  <LoadedPage title="活动详情" load={loadActivity} id={id}>
    {activity => (
      <>
        {activity.startTime && <Head activity={activity} />}
        <DetailRow label="创建者" value={activity.crUser} />
        <DetailRow label="活动地点" value={activity.address} />
        <DetailRow label="活动内容" value={<HtmlValue>{activity.content}</HtmlValue>} />
        <DetailRow label="活动资料">
          <AttachmentTile files={activity.attachList} />
        </DetailRow>
        <DetailRow label="活动备注" value={activity.remark} />
        <DetailRow label="活动公文" />
        {activity.documentId && <FilePreview file={officialDocument(activity.documentId)} />}
        <AssocParticipants users={activity.userList ?? []} />
      </>
    )}
  </LoadedPage>
)

const loadActivity = (id: string) => loadRecord(AssocActivity, `${activityModule}?id=${id}`)

function Head({ activity: { title, status, startTime, endTime } }: { activity: AssocActivity }) {
  const hours = hoursText(startTime, endTime)
  return (
    <header className={styles.head}>
      <h2 className={styles.title}>
        {title} {status !== 1 && status !== 5 && activityStatusTag(status)}
      </h2>
      <div className={styles.times}>
        <Moment time={startTime} />
        <div className={styles.line}>{hours && <span className={styles.hours}>{hours}</span>}</div>
        <Moment time={endTime} />
      </div>
    </header>
  )
}

const Moment = ({ time }: { time: string | null }) => (
  <div>
    <b className={styles.clock}>{formatDateTime(time, 'HH:mm')}</b>
    <span className={styles.day}>{formatDateSlashes(time)}</span>
  </div>
)
