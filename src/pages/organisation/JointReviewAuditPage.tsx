import { derived, given, together } from '../../app/loaded'
import { loadCurrentUser } from '../../app/member'
import { useLoaded } from '../../app/useLoaded'
import { ApprovalForm } from '../../forms/approval/ApprovalForm'
import { DynamicForm } from '../../forms/DynamicForm'
import { RecordView } from '../../forms/RecordView'
import { useFormState } from '../../ui/fields/form'
import { originalOf, type Review, useReview } from './jointReview'
import { ReviewPage, type ReviewPageProps } from './ReviewPage'

interface AuditPageProps extends ReviewPageProps {
  /** What the server calls the report that comes back with the decision. */
  reportKey: 'fiveStarExp' | 'publicityContent'
}

/** Lets a reviewer do one step of a review that departments may share. Closes with "yes" when it is done. */
export function JointReviewAuditPage(page: AuditPageProps) {
  // What was corrected outlives the session, and so must who corrects it.
  const reviewer = useLoaded(loadCurrentUser, '')
  const review = together(useReview(page), reviewer)
  const Report = reviewer.value?.organizeCode === 'orgDept' ? ReportToCorrect : ReportToRead
  return (
    <ReviewPage {...page} review={derived(review, ([loaded]) => loaded)} original={refer => originalOf(refer) ?? refer}>
      {loaded => <Report {...page} review={loaded} />}
    </ReviewPage>
  )
}

interface ReportProps extends AuditPageProps {
  review: Review
}

function ReportToRead({ module, formCode, reportKey, review: { task, refer } }: ReportProps) {
  return (
    <RecordView formCode={formCode} record={given(refer)}>
      {task && <ApprovalForm module={module} task={task} enclosed={() => ({ [reportKey]: refer })} />}
    </RecordView>
  )
}

/** The organisation department puts right what it finds, and sends it along with its decision. */
const ReportToCorrect = (page: ReportProps) => (
  <DynamicForm formCode={page.formCode} initialValues={page.review.refer}>
    <Decision {...page} />
  </DynamicForm>
)

function Decision({ module, reportKey, review: { task } }: ReportProps) {
  const report = useFormState()
  // What its author left out only matters where the department changes the report: it may be returned for that.
  const isComplete = () => (report.isChanged() ? report.validate() : report.hasItsFiles())
  const corrected = () => (isComplete() ? { [reportKey]: report.values } : undefined)
  return task && <ApprovalForm module={module} task={task} enclosed={corrected} />
}
