import { useDictionary } from '../../app/dictionaries'
import { DetailRow } from '../../ui/rows/DetailRow'
import { periodOf } from '../../ui/texts'
import styles from './LeaveRows.module.css'
import { durationOf, type LeaveApplication } from './leaves'

export function LeaveRows({ leave, heading }: { leave: LeaveApplication; heading?: string }) {
  const { nameOf } = useDictionary('LeaveType')
  return (
    <section>
      {heading && <h2 className={styles.heading}>{heading}</h2>}
      <DetailRow label="申请人" value={leave.username} />
      <DetailRow label="请假类型" value={nameOf(leave.type)} />
      <DetailRow label="请假时间" value={periodOf(leave)} />
      <DetailRow label="请假时长" value={durationOf(leave)} />
      <DetailRow label="请假事由" value={leave.reason} />
    </section>
  )
}
