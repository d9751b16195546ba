import { CloseCircleFill } from 'antd-mobile-icons'
import { type HTMLAttributes, type ReactNode, useLayoutEffect, useRef } from 'react'
import styles from './TextInputBox.module.css'

export interface TextInputBoxProps {
  value: string | null | undefined
  onChange: (text: string) => void
  hint?: string
  hintColor?: string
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
    style: { '--hint-color': props.hintColor } as React.CSSProperties,
  }
  return (
    <div className={large ? `${styles.box} ${styles.large}` : styles.box}>
      {maxLines > 1 ? (
        <GrowingText {...shared} maxLines={maxLines} onChange={onChange} />
      ) : (
        <input
          {...shared}
          type={props.obscure ? 'password' : 'text'}
          onChange={event => onChange(event.target.value)}
        />
      )}
      {text && props.onClear && (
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

function GrowingText({ maxLines, onChange, ...area }: GrowingTextProps) {
  const box = useRef<HTMLTextAreaElement>(null)
  useLayoutEffect(() => {
    if (!box.current) return
    box.current.style.height = 'auto'
    box.current.style.height = `${box.current.scrollHeight}px`
  }, [area.value])
  return (
    <textarea
      {...area}
      ref={box}
      rows={1}
      style={{ ...area.style, '--max-lines': maxLines } as React.CSSProperties}
      onChange={event => onChange(event.target.value)}
    />
  )
}
