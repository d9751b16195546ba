import { openPage } from '../../app/stack'
import { showAlertDialog } from '../dialogs'
import { FilePreviewPage } from './FilePreviewPage'
import { ImageViewerPage } from './ImageViewerPage'
import { type StoredFile, viewOf } from './storedFile'
import { VideoPreviewPage } from './VideoPreviewPage'

const pages = { picture: ImageViewerPage, film: VideoPreviewPage, document: FilePreviewPage }

/** Opens a file in the viewer for its kind, or says that there is none. */
export function previewAttachment(file: StoredFile, title?: string) {
  const view = viewOf(file)
  if (!view) return void showAlertDialog('暂无法预览!')
  const ViewerPage = pages[view.viewer]
  return openPage(<ViewerPage path={view.path} title={title} />)
}
