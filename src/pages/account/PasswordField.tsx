import { TextInputBox } from '../../ui/fields/TextInputBox'
import styles from './PasswordField.module.css'

interface PasswordFieldProps {
  label: string
  value: string | null
  onChange: (password: string) => void
}

/** A password that is being chosen. Its label stands inside the box. */
export function PasswordField({ label, value, onChange }: PasswordFieldProps) {
  return (
    <div className={styles.row}>
      <TextInputBox large password="hidden" label={label} hint={label} value={value} onChange={onChange} />
    </div>
  )
}
