import { type FieldProps, FieldRow } from './FieldRow'
import { TextInputBox, type TextInputBoxProps } from './TextInputBox'

interface FormInputProps
  extends FieldProps<string>,
    Pick<TextInputBoxProps, 'maxLines' | 'inputMode' | 'enabled' | 'onClear' | 'maxLength' | 'onBlur'> {
  /** Puts the box beside the label, so many design units wide. */
  inputWidth?: number
}

/** A text or a number to type. */
export function FormInput({ label, required, error, inputWidth, ...box }: FormInputProps) {
  const hint = `请输⼊${label.replace(/^请输./, '')}` // some labels ask already
  const input = <TextInputBox {...box} label={label} hint={hint} />
  return (
    <FieldRow label={label} required={required} error={error} layout={inputWidth ? 'line' : 'column'}>
      {inputWidth ? <div style={{ width: `calc(${inputWidth} * var(--unit))` }}>{input}</div> : input}
    </FieldRow>
  )
}
