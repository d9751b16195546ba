import { useRef } from 'react'
import { apiGet } from '../../app/requests'
import { openOverlay, openPage } from '../../app/stack'
import { RecordCard } from '../../forms/lists/RecordCard'
import { statusTabs } from '../../forms/lists/statusTabs'
import { RecordDetailPage } from '../../forms/RecordDetailPage'
import { Meeting } from '../../records/meetings'
import { Dialog, showBottomSheet } from '../../ui/dialogs'
import { periodFilter } from '../../ui/lists/filters'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { type RowAction, RowPageButton, runRowAction } from '../../ui/lists/rowActions'
import { usePagedList } from '../../ui/lists/usePagedList'
import { type StatusTable, statusTags } from '../../ui/TagChip'
import { periodOf } from '../../ui/texts'
import { MeetingLeaveSheet } from './MeetingLeaveSheet'

/** The meetings that the member is invited to, and where to say whether one comes. */
export function MyMeetingListPage() {
  const list = usePagedList({ path: '/admin/meeting/my/page', record: Meeting, query: { status: '' } })
  const reason = useRef<string | null>(null)
  const unanswered = useRef(new Set())
  const reply = async (meeting: Meeting) => {
    const answer = await openOverlay(<Dialog title="会议回复" actions={replies} />)
    if (answer === 'come') return runRowAction(list, confirmAttendance, meeting)
    if (answer === 'excuse')
      return showBottomSheet(<MeetingLeaveSheet meeting={meeting} reason={reason} unanswered={unanswered.current} />)
  }
  return (
    <ListPageScaffold
      title="我的会议"
      list={list}
      searchKey="title"
      tabs={statusTabs(statuses, [2, 3, 4])}
      filters={[periodFilter('会议时间')]}
      endMark="always"
      onOpen={({ id }) =>
        openPage(<RecordDetailPage title="会议详情" module="/admin/meeting" formCode="App_ZHBG_WDHY" id={id} />)
      }
    >
      {meeting => (
        <RecordCard
          item={meeting}
          lines={lines}
          tag={statusTag(meeting.status)}
          corner={awaitsReply(meeting) && <RowPageButton onPress={() => reply(meeting)}>回复</RowPageButton>}
        />
      )}
    </ListPageScaffold>
  )
}

const replies = [
  { text: '取消', color: 'var(--quiet-color)' },
  { text: '确认参会', answer: 'come' },
  { text: '请假', answer: 'excuse' },
]

const awaitsReply = ({ status, receiveUser }: Meeting) => status === 2 && receiveUser?.joinStatus === '10301'

const confirmAttendance: RowAction<Meeting> = {
  label: '确认参会',
  offered: awaitsReply,
  // Not the state that the meeting then has, which is 10302.
  send: ({ id }) => apiGet(`/admin/meeting/join?id=${id}&joinStatus=10320`, { repeatable: false }),
  change: (_, reply) => Meeting.read(reply.json()),
  done: '确认成功！',
}

const statuses: StatusTable = {
  2: ['待召开', 'orange'],
  3: ['正在召开', 'green'],
  4: ['已结束', 'gray'],
  5: ['已取消', 'red'],
}
const statusTag = statusTags(statuses)

const replyTag = statusTags(
  {
    10301: ['未回复', 'red'],
    10302: ['确认参会', 'green'],
    10303: ['请假待审批', 'orange'],
    10304: ['已请假', 'blue'],
  },
  { plain: true, fontSize: 24 },
)

const lines = {
  会议时间: periodOf,
  会议地点: ({ address }: Meeting) => address,
  参会状态: ({ receiveUser }: Meeting) => replyTag(receiveUser?.joinStatus),
}
