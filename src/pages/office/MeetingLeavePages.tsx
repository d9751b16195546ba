import { appliedAt, type ModuleRecords } from '../../forms/lists/moduleRecords'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { auditStatuses } from '../../forms/lists/statuses'
import { statusTabs } from '../../forms/lists/statusTabs'
import { DoneListPage, type TaskListPageProps, TodoListPage } from '../../forms/lists/TaskListPages'
import { RecordFormPage } from '../../forms/RecordFormPage'
import type { Unread } from '../../records/record'
import { deptFilter } from '../../ui/lists/filters'
import type { Task } from '../../ui/lists/usePagedList'
import { DetailRow } from '../../ui/rows/DetailRow'
import { MeetingLeave } from './meetingLeaves'

const leaves = {
  module: '/admin/meeting/leave',
  formCode: 'App_ZHBG_HYQJ',
  detailTitle: '请假详情',
  searchKey: 'title',
  cardTitle: ({ meeting }) => meeting?.title,
} satisfies Partial<ModuleRecords<Unread<MeetingLeave>>>

/** Where a member asks to be excused from meetings. */
export const MeetingLeaveListPage = () => (
  <SubmitterListPage
    {...leaves}
    title="会议请假"
    record={MeetingLeave}
    lines={{ 事由: ({ reason }) => reason }}
    tabs={statusTabs(auditStatuses, [0, 1, 2, 3])}
    form={id => <RecordFormPage {...leaves} title="新增请假" id={id} primaryLabel="提交" />}
  />
)

export const MeetingLeaveTodoListPage = () => <TodoListPage {...tasks} title="请假待办" approvalTitle="请假审核" />

export const MeetingLeaveDoneListPage = () => <DoneListPage {...tasks} title="请假已办" />

const applicant = ({ user }: Unread<MeetingLeave>) => user?.realname
const applicantDept = (_: Unread<MeetingLeave>, { data }: Task) => data?.userDeptName

const tasks = {
  ...leaves,
  counted: '',
  filters: [deptFilter('基层组织')],
  lines: { 申请人: applicant, 申请人部门: applicantDept, 申请时间: appliedAt },
  extraRows: (leave, task) => (
    <>
      <DetailRow label="申请人" value={applicant(leave)} />
      <DetailRow label="申请人部门" value={applicantDept(leave, task)} />
    </>
  ),
} satisfies Partial<TaskListPageProps<MeetingLeave>>
