import { SpinLoading } from 'antd-mobile/2x'
import { CloseOutline } from 'antd-mobile-icons'
import { useEffect, useRef, useState } from 'react'
import { useUnsaved } from '../unsaved'
import { type PickOptions, pickAndUpload } from '../uploads'
import { useFormUpload } from './form'
import styles from './upload.module.css'

/** The upload of one field: how far it is, and a way to give it up. Leaving the field gives it up, too. */
export function useUpload() {
  const [share, setShare] = useState<number>()
  const running = useRef<AbortController>()
  const cancel = () => running.current?.abort()
  useEffect(() => cancel, [])
  useFormUpload(share !== undefined)
  useUnsaved(() => share !== undefined)

  const upload = async (choice?: PickOptions) => {
    const upload = new AbortController()
    running.current = upload
    const files = await pickAndUpload({ ...choice, signal: upload.signal, onProgress: setShare })
    setShare(undefined)
    return files
  }
  return { upload, share, cancel }
}

/** Nothing while nothing is on its way. */
export function UploadProgress({ share, onCancel }: { share: number | undefined; onCancel: () => void }) {
  if (share === undefined) return null
  return (
    <div ref={show} className={styles.progress}>
      <SpinLoading className={styles.spinner} color="primary" />
      上传中...
      <span className={styles.share}>{Math.floor(share * 100)}%</span>
      <button type="button" aria-label="取消上传" onClick={onCancel}>
        <CloseOutline />
      </button>
    </div>
  )
}

/** Files are often the last thing in a form, where the next line is out of sight. */
const show = (progress: HTMLElement | null) => progress?.scrollIntoView({ block: 'nearest' })
