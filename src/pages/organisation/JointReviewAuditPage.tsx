import { derived, given, together } from '../../app/loaded'
import { loadCurrentUser } from '../../app/member'
import { useLoaded } from '../../app/useLoaded'
import { ApprovalForm } from '../../forms/approval/ApprovalForm'
import { DynamicForm } from '../../forms/DynamicForm'
import { RecordView } from '../../forms/RecordView'
import { useFormState } from '../../ui/fields/form'
import { originalOf, type Review, reportAsItIs, useReview } from './jointReview'
import { ReviewPage, type ReviewPageProps } from './ReviewPage'

interface AuditPageProps extends ReviewPageProps {
  /** What the server calls the report that comes back with the decision. */
  reportKey: 'fiveStarExp' | 'publicityContent'
}

/** Lets a reviewer do one step of a review that departments may share. Closes with "yes" when it is done. */
export function JointReviewAuditPage(page: AuditPageProps) {
  // Loaded with the page and not taken from the session: if that ends, a half corrected report waits for its member, and
  // must still be the one that can be corrected.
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

function ReportToRead(page: ReportProps) {
  const { module, formCode, reportKey, review } = page
  const enclosed = async () => ({ [reportKey]: await reportAsItIs(page) })
  return (
    <RecordView formCode={formCode} record={given(review.refer)}>
      {review.task && <ApprovalForm module={module} task={review.task} enclosed={enclosed} />}
    </RecordView>
  )
}

/** The organisation department puts right what it finds, and sends it along with its decision. */
const ReportToCorrect = (page: ReportProps) => (
  <DynamicForm formCode={page.formCode} initialValues={page.review.refer}>
    <Decision {...page} />
  </DynamicForm>
)

function Decision(page: ReportProps) {
  const { module, reportKey, review } = page
  const report = useFormState()
  const enclosed = async () => ({ [reportKey]: report.isChanged() ? report.values : await reportAsItIs(page) })
  // What its author left out only matters where the department changes the report: it may be returned for that.
  const check = () => (report.isChanged() ? report.validate() : report.hasItsFiles())
  return review.task && <ApprovalForm module={module} task={review.task} enclosed={enclosed} checkEnclosed={check} />
}
