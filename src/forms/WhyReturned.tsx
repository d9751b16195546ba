import { encodeQuery } from '../app/query'
import { useReply } from '../app/useLoaded'
import type { EventLog } from '../ui/AuditRecordTimeline'
import { useFormValue } from '../ui/fields/form'
import { DetailRow } from '../ui/rows/DetailRow'
import { WhenLoaded } from '../ui/WhenLoaded'

/** Tells whoever corrects a record that came back what its approver said. */
export function WhyReturned({ module, id, typed }: { module: string; id: string; typed?: boolean }) {
  const isReturned = useFormValue(({ status }) => Number(status) === 4)
  const question = encodeQuery({ referId: id, type: typed ? 2 : undefined })
  const approval = useReply<{ eventLogList: EventLog[] | null }>(isReturned ? `${module}/task?${question}` : undefined)
  if (!isReturned) return null
  const opinion = (
    <WhenLoaded of={approval} inline>
      {({ eventLogList }) => eventLogList?.[0]?.auditRemark || '无'}
    </WhenLoaded>
  )
  return <DetailRow label="审核意见" value={opinion} />
}
