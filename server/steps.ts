import type { ApprovalField } from './data/approvalFields.ts'
import type { Row } from './world.ts'

/** One stop on a record's way through the office. */
export interface Step {
  /** The task's key, by which a form names the next step. */
  id: string
  name: string
  /** What is filled in here, where that differs from step to step. */
  fields?: ApprovalField[]
  /** At a step "CSLS" each of the departments that were chosen countersigns for itself. */
  category?: string
  /** What is entered here as a rule, for the history of a fresh world. */
  usual?: Record<string, unknown>
}

export type Steps = [Step, ...Step[]]

/** Where a form lets the approver choose what comes next, unless its flow has steps of its own. */
const usualSteps: Steps = [
  { id: 'office', name: '办公室审批' },
  { id: 'leader', name: '分管领导审批' },
  { id: 'countersign', name: '处室会签', category: 'CSLS' },
  { id: 'chairman', name: '主委审批' },
]
const end = { id: 'EndEvent', name: '办结' }

/** What can follow a step. Every form asks the sent documents for it, whatever its own flow. */
export function offeredAfter(taskKey: string | undefined, steps = usualSteps) {
  const known = [steps, usualSteps].find(list => list.some(({ id }) => id === taskKey)) ?? steps
  const place = known.findIndex(({ id }) => id === taskKey)
  return [...known.slice(place < 0 ? 1 : place + 1), end]
}

/**
 * The step that was chosen, else the one that the flow goes on with; none at the end. Whoever is asked for the next step
 * and names none has the last word.
 */
export function nextStep(taskKey: string, values: Row, steps?: Steps): Step | undefined {
  const chosen = values.nextTaskDefinitionKey
  if (chosen === end.id) return undefined
  if (chosen)
    return (
      [...(steps ?? []), ...usualSteps].find(({ id }) => id === chosen) ?? {
        id: String(chosen),
        name: String(values.nextTaskDefinitionKeyTitle ?? '审批'),
      }
    )
  const place = steps?.findIndex(({ id }) => id === taskKey) ?? -1
  const hasLastWord = steps?.[place]?.fields?.some(({ field }) => field === 'nextTaskDefinitionKey')
  return place < 0 || hasLastWord ? undefined : steps?.[place + 1]
}

export const firstStep = (steps: Steps = usualSteps) => steps[0]
