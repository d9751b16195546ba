import { encodeQuery } from '../../app/query'
import { apiGet } from '../../app/requests'
import { type DateRange, DateRangeField } from '../../ui/fields/DateRangeField'
import { useFormState, useFormValue, ValidatedFormField } from '../../ui/fields/form'
import { requireNonEmpty } from '../../ui/fields/validation'
import { DetailRow } from '../../ui/rows/DetailRow'
import styles from './LeavePeriodField.module.css'
import type { LeaveApplication } from './leaves'

/** When a leave begins and ends, and how much working time that is by the server's calendar. */
export function LeavePeriodField() {
  const form = useFormState()
  const leave = useFormValue((values: LeaveApplication) => values)

  async function choose([startTime, endTime]: DateRange) {
    form.set({ startTime, endTime, days: null, hours: null })
    const interval = await workTimeBetween(startTime, endTime)
    // Another period may have been chosen while the answer was on its way.
    if (form.values.startTime === startTime && form.values.endTime === endTime) form.set(interval)
  }
  return (
    <>
      <ValidatedFormField value={leave.startTime} validate={requireNonEmpty}>
        {error => (
          <DateRangeField
            label="请假时间"
            required
            hasTime
            value={[leave.startTime, leave.endTime]}
            onChange={choose}
            error={error}
          />
        )}
      </ValidatedFormField>
      <DetailRow
        label="请假时长"
        value={
          <>
            共计<span className={styles.amount}>{leave.days ?? 0}</span>天
            <span className={styles.amount}>{leave.hours ?? 0}</span>
            小时
          </>
        }
      />
    </>
  )
}

/** Only whole days and hours count. */
async function workTimeBetween(...[startTime, endTime]: DateRange) {
  const reply = await apiGet(`/admin/attendance/workTime/interval?${encodeQuery({ startTime, endTime })}`)
  const { days, hours } = reply.json<{ days: number; hours: number }>()
  return { days: Math.trunc(days), hours: Math.trunc(hours) }
}
