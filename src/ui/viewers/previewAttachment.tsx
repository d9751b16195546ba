import { openPage } from '../../app/stack'
import type { AttachFile } from '../../records/files'
import { showAlertDialog } from '../dialogs'
import { FilePreviewPage } from './FilePreviewPage'
import { ImageViewerPage } from './ImageViewerPage'
import { VideoPreviewPage } from './VideoPreviewPage'

/** Opens a file in the viewer for its kind, or says that there is none. */
export function previewAttachment({ ext, filePath }: AttachFile) {
  const viewer = filePath && viewerFor(ext, filePath)
  if (viewer) openPage(viewer)
  else showAlertDialog('暂无法预览!')
}

function viewerFor(ext: string | null, path: string) {
  switch (ext) {
    case 'jpg':
    case 'jpeg':
    case 'png':
    case 'gif':
      return <ImageViewerPage path={path} />
    case 'mp4':
      return <VideoPreviewPage path={path} />
    case 'pdf':
      return <FilePreviewPage path={path} />
    case 'doc':
    case 'docx': // the server keeps every text document as PDF, too
      return <FilePreviewPage path={`${path}.pdf`} />
  }
}
