import type { FastifyInstance, FastifyRequest } from 'fastify'
import { type ApprovalField, approvalFields } from './data/approvalFields.ts'
import { members, officeStaff } from './data/people.ts'
import { correction, correctionKey, decisions, eventLog, seededTasks, type Task } from './history.ts'
import type { Letter } from './letters.ts'
import { found, matching, pageOf, type Query, queryOf, Refusal } from './rows.ts'
import { accountOf, memberOf } from './sessions.ts'
import { firstStep, nextStep, offeredAfter, type Step, type Steps } from './steps.ts'
import { type Row, timeText, type World } from './world.ts'

export interface Flow {
  /** The code by which the app finds the screen for a to-do; it may depend on the record. */
  code: string | ((refer: Row) => string)
  /** What is applied for, as it stands in the to-do list. */
  name: string
  /** What the approver fills in; decision, opinion and signature when nothing is said. */
  fields?: ApprovalField[] | ((refer: Row, task: Task) => ApprovalField[])
  /** Several approvers, one after another. An approver whose form asks for the next step chooses among them. */
  steps?: Steps
  /** Filters of the to-do lists that have another name in the record. */
  aliases?: Record<string, string>
  /** What the to-do lists mean by a question, where that isn't plain. */
  meant?: (query: Query) => Query
  /** The steps that a record of a fresh world has behind it, where these aren't the usual ones. */
  history?: (refer: Row, world: World) => Task[] | undefined
  /** The name under which approvers send the record back, corrected. */
  corrected?: string
  /** What else follows when a step was done. */
  stepDone?: (refer: Row, steps: Task[]) => void
  /** What else follows when a record was decided. */
  decided?: (refer: Row, world: World) => void
}

/** For `decided`: what was approved isn't published yet. */
export const awaitsPublishing: Flow['decided'] = refer => {
  refer.publishStatus = refer.status === 2 ? false : null
}

interface Approvals {
  submitted(row: Row): void
  /** The name of whoever is at work on a record now. */
  assigneeOf(row: Row): unknown
  /** What became of the requests, as those who made them are told. */
  letters(): Letter[]
  todoItems(request: FastifyRequest): Row[]
}

