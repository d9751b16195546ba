import { person } from './data/people.ts'
import { firstStep, type Steps } from './steps.ts'
import type { Row, World } from './world.ts'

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
  fail: { outcome: '不同意', status: 3, usualRemark: '理由不充分，请另行安排。' },
  back: { outcome: '退回', status: 4, usualRemark: '请补充附件后再次提交。' },
}

/** What was returned waits for whoever sent it in. */
export const correction = (row: Row) => ({ taskKey: 'author', name: '完善待报', assignee: String(row.userId) })

/** The history that a record of a fresh world must have, judged by its status. */
export function seededTasks(row: Row, world: World, steps?: Steps): Task[] {
  const { id: taskKey, name } = firstStep(steps)
  const open = { id: `t-${row.id}`, referId: row.id, taskKey, name, assignee: 'OFFICE', result: null }
  const task = { ...open, createTime: String(row.crTime), upTime: row.upTime, handler: person(world, 2) }
  if (row.status === 1) return [task]
  const status = row.publishStatus === true ? 2 : row.status
  const [auditStatus, decision] = Object.entries(decisions).find(([, each]) => each.status === status) ?? []
  if (!decision) return []
  const { outcome, usualRemark: auditRemark } = decision
  const signature = '/static/admin/signature/zhoumin.png'
  const decided = { ...task, result: { id: task.id, auditStatus, outcome, auditRemark, signature } }
  return decision === decisions.back ? [{ ...task, id: `f-${row.id}`, ...correction(row) }, decided] : [decided]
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
  if (refer.status === 0) return steps
  const submission = { id: `s-${refer.id}`, taskName: '提交申请', crUser: refer.crUser, crTime: refer.crTime }
  return [...steps, { ...submission, deptName: (refer.dept as Row | undefined)?.deptName }]
}
