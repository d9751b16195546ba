import type { ComponentProps } from 'react'
import { useReply } from '../app/loaded'
import { AuditRecordTimeline } from '../ui/AuditRecordTimeline'
import { DetailPage } from './DetailPage'
import { RecordView, type RecordViewProps } from './RecordView'
import type { RecordValues } from './recordText'

interface RecordDetailPageProps extends Omit<RecordViewProps, 'record' | 'children'> {
  title: string
  /** The address that the records are loaded from. */
  module: string
  id: string | null
}

/** One record to read. */
export function RecordDetailPage({ title, module, id, ...view }: RecordDetailPageProps) {
  return (
    <DetailPage title={title}>
      <RecordView {...view} record={useReply(`${module}?id=${id}`)} />
    </DetailPage>
  )
}

interface SubmittedRecordPageProps extends Omit<RecordDetailPageProps, 'extraRows' | 'extraRowsIndex'> {
  /** What was submitted, in the words of the sentence that tells how it fared. */
  subject?: string
  /** Also tells which step is in progress. */
  showTask?: boolean
}

/** A record as whoever sent it in reads it: first comes how far its approval is. */
export function SubmittedRecordPage({ title, module, id, formCode, subject, showTask }: SubmittedRecordPageProps) {
  const record = useReply<RecordValues & { status: number | null }>(`${module}?id=${id}`)
  const approval = useReply<Approval>(`${module}/task?referId=${id}`)
  return (
    <DetailPage title={title}>
      <RecordView
        formCode={formCode}
        record={approval === undefined ? undefined : record}
        extraRows={
          record &&
          approval && (
            <AuditRecordTimeline
              status={record.status}
              eventLogList={approval.eventLogList}
              subject={subject}
              task={showTask ? approval.task : undefined}
            />
          )
        }
      />
    </DetailPage>
  )
}

type Approval = Pick<ComponentProps<typeof AuditRecordTimeline>, 'eventLogList' | 'task'>
