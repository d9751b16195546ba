import { Switch } from 'antd-mobile/2x'
import { type FieldProps, FieldRow } from './FieldRow'

export function SwitchField({ value, onChange, ...field }: FieldProps<boolean>) {
  return (
    <FieldRow {...field} layout="line">
      <Switch checked={value === true} onChange={onChange} />
    </FieldRow>
  )
}
