import { given } from '../../app/loaded'
import { TaskResultRows } from '../../forms/approval/TaskResultRows'
import { RecordView } from '../../forms/RecordView'
import { AuditRecordTimeline } from '../../ui/AuditRecordTimeline'
import { isJoint, originalOf, type Review, useReview } from './jointReview'
import { ReviewPage, type ReviewPageProps } from './ReviewPage'

interface RecordPageProps extends ReviewPageProps {
  /** Where a decision is still to be made, the departments' opinions stand beside that. */
  withoutOpinions?: boolean
}

/** A report as its reviewers read it, with what was decided in this step, and as its author does, with every decision. */
export const JointReviewRecordPage = (page: RecordPageProps) => (
  <ReviewPage {...page} review={useReview(page)} original={originalOf}>
    {({ task, refer, eventLogList }) =>
      page.task.id ? (
        <RecordView formCode={page.formCode} record={given(refer)}>
          {task?.result && <TaskResultRows task={task} />}
        </RecordView>
      ) : (
        <ReviewedReport {...page} refer={refer} eventLogList={eventLogList?.filter(step => !isJoint(step))} />
      )
    }
  </ReviewPage>
)

type ReviewedReportProps = Pick<Review, 'refer' | 'eventLogList'> & Pick<ReviewPageProps, 'formCode'>

function ReviewedReport({ formCode, refer, eventLogList }: ReviewedReportProps) {
  const status = Number(refer.status)
  const history = status > 1 && <AuditRecordTimeline status={status} eventLogList={eventLogList} />
  return <RecordView formCode={formCode} record={given(refer)} heading={history} />
}
