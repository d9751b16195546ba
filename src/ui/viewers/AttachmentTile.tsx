import { DeleteOutline } from 'antd-mobile-icons'
import { showToast } from '../../app/toast'
import type { AttachFile } from '../../records/files'
import styles from './AttachmentTile.module.css'
import { previewAttachment } from './previewAttachment'

interface AttachmentTileProps {
  files: AttachFile | AttachFile[] | null | undefined
  /** Offers to remove a file; the owner takes it out of its value. */
  onDelete?: (file: AttachFile) => void
}

/** The files of a record, each to be opened with a tap. */
export function AttachmentTile({ files, onDelete }: AttachmentTileProps) {
  const shown = [files ?? []].flat()
  if (shown.length === 0) return null
  return (
    <div className={styles.files}>
      {shown.map((file, index) => (
        <AttachmentList key={file.id ?? index} file={file} onDelete={onDelete} />
      ))}
    </div>
  )
}

interface AttachmentListProps extends Pick<AttachmentTileProps, 'onDelete'> {
  file: AttachFile
}

/** The line of one file. */
function AttachmentList({ file, onDelete }: AttachmentListProps) {
  const remove = async () => {
    await onDelete?.(file)
    showToast('删除成功！')
  }
  return (
    <div className={styles.file}>
      <button type="button" className={styles.open} onClick={() => previewAttachment(file)}>
        <img className={styles.icon} src={fileTypeIcon(file.ext)} alt="" />
        <span className={styles.name}>{nameWithoutEnding(file.fileName ?? '')}</span>
        {file.ext && <span className={styles.ending}>.{file.ext}</span>}
      </button>
      {onDelete && (
        <button type="button" className={styles.delete} aria-label="删除" onClick={remove}>
          <DeleteOutline />
        </button>
      )}
    </div>
  )
}

const nameWithoutEnding = (name: string) => name.replace(/\.[^.]*$/, '')

const icons: Record<string, string> = {
  doc: 'word',
  docx: 'word',
  jpg: 'image',
  png: 'image',
  gif: 'image',
  pdf: 'pdf',
  mp4: 'video',
}

const fileTypeIcon = (ext: string | null) => `/assets/img/file_${icons[ext?.toLowerCase() ?? ''] ?? 'default'}.png`
