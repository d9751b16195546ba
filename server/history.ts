import { officeStaff } from './data/people.ts'
import { firstStep, type Step, type Steps } from './steps.ts'
import { minutesAfter, pick, type Row, type World } from './world.ts'

/** A step of one record's approval, done as soon as it has a result. */
export interface Task extends Row {
  referId: string
  /** The step's key. */
  taskKey: string
  name: string
  /** A member's id, or the role of whoever may handle it. */
  assignee: string
  createTime: string
  result: Row | null
  /** The status in which the record left this step for good. */
  ending?: number
}

interface Decision {
  outcome: string
  /** What becomes of the record when its way ends here. */
  status: number
  usualRemark?: string
}
export const decisions: Record<string, Decision> = {
  succ: { outcome: '同意', status: 2, usualRemark: '同意，请按规定办理。' },
  next: { outcome: '上报审核', status: 2 },
  fail: { outcome: '不同意', status: 3, usualRemark: '理由不充分，暂不同意。' },
  back: { outcome: '退回', status: 4, usualRemark: '请补充附件后再次提交。' },
}

/** What was returned waits for whoever sent it in. */
export const correctionKey = 'author'
export const correction = (row: Row) => ({ taskKey: correctionKey, name: '完善待报', assignee: String(row.userId) })

/** The history that a record of a fresh world must have, judged by its status. The newest step comes first. */
export function seededTasks(row: Row, world: World, steps: Steps = [firstStep()]): Task[] {
  const status = row.publishStatus === true ? 2 : row.status
  const [verdict, decision] = Object.entries(decisions).find(([, each]) => each.status === status) ?? []
  if (status !== 1 && !decision) return []

  const reached = status === 1 ? Number(row.passedSteps ?? 0) : steps.length - 1
  const tasks = steps.slice(0, reached + 1).map((_, place) => {
    if (place < reached) return seededTask(row, world, steps, place, 'next')
    return { ...seededTask(row, world, steps, place, verdict), ending: decision?.status }
  })
  if (decision === decisions.back)
    tasks.push({ ...seededTask(row, world, steps, 0), id: `f-${row.id}`, ...correction(row) })
  return tasks.reverse()
}

/** Done with this decision, or still open. */
function seededTask(row: Row, world: World, steps: Steps, place: number, auditStatus?: string): Task {
  const { id: taskKey, name, category, usual } = steps[place] as Step
  const id = `t-${row.id}-${place}`
  const { outcome, usualRemark: auditRemark } = decisions[auditStatus ?? 'succ'] as Decision
  // Nobody decides about themselves.
  const handler = pick(
    world.of(officeStaff).filter(({ id }) => id !== row.userId),
    place,
  )
  const signature = `/static/admin/signature/${place || 'zhoumin'}.png`
  return {
    id,
    referId: row.id,
    taskKey,
    name,
    category,
    assignee: place && auditStatus ? String(handler.id) : 'OFFICE',
    createTime: minutesAfter(String(row.crTime), place * 20),
    upTime: minutesAfter(String(row.crTime), place * 20 + 15),
    handler,
    result: auditStatus ? { id, auditStatus, outcome, auditRemark, signature, ...usual } : null,
  }
}

/** The newest step first, the submission last. */
export function eventLog(refer: Row, tasks: Task[]): Row[] {
  const done = tasks.filter(task => task.referId === refer.id && task.result)
  const steps = done.map(({ id, name, category, deptName, handler, upTime, result }) => {
    const { outcome, auditRemark, auditStatus } = result as Row
    const { organizeName, realname } = handler as Row
    const isRefused = auditStatus === 'fail' || auditStatus === 'back'
    return {
      id,
      taskName: name,
      deptName: deptName ?? organizeName,
      crUser: realname,
      crTime: upTime,
      outcome,
      auditRemark,
      auditStatus: isRefused ? null : auditStatus,
      actTask: { category, result },
    }
  })
  if (refer.status === 0 && steps.length === 0) return []
  const submission = { id: `s-${refer.id}`, taskName: '提交申请', crUser: refer.crUser, crTime: refer.crTime }
  return [...steps, { ...submission, deptName: (refer.dept as Row | undefined)?.deptName }]
}
