import { useReply } from '../app/useLoaded'
import type { EventLog } from '../ui/AuditRecordTimeline'
import { useFormValue } from '../ui/fields/form'
import { DetailRow } from '../ui/rows/DetailRow'
import { WhenLoaded } from '../ui/WhenLoaded'
import { type ApprovalAddress, approvalAddress } from './recordAddress'

/** Tells whoever corrects a record that came back what its approver said. */
export function WhyReturned(address: ApprovalAddress) {
  const isReturned = useFormValue(({ status }) => Number(status) === 4)
  const approval = useReply<{ eventLogList: EventLog[] | null }>(isReturned ? approvalAddress(address) : undefined)
  if (!isReturned) return null
  const opinion = (
    <WhenLoaded of={approval} inline>
      {({ eventLogList }) => eventLogList?.[0]?.auditRemark || '无'}
    </WhenLoaded>
  )
  return <DetailRow label="审核意见" value={opinion} />
}
