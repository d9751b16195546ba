import type { ReactNode } from 'react'
import type { RecordValues } from '../../forms/recordText'
import { StepInProgress, StepName, Timeline, TimelineLine, TimelineStep } from '../../ui/Timeline'
import styles from './documents.module.css'

/** What somebody did with a document. */
export interface DocumentStep {
  taskName?: string | null
  crTime?: string | null
  crUser?: string | null
  /** None where the document was turned away. */
  auditStatus?: string | null
  outcome?: string | null
  auditRemark?: string | null
  actTask?: { result?: RecordValues | null } | null
}

interface DocumentTimelineProps {
  steps: DocumentStep[]
  /** The step that is in progress. */
  task?: { name?: string | null } | null
  /** What a step says apart from who did it and when. */
  children: (step: DocumentStep) => ReactNode
}

/** Who wrote a document, and who dealt with it since. The newest step comes first. */
export const DocumentTimeline = ({ steps, task, children }: DocumentTimelineProps) => (
  <Timeline>
    {task && <StepInProgress name={task.name} />}
    {steps.map((step, index) => {
      const isSubmission = index === steps.length - 1
      return (
        <TimelineStep key={index}>
          <StepName>{step.taskName}</StepName>
          <time className={styles.time}>{step.crTime}</time>
          <TimelineLine label={isSubmission ? '提交人：' : '签批人：'}>{step.crUser}</TimelineLine>
          {!isSubmission && children(step)}
        </TimelineStep>
      )
    })}
  </Timeline>
)
