import { resolveFileUrl } from '../../app/server'
import type { AttachFile } from '../../records/files'
import styles from './MemberPhoto.module.css'

interface MemberPhotoProps {
  photo: AttachFile | null
  /** Its first character stands for a missing photo. */
  name: string | null
}

export function MemberPhoto({ photo, name }: MemberPhotoProps) {
  const path = photo?.filePath
  return (
    <div className={styles.photo}>
      {path ? <img src={resolveFileUrl(path.replace(/^(?!\/|http)/, '/'))} alt="" /> : [...(name ?? '')][0]}
    </div>
  )
}
