import { RecordListPage } from '../../forms/lists/RecordListPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { auditStatusTag } from '../../forms/lists/statuses'
import { DoneListPage, TodoListPage } from '../../forms/lists/TaskListPages'
import { RecordFormPage } from '../../forms/RecordFormPage'
import type { Unread } from '../../records/record'
import { formatDateTimeMinutes, formatRelativeDateTime } from '../../ui/dates'
import { statusTags } from '../../ui/TagChip'
import { AssocInfoAdoptionRecordPage } from './AssocInfoAdoptionRecordPage'
import { AssocContent, infos } from './assocInfos'

/** Where members of the association report what is new. */
export const AssocInfoManageListPage = () => (
  <SubmitterListPage
    {...infos}
    title="信息发布管理"
    record={AssocContent}
    editLabel="发布"
    endMark="always"
    form={id => <RecordFormPage {...infos} title="发布信息" id={id} askedWith={{ approval: { type: 2 } }} />}
    detail={({ id }) => <AssocInfoAdoptionRecordPage id={id} />}
  />
)

/** What was reported, for every member of the association. */
export const AssocInfoInboxListPage = () => (
  <RecordListPage
    {...infos}
    title="信息发布"
    record={AssocContent}
    path="inbox/page"
    tag={({ status }) => decisionTag(status)}
    corner={({ upTime }) => formatRelativeDateTime(upTime)}
  />
)

/** What was approved. */
export const AssocInfoAllListPage = () => (
  <RecordListPage
    {...infos}
    title="所有信息"
    record={AssocContent}
    path="inbox/page"
    fixed={{ auditStatus: 'succ' }}
    tag={({ status }) => auditStatusTag(status)}
    lines={dated}
  />
)

export const AssocInfoTodoListPage = () => (
  <TodoListPage {...infos} title="待办列表" approvalTitle="信息审核" counted="" lines={dated} />
)

export const AssocInfoDoneListPage = () => (
  <DoneListPage
    {...infos}
    title="已办列表"
    counted=""
    lines={dated}
    tag={({ refer }) => decisionTag(refer.status)}
    askedWith={{ approval: { type: 2 } }}
    showResult={false}
  />
)

const dated = { ...infos.lines, 创建时间: ({ upTime }: Unread<AssocContent>) => formatDateTimeMinutes(upTime) }

const decisionTag = statusTags({ 1: ['待审核', 'orange'], 2: ['通过', 'green'], 3: ['不通过', 'gray'] })
