import { useReply } from '../app/useLoaded'
import { RowsPage } from '../ui/RowsPage'
import { type FormCode, RecordView, type RecordViewProps } from './RecordView'
import { type Approval, RecordWithHistory } from './RecordWithHistory'
import { approvalAddress, type RecordAddress, recordAddress } from './recordAddress'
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

interface SubmittedRecordPageProps extends RecordAddress {
  title: string
  formCode: FormCode
  /** What was submitted, in the words of the sentence that tells how it fared. */
  subject?: string
  /** Also tells which step is in progress. */
  showTask?: boolean
}

/** A record as whoever sent it in reads it: first comes how far its approval is. */
export function SubmittedRecordPage({ title, formCode, subject, showTask, ...address }: SubmittedRecordPageProps) {
  const task = { referId: String(address.id) }
  return (
    <RecordWithHistory
      title={title}
      formCode={formCode}
      record={useReply<RecordValues>(recordAddress(address))}
      approval={useReply<Approval>(approvalAddress({ ...address, task }))}
      history={(status, approval) => ({ status, subject, task: showTask ? approval?.task : undefined })}
    />
  )
}
