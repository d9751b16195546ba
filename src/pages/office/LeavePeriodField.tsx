import { useEffect } from 'react'
import { given } from '../../app/loaded'
import { loadForSending } from '../../app/loadForSending'
import { encodeQuery } from '../../app/query'
import { getJson, useLoaded } from '../../app/useLoaded'
import { type DateRange, DateRangeField } from '../../ui/fields/DateRangeField'
import { useFormState, useFormValue, ValidatedFormField } from '../../ui/fields/form'
import { requireNonEmpty } from '../../ui/fields/validation'
import { DetailRow } from '../../ui/rows/DetailRow'
import { WhenLoaded } from '../../ui/WhenLoaded'
import styles from './LeavePeriodField.module.css'
import type { LeaveApplication } from './leaves'

/** When a leave begins and ends, and how much working time that is by the server's calendar. */
export function LeavePeriodField() {
  const form = useFormState()
  const { startTime, endTime } = useFormValue((values: LeaveApplication) => values)
  const workTime = useLoaded(loadWorkTime, startTime ? questionOf({ startTime, endTime }) : undefined)
  useEffect(() => {
    if (workTime.value) form.set({ ...workTime.value })
  }, [form, workTime.value])

  const choose = ([start, end]: DateRange) => form.set({ startTime: start, endTime: end, days: null, hours: null })
  return (
    <>
      <ValidatedFormField value={startTime} validate={requireNonEmpty}>
        {error => (
          <DateRangeField
            label="请假时间"
            required
            hasTime
            value={[startTime, endTime]}
            onChange={choose}
            error={error}
          />
        )}
      </ValidatedFormField>
      <DetailRow
        label="请假时长"
        value={
          <WhenLoaded inline of={startTime ? workTime : given({ days: 0, hours: 0 })} waiting="加载中...">
            {({ days, hours }) => (
              <>
                共计<span className={styles.amount}>{days}</span>天<span className={styles.amount}>{hours}</span>
                小时
              </>
            )}
          </WhenLoaded>
        }
      />
    </>
  )
}

type Period = Pick<LeaveApplication, 'startTime' | 'endTime'>

/** No leave is sent without its length, which may be on its way still, or has to be asked for again. */
export async function withWorkTime(leave: LeaveApplication): Promise<LeaveApplication> {
  if (leave.days !== null) return leave
  return { ...leave, ...(await loadForSending(giveUp => loadWorkTime(questionOf(leave), giveUp))) }
}

const questionOf = ({ startTime, endTime }: Period) => encodeQuery({ startTime, endTime })

/** Only whole days and hours count. */
async function loadWorkTime(period: string, giveUp?: AbortSignal) {
  const path = `/admin/attendance/workTime/interval?${period}`
  const { days, hours } = await getJson<{ days: number; hours: number }>(path, giveUp)
  return { days: Math.trunc(days), hours: Math.trunc(hours) }
}
