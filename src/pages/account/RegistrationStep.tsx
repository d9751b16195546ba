import type { ReactNode } from 'react'
import { leaveForFirstPage, useLayer } from '../../app/stack'
import { SmallThemeButton } from '../../ui/buttons'
import { Form, type FormState } from '../../ui/fields/form'
import styles from './RegistrationStep.module.css'
import type { Registration } from './registration'

interface RegistrationStepProps {
  form: FormState<Registration>
  /** Nothing comes before the first step. */
  first?: boolean
  nextLabel?: string
  /** Called when all fields pass their checks. */
  onNext: () => unknown
  children: ReactNode
}

/** The frame that the steps share. */
export function RegistrationStep({ form, first, nextLabel = '下一步', onNext, children }: RegistrationStepProps) {
  const { close } = useLayer()
  return (
    <main className={styles.step}>
      <header className={styles.header}>
        <h1>Drux员注册</h1>
        {!first && (
          <button type="button" onClick={() => close()}>
            上⼀步
          </button>
        )}
      </header>
      <Form form={form}>{children}</Form>
      <footer className={styles.footer}>
        <SmallThemeButton height={88} onPress={() => (form.validate() ? onNext() : undefined)}>
          {nextLabel}
        </SmallThemeButton>
        <p>
          已有账号？
          {/* The log-in stands on the first page of a member who isn't signed in. */}
          <button type="button" onClick={leaveForFirstPage}>
            去登录
          </button>
        </p>
      </footer>
    </main>
  )
}
