import { Radio } from 'antd-mobile/2x'
import { OptionBox } from '../rows/OptionBox'
import { type FieldProps, FieldRow } from './FieldRow'
import type { Option } from './options'
import styles from './RadioField.module.css'

interface RadioFieldProps<Value> extends FieldProps<Value> {
  options: Option<Value>[]
}

/** A choice among a few: two stand beside the label, more below it. */
export function RadioField<Value>({ options, value, onChange, ...field }: RadioFieldProps<Value>) {
  if (options.length < 3)
    return (
      <FieldRow {...field} layout="line">
        <div className={styles.radios}>
          {options.map(option => (
            <Radio
              key={option.name}
              className={styles.radio}
              checked={option.value === value}
              onChange={() => onChange(option.value)}
            >
              {option.name}
            </Radio>
          ))}
        </div>
      </FieldRow>
    )
  return (
    <FieldRow {...field} layout="column">
      <div className={styles.boxes}>
        {options.map(option => (
          <OptionBox
            key={option.name}
            text={option.name}
            selected={option.value === value}
            onTap={() => onChange(option.value)}
          />
        ))}
      </div>
    </FieldRow>
  )
}
