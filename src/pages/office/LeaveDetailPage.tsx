import { useLoaded } from '../../app/loaded'
import { apiGet } from '../../app/requests'
import { DetailPage } from '../../forms/DetailPage'
import { AuditRecordTimeline, type EventLog } from '../../ui/AuditRecordTimeline'
import { DetailRow } from '../../ui/rows/DetailRow'
import { LeaveRows } from './LeaveRows'
import { durationOf, isCancellation, LeaveApplication, periodOf } from './leaves'

/** A leave to read. A cancellation also shows the leave that it belongs to. */
export function LeaveDetailPage({ id }: { id: string }) {
  const { leave, eventLogList } = useLoaded(loadLeave, id) ?? {}
  return (
    <DetailPage title="请假详情" loading={!leave}>
      {leave && <AuditRecordTimeline status={leave.status} eventLogList={eventLogList} />}
      {leave && (isCancellation(leave) ? <CancellationRows cancellation={leave} /> : <LeaveRows leave={leave} />)}
    </DetailPage>
  )
}

const CancellationRows = ({ cancellation }: { cancellation: LeaveApplication }) => (
  <>
    <DetailRow label="请假时间" value={periodOf(cancellation)} />
    <DetailRow label="请假时长" value={durationOf(cancellation)} />
    <DetailRow label="销假说明" value={cancellation.reason} />
    {cancellation.referLeave && <LeaveRows leave={cancellation.referLeave} heading="原请假内容" />}
  </>
)

async function loadLeave(id: string) {
  const task = (await apiGet(`/admin/leave/task?&referId=${id}`)).json<{ refer: unknown; eventLogList: EventLog[] }>()
  return { leave: LeaveApplication.read(task.refer), eventLogList: task.eventLogList }
}
