import { DetailRow } from '../../ui/rows/DetailRow'
import { previewAttachment } from '../../ui/viewers/previewAttachment'
import type { StoredFile } from '../../ui/viewers/storedFile'
import styles from './documents.module.css'

interface FileRowProps {
  label: string
  file: StoredFile | null
  /** Heads the page that shows it. */
  title?: string
  /** What a tap does. */
  children: string
}

/** Leads to the document itself; a record without one keeps its label. */
export const FileRow = ({ label, file, title, children }: FileRowProps) => (
  <DetailRow
    label={label}
    value={
      file && (
        <button type="button" className={styles.link} onClick={() => previewAttachment(file, title)}>
          {children}
        </button>
      )
    }
  />
)
