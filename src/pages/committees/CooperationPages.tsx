import { author, deptName, type ModuleRecords, submittedAt } from '../../forms/lists/moduleRecords'
import { PublisherListPage } from '../../forms/lists/PublisherListPage'
import { RecordListPage } from '../../forms/lists/RecordListPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { auditStatuses, officeStatuses } from '../../forms/lists/statuses'
import { byStatus, statusTabs } from '../../forms/lists/statusTabs'
import { DoneListPage, TodoListPage } from '../../forms/lists/TaskListPages'
import { RecordFormPage } from '../../forms/RecordFormPage'
import { modules } from '../../records/codes'
import type { Unread } from '../../records/record'
import { deptFilter } from '../../ui/lists/filters'
import { type StatusTable, statusTags } from '../../ui/TagChip'
import { CooperationData } from './cooperationData'

interface Cooperation {
  /** The code that its records carry. */
  type: string
  name: string
  formTitle?: string
  ownDetailTitle?: string
  doneDetailTitle?: string
}

const reports = {
  module: modules.cooperation,
  formCode: 'App_TarnexDetail',
  detailTitle: '动态详情',
  searchKey: 'title',
  lines: { 所属组织: deptName, 提交时间: submittedAt },
} satisfies ModuleRecords<Unread<CooperationData>>
const tasks = {
  ...reports,
  lines: { 提交人: author, 基层组织: deptName, 提交时间: submittedAt },
} satisfies ModuleRecords<Unread<CooperationData>>

/** The screens of one kind of cooperation. */
export function cooperationPages({
  type,
  name,
  formTitle = '发布新动态',
  ownDetailTitle = reports.detailTitle,
  doneDetailTitle = reports.detailTitle,
}: Cooperation) {
  const fixed = { type }
  return {
    /** What a partner has reported. The office's own staff go by fewer states. */
    ReportPage: ({ byOffice }: { byOffice?: boolean }) => (
      <SubmitterListPage
        {...reports}
        title={name}
        detailTitle={ownDetailTitle}
        record={CooperationData}
        fixed={fixed}
        tabs={byOffice ? officeTabs : partnerTabs}
        lines={{}}
        editLabel="发布"
        endMark="always"
        form={id => <RecordFormPage {...reports} title={formTitle} id={id} initialValues={fixed} />}
      />
    ),

    TodoPage: () => <TodoListPage {...tasks} title={`${name}待办`} approvalTitle={`${name}审核`} fixed={fixed} />,

    DonePage: () => <DoneListPage {...tasks} title={`${name}已办`} detailTitle={doneDetailTitle} fixed={fixed} />,

    /** What was approved, for those who publish it. */
    PublishedPage: ({ menuPath }: { menuPath: string }) => (
      <PublisherListPage
        {...reports}
        title={name}
        record={CooperationData}
        path="audited/page"
        menuPath={menuPath}
        fixed={{ ...fixed, auditStatus: 'succ' }}
        tabKey="publishStatus"
        filters={[deptFilter('基层组织')]}
        tag={({ publishStatus }) => publishTag(publishStatus === true)}
        form={id => <RecordFormPage {...reports} title={name} id={id} singleSubmit />}
      />
    ),
  }
}

const publishTag = statusTags({ true: ['已发布', 'green'], false: ['待发布', 'orange'] })

const published: StatusTable = { 5: ['已发布', 'blue'] }
const partnerTabs = statusTabs({ ...auditStatuses, ...published })
const officeTabs = statusTabs({ ...officeStatuses, ...published }, [0, 2, 5])

/** Every project, however its approval stands. */
export const CooperationProjectListPage = () => (
  <RecordListPage
    {...reports}
    title="项目审批列表"
    record={CooperationData}
    path="all/page"
    fixed={{ type: '5' }}
    {...byStatus(auditStatuses, [1, 2, 3, 4])}
  />
)
