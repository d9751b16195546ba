import { FileOutline } from 'antd-mobile-icons'
import type { ReactNode } from 'react'
import { given, type Loaded } from '../../app/loaded'
import { RecordView } from '../../forms/RecordView'
import type { RecordValues } from '../../forms/recordText'
import { showBottomSheet } from '../../ui/dialogs'
import { TabbedPage } from '../../ui/lists/TabbedPage'
import { Rows, RowsPage } from '../../ui/RowsPage'
import { SheetPanel } from '../../ui/SheetPanel'
import { Timeline, TimelineLine, TimelineStep } from '../../ui/Timeline'
import { WhenLoaded } from '../../ui/WhenLoaded'
import { isJoint, type Review, type ReviewQuestion, type ReviewStep } from './jointReview'
import styles from './ReviewPage.module.css'

export interface ReviewPageProps extends ReviewQuestion {
  title: string
  formCode: string
}

interface FrameProps extends Pick<ReviewPageProps, 'title' | 'formCode'> {
  review: Loaded<Review>
  /** The report as it was sent in, where that can be compared. */
  original: (refer: RecordValues) => RecordValues | undefined
  /** Leaves out what the departments have said. */
  withoutOpinions?: boolean
  children: (review: Review) => ReactNode
}

/** A report under review; once departments have reviewed it together, their opinions stand beside it. */
export function ReviewPage({ title, formCode, review, original, withoutOpinions, children }: FrameProps) {
  const text = review.value && original(review.value.refer)
  const frame = { title, actions: text && <OriginalButton formCode={formCode} original={text} /> }
  const opinions = withoutOpinions ? [] : (review.value?.eventLogList ?? []).filter(isJoint)
  const report = <WhenLoaded of={review}>{children}</WhenLoaded>
  if (opinions.length === 0) return <RowsPage {...frame}>{report}</RowsPage>
  return (
    <TabbedPage
      {...frame}
      tabs={[
        { title: '审核信息', content: <Rows>{report}</Rows> },
        { title: '联审结果', content: <Opinions steps={opinions} /> },
      ]}
    />
  )
}

const Opinions = ({ steps }: { steps: ReviewStep[] }) => (
  <section className={styles.opinions}>
    <Timeline heading="联审记录">
      {steps.map(({ crTime, deptName, outcome, auditStatus, auditRemark }, place) => (
        <TimelineStep key={place}>
          <time className={styles.time}>{crTime}</time>
          <TimelineLine label="审核单位：">{deptName}</TimelineLine>
          <TimelineLine label="审核结果：" color={auditStatus ? 'var(--success-color)' : 'var(--danger-color)'}>
            {outcome}
          </TimelineLine>
          <TimelineLine label="审核意见：">{auditRemark}</TimelineLine>
        </TimelineStep>
      ))}
    </Timeline>
  </section>
)

function OriginalButton({ formCode, original }: { formCode: string; original: RecordValues }) {
  const show = () =>
    showBottomSheet(
      <SheetPanel title="原文">
        <RecordView formCode={formCode} record={given(original)} />
      </SheetPanel>,
    )
  return (
    <button type="button" className={styles.original} onClick={show}>
      <FileOutline />
      原文
    </button>
  )
}
