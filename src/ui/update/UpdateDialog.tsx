import { Dialog } from 'antd-mobile/2x'
import { launchExternalUrl } from '../../app/links'
import { saveSetting } from '../../app/settings'
import { openOverlay, useLayer } from '../../app/stack'
import { platform } from '../../platform/platform'
import type { AppVersion } from '../../records/appVersion'
import { SmallThemeButton } from '../buttons'
import { UpdateDownloadDialog } from './UpdateDownloadDialog'
import styles from './update.module.css'

export function showUpdateDialog(version: AppVersion) {
  openOverlay(<UpdateDialog version={version} />)
}

function UpdateDialog({ version }: { version: AppVersion }) {
  const { visible, close, afterClose } = useLayer()

  function postponeUpdate() {
    close()
    saveSetting('timeStart', Date.now())
  }

  function update() {
    if (!version.must) close()
    if (platform.systemName === 'android')
      openOverlay(<UpdateDownloadDialog url={version.url ?? ''} fileName={version.fileName ?? ''} />)
    else launchExternalUrl(version.url ?? '')
  }

  return (
    <Dialog
      visible={visible}
      afterClose={afterClose}
      getContainer={null}
      content={
        <>
          <div className={styles.notes}>{version.content}</div>
          <div className={styles.choices}>
            <SmallThemeButton type="outline" width={210} height={80} onPress={postponeUpdate}>
              稍候再说
            </SmallThemeButton>
            <SmallThemeButton width={210} height={80} onPress={update}>
              立即更新
            </SmallThemeButton>
          </div>
        </>
      }
    />
  )
}
