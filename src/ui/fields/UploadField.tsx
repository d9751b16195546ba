import { RightOutline } from 'antd-mobile-icons'
import { openPage } from '../../app/stack'
import type { AttachFile } from '../../records/files'
import { UploadButton } from '../buttons'
import { AttachmentTile } from '../viewers/AttachmentTile'
import { FilePreviewPage } from '../viewers/FilePreviewPage'
import { previewAttachment } from '../viewers/previewAttachment'
import { type FieldProps, FieldRow } from './FieldRow'
import { FormSelect } from './FormSelect'
import type { Option } from './options'
import { UploadProgress, useUpload } from './upload'
import styles from './upload.module.css'

/** Either of them; choosing one drops the other. */
interface DocumentOrFile {
  documentId: string | null
  file: AttachFile | null
}

interface UploadFieldProps extends FieldProps<DocumentOrFile> {
  /** The documents to choose from. */
  options: Option[]
}

/** Takes a document that is there already, or a file from the phone. */
export function UploadField({ value, onChange, options, ...row }: UploadFieldProps) {
  const { documentId = null, file = null } = value ?? {}
  const { upload, share, cancel } = useUpload()
  const add = async () => {
    const files = await upload({})
    if (files?.[0]) onChange({ documentId: null, file: files[0] })
  }
  const open = () => {
    if (documentId) openPage(<FilePreviewPage path={`/pdf/document/${documentId}.pdf`} />)
    else if (file) previewAttachment(file)
  }
  return (
    <>
      <FieldRow {...row} layout="line">
        <div className={styles.files}>
          <FormSelect
            frame="bare"
            label={row.label}
            options={options}
            value={documentId}
            onChange={chosen => onChange({ documentId: chosen, file: null })}
          />
          <UploadButton disabled={share !== undefined} onPress={() => void add()} />
          <AttachmentTile files={file} onDelete={() => onChange({ documentId, file: null })} />
          <UploadProgress share={share} onCancel={cancel} />
        </div>
      </FieldRow>
      {(documentId || file) && (
        <button type="button" className={styles.link} onClick={open}>
          点击查看完整文件
          <RightOutline />
        </button>
      )}
    </>
  )
}
