import { useDictionary } from '../../app/dictionaries'
import type { Unread } from '../../records/record'
import { DetailRow } from '../../ui/rows/DetailRow'
import { periodOf } from '../../ui/texts'
import { WhenLoaded } from '../../ui/WhenLoaded'
import styles from './LeaveRows.module.css'
import { durationOf, type LeaveApplication } from './leaves'

/** Stands above a cancellation, which says little without the leave that it ends. */
export const CancelledLeaveRows = ({ referLeave }: Unread<LeaveApplication>) => (
  <>
    <DetailRow label="类型" value="销假" />
    {referLeave && <LeaveRows leave={referLeave} heading="原请假内容" />}
    <h2 className={styles.heading}>销假内容</h2>
  </>
)

export function LeaveRows({ leave, heading }: { leave: LeaveApplication; heading?: string }) {
  const { options, nameOf } = useDictionary('LeaveType')
  return (
    <section>
      {heading && <h2 className={styles.heading}>{heading}</h2>}
      <DetailRow label="申请人" value={leave.username} />
      <DetailRow
        label="请假类型"
        value={
          <WhenLoaded inline of={options}>
            {() => nameOf(leave.type)}
          </WhenLoaded>
        }
      />
      <DetailRow label="请假时间" value={periodOf(leave)} />
      <DetailRow label="请假时长" value={durationOf(leave)} />
      <DetailRow label="请假事由" value={leave.reason} />
    </section>
  )
}
