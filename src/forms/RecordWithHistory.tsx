import type { ComponentProps } from 'react'
import type { Loaded } from '../app/loaded'
import { AuditRecordTimeline } from '../ui/AuditRecordTimeline'
import { LoadFailure } from '../ui/LoadFailure'
import { RowsPage } from '../ui/RowsPage'
import { DetailRow } from '../ui/rows/DetailRow'
import { RecordView, type RecordViewProps } from './RecordView'

type Timeline = ComponentProps<typeof AuditRecordTimeline>
type Told = Omit<Timeline, 'eventLogList'>

/** What the server knows of a record's approval. */
export type Approval = Partial<Pick<Timeline, 'eventLogList' | 'task'>>

export interface RecordWithHistoryProps extends Omit<RecordViewProps, 'heading'> {
  title: string
  approval: Loaded<Approval>
  /** What is told of the approval, by the record's status; false for nothing. */
  history: (status: number, approval?: Approval) => Told | false
}

/** A record to read, below what was decided about it. They appear together, so that nothing moves. */
export function RecordWithHistory({ title, record, approval, history, ...view }: RecordWithHistoryProps) {
  return (
    <RowsPage title={title}>
      <RecordView
        {...view}
        record={approval.state === 'loading' ? approval : record}
        heading={({ status }) => {
          const told = history(Number(status), approval.value) // sometimes sent as a text
          return told && <History {...told} approval={approval} />
        }}
      />
    </RowsPage>
  )
}

const History = ({ approval, heading = '审核记录', ...told }: Told & Pick<RecordWithHistoryProps, 'approval'>) => (
  <>
    <AuditRecordTimeline {...told} heading={heading} eventLogList={approval.value?.eventLogList} />
    {approval.state === 'failed' && (
      <DetailRow label={heading} value={<LoadFailure inline onRetry={approval.ready} />} />
    )}
  </>
)
