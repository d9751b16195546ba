import { DateField } from '../ui/fields/DateField'
import { type DateRange, DateRangeField } from '../ui/fields/DateRangeField'
import { FormInput } from '../ui/fields/FormInput'
import { RichTextField } from '../ui/fields/RichTextField'
import { WholeNumberInput } from '../ui/fields/WholeNumberInput'
import { ColumnField, type KindProps, ValueField } from './ColumnField'
import { useEnabled, useFormSettings } from './FormSettings'
import { plainText } from './recordText'

export function Text({ column }: KindProps) {
  const enabled = useEnabled(column.field)
  return (
    <ValueField column={column}>
      {field => (
        <FormInput
          {...field}
          value={plainText(field.value)}
          maxLines={2}
          enabled={enabled}
          onClear={() => field.onChange(null)}
        />
      )}
    </ValueField>
  )
}

export const TextArea = ({ column }: KindProps) => (
  <ValueField column={column}>
    {field => <FormInput {...field} value={plainText(field.value)} maxLines={6} />}
  </ValueField>
)

/** A number of the record becomes a text as soon as it is edited. */
export const WholeNumber = ({ column }: KindProps) => (
  <ValueField column={column}>{field => <WholeNumberInput {...field} value={plainText(field.value)} />}</ValueField>
)

export const Editor = ({ column }: KindProps) => (
  <ValueField column={column}>{field => <RichTextField {...field} value={plainText(field.value)} />}</ValueField>
)

/** A day, a day with its time, a time or a year, as the column's format says. */
export const Moment = ({ column }: KindProps) => (
  <ValueField column={column}>
    {field => <DateField {...field} format={column.selectTypeValue || undefined} />}
  </ValueField>
)

export function Period({ column }: KindProps) {
  const { earliestRangeDate } = useFormSettings()
  return (
    <ColumnField<DateRange> column={column}>
      {field => <DateRangeField {...field} hasTime={column.selectType === true} earliest={earliestRangeDate} />}
    </ColumnField>
  )
}
