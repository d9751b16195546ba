import { ProgressBar } from 'antd-mobile/2x'
import { useEffect, useState } from 'react'
import { logError } from '../../app/log'
import { platform } from '../../platform/platform'
import { Dialog } from '../dialogs'
import { formatFileSize } from './fileSize'
import styles from './update.module.css'

/** Downloads the new package and hands it to the phone's installer. Closing the dialog ends the download. */
export function UpdateDownloadDialog({ url, fileName }: { url: string; fileName: string }) {
  const { status, ratio, total } = useDownload(url, fileName)
  return (
    <Dialog title={status} actions={[{ text: '取消', color: 'var(--quiet-color)' }]}>
      <ProgressBar percent={ratio * 100} style={{ '--track-color': '#ddd' }} />
      <div className={styles.figures}>
        <span>已下载: {(ratio * 100).toFixed(2)}%</span>
        <span>文件大小：{formatFileSize(total)}</span>
      </div>
      <p className={styles.warning}>下载更新中请勿操作设备，以免更新失败！</p>
    </Dialog>
  )
}

function useDownload(url: string, fileName: string) {
  const [download, setDownload] = useState({ status: '等待下载', ratio: 0, total: 0 })
  useEffect(() => {
    const cancelled = new AbortController()
    downloadAndInstallUpdate()
    return () => cancelled.abort()

    async function downloadAndInstallUpdate() {
      try {
        // Only the last part of a name, or the server could choose the folder.
        const name = fileName.split(/[/\\]/).at(-1)
        if (!name) throw new Error('the package has no file name')
        const file = await platform.download(url, name, {
          signal: cancelled.signal,
          onProgress: (received, total) =>
            total && setDownload({ status: '正在下载', ratio: Math.min(received / total, 1), total }),
        })
        cancelled.signal.throwIfAborted()
        setDownload(({ total }) => ({ status: '下载完成', ratio: 1, total }))
        await platform.install(file)
      } catch (error) {
        if (cancelled.signal.aborted) return
        logError(error)
        setDownload(last => ({ ...last, status: '下载失败' }))
      }
    }
  }, [url, fileName])
  return download
}
