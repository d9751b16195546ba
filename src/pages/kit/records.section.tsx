/*
 * Shows cards, choices, details, timelines, menus and texts under six tabs, partly with fixed
 * examples and partly with records from the server. The cards, details and timelines all start
 * from the leaves that useLeaves asks for. The timelines need a second round of requests, one for
 * each leave they pick, and the texts load an activity of their own. Taps on menu entries and
 * buttons only show a toast.
 */
import { RightOutline } from 'antd-mobile-icons'
import { type ReactNode, useEffect, useState } from 'react'
import { apiGet } from '../../app/requests'
import { useCurrentUser } from '../../app/session'
import { showToast } from '../../app/toast'
import { useReply } from '../../app/useLoaded'
import { auditStatusTag } from '../../forms/lists/statuses'
import { workflowStatusTag } from '../../forms/lists/workflowStatusTag'
import { AuditRecordTimeline, type EventLog } from '../../ui/AuditRecordTimeline'
import { ConfirmReceiptButton, OrderDetailButton } from '../../ui/buttons'
import { formatDateSlashes, formatDateTimeMinutes, formatRelativeDateTime } from '../../ui/dates'
import { EmptyView } from '../../ui/EmptyView'
import { FlowStepBadge } from '../../ui/FlowStepBadge'
import { TextInputBox } from '../../ui/fields/TextInputBox'
import { Html } from '../../ui/Html'
import { TabbedPage } from '../../ui/lists/TabbedPage'
import { MenuItemGrid, MenuSection } from '../../ui/MenuSection'
import { OptionChip } from '../../ui/OptionChip'
import { CheckCircle, ListCheckCircle } from '../../ui/rows/CheckCircle'
import { DetailRow } from '../../ui/rows/DetailRow'
import { InfoRow } from '../../ui/rows/InfoRow'
import { OptionBox } from '../../ui/rows/OptionBox'
import { SwipeActionRow, SwipeDeleteAction } from '../../ui/rows/SwipeRow'
import { OutlinedTag, TagChip, type TagColor, TypeBadge } from '../../ui/TagChip'
import { CaptionText, TitleText } from '../../ui/texts'
import styles from './kit.module.css'

export const title = '卡片与详情'

export function Section() {
  return (
    <TabbedPage
      title={title}
      tabs={[
        { title: '卡片', content: <Cards /> },
        { title: '选择', content: <Choices /> },
        { title: '详情', content: <Details /> },
        { title: '审核', content: <Timelines /> },
        { title: '菜单', content: <Menu /> },
        { title: '正文', content: <Texts /> },
      ]}
    />
  )
}

interface Leave {
  id: string
  reason: string
  username: string
  startTime: string
  upTime: string
  status: number
}

/**
 * Undefined as long as there is no reply, so callers reach into it with a question mark. The path
 * asks for twelve leaves at most, and what the tabs show is picked from these.
 */
const useLeaves = () => useReply<{ list: Leave[] }>('/admin/leave/page?limit=12&offset=0').value?.list

/**
 * The first leave can be swiped to delete, and the second to the sixth offer three actions.
 * Slicing copes with short lists: with one leave the second group is empty, and before the reply
 * neither group is drawn. Deleting resolves at once and sends nothing, so the leave stays in the
 * loaded list.
 */
function Cards() {
  const leaves = useLeaves()
  const actions = ['打标签', '置顶', '删除'].map(label => ({ label, onPress: () => showToast(label) }))
  return (
    <>
      {leaves?.slice(0, 1).map(leave => (
        <SwipeDeleteAction key={leave.id} onDelete={async () => {}}>
          <LeaveCard leave={leave} />
        </SwipeDeleteAction>
      ))}
      {leaves?.slice(1, 6).map(leave => (
        <SwipeActionRow key={leave.id} actions={actions}>
          <LeaveCard leave={leave} />
        </SwipeActionRow>
      ))}
      <div className={styles.card}>
        <div className={styles.line}>
          <TagChip plain color="red" fontSize={30}>
            置顶
          </TagChip>
          <TitleText lines={1}>全省组织工作会议的通知已经发布，请各市委会认真组织学习</TitleText>
          {workflowStatusTag('succ', '上报审核')}
        </div>
        <CaptionText>
          活动类型：社会服务
          <OutlinedTag>义诊活动</OutlinedTag>
          <OutlinedTag>调研</OutlinedTag>
        </CaptionText>
        <div className={styles.line}>
          {(['red', 'orange', 'green', 'gray', 'black', 'blue'] satisfies TagColor[]).map(color => (
            <TagChip key={color} color={color}>
              通过
            </TagChip>
          ))}
        </div>
      </div>
      <EmptyView />
    </>
  )
}

/**
 * Status 0 puts a badge where the other statuses show upTime as a relative time. A leave with
 * status 2, for example, gets the time and no badge.
 */
function LeaveCard({ leave }: { leave: Leave }) {
  return (
    <div className={styles.card}>
      <div className={styles.line}>
        <TitleText>{leave.reason}</TitleText>
        {auditStatusTag(leave.status)}
      </div>
      <CaptionText>请假时间：{formatDateTimeMinutes(leave.startTime)}</CaptionText>
      <div className={styles.line}>
        <CaptionText color="var(--hint-color)">申请人：{leave.username}</CaptionText>
        {leave.status === 0 ? (
          <TypeBadge>提交</TypeBadge>
        ) : (
          <CaptionText>{formatRelativeDateTime(leave.upTime)}</CaptionText>
        )}
      </div>
    </div>
  )
}

/**
 * The first three circles share one state, and the small one shows its opposite. It therefore has
 * to turn its value round before storing it: when it reports true, ticked becomes false and the
 * other two are cleared.
 */
