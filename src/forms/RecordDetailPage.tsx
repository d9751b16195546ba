import type { ComponentProps } from 'react'
import { useReply } from '../app/useLoaded'
import { AuditRecordTimeline } from '../ui/AuditRecordTimeline'
import { LoadFailure } from '../ui/LoadFailure'
import { RowsPage } from '../ui/RowsPage'
import { DetailRow } from '../ui/rows/DetailRow'
import { type FormCode, RecordView, type RecordViewProps } from './RecordView'
import { type RecordAddress, recordAddress } from './recordAddress'
import type { RecordValues } from './recordText'

interface RecordDetailPageProps<Values extends RecordValues>
  extends Omit<RecordViewProps<Values>, 'record'>,
    RecordAddress {
  title: string
}

/** One record to read. */
export function RecordDetailPage<Values extends RecordValues>({ title, ...view }: RecordDetailPageProps<Values>) {
  return (
    <RowsPage title={title}>
      <RecordView {...view} record={useReply<Values>(recordAddress(view))} />
    </RowsPage>
  )
}

interface SubmittedRecordPageProps extends Omit<RecordAddress, 'readWith'> {
  title: string
  formCode: FormCode
  /** What was submitted, in the words of the sentence that tells how it fared. */
  subject?: string
  /** Also tells which step is in progress. */
  showTask?: boolean
}

/** A record as whoever sent it in reads it: first comes how far its approval is. */
export function SubmittedRecordPage({ title, module, id, formCode, subject, showTask }: SubmittedRecordPageProps) {
  const record = useReply<RecordValues>(`${module}?id=${id}`)
  const approval = useReply<Approval>(`${module}/task?referId=${id}`)
  return (
    <RowsPage title={title}>
      <RecordView
        formCode={formCode}
        record={approval.state === 'loading' ? approval : record}
        heading={
          approval.value ? (
            <AuditRecordTimeline
              status={Number(record.value?.status)} // sometimes sent as a text
              eventLogList={approval.value.eventLogList}
              subject={subject}
              task={showTask ? approval.value.task : undefined}
            />
          ) : (
            <DetailRow label="审核记录" value={<LoadFailure inline onRetry={approval.ready} />} />
          )
        }
      />
    </RowsPage>
  )
}

type Approval = Pick<ComponentProps<typeof AuditRecordTimeline>, 'eventLogList' | 'task'>
