import { CloseCircleFill } from 'antd-mobile-icons'
import type { HTMLAttributes, ReactNode } from 'react'
import { classNames } from '../../app/classNames'
import styles from './TextInputBox.module.css'

export interface TextInputBoxProps {
  value: string | null | undefined
  onChange: (text: string) => void
  hint?: string
  /** The box grows with its text up to so many lines. */
  maxLines?: number
  inputMode?: HTMLAttributes<HTMLElement>['inputMode']
  enterKeyHint?: HTMLAttributes<HTMLElement>['enterKeyHint']
  maxLength?: number
  obscure?: boolean
  large?: boolean
  enabled?: boolean
  /** Shown at the right end while the box holds text. */
  trailing?: ReactNode
  /** Offers a clear button, which empties the box and calls this instead of `onChange`. */
  onClear?: () => void
  label?: string
}

/** The rounded text box inside fields, searches and dialogs. */
export function TextInputBox({ value, onChange, maxLines = 1, enabled = true, large, ...props }: TextInputBoxProps) {
  const text = value ?? ''
  const shared = {
    value: text,
    placeholder: props.hint,
    disabled: !enabled,
    inputMode: props.inputMode,
    enterKeyHint: props.enterKeyHint ?? 'done',
    maxLength: props.maxLength,
    'aria-label': props.label,
  }
  return (
    <div className={classNames(styles.box, large && styles.large)}>
      {maxLines > 1 ? (
        <GrowingText {...shared} maxLines={maxLines} onChange={onChange} />
      ) : (
        <input
          {...shared}
          type={props.obscure ? 'password' : 'text'}
          onChange={event => onChange(event.target.value)}
        />
      )}
      {text && enabled && props.onClear && (
        <button type="button" aria-label="清除" className={styles.clear} onClick={props.onClear}>
          <CloseCircleFill />
        </button>
      )}
      {text && props.trailing}
    </div>
  )
}

interface GrowingTextProps extends Omit<React.ComponentProps<'textarea'>, 'onChange'> {
  maxLines: number
  onChange: (text: string) => void
}

/** Its height comes from a hidden copy of the text, so that no script measures anything while somebody types. */
function GrowingText({ maxLines, onChange, ...area }: GrowingTextProps) {
  return (
    <div className={styles.growing} data-text={area.value} style={{ '--max-lines': maxLines }}>
      <textarea {...area} rows={1} onChange={event => onChange(event.target.value)} />
    </div>
  )
}
