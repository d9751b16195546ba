import { launchExternalUrl } from '../../app/links'
import { saveSetting } from '../../app/settings'
import { openOverlay, useLayer } from '../../app/stack'
import { platform } from '../../platform/platform'
import type { AppVersion } from '../../records/appVersion'
import { SmallThemeButton } from '../buttons'
import { Dialog } from '../dialogs'
import { UpdateDownloadDialog } from './UpdateDownloadDialog'
import styles from './update.module.css'

export const showUpdateDialog = (version: AppVersion) => openOverlay(<UpdateDialog {...version} />)

function UpdateDialog({ content, url, fileName, must }: AppVersion) {
  const { close } = useLayer()

  function postponeUpdate() {
    close()
    saveSetting('timeStart', Date.now())
  }

  function update() {
    if (!url) return close()
    if (!must) close()
    if (platform.systemName === 'android') openOverlay(<UpdateDownloadDialog url={url} fileName={fileName ?? ''} />)
    else launchExternalUrl(url)
  }

  return (
    <Dialog>
      <div className={styles.notes}>{content}</div>
      <div className={styles.choices}>
        <SmallThemeButton type="outline" width={210} height={80} onPress={postponeUpdate}>
          稍候再说
        </SmallThemeButton>
        <SmallThemeButton width={210} height={80} onPress={update}>
          立即更新
        </SmallThemeButton>
      </div>
    </Dialog>
  )
}
