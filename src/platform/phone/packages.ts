import { FileTransfer } from '@capacitor/file-transfer'
import { Directory, Filesystem } from '@capacitor/filesystem'
import { FileOpener } from '@capacitor-community/file-opener'
import type { DownloadOptions, SavedFile } from '../interface'

export async function download(url: string, name: string, { signal, onProgress }: DownloadOptions): Promise<SavedFile> {
  // A download can't be stopped, so each has a file of its own, under a name that needs no escaping. The phone clears the
  // cache when it needs the room.
  const { uri: path } = await Filesystem.getUri({ directory: Directory.Cache, path: `${Date.now()}.apk` })
  let expected: number | undefined
  const listener = await FileTransfer.addListener('progress', progress => {
    if (progress.url !== url || signal.aborted) return
    // The last one tells what came as what was expected.
    if (progress.lengthComputable) expected ??= progress.contentLength
    onProgress(progress.bytes, expected)
  })
  await FileTransfer.downloadFile({ url, path, progress: true }).finally(() => listener.remove())
  const { size } = await Filesystem.stat({ path })
  if (expected !== undefined && size !== expected) throw new Error(`only ${size} of ${expected} bytes came`)
  return { path, name }
}

/** The phone's own installer asks the member. */
export const install = ({ path }: SavedFile) =>
  FileOpener.open({ filePath: path, contentType: 'application/vnd.android.package-archive' })
