import type { FastifyInstance, FastifyRequest } from 'fastify'
import { type ApprovalField, approvalFields } from './data/approvalFields.ts'
import { person } from './data/people.ts'
import { found, matching, pageOf, queryOf, Refusal } from './rows.ts'
import { accountOf, memberOf } from './sessions.ts'
import { type Row, timeText, type World } from './world.ts'

export interface Flow {
  /** The code by which the app finds the screen for a to-do; it may depend on the record. */
  code: string | ((refer: Row) => string)
  /** What is applied for, as it stands in the to-do list. */
  name: string
  /** What the approver fills in; decision, opinion and signature when nothing is said. */
  fields?: ApprovalField[]
  /** Filters of the to-do lists that have another name in the record. */
  aliases?: Record<string, string>
  /** What else follows when a record was decided. */
  decided?: (refer: Row, world: World) => void
}

interface Task extends Row {
  referId: string
  name: string
  /** A member's id, or "office". */
  assignee: string
  createTime: string
  result: Row | null
}

export interface Approvals {
  submitted(row: Row): void
  todoItems(request: FastifyRequest): Row[]
}

const decisions: Record<string, { outcome: string; status: number; usualRemark?: string }> = {
  succ: { outcome: '同意', status: 2, usualRemark: '同意，请按规定办理。' },
  fail: { outcome: '不同意', status: 3, usualRemark: '理由不充分，请另行安排。' },
  back: { outcome: '退回', status: 4, usualRemark: '请补充附件后再次提交。' },
}

/** What was returned waits for whoever sent it in. */
const correction = (row: Row) => ({ taskKey: 'author', name: '完善待报', assignee: String(row.userId) })

/** Tasks that move from to-do to done, and take their record along. */
export function serveApprovals(
  api: FastifyInstance,
  world: World,
  { path, rows, flow }: { path: string; rows: () => Row[]; flow: Flow },
): Approvals {
  const seed = () => rows().flatMap(row => seededTasks(row, world))
  const tasks = () => world.of(seed)
  const fields = flow.fields ?? approvalFields

  const openTask = (row: Row, task: Partial<Task> = {}) =>
    tasks().unshift({
      id: world.newId(),
      referId: row.id,
      taskKey: 'office',
      name: '办公室审批',
      assignee: 'office',
      createTime: timeText(new Date()),
      result: null,
      ...task,
    })

  /** The tasks of one asker, each with its record; a deleted record takes its tasks along. */
  function items(request: FastifyRequest, done: boolean): Row[] {
    const account = accountOf(request, world)
    const member = memberOf(request, world)
    const isMine = ({ assignee }: Task) =>
      assignee === member.id || (assignee === 'office' && account?.roles.includes('OFFICE'))
    return tasks()
      .filter(task => (task.result !== null) === done && isMine(task))
      .flatMap(task => {
        const refer = rows().find(row => row.id === task.referId)
        return refer ? [{ ...task, refer, data: taskData(refer) }] : []
      })
  }

  for (const [name, done] of [
    ['todo', false],
    ['done', true],
  ] as const) {
    api.get(`${path}/${name}`, async request => {
      const query = Object.fromEntries(
        Object.entries(queryOf(request)).map(([key, value]) => [flow.aliases?.[key] ?? key, value]),
      )
      const all = items(request, done)
      const refers = new Set(
        matching(
          all.map(item => item.refer as Row),
          query,
        ),
      )
      return pageOf(
        all.filter(item => refers.has(item.refer as Row)),
        { limit: query.limit, offset: query.offset },
      )
    })
  }

  api.get(`${path}/task`, async request => {
    const { taskId, referId } = queryOf(request)
    const task = taskId ? found(tasks(), taskId) : tasks().find(each => each.referId === referId && !each.result)
    const refer = found(rows(), referId ?? task?.referId)
    const eventLogList = eventLog(refer, tasks())
    return {
      task: task ? { ...task, entity: { fields } } : null,
      refer: { ...refer, eventLogList },
      eventLogList,
    }
  })

  api.post(`${path}/task/complete`, async request => {
    const task = found(tasks(), queryOf(request).taskId)
    if (task.result) throw new Refusal(500, '该任务已办理')
    const values = request.body as Row
    const refer = found(rows(), task.referId)
    const decision = decisions[String(values.auditStatus ?? 'succ')] ?? { outcome: '通过', status: 2 }
    const handler = memberOf(request, world)
    task.result = { auditStatus: 'succ', outcome: decision.outcome, ...values, ...peopleAsText(values, fields) }
    Object.assign(task, { handler, upTime: timeText(new Date()) })
    const next = values.nextTaskDefinitionKey
    if (decision.status === 2 && next && next !== 'EndEvent') {
      openTask(refer, { taskKey: next, name: String(values.nextTaskDefinitionKeyTitle ?? '审批') })
    } else {
      Object.assign(refer, { status: decision.status, auditStatus: task.result.auditStatus, upTime: task.upTime })
      if (decision === decisions.back) openTask(refer, correction(refer))
      flow.decided?.(refer, world)
    }
    return {}
  })

  return {
    submitted(row) {
      for (const task of tasks().filter(each => each.referId === row.id && !each.result))
        tasks().splice(tasks().indexOf(task), 1)
      openTask(row)
    },
    todoItems: request =>
      items(request, false).map(({ id, referId, createTime, assignee, data, refer }) => ({
        id,
        referId,
        createTime,
        name: assignee === 'office' ? `${flow.name}待审批` : `${flow.name}待完善`,
        workflowDefId: `${typeof flow.code === 'string' ? flow.code : flow.code(refer as Row)}:3:77`,
        category: assignee === 'office' ? 'SP' : 'XXTB',
        data,
      })),
  }
}

