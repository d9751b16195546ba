import { Dialog } from 'antd-mobile/2x'
import { serverBaseUrl } from '../../app/server'
import { openOverlay, useLayer } from '../../app/stack'
import { SmallThemeButton } from '../../ui/buttons'
import { EmbeddedText } from '../../ui/EmbeddedText'
import { type Agreement, AgreementLinks } from './AgreementLinks'
import styles from './agreementDialogs.module.css'

export function showAgreement(agreement: Agreement) {
  openOverlay(<AgreementDialog {...agreement} />)
}

function AgreementDialog({ title, path }: Agreement) {
  const { visible, close, afterClose } = useLayer()
  return (
    <Dialog
      visible={visible}
      afterClose={afterClose}
      getContainer={null}
      content={<EmbeddedText url={serverBaseUrl + path} title={title} />}
      actions={[{ key: 'confirm', text: '确定', style: { color: '#2196f3' } }]}
      onAction={() => close()}
    />
  )
}

/** True when the member agrees to both texts. */
export async function askForAgreement(): Promise<boolean> {
  return (await openOverlay<boolean>(<QuestionDialog />)) === true
}

function QuestionDialog() {
  const { visible, close, afterClose } = useLayer<boolean>()
  return (
    <Dialog
      visible={visible}
      afterClose={afterClose}
      getContainer={null}
      title="用户协议及隐私政策"
      content={
        <>
          <p className={styles.question}>为了更好地保障您的合法权益，请您阅读并同意以下协议：</p>
          <div className={styles.links}>
            <AgreementLinks onOpen={showAgreement} />
          </div>
          <div className={styles.answers}>
            <SmallThemeButton type="outline" color="#9e9e9e" height={80} onPress={() => close(false)}>
              不同意
            </SmallThemeButton>
            <SmallThemeButton height={80} onPress={() => close(true)}>
              同意
            </SmallThemeButton>
          </div>
        </>
      }
    />
  )
}
