import { signatureOf } from '../../ui/auditRecords'
import { Signature } from '../../ui/Signature'
import { TimelineLine } from '../../ui/Timeline'
import { type DocumentStep, DocumentTimeline } from './DocumentTimeline'
import styles from './documents.module.css'

interface SignRecordTimelineProps {
  records: DocumentStep[] | null | undefined
  /** The step that is in progress. */
  task?: { name?: string | null } | null
}

/** Who has signed a document that is to be sent, and what they said. */
export const SignRecordTimeline = ({ records, task }: SignRecordTimelineProps) => (
  <DocumentTimeline steps={records ?? []} task={task}>
    {({ outcome, auditStatus, auditRemark, actTask }) => {
      const signature = signatureOf(actTask?.result)
      return (
        <>
          <TimelineLine label="审核结果：" color={auditStatus ? 'var(--success-color)' : 'var(--danger-color)'}>
            {outcome}
          </TimelineLine>
          <TimelineLine label="审核意见：">{auditRemark}</TimelineLine>
          <TimelineLine label="手写签名：">
            {signature ? <Signature small path={signature} /> : <span className={styles.time}>无</span>}
          </TimelineLine>
        </>
      )
    }}
  </DocumentTimeline>
)
