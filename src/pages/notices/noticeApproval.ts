import { plainText, type RecordValues } from '../../forms/recordText'

/** The step that a notice goes to next, as its record keeps it. */
interface NextStep {
  nextTaskDefinitionKey?: string | null
  nextTaskDefinitionKeyTitle?: string | null
}

/** The step of a notice that nobody needs to approve. */
export const end = 'EndEvent'
const withoutApproval: NextStep = { nextTaskDefinitionKey: end, nextTaskDefinitionKeyTitle: null }
const undecided: NextStep = { nextTaskDefinitionKey: null, nextTaskDefinitionKeyTitle: null }

export const nextStepOf = ({ workFlowInfo }: RecordValues) => (workFlowInfo ?? undecided) as NextStep

/** Who is to approve a notice; a draft may still say that nobody needs to. */
export function approvalStepOf(notice: RecordValues): string | null {
  const step = plainText(nextStepOf(notice).nextTaskDefinitionKey)
  return step === '' || step === end ? null : step
}

/** A notice goes to the chosen step if it needs an approval, and else to its end, whatever was chosen before. */
export function withNextStep(notice: RecordValues): RecordValues {
  const { isAudit, workFlowInfo } = notice
  if (typeof isAudit !== 'boolean' || (isAudit && approvalStepOf(notice))) return notice
  const step = isAudit ? undecided : withoutApproval
  return { ...notice, workFlowInfo: { ...(workFlowInfo as object | null), ...step } }
}
