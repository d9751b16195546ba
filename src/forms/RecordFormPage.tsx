import { useLayer } from '../app/stack'
import { RowsPage } from '../ui/RowsPage'
import { DynamicForm, type DynamicFormProps, type Submission } from './DynamicForm'
import { type RecordAddress, recordAddress } from './recordAddress'
import type { RecordValues } from './recordText'
import { sendRecord } from './sendRecord'
import { WhyReturned } from './WhyReturned'

interface RecordFormPageProps extends Omit<DynamicFormProps, 'recordUrl' | 'onSubmit'>, RecordAddress {
  title: string
  /** The status that a record gets when it is submitted, where the server leaves that to the app. */
  submittedStatus?: number
  /**
   * What else saving adds to the record, which still has its old status. Where it refuses, it says why and gives nothing.
   */
  complete?: (detail: RecordValues, commit: boolean) => RecordValues | undefined
}

/** A page that enters one record of a module, a new one without an id. It closes with "yes" when the record is saved. */
export function RecordFormPage({ title, submittedStatus, complete, ...form }: RecordFormPageProps) {
  const { module, id } = form
  const { close } = useLayer<'yes'>()
  const save = async ({ detail, commit }: Submission) => {
    const record = complete ? complete(detail, commit) : detail
    if (!record) return
    const status = commit && submittedStatus !== undefined ? { status: submittedStatus } : {}
    await sendRecord(module, { ...record, ...status }, commit)
    close('yes')
  }
  return (
    <RowsPage title={title}>
      <DynamicForm
        {...form}
        recordUrl={id ? recordAddress(form) : undefined}
        heading={id && <WhyReturned {...form} task={{ referId: id }} />}
        onSubmit={save}
      />
    </RowsPage>
  )
}
