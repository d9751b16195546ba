import { useReply } from '../../app/loaded'
import { encodeQuery } from '../../app/query'
import { DetailPage } from '../DetailPage'
import { RecordView, type RecordViewProps } from '../RecordView'
import { ApprovalForm } from './ApprovalForm'
import type { ApprovalTask, TaskReply } from './approvalFields'
import { TaskResultRows } from './TaskResultRows'

/** Without the step's own id the record alone is meant, as whoever sent it in reads it. */
type TaskKey = Pick<ApprovalTask, 'referId'> & { id?: string }

interface TaskPageProps extends Omit<RecordViewProps, 'record'> {
  title: string
  /** The module's path on the server. */
  module: string
  task: TaskKey
  /** Some modules want "type=2" with the steps that they are asked for. */
  typed?: boolean
}

/** Lets an approver do one step of an approval, below the record that it is about. Closes with "yes" when it is done. */
export function WorkflowTaskPage({ title, module, task, typed, ...view }: TaskPageProps) {
  const reply = useTask(module, task, typed)
  return (
    <DetailPage title={title} loading={reply === undefined}>
      <RecordView {...view} record={reply?.refer} />
      {reply?.task && (
        <section>
          <ApprovalForm module={module} task={reply.task} />
        </section>
      )}
    </DetailPage>
  )
}

interface TaskDetailPageProps extends TaskPageProps {
  /** Also shows what was entered in this step. */
  showResult?: boolean
}

/** The record that a step of an approval is about. */
export function TaskDetailPage({ title, module, task, typed, showResult, ...view }: TaskDetailPageProps) {
  const reply = useTask(module, task, typed)
  return (
    <DetailPage title={title} loading={reply === undefined}>
      <RecordView {...view} record={reply?.refer} />
      {showResult && reply?.task && <TaskResultRows task={reply.task} />}
    </DetailPage>
  )
}

const useTask = (module: string, { id, referId }: TaskKey, typed = false) =>
  useReply<TaskReply>(`${module}/task?${encodeQuery({ taskId: id, referId, type: typed ? 2 : undefined })}`)
