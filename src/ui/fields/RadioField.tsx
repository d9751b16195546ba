import { useId } from 'react'
import { OptionBox } from '../rows/OptionBox'
import { WhenLoaded } from '../WhenLoaded'
import { type FieldProps, FieldRow } from './FieldRow'
import { asLoaded, type Offered, type Option } from './options'
import styles from './RadioField.module.css'

interface RadioFieldProps<Value> extends FieldProps<Value> {
  options: Offered<Value>
}

/** A choice among a few: two stand beside the label, more below it. */
export function RadioField<Value>({ options, value, onChange, ...field }: RadioFieldProps<Value>) {
  const offered = asLoaded(options)
  const many = offered.value !== undefined && offered.value.length > 2
  const Choice = many ? Boxes : Radios
  return (
    <FieldRow {...field} layout={many ? 'column' : 'line'} role={many ? 'group' : 'radiogroup'}>
      <WhenLoaded inline of={offered}>
        {known => <Choice options={known} value={value} onChange={onChange} />}
      </WhenLoaded>
    </FieldRow>
  )
}

interface ChoiceProps<Value> extends Pick<RadioFieldProps<Value>, 'value' | 'onChange'> {
  options: Option<Value>[]
}

function Radios<Value>({ options, value, onChange }: ChoiceProps<Value>) {
  const group = useId()
  return (
    <div className={styles.radios}>
      {options.map(option => (
        <label key={option.name} className={styles.radio}>
          <input type="radio" name={group} checked={option.value === value} onChange={() => onChange(option.value)} />
          {option.name}
        </label>
      ))}
    </div>
  )
}

const Boxes = <Value,>({ options, value, onChange }: ChoiceProps<Value>) => (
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
)
