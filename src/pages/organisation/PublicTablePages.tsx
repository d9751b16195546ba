import { useLayer } from '../../app/stack'
import { loadRecord, useLoaded } from '../../app/useLoaded'
import { useValuesNow } from '../../forms/openForm'
import { sendRecord } from '../../forms/sendRecord'
import { DuesExpense } from '../../records/dues'
import type { AttachFile } from '../../records/files'
import { SmallThemeButton } from '../../ui/buttons'
import { FormInput } from '../../ui/fields/FormInput'
import { FormUploadField } from '../../ui/fields/FormUploadField'
import { Form, FormField, useForm } from '../../ui/fields/form'
import { requireNonEmpty } from '../../ui/fields/validation'
import { DetailRow } from '../../ui/rows/DetailRow'
import { SheetPanel } from '../../ui/SheetPanel'
import { AttachmentTile } from '../../ui/viewers/AttachmentTile'
import { WhenLoaded } from '../../ui/WhenLoaded'
import { duesExpenses } from './dues'

/** Enters one of an organisation's public tables, in a sheet that closes with the table as it is stored. */
export function PublicTableFormPage({ table }: { table: DuesExpense }) {
  const { close } = useLayer<DuesExpense>()
  const form = useForm(table)
  const valuesNow = useValuesNow(form, table.id ? addressOf(table.id) : undefined)

  async function send(commit: boolean) {
    const entered = await valuesNow()
    if (!entered) return
    if (commit && table.id) entered.status = 2 // a new one gets it from the server
    const reply = await sendRecord(duesExpenses.module, DuesExpense.write(entered), commit)
    close(DuesExpense.read(reply.json()))
  }
  const footer = (
    <>
      <SmallThemeButton type="outline" width={300} onPress={() => form.hasItsFiles() && send(false)}>
        保存
      </SmallThemeButton>
      <SmallThemeButton width={300} onPress={() => form.validate() && send(true)}>
        上传
      </SmallThemeButton>
    </>
  )
  return (
    <SheetPanel title="上传公开表" footer={footer}>
      <Form form={form}>
        <DetailRow label="年度" value={table.year} />
        <FormField name="title" validate={requireNonEmpty}>
          {field => <FormInput label="名称" required maxLength={500} {...field} />}
        </FormField>
        <FormField<AttachFile[]> name="attachList">
          {field => <FormUploadField label="附件" multiple {...field} />}
        </FormField>
      </Form>
    </SheetPanel>
  )
}

/** A public table to read. */
export const PublicTableDetailPage = ({ id, footer }: { id: string; footer?: false }) => (
  <SheetPanel title="公开表详情" footer={footer}>
    <WhenLoaded of={useLoaded(loadTable, id)}>
      {({ year, title, attachList }) => (
        <>
          <DetailRow label="年度" value={year} />
          <DetailRow label="名称" value={title} />
          <DetailRow label="附件">
            <AttachmentTile files={attachList} />
          </DetailRow>
        </>
      )}
    </WhenLoaded>
  </SheetPanel>
)

export const loadTable = (id: string) => loadRecord(DuesExpense, addressOf(id))

const addressOf = (id: string) => `${duesExpenses.module}?id=${id}`
