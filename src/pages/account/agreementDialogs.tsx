import { serverBaseUrl } from '../../app/server'
import { askForConsent, ConsentButtons, showNoticeDialog } from '../../ui/dialogs'
import { EmbeddedText } from '../../ui/EmbeddedText'
import { type Agreement, AgreementLinks } from './AgreementLinks'
import styles from './agreementDialogs.module.css'

export const showAgreement = ({ title, path }: Agreement) =>
  showNoticeDialog(<EmbeddedText url={serverBaseUrl + path} title={title} />)

/** True when the member agrees to both texts. */
export const askForAgreement = () =>
  askForConsent(
    <>
      为了更好地保障您的合法权益，请您阅读并同意以下协议：
      <div className={styles.links}>
        <AgreementLinks onOpen={showAgreement} />
      </div>
      <ConsentButtons />
    </>,
    '用户协议及隐私政策',
  )
