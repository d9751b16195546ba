import { resolveFileUrl } from '../../app/server'
import { Page } from '../Page'
import { VideoView } from './VideoView'

export function VideoPreviewPage({ path, title = '视频预览' }: { path: string; title?: string }) {
  return (
    <Page title={title}>
      <VideoView url={resolveFileUrl(path)} />
    </Page>
  )
}
