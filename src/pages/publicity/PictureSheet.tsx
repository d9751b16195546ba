import { loadForSending } from '../../app/loadForSending'
import { apiPost } from '../../app/requests'
import { announced } from '../../app/screens'
import { useLayer } from '../../app/stack'
import { loadRecord } from '../../app/useLoaded'
import type { AttachFile } from '../../records/files'
import { showBottomSheet } from '../../ui/dialogs'
import { FormUploadField } from '../../ui/fields/FormUploadField'
import { Form, FormField, useForm } from '../../ui/fields/form'
import { SheetPanel } from '../../ui/SheetPanel'
import type { PublicityModule } from './modules'

interface Pictured {
  attachList: AttachFile[] | null
}

/** Adds pictures to a record that is approved, or takes some away. */
export async function editPictures<Item extends Pictured>(module: PublicityModule<Item>, id: string | null) {
  const load = (giveUp?: AbortSignal) => loadRecord(module.record, `${module.module}?id=${id}`, giveUp)
  const item = await announced(load())
  if (item) await showBottomSheet(<PictureSheet of={module} item={item} load={load} />, { dismissible: false })
}

interface PictureSheetProps<Item> {
  of: PublicityModule<Item>
  item: Item
  load: (giveUp?: AbortSignal) => Promise<Item>
}

function PictureSheet<Item extends Pictured>({ of, item, load }: PictureSheetProps<Item>) {
  const { close } = useLayer<'saved'>()
  const form = useForm<Pictured>({ attachList: item.attachList })
  const save = async () => {
    if (!form.hasItsFiles()) return
    const now = await loadForSending(load)
    await apiPost(`${of.module}/upload`, of.record.write({ ...now, ...form.values }), { repeatable: true })
    close('saved')
  }
  return (
    <SheetPanel title={`上传${of.name}图片`} saveLabel="确定" onSave={save}>
      <Form form={form}>
        <FormField<AttachFile[]> name="attachList">
          {field => <FormUploadField label="附件" multiple {...field} />}
        </FormField>
      </Form>
    </SheetPanel>
  )
}
