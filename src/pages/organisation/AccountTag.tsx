import { classNames } from '../../app/classNames'
import { BareButton } from '../../ui/buttons'
import styles from './AccountTag.module.css'

interface AccountTagProps {
  enabled: boolean | null
  /** Makes it a button. */
  onPress?: () => unknown
}

/** Whether a member can log in. */
export function AccountTag({ enabled, onPress }: AccountTagProps) {
  const className = classNames(styles.tag, !enabled && styles.off)
  const text = enabled ? '启用' : '禁用'
  if (!onPress) return <span className={className}>{text}</span>
  return (
    <BareButton className={className} onPress={onPress}>
      {text}
    </BareButton>
  )
}
