import { useState } from 'react'
import { apiGet } from '../../app/requests'
import { BareButton } from '../../ui/buttons'
import { TextInputBox } from '../../ui/fields/TextInputBox'
import styles from './captcha.module.css'

/** The server asks for one after it has refused a log-in. Until then there is no picture. */
export function useCaptcha() {
  const [picture, setPicture] = useState('')
  const [code, setCode] = useState('')
  const [loading, setLoading] = useState(false)

  async function load() {
    setLoading(true)
    try {
      const reply = await apiGet('/api/verifyCode?ty=login&w=120&h=40')
      const { verifyCode } = reply.json<{ verifyCode?: string }>()
      setCode('')
      if (verifyCode?.startsWith('data:image/')) setPicture(verifyCode)
    } finally {
      setLoading(false)
    }
  }
  const type = (text: string) =>
    setCode(
      text
        .replace(/[^0-9a-z]/gi, '')
        .slice(0, 4)
        .toUpperCase(),
    )

  return { picture, code, loading, load, type }
}

export function CaptchaField({ picture, code, loading, load, type }: ReturnType<typeof useCaptcha>) {
  return (
    <div className={styles.captcha}>
      <TextInputBox large exact label="验证码" hint="请输入右侧验证码" enterKeyHint="go" value={code} onChange={type} />
      <BareButton aria-label="换一张" disabled={loading} onPress={load}>
        <img src={picture} alt="" />
      </BareButton>
    </div>
  )
}
