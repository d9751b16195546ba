import { WorkflowTaskPage } from '../../forms/approval/WorkflowTaskPage'
import { pinRowWithTrue, publishedPlainly } from '../../forms/lists/moduleActions'
import { createdAt, deptName, type ModuleRecords } from '../../forms/lists/moduleRecords'
import { PublisherListPage } from '../../forms/lists/PublisherListPage'
import { ownRecordPage } from '../../forms/lists/recordPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { isDraftOrReturned, publishFilter } from '../../forms/lists/statuses'
import { DoneListPage, TodoListPage } from '../../forms/lists/TaskListPages'
import { RecordFormPage } from '../../forms/RecordFormPage'
import { SortOrderField } from '../../forms/SortOrderField'
import { modules } from '../../records/codes'
import { PublicityContent } from '../../records/publicity'
import type { Unread } from '../../records/record'
import type { Task } from '../../ui/lists/usePagedList'
import { TypeBadge } from '../../ui/TagChip'
import { JointReviewAuditPage } from './JointReviewAuditPage'
import { JointReviewRecordPage } from './JointReviewRecordPage'

// Elections, training and supervision: what branches report about them is reviewed, then published.

interface Section {
  type: string
  title: string
  category: string
}

const contentOf = ({ type, title, category }: Section) =>
  ({
    module: modules.articles,
    formCode: 'App_ZZJS_ZZHJ',
    detailTitle: `${title}详情`,
    searchKey: 'title',
    fixed: { type, category },
    lines: { 所属组织: deptName, 创建时间: createdAt },
  }) satisfies ModuleRecords<Unread<PublicityContent>>

/** What went through review, for those who publish it. */
export const OrgContentListPage = ({ menuPath, ...section }: Section & { menuPath: string }) => (
  <PublisherListPage
    {...contentOf(section)}
    title={`${section.title}列表`}
    record={PublicityContent}
    path="inbox/page"
    menuPath={menuPath}
    filters={[publishFilter]}
    pin={pinRowWithTrue(modules.articles)}
    publish={publishedPlainly}
    endMark="always"
    form={id => <OrgContentFormPage {...section} id={id} byPublisher />}
  />
)

/** What a branch reports itself. */
export const OrgContentSubmitListPage = (section: Section) => (
  <SubmitterListPage
    {...contentOf(section)}
    title={`${section.title}列表`}
    record={PublicityContent}
    lines={{ 创建时间: createdAt }}
    form={id => <OrgContentFormPage {...section} id={id} />}
    detail={ownRecordPage(contentOf(section))}
    corner={content => isDraftOrReturned(content) && <TypeBadge>提交</TypeBadge>}
  />
)

/** What publishers put right gets its place in the list, and is reviewed again. */
const OrgContentFormPage = ({ id, byPublisher, ...section }: Section & { id?: string; byPublisher?: boolean }) => (
  <RecordFormPage
    {...contentOf(section)}
    title={`${id ? '编辑' : '添加'}${section.title}`}
    id={id}
    initialValues={{ type: section.type, category: section.category, publishStatus: false }}
    submittedStatus={1}
    primaryLabel="提交"
    singleSubmit={byPublisher}
    extraFields={byPublisher && <SortOrderField />}
  />
)

const tasksOf = (section: Section) =>
  ({
    ...contentOf(section),
    fixed: { referBusinessType: section.type, category: section.category },
    askedWith: { approval: { type: 2 } },
  }) satisfies ModuleRecords<Unread<PublicityContent>>

/** Departments may share the review of a training. */
const isShared = ({ category }: Section) => category === '6'

export function OrgContentTodoListPage(section: Section) {
  const { title } = section
  const approve = (task: Task<PublicityContent>) => {
    const approval = { ...contentOf(section), title: `${title}审核`, task }
    if (!isShared(section)) return <WorkflowTaskPage {...approval} />
    return <JointReviewAuditPage {...approval} reportKey="publicityContent" />
  }
  const tasks = { ...tasksOf(section), formCode: 'App_SXXC_LLXX' } // what waits reads like any other content
  const read = (_: unknown, task: Task<PublicityContent>) => (
    <JointReviewRecordPage {...tasks} title={title} task={task} withoutOpinions />
  )
  return (
    <TodoListPage {...tasks} title={`${title}待办`} approval={approve} detail={isShared(section) ? read : undefined} />
  )
}

export const OrgContentDoneListPage = (section: Section) => (
  <DoneListPage<PublicityContent> {...tasksOf(section)} title={`${section.title}已办列表`} />
)
