import { AddOutline, MinusOutline } from 'antd-mobile-icons'
import { closeOnEnter } from '../../app/keyboard'
import { BareButton } from '../buttons'
import styles from './InputRow.module.css'
import { useWholeNumber } from './wholeNumber'

/** What the buttons count up to. A larger number can be typed. */
const most = 99

interface InputRowProps {
  label: string
  value: number
  onChange: (value: number) => void
}

/** The box of a `NumberInputField`: a whole number with a button on either side. */
export function InputRow({ label, value, onChange }: InputRowProps) {
  const box = useWholeNumber({ value, onChange: digits => digits && onChange(Number(digits)) })
  const step = (next: number) => {
    box.onBlur() // not every phone takes the keyboard away for a button
    onChange(next)
  }
  return (
    <div className={styles.stepper}>
      <BareButton aria-label="减少" disabled={value <= 0} onPress={() => step(value - 1)}>
        <MinusOutline />
      </BareButton>
      <input
        aria-label={label}
        enterKeyHint="done"
        {...box}
        onChange={event => box.onChange(event.target.value)}
        onKeyDown={closeOnEnter}
      />
      <BareButton aria-label="增加" disabled={value >= most} onPress={() => step(value + 1)}>
        <AddOutline />
      </BareButton>
    </div>
  )
}
