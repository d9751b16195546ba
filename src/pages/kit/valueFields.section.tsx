/*
 * Shows the fields for choices, addresses and dates, in rows and in boxes, over a single form.
 * Section creates the form, and Rows and Boxes bind their fields to it by name, so they need no
 * properties from it. The options come from a dictionary, from loaded sources or from the short
 * lists here. The names year, dept, period and day occur in both groups, and a change in one shows
 * in the other.
 */
import { useDictionary } from '../../app/dictionaries'
import { useSource } from '../../app/useLoaded'
import { areas } from '../../forms/serverLists'
import { SaveButton } from '../../ui/buttons'
import { AddressField, AreaFieldRow } from '../../ui/fields/AddressField'
import type { Region } from '../../ui/fields/areas'
import { DateField } from '../../ui/fields/DateField'
import { type DateRange, DateRangeField } from '../../ui/fields/DateRangeField'
import { FormSelect } from '../../ui/fields/FormSelect'
import { Form, FormField, useForm } from '../../ui/fields/form'
import { organisations } from '../../ui/fields/organisations'
import { RadioField } from '../../ui/fields/RadioField'
import { requireNonEmpty } from '../../ui/fields/validation'
import { Page } from '../../ui/Page'
import styles from './kit.module.css'

export const title = '选择、地址与日期'

export function Section() {
  // The values come in the different shapes that the fields have to read: a full date with seconds
  // for a field that shows minutes, a time without a date, and a range as a pair of texts. The
  // region repeats its first name, as for a city that is its own province. Names that are missing
  // here, such as day and region, start without a value.
  const form = useForm({
    gender: '1',
    audited: null,
    company: ['天枢市', '天枢市', '西枢区'],
    meeting: '2024-03-01 08:30:00',
    clock: '07:05',
    leave: ['2024-05-01 09:05', '2024-05-03 18:30'],
  })
  return (
    <Page title={title} actions={<SaveButton onPress={() => form.validate()} />}>
      <Form form={form}>
        <Rows />
        <div className={styles.panel}>
          <Boxes />
        </div>
      </Form>
    </Page>
  )
}

/**
 * The values are strings, so the form has to hold '1' and not the number 1 to match the first
 * option.
 */
const genders = [
  { name: '男', value: '1' },
  { name: '女', value: '2' },
]
/**
 * The values are booleans, so false is a real answer. The form starts audited with null, which is
 * neither of the two.
 */
const yesOrNo = [
  { name: '是', value: true },
  { name: '否', value: false },
]

/**
 * Three fields are bound to leaveType: a select, a select that cannot be changed, and radio
 * buttons, so choosing in the first also changes the other two. The place of an activity needs two
 * names in one row, which is why the field for street is nested in the one for region: the inner
 * one supplies the detail, the outer one the area.
 */
function Rows() {
  // The same options serve the selects and the radio buttons for leaveType.
  const { options: leaveTypes } = useDictionary('LeaveType')
  // Both address rows draw on this one list of areas.
  const provinces = useSource(areas)
  const branches = useSource(organisations)
  return (
    <>
      <FormField name="leaveType" validate={requireNonEmpty}>
        {field => <FormSelect label="请假类型" required clearable options={leaveTypes} {...field} />}
      </FormField>
      <FormField name="none">{field => <FormSelect label="关联会议" options={[]} {...field} />}</FormField>
      <FormField name="leaveType">
        {field => <FormSelect label="不可修改" options={leaveTypes} enabled={false} {...field} />}
      </FormField>
      <FormField name="dept">
        {field => <FormSelect label="Drux组织" required options={branches} {...field} />}
      </FormField>
      <FormField name="gender">{field => <RadioField label="性别" required options={genders} {...field} />}</FormField>
      <FormField<boolean> name="audited">
        {field => <RadioField label="是否审核" options={yesOrNo} {...field} />}
      </FormField>
      <FormField name="leaveType">{field => <RadioField label="类型" options={leaveTypes} {...field} />}</FormField>
      <FormField<Region> name="company">
        {field => <AddressField label="公司地址" areas={provinces} {...field} />}
      </FormField>
      <FormField<Region> name="region" validate={requireNonEmpty}>
        {field => (
          <FormField name="street">
            {street => (
              <AreaFieldRow
                label="活动地点"
                required
                areas={provinces}
                detail={street.value}
                onDetailChange={street.onChange}
                {...field}
              />
            )}
          </FormField>
        )}
      </FormField>
      <FormField name="day" validate={requireNonEmpty}>
        {field => <DateField label="开始日期" required {...field} />}
      </FormField>
      <FormField name="day">{field => <DateField label="结束日期" enabled={false} {...field} />}</FormField>
      <FormField name="meeting">
        {field => <DateField label="会议时间" format="yyyy-MM-dd HH:mm" {...field} />}
      </FormField>
      <FormField name="clock">{field => <DateField label="签到时间" format="HH:mm" {...field} />}</FormField>
      <FormField name="year">{field => <DateField label="年度" format="yyyy" {...field} />}</FormField>
      <FormField<DateRange> name="period">{field => <DateRangeField label="活动时间" {...field} />}</FormField>
      <FormField<DateRange> name="leave">
        {field => <DateRangeField label="请假时间" required hasTime {...field} />}
      </FormField>
    </>
  )
}

/**
 * Repeats four names of the rows above in other frames. It has to be rendered inside the same form
 * to share their values, and it sets no validators of its own.
 */
function Boxes() {
  const branches = useSource(organisations)
  return (
    <>
      <FormField name="year">{field => <DateField label="年度" frame="boxed" format="yyyy" {...field} />}</FormField>
      <FormField name="dept">
        {field => <FormSelect label="基层组织" frame="boxed" options={branches} {...field} />}
      </FormField>
      <FormField<DateRange> name="period">
        {field => <DateRangeField label="活动时间" frame="boxed" {...field} />}
      </FormField>
      <FormField name="day">{field => <DateField label="补班日期" frame="bare" {...field} />}</FormField>
    </>
  )
}
