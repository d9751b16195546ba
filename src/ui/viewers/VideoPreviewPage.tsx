import { resolveFileUrl } from '../../app/server'
import { Page } from '../Page'
import { VideoView } from './VideoView'

export function VideoPreviewPage({ path }: { path: string }) {
  return (
    <Page title="视频预览">
      <VideoView url={resolveFileUrl(path)} />
    </Page>
  )
}
