import { apiGet, apiPost } from '../../app/requests'
import { announced } from '../../app/screens'
import { useLayer } from '../../app/stack'
import type { AttachFile } from '../../records/files'
import { showBottomSheet } from '../../ui/dialogs'
import { FormUploadField } from '../../ui/fields/FormUploadField'
import { Form, FormField, useForm } from '../../ui/fields/form'
import { SheetPanel } from '../../ui/SheetPanel'
import type { PublicityModule } from './modules'

/** Adds pictures to a record that is approved, or takes some away. */
export async function editPictures<Item extends object>(module: PublicityModule<Item>, id: string | null) {
  const reply = await announced(apiGet(`${module.module}?id=${id}`))
  if (!reply) return
  const item = module.record.read(reply.json())
  await showBottomSheet(<PictureSheet of={module} item={item} />, { dismissible: false })
}

function PictureSheet<Item extends object>({ of, item }: { of: PublicityModule<Item>; item: Item }) {
  const { close } = useLayer<'saved'>()
  const form = useForm(item)
  const save = async () => {
    if (!form.hasItsFiles()) return
    await apiPost(`${of.module}/upload`, of.record.write(form.values))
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
