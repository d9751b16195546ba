import { type KeyboardEvent, type ReactNode, useState } from 'react'
import { endsWord } from '../../app/keyboard'
import { loadCode } from '../../app/loadCode'
import { signIn } from '../../app/member'
import { apiPost } from '../../app/requests'
import { openScreen } from '../../app/screens'
import { SmallThemeButton, useOneAtATime } from '../../ui/buttons'
import { TextInputBox } from '../../ui/fields/TextInputBox'
import { CheckCircle } from '../../ui/rows/CheckCircle'
import { AccountField } from './AccountField'
import { AgreementLinks } from './AgreementLinks'
import { CaptchaField, useCaptcha } from './captcha'
import styles from './LoginPage.module.css'
import { rememberLoginUserName } from './loginNames'

// This is what the app shows first: dialogs come with all that is loaded ahead, while the member types.
const dialogs = () => loadCode(() => import('./agreementDialogs'))
const showAlert = async (message: string) => (await loadCode(() => import('../../ui/dialogs'))).showAlertDialog(message)

export function LoginPage() {
  const [account, setAccount] = useState('')
  const [password, setPassword] = useState('')
  const [agreed, setAgreed] = useState(false)
  const captcha = useCaptcha()

  async function logIn() {
    if (!account) return showAlert('请输入账号')
    rememberLoginUserName(account)
    if (!password) return showAlert('请输入密码')
    if (captcha.picture && captcha.code.length < 4) return showAlert('请输入正确的验证码')
    if (!agreed) {
      const { askForAgreement } = await dialogs()
      if (!(await askForAgreement())) return
      setAgreed(true)
    }
    const path = `/admin/app/login?verifyCode=${captcha.code}&loginType=password_code`
    const reply = await apiPost(path, { username: account, password }, { repeatable: true })
    const { token, err } = reply.json<{ token?: unknown; err?: string }>()
    if (err) {
      showAlert(err)
      await captcha.load()
    } else if (typeof token === 'string') await signIn(token)
  }

  const [submit, submitting] = useOneAtATime(logIn)
  return (
    <main className={styles.login}>
      <img className={styles.logo} src="/assets/img/logo.png" alt="" />
      <h1 className={styles.title}>欢迎Drux员登录</h1>
      <Field label="账号">
        <AccountField value={account} onChange={setAccount} />
      </Field>
      <Field label="密码" onEnter={submit}>
        <PasswordBox value={password} onChange={setPassword} />
      </Field>
      {captcha.picture && (
        <Field label="验证码" onEnter={submit}>
          <CaptchaField {...captcha} />
        </Field>
      )}
      <div className={styles.buttons}>
        <SmallThemeButton height={88} disabled={submitting} onPress={submit}>
          登录
        </SmallThemeButton>
        <SmallThemeButton type="outline" height={88} onPress={() => openScreen('RegistrationPage')}>
          注册
        </SmallThemeButton>
      </div>
      <div className={styles.consent}>
        <label>
          <CheckCircle size={32} ticked={agreed} onChange={setAgreed} />
          已阅读并同意以下协议
        </label>
        <AgreementLinks onOpen={async agreement => (await dialogs()).showAgreement(agreement)} />
      </div>
    </main>
  )
}

interface FieldProps {
  label: string
  /** The keyboard hides the buttons, so its own one does their work; without any it leads to the next field. */
  onEnter?: () => void
  children: ReactNode
}

function Field({ label, onEnter, children }: FieldProps) {
  function listen(event: KeyboardEvent) {
    if (event.key !== 'Enter' || endsWord(event)) return
    if (onEnter) onEnter()
    else event.currentTarget.nextElementSibling?.querySelector('input')?.focus()
  }
  return (
    <div className={styles.field} onKeyDown={listen}>
      <span>{label}</span>
      {children}
    </div>
  )
}

function PasswordBox({ value, onChange }: { value: string; onChange: (password: string) => void }) {
  const [hidden, setHidden] = useState(true)
  return (
    <TextInputBox
      large
      label="密码"
      hint="请输⼊密码"
      enterKeyHint="go"
      password={hidden ? 'hidden' : 'shown'}
      value={value}
      onChange={onChange}
      trailing={
        <button
          type="button"
          className={styles.eye}
          aria-label={hidden ? '显示' : '隐藏'}
          onMouseDown={event => event.preventDefault()}
          onClick={() => setHidden(!hidden)}
        >
          <Eye crossed={hidden} />
        </button>
      }
    />
  )
}

/** Drawn here: the icon set's eyes weigh 4 kB, and everybody who logs in would wait for them. */
const Eye = ({ crossed }: { crossed: boolean }) => (
  <svg
    viewBox="0 0 24 24"
    width="1em"
    height="1em"
    fill="none"
    stroke="currentColor"
    strokeWidth={1.6}
    aria-hidden="true"
  >
    <path d="M2 12c2.5-4.5 6-6.7 10-6.7s7.5 2.2 10 6.7c-2.5 4.5-6 6.7-10 6.7S4.5 16.5 2 12Z" />
    <circle cx={12} cy={12} r={3} />
    {crossed && <path d="m4.5 4.5 15 15" strokeLinecap="round" />}
  </svg>
)
