import { Dialog } from 'antd-mobile/2x'
import { serverBaseUrl } from '../../app/server'
import { openOverlay, useLayer } from '../../app/stack'
import { EmbeddedText } from '../../ui/EmbeddedText'

export async function askForConsent(): Promise<boolean> {
  return (await openOverlay<boolean>(<PrivacyDialog />)) === true
}

function PrivacyDialog() {
  const { visible, close, afterClose } = useLayer<boolean>()
  return (
    <Dialog
      visible={visible}
      afterClose={afterClose}
      getContainer={null}
      content={<EmbeddedText url={`${serverBaseUrl}/privacy.html`} title="隐私政策" />}
      actions={[
        [
          { key: 'refuse', text: '不同意', style: { color: '#999' } },
          { key: 'agree', text: '同意', bold: true },
        ],
      ]}
      onAction={({ key }) => close(key === 'agree')}
    />
  )
}