function Choices() {
  const [ticked, setTicked] = useState(true)
  // Shared by the boxes and the chips, which both offer 通过, so that choice is marked in both
  // groups. Choosing 上报审核 marks a chip and leaves no box selected.
  const [chosen, setChosen] = useState('通过')
  return (
    <>
      <Group>
        <CheckCircle ticked={ticked} onChange={setTicked} />
        <CheckCircle size={32} ticked={!ticked} onChange={value => setTicked(!value)} />
      </Group>
      <Group>
        <ListCheckCircle ticked={ticked} onChange={setTicked}>
          林晓雯
        </ListCheckCircle>
      </Group>
      <Group>
        <ListCheckCircle readOnly ticked onChange={() => showToast('不可更改')}>
          周敏
        </ListCheckCircle>
      </Group>
      <Group>
        {['通过', '不通过', '社会服务与民主监督专题活动成果报送'].map(text => (
          <OptionBox key={text} text={text} selected={text === chosen} onTap={() => setChosen(text)} />
        ))}
      </Group>
      <Group>
        {['通过', '上报审核', '完善待报'].map(label => (
          <OptionChip key={label} label={label} selected={label === chosen} onTap={() => setChosen(label)} />
        ))}
      </Group>
      <Group>
        <OrderDetailButton onPress={() => showToast('查看详情')} />
        <ConfirmReceiptButton onPress={() => showToast('确认收货')} />
      </Group>
    </>
  )
}

const Group = ({ children }: { children: ReactNode }) => <div className={styles.buttons}>{children}</div>

function Details() {
  const user = useCurrentUser()
  // Undefined before the reply and for an empty list. The rows are drawn all the same, with an
  // undefined name and date.
  const leave = useLeaves()?.[0]
  return (
    <>
      <InfoRow label="姓名" value={user.realname} onTap={() => showToast('姓名')} />
      <InfoRow label="所属组织" value={user.dept?.deptName ?? null} />
      <DetailRow label="申请人" value={leave?.username} />
      <DetailRow label="请假时间" value={formatDateSlashes(leave?.startTime)} />
      <DetailRow
        label="请假事由"
        value="赴结对帮扶村开展义诊活动，途经三个乡镇，并顺路将向村小学捐赠的图书、文具和体育用品一并送达"
      />
      <DetailRow label="附件" />
      <DetailRow label="请假时长">
        <TextInputBox value="3" onChange={() => {}} />
      </DetailRow>
      <div className={styles.flow}>
        <FlowStepBadge step={1}>提交请假申请</FlowStepBadge>
        <RightOutline />
        <FlowStepBadge step={2}>处长审核</FlowStepBadge>
        <RightOutline />
        <FlowStepBadge step={3}>秘书长审核</FlowStepBadge>
      </div>
    </>
  )
}

/**
 * The answer for one leave: the leave itself, what happened to it, and its task, which can be
 * null.
 */
interface LeaveTask {
  refer: Leave
  eventLogList: EventLog[]
  task: { name: string } | null
}

/** One leave of every status. */
function Timelines() {
  const leaves = useLeaves()
  // Starts empty, so the tab shows nothing until the second round of requests is through.
  const [tasks, setTasks] = useState<LeaveTask[]>([])
  // Runs first without leaves, when no example is found and the list of tasks stays empty, and
  // again when the leaves arrive.
  useEffect(() => {
    // Takes the first leave of each status, in the order in which the timelines are to stand. A
    // status that no leave has yields an empty array, which flatMap drops: with leaves of status 0
    // and 2 only, two examples remain, 2 before 0.
    const examples = [2, 3, 1, 0].flatMap(status => leaves?.find(leave => leave.status === status) ?? [])
    const load = async ({ id }: Leave) => (await apiGet(`/admin/leave/task?referId=${id}`)).json<LeaveTask>()
    // Promise.all keeps the order of the examples, whichever reply comes first, and sets the tasks
    // once, when all have arrived. A single failed request leaves them as they were.
    Promise.all(examples.map(load)).then(setTasks)
  }, [leaves])
  return tasks.map(({ refer, eventLogList, task }) => (
    <div key={refer.id} className={styles.apart}>
      <AuditRecordTimeline status={refer.status} eventLogList={eventLogList} task={task} />
    </div>
  ))
}

/**
 * Covers the optional parts too: one entry has no icon, one has a long name, and the second
 * section has no title.
 */
function Menu() {
  return (
    <div className={styles.menu}>
      <MenuSection title="会议管理">
        <MenuItemGrid name="我的会议" icon="meeting" onTap={() => showToast('我的会议')} />
        <MenuItemGrid name="创建会议" onTap={() => showToast('创建会议')} />
        <MenuItemGrid name="请假待办" icon="bell" onTap={() => showToast('请假待办')} />
        <MenuItemGrid name="社会服务与民主监督专题活动" icon="book" onTap={() => showToast('专题活动')} />
      </MenuSection>
      <MenuSection>
        <MenuItemGrid name="积分商城" icon="gift" onTap={() => showToast('积分商城')} />
      </MenuSection>
    </div>
  )
}

function Texts() {
  // Both the rendered article and the input below read this state, so typing changes the article
  // at once.
  const [html, setHtml] = useState('')
  // Has no dependencies, so that editing the text does not load it again and overwrite the edit.
  useEffect(() => {
    const path = '/admin/special/activity/page?limit=1&offset=0'
    // An empty list of activities gives an empty text instead of an error.
    apiGet(path).then(reply => setHtml(reply.json<{ list: { content: string }[] }>().list[0]?.content ?? ''))
  }, [])
  return (
    <div className={styles.panel}>
      <article>
        <Html>{html}</Html>
      </article>
      <TextInputBox label="HTML" maxLines={8} value={html} onChange={setHtml} />
    </div>
  )
}
