import { useRef } from 'react'
import type { AttachFile } from '../../records/files'
import { UploadButton } from '../buttons'
import { AttachmentTile } from '../viewers/AttachmentTile'
import { type FieldProps, FieldRow } from './FieldRow'
import { UploadProgress, useUpload } from './upload'
import styles from './upload.module.css'

type FormUploadFieldProps = (OneFile | ManyFiles) & {
  /** What the chooser offers; without it pictures, PDF and Word. */
  extensions?: string[]
}

interface OneFile extends FieldProps<AttachFile | null> {
  multiple?: false
}

interface ManyFiles extends FieldProps<AttachFile[]> {
  multiple: true
}

/** Files from the phone, attached to a form. Of several, new ones follow those that are there already. */
export function FormUploadField({ extensions, ...field }: FormUploadFieldProps) {
  const { upload, share, cancel } = useUpload()
  // The owner may change the files while others are on their way.
  const latest = useRef<OneFile | ManyFiles>(field)
  latest.current = field

  const add = async () => {
    const files = await upload({ extensions, multiple: field.multiple })
    if (!files) return
    const { current } = latest
    if (current.multiple) current.onChange([...(current.value ?? []), ...files])
    else current.onChange(files[0] ?? null)
  }
  const remove = ({ id }: AttachFile) => {
    if (field.multiple) field.onChange((field.value ?? []).filter(file => file.id !== id))
    else field.onChange(null)
  }
  return (
    <FieldRow label={field.label} required={field.required} error={field.error} layout="line" role="group">
      <div className={styles.files}>
        <UploadButton disabled={share !== undefined} onPress={() => void add()} />
        <AttachmentTile files={field.value} onDelete={remove} />
        <UploadProgress share={share} onCancel={cancel} />
      </div>
    </FieldRow>
  )
}