/** Chosen people come back as the text of their list. */
const peopleAsText = (values: Row, fields: ApprovalField[]) =>
  Object.fromEntries(
    fields
      .filter(({ field, displayType }) => displayType === 'treePerson' && values[field])
      .map(({ field }) => [field, JSON.stringify(values[field])]),
  )

/** The history that a record of a fresh world must have, judged by its status. */
function seededTasks(row: Row, world: World): Task[] {
  const task = {
    id: `t-${row.id}`,
    referId: row.id,
    taskKey: 'office',
    name: '办公室审批',
    assignee: 'office',
    createTime: String(row.crTime),
    upTime: row.upTime,
    handler: person(world, 2),
    result: null,
  }
  if (row.status === 1) return [task]
  const status = row.publishStatus === true ? 2 : row.status
  const [auditStatus, decision] = Object.entries(decisions).find(([, each]) => each.status === status) ?? []
  if (!decision) return []
  const { outcome, usualRemark: auditRemark } = decision
  const signature = '/static/admin/signature/zhoumin.png'
  const decided = { ...task, result: { id: task.id, auditStatus, outcome, auditRemark, signature } }
  return decision === decisions.back ? [{ ...task, id: `f-${row.id}`, ...correction(row) }, decided] : [decided]
}

const titleKeys = ['title', 'awardName', 'subject', 'name', 'causes', 'reason']

const taskData = (refer: Row) => ({
  referName: titleKeys.map(key => refer[key]).find(Boolean),
  userDeptName: (refer.dept as Row | undefined)?.deptName,
  manuscriptType: refer.manuscriptType,
  type: refer.type,
  activityType: refer.activityType,
})

/** The newest step first, the submission last. */
function eventLog(refer: Row, tasks: Task[]): Row[] {
  const steps = tasks
    .filter(task => task.referId === refer.id && task.result)
    .map(task => {
      const handler = task.handler as Row
      const { outcome, auditRemark } = task.result as Row
      return {
        id: task.id,
        taskName: task.name,
        deptName: handler.organizeName,
        crUser: handler.realname,
        crTime: task.upTime,
        outcome,
        auditRemark,
        actTask: { result: task.result },
      }
    })
  if (refer.status === 0) return steps
  const submission = { id: `s-${refer.id}`, taskName: '提交申请', crUser: refer.crUser, crTime: refer.crTime }
  return [...steps, { ...submission, deptName: (refer.dept as Row | undefined)?.deptName }]
}
