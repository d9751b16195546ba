import { CloseCircleFill } from 'antd-mobile-icons'
import { type HTMLAttributes, type ReactNode, useState } from 'react'
import { classNames } from '../../app/classNames'
import { closeOnEnter } from '../keyboard'
import styles from './TextInputBox.module.css'

export interface TextInputBoxProps {
  value: string | null | undefined
  /** What the owner makes of the text appears when the keyboard has finished composing it. */
  onChange: (text: string) => void
  hint?: string
  /** The box grows with its text up to so many lines. Up to two hold one line, which may wrap but takes no breaks. */
  maxLines?: number
  inputMode?: HTMLAttributes<HTMLElement>['inputMode']
  enterKeyHint?: HTMLAttributes<HTMLElement>['enterKeyHint']
  maxLength?: number
  onBlur?: () => void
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
  const takesBreaks = maxLines > 2
  const typing = useTyping(String(value ?? ''), text => onChange(takesBreaks ? text : text.replace(/[\r\n]+/g, '')))
  const text = typing.value
  const shared = {
    ...typing,
    placeholder: props.hint,
    disabled: !enabled,
    inputMode: props.inputMode,
    enterKeyHint: props.enterKeyHint ?? (takesBreaks ? 'enter' : 'done'),
    onKeyDown: props.enterKeyHint || takesBreaks ? undefined : closeOnEnter,
    maxLength: props.maxLength,
    onBlur: props.onBlur,
    'aria-label': props.label,
  }
  return (
    <div className={classNames(styles.box, large && styles.large)}>
      {maxLines > 1 ? (
        <GrowingText {...shared} maxLines={maxLines} />
      ) : (
        <input {...shared} type={props.obscure ? 'password' : 'text'} />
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

type TextElement = HTMLInputElement | HTMLTextAreaElement

/** An owner may change what is typed, but not under a keyboard that is still composing it: it would come twice. */
function useTyping(text: string, onChange: (text: string) => void) {
  const [composed, setComposed] = useState<string>()
  return {
    value: composed ?? text,
    onChange: ({ target, nativeEvent }: React.ChangeEvent<TextElement>) => {
      setComposed((nativeEvent as InputEvent).isComposing ? target.value : undefined)
      onChange(target.value)
    },
    onCompositionEnd: ({ currentTarget }: React.CompositionEvent<TextElement>) => {
      setComposed(undefined)
      onChange(currentTarget.value)
    },
  }
}

/** Its height comes from a hidden copy of the text, so that no script measures anything while somebody types. */
function GrowingText({ maxLines, ...area }: React.ComponentProps<'textarea'> & { maxLines: number }) {
  return (
    <div className={styles.growing} data-text={area.value} style={{ '--max-lines': maxLines }}>
      <textarea {...area} rows={1} />
    </div>
  )
}
