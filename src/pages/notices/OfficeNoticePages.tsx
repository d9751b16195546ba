import { DecidedRecordPage } from '../../forms/approval/WorkflowTaskPage'
import { publicationByReply, publishRow } from '../../forms/lists/moduleActions'
import { author, deptName, lastChange, type ModuleRecords, submittedAt } from '../../forms/lists/moduleRecords'
import { RecordListPage } from '../../forms/lists/RecordListPage'
import { recordPage } from '../../forms/lists/recordPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { isDraft } from '../../forms/lists/statuses'
import { byStatus } from '../../forms/lists/statusTabs'
import { DoneListPage, TodoListPage } from '../../forms/lists/TaskListPages'
import { RecordFormPage } from '../../forms/RecordFormPage'
import type { Unread } from '../../records/record'
import type { RowAction } from '../../ui/lists/rowActions'
import { type StatusTable, statusTags } from '../../ui/TagChip'
import { NoticeApprovalFields } from './NoticeApprovalFields'
import { withNextStep } from './noticeApproval'
import { Notice, noticeTypes } from './notices'

const notices = {
  module: '/admin/notice',
  formCode: 'App_ZHBG_NOTICE',
  detailTitle: '通知公告详情',
  searchKey: 'title',
  lines: { 提交人: author, 所属组织: deptName, 提交时间: submittedAt },
} satisfies ModuleRecords<Unread<Notice>>

/** Where the office writes its notices, and publishes what was approved. */
export const NoticeManageListPage = () => (
  <SubmitterListPage
    {...notices}
    title="通知公告管理"
    record={Notice}
    lines={{ 当前办理人: ({ taskAssignee }) => taskAssignee ?? '-' }}
    {...byStatus(statuses)}
    editable={isDraft}
    publish={publish}
    form={id => <NoticeFormPage id={id} />}
    detail={({ id }) => <NoticeDetailPage id={id} />}
  />
)

export const NoticeTodoListPage = () => (
  <TodoListPage<Notice> {...notices} title="通知公告待办" approvalTitle="通知公告审核" />
)

export const NoticeDoneListPage = () => <DoneListPage<Notice> {...notices} title="通知公告已办" />

/** The office's notices, as those read them whom they are for. */
export const NoticeInboxListPage = () => (
  <RecordListPage
    {...notices}
    title="通知公告列表"
    record={Notice}
    path="inbox/page"
    fixed={{ type: noticeTypes.office }}
    counted="个通知公告"
    lines={{ 提交人: author }}
    tag={({ status }) => inboxTag(status)}
    corner={lastChange}
    detail={recordPage({ ...notices, formCode: 'App_ZHBG_NOTICE_LOOK' })}
  />
)

const NoticeFormPage = ({ id }: { id?: string }) => (
  <RecordFormPage
    {...notices}
    title="新增通知公告"
    id={id}
    extraFields={<NoticeApprovalFields />}
    extraFieldsIndex={4}
    complete={notice => ({ ...withNextStep(notice), type: noticeTypes.office })}
  />
)

/** A notice with the history of its approval, which calls the published status 5. */
const NoticeDetailPage = ({ id }: { id: string | null }) => (
  <DecidedRecordPage
    {...notices}
    title={notices.detailTitle}
    task={{ referId: String(id) }}
    history={status => ({ status: status === 4 ? 5 : status })}
  />
)

const publish: RowAction<Notice> = {
  ...publishRow<Notice>(notices.module, ({ status, publishStatus }) => status === 2 && publishStatus !== true),
  change: (notice, reply) => ({ status: 4, ...publicationByReply(notice, reply) }),
}

const statuses: StatusTable = {
  0: ['待提交', 'red'],
  1: ['待审核', 'orange'],
  2: ['通过', 'green'],
  3: ['不通过', 'gray'],
  4: ['已发布', 'blue'],
}
const inboxTag = statusTags({ ...statuses, 4: ['已发布', 'green'] })
