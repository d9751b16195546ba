import { AddOutline, MinusOutline } from 'antd-mobile-icons'
import { useState } from 'react'
import styles from './InputRow.module.css'
import { digitsIn } from './WholeNumberInput'

/** What the buttons count up to. A larger number can be typed. */
const most = 99

interface InputRowProps {
  label: string
  value: number
  onChange: (value: number) => void
}

/** A whole number with a button on either side. */
export function InputRow({ label, value, onChange }: InputRowProps) {
  const [typed, setTyped] = useState<string>()
  const type = (text: string) => {
    const digits = digitsIn(text)
    setTyped(digits ?? '')
    if (digits) onChange(Number(digits))
  }
  const step = (next: number) => {
    setTyped(undefined)
    onChange(next)
  }
  return (
    <div className={styles.stepper}>
      <button type="button" aria-label="减少" disabled={value <= 0} onClick={() => step(value - 1)}>
        <MinusOutline />
      </button>
      <input
        aria-label={label}
        inputMode="numeric"
        enterKeyHint="done"
        value={typed ?? value}
        onChange={event => type(event.target.value)}
        onBlur={() => setTyped(undefined)}
      />
      <button type="button" aria-label="增加" disabled={value >= most} onClick={() => step(value + 1)}>
        <AddOutline />
      </button>
    </div>
  )
}
