import { CheckCircleFill, InformationCircleFill } from 'antd-mobile-icons'
import { classNames } from '../app/classNames'
import styles from './AuditRecordTimeline.module.css'
import { auditStatusSentence, signatureOf } from './auditRecords'
import { Signature } from './Signature'
import { StepInProgress, StepName, Timeline, TimelineLine, TimelineStep } from './Timeline'

/** One step of a record's approval, as the server tells it. */
export interface EventLog {
  taskName?: string | null
  deptName?: string | null
  crUser?: string | null
  outcome?: string | null
  auditRemark?: string | null
  actTask?: { result?: Record<string, unknown> | null } | null
}

interface AuditRecordTimelineProps {
  status: number | null
  eventLogList: EventLog[] | null | undefined
  /** What the member sent in, as the sentence above the steps calls it. */
  subject?: string
  /** What the steps are called together. */
  heading?: string
  /** The step that is in progress. */
  task?: { name?: string | null } | null
}

/** Tells how far a record has come in its approval, and what was said about it. */
export function AuditRecordTimeline({ heading = '审核记录', ...approval }: AuditRecordTimelineProps) {
  const { status, eventLogList, subject, task } = approval
  const steps = eventLogList ?? []
  const passed = status === 2
  return (
    <section className={classNames(styles.card, passed && styles.passed)}>
      <p className={styles.status}>
        {passed ? <CheckCircleFill className={styles.icon} /> : <InformationCircleFill className={styles.icon} />}
        {auditStatusSentence(status, subject)}
      </p>
      {steps.length > 0 && (
        <div className={styles.history}>
          <Timeline heading={heading}>
            {task && <StepInProgress name={task.name} />}
            {steps.map((step, index) => (
              <Step key={index} step={step} first={index === steps.length - 1} />
            ))}
          </Timeline>
        </div>
      )}
    </section>
  )
}

/** The newest step comes first. The one that began it all is the submission, which has no outcome. */
function Step({ step, first }: { step: EventLog; first: boolean }) {
  const signature = signatureOf(step.actTask?.result)
  return (
    <TimelineStep>
      <StepName>{step.taskName}</StepName>
      <TimelineLine label="操作单位：">{step.deptName}</TimelineLine>
      <TimelineLine label="操作人：">{step.crUser}</TimelineLine>
      {!first && (
        <>
          <TimelineLine label="结果：">{step.outcome}</TimelineLine>
          <TimelineLine label="意见：">{step.auditRemark || '无'}</TimelineLine>
          {signature && (
            <TimelineLine label="手写签名：">
              <Signature small path={signature} />
            </TimelineLine>
          )}
        </>
      )}
    </TimelineStep>
  )
}