/** Tasks that move from to-do to done, and take their record along. */
export function serveApprovals(
  api: FastifyInstance,
  world: World,
  { path, rows, flow }: { path: string; rows: () => Row[]; flow: Flow },
): Approvals {
  const seed = () => rows().flatMap(row => flow.history?.(row, world) ?? seededTasks(row, world, flow.steps))
  const tasks = () => world.of(seed)
  const tasksOf = (refer: Row) => tasks().filter(task => task.referId === refer.id)
  const openTasks = (refer: Row) => tasksOf(refer).filter(task => !task.result)
  const fieldsOf = (task: Task, refer: Row) => {
    const fields = typeof flow.fields === 'function' ? flow.fields(refer, task) : flow.fields
    return flow.steps?.find(({ id }) => id === task.taskKey)?.fields ?? fields ?? approvalFields
  }

  const openTask = (row: Row, task: Pick<Task, 'taskKey' | 'name' | 'assignee'> & Partial<Task>) =>
    tasks().unshift({
      id: world.newId(),
      referId: row.id,
      createTime: timeText(new Date()),
      result: null,
      ...task,
    })

  function goTo({ id, name, category }: Step, row: Row, depts: Row[] = []) {
    const task = { taskKey: id, name, category, assignee: 'OFFICE' }
    if (category !== 'CSLS' || depts.length === 0) return openTask(row, task)
    for (const { deptName } of depts) openTask(row, { ...task, deptName })
  }

  /** The tasks of one asker, each with its record; a deleted record takes its tasks along. */
  function items(request: FastifyRequest, done: boolean): Row[] {
    const mine = [memberOf(request, world).id, ...(accountOf(request, world)?.roles ?? [])]
    return tasks()
      .filter(task => (task.result !== null) === done && mine.includes(task.assignee))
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
      const { limit, offset, ...query } = flow.meant?.(queryOf(request)) ?? queryOf(request)
      const filters = Object.entries(query).map(([key, value]) => [flow.aliases?.[key] ?? key, value])
      // What was returned waits in its author's own list, not among the approvals.
      const all = items(request, done).filter(({ taskKey }) => taskKey !== correctionKey)
      const asked = matching(all.map(searchable), Object.fromEntries(filters))
      const ids = new Set(asked.map(({ id }) => id))
      return pageOf(
        all.filter(({ id }) => ids.has(id)),
        { limit, offset },
      )
    })
  }

  api.get(`${path}/task/node/list`, async request => offeredAfter(queryOf(request).startTaskKey, flow.steps))

  api.get(`${path}/task`, async request => {
    const { taskId, referId } = queryOf(request)
    const named = taskId ? found(tasks(), taskId) : undefined
    const refer = found(rows(), referId ?? named?.referId)
    const task = named ?? openTasks(refer)[0]
    const eventLogList = eventLog(refer, tasks())
    return {
      task: task ? { ...task, entity: { fields: fieldsOf(task, refer) } } : null,
      refer: { ...refer, eventLogList },
      eventLogList,
    }
  })

  api.post(`${path}/task/complete`, async request => {
    const task = found(tasks(), queryOf(request).taskId)
    if (task.result) throw new Refusal(500, '该任务已办理')
    const refer = found(rows(), task.referId)
    const { [flow.corrected ?? '']: corrected, ...sent } = request.body as Row
    const values = sent as Row
    const decision = decisions[String(values.auditStatus ?? 'succ')] ?? { outcome: '通过', status: 2 }
    const chosen = chosenAsText(values, fieldsOf(task, refer))
    task.result = { auditStatus: 'succ', outcome: decision.outcome, ...values, ...chosen }
    Object.assign(task, { handler: memberOf(request, world), upTime: timeText(new Date()) })
    Object.assign(refer, corrected)
    // Who countersigns gives an opinion; the record goes on when the last one has.
    const countersigned = task.category === 'CSLS'
    if (!countersigned) goOn(refer, task, decision.status)
    else if (openTasks(refer).length === 0) goOn(refer, task, 2)
    flow.stepDone?.(refer, tasksOf(refer))
    return {}
  })

  function goOn(refer: Row, task: Task, status: number) {
    const { taskKey, result, upTime } = task
    const values = result as Row
    const next = status === 2 ? nextStep(taskKey, values, flow.steps) : undefined
    if (next) return goTo(next, refer, (values.joinViews ?? values.deptList) as Row[] | undefined)
    task.ending = status
    Object.assign(refer, { status, auditStatus: values.auditStatus, upTime })
    flow.decided?.(refer, world)
    if (refer.status === 4) openTask(refer, correction(refer))
  }

  return {
    submitted(row) {
      for (const task of openTasks(row)) tasks().splice(tasks().indexOf(task), 1)
      goTo(firstStep(flow.steps), row)
    },
    assigneeOf(row) {
      const [task] = openTasks(row)
      if (!task) return null
      // What anybody in the office may take is taken by the first.
      return (world.of(members).find(({ id }) => id === task.assignee) ?? world.of(officeStaff)[0])?.realname
    },
    letters: () =>
      tasks().flatMap(task => {
        const refer = rows().find(row => row.id === task.referId)
        return refer && task.ending ? [verdict(flow.name, titleOf(refer), refer, task)] : []
      }),
    todoItems: request =>
      items(request, false).map(({ id, referId, createTime, taskKey, data, refer }) => {
        const isReturned = taskKey === correctionKey
        return {
          id,
          referId,
          createTime,
          name: `${flow.name}${isReturned ? '待完善' : '待审批'}`,
          workflowDefId: `${typeof flow.code === 'string' ? flow.code : flow.code(refer as Row)}:3:77`,
          category: isReturned ? 'XXTB' : 'SP',
          data,
        }
      }),
  }
}

const endings: Record<number, string> = { 2: '已通过', 3: '未通过', 4: '已退回，请完善后再次提交' }

const verdict = (
  name: string,
  title: unknown,
  { userId }: Row,
  { id, upTime, ending, handler, result }: Task,
): Letter => ({
  id: `letter-${id}`,
  crTime: String(upTime),
  to: [userId],
  message: {
    type: 'message',
    tip: '审批',
    title: `您的${name}${endings[ending ?? 2]}`,
    content: [title, result?.auditRemark && `审批意见：${result.auditRemark}`]
      .filter(Boolean)
      .map(line => `<p>${line}</p>`)
      .join(''),
    senderName: (handler as Row).organizeName,
  },
})

/** Chosen people come back as the text of their list, and so do the departments that a document is passed on to. */
const chosenAsText = (values: Row, fields: ApprovalField[]) =>
  Object.fromEntries(
    fields
      .filter(({ field, displayType }) => (displayType === 'treePerson' || field === 'dealDepts') && values[field])
      .map(({ field }) => [field, JSON.stringify(values[field])]),
  )

const titleKeys = ['title', 'awardName', 'subject', 'name', 'causes', 'reason']
const titleOf = (refer: Row) => titleKeys.map(key => refer[key]).find(Boolean)

const taskData = (refer: Row) => ({
  referName: titleOf(refer),
  userDeptName: (refer.dept as Row | undefined)?.deptName,
  manuscriptType: refer.manuscriptType,
  type: refer.type,
  activityType: refer.activityType,
})

/** A task as its lists are searched: by its record's title and kind, whatever these are called there. */
function searchable({ id, refer }: Row): Row {
  const row = refer as Row
  const [title, { type }] = [titleOf(row), row]
  return { referName: title, referObjectType: type, referBusinessType: type, ...row, title, id }
}
