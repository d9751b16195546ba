import { getJson } from '../../app/useLoaded'
import { LoadedPage } from '../../forms/LoadedPage'
import { AuditRecordTimeline, type EventLog } from '../../ui/AuditRecordTimeline'
import { DetailRow } from '../../ui/rows/DetailRow'
import { periodOf } from '../../ui/texts'
import { LeaveRows } from './LeaveRows'
import { durationOf, isCancellation, LeaveApplication } from './leaves'

/** A leave to read. A cancellation also shows the leave that it belongs to. */
export const LeaveDetailPage = ({ id }: { id: string }) => (
  <LoadedPage title="请假详情" load={loadLeave} id={id}>
    {({ leave, eventLogList }) => (
      <>
        <AuditRecordTimeline status={leave.status} eventLogList={eventLogList} />
        {isCancellation(leave) ? <CancellationRows cancellation={leave} /> : <LeaveRows leave={leave} />}
      </>
    )}
  </LoadedPage>
)

const CancellationRows = ({ cancellation }: { cancellation: LeaveApplication }) => (
  <>
    <DetailRow label="请假时间" value={periodOf(cancellation)} />
    <DetailRow label="请假时长" value={durationOf(cancellation)} />
    <DetailRow label="销假说明" value={cancellation.reason} />
    {cancellation.referLeave && <LeaveRows leave={cancellation.referLeave} heading="原请假内容" />}
  </>
)

async function loadLeave(id: string) {
  const task = await getJson<{ refer: unknown; eventLogList: EventLog[] }>(`/admin/leave/task?&referId=${id}`)
  return { leave: LeaveApplication.read(task.refer), eventLogList: task.eventLogList }
}
