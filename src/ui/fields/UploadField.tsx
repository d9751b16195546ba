import type { AttachFile } from '../../records/files'
import { UploadButton } from '../buttons'
import { AttachmentTile } from '../viewers/AttachmentTile'
import { WholeFileButton } from '../viewers/FilePreview'
import { officialDocument } from '../viewers/storedFile'
import { type FieldProps, FieldRow } from './FieldRow'
import { FormSelect } from './FormSelect'
import type { Offered } from './options'
import { UploadProgress, useUpload } from './upload'
import styles from './upload.module.css'

/** Either of them; choosing one drops the other. */
interface DocumentOrFile {
  documentId: string | null
  file: AttachFile | null
}

interface UploadFieldProps extends FieldProps<DocumentOrFile> {
  /** The documents to choose from. */
  options: Offered
}

/** One of the office's documents, or a file from the phone. Files alone are the matter of `FormUploadField`. */
export function UploadField({ value, onChange, options, ...row }: UploadFieldProps) {
  const { documentId = null, file = null } = value ?? {}
  const { upload, share, cancel } = useUpload()
  const add = async () => {
    const files = await upload({})
    if (files?.[0]) onChange({ documentId: null, file: files[0] })
  }
  const choose = (document: string | null) => {
    cancel() // a file on its way would take the document's place
    onChange({ documentId: document, file: null })
  }
  const shown = documentId ? officialDocument(documentId) : file
  return (
    <>
      <FieldRow {...row} layout="line" role="group">
        <div className={styles.files}>
          <FormSelect frame="bare" label={row.label} options={options} value={documentId} onChange={choose} />
          <UploadButton disabled={share !== undefined} onPress={() => void add()} />
          <AttachmentTile files={file} onDelete={() => onChange({ documentId, file: null })} />
          <UploadProgress share={share} onCancel={cancel} />
        </div>
      </FieldRow>
      {shown && <WholeFileButton file={shown} />}
    </>
  )
}
