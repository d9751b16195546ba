import type { ReactNode } from 'react'
import { useLayer } from '../app/stack'
import { ThemeButton } from '../ui/buttons'
import styles from './FormFooter.module.css'

/** Holds the buttons that end a form, all of one size. */
export const FormFooter = ({ children }: { children: ReactNode }) => (
  <footer className={styles.footer}>{children}</footer>
)

export interface SendOrLeaveProps {
  sendLabel?: string
  /** Sends what was entered; gives nothing where that can't be sent yet. */
  send: () => Promise<unknown>
}

/** Ends a form that isn't kept as a draft. Its page closes with "yes" once it is sent. */
export function SendOrLeave({ sendLabel = '提交', send }: SendOrLeaveProps) {
  const { close } = useLayer<'yes'>()
  const submit = async () => {
    if (await send()) close('yes')
  }
  return (
    <FormFooter>
      <ThemeButton type="outline" onPress={() => close()}>
        返回
      </ThemeButton>
      <ThemeButton onPress={submit}>{sendLabel}</ThemeButton>
    </FormFooter>
  )
}
