import { logDebug } from '../../app/log'
import { signOut } from '../../app/session'
import { openPage, useLayer } from '../../app/stack'
import { AttachFile } from '../../records/files'
import { Page } from '../Page'
import { pickAndUploadForPage } from '../uploads'
import { FilePreviewPage } from '../viewers/FilePreviewPage'
import { previewAttachment } from '../viewers/previewAttachment'
import { ServerPage } from './ServerPage'

/** A page of the server, or any other, as a screen of the app. */
export function WebPage({ title, url }: { title: string; url: string }) {
  const { close } = useLayer()

  /** Some links are meant for the app, not for the page's frame. */
  function isForApp(address: string): boolean {
    logDebug(`WebView navigationDelegate页面导航请求：${address.split('?')[0]}`)
    if (address.includes('/static/admin') && address.endsWith('pdf')) openPage(<FilePreviewPage path={address} />)
    else if (address.includes('/admin/goBack')) close()
    else if (address.includes('/admin/login')) signOut()
    else return false
    return true
  }

  return (
    <Page title={title}>
      <ServerPage
        url={url}
        channel="PageChannel"
        onRequest={(request, page) => request.type === 'upload.file' && pickAndUploadForPage(page, request)}
        onText={openViewer}
        refuses={isForApp}
      />
    </Page>
  )
}

/** A page shows a file by telling its address. */
function openViewer(address: string) {
  if (!/^(http|\/static\/admin\/)/.test(address) || !URL.canParse(address, location.href)) return
  const [, ext] = new URL(address, location.href).pathname.match(/\.(jpg|png|gif|pdf|docx?)$/) ?? []
  if (ext) previewAttachment(AttachFile.read({ ext, filePath: address }))
}
