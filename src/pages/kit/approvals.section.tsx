import { openPage } from '../../app/stack'
import { pinRow, publishRow } from '../../forms/lists/moduleActions'
import { author, createdAt, deptName, type ModuleRecords, submittedAt } from '../../forms/lists/moduleRecords'
import { PublisherListPage, type PublisherListPageProps } from '../../forms/lists/PublisherListPage'
import { RecordListPage } from '../../forms/lists/RecordListPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { auditStatuses, contentStatusTag, isDraft } from '../../forms/lists/statuses'
import { DoneListPage, TodoListPage } from '../../forms/lists/TaskListPages'
import { RecordDetailPage } from '../../forms/RecordDetailPage'
import { RecordFormPage } from '../../forms/RecordFormPage'
import { SortOrderField } from '../../forms/SortOrderField'
import { Dept } from '../../records/members'
import { PublicityContent } from '../../records/publicity'
import { bool, header, integer, type RecordOf, record, text, type Unread } from '../../records/record'
import { ThemeButton } from '../../ui/buttons'
import type { RowAction } from '../../ui/lists/rowActions'
import { Page } from '../../ui/Page'
import { statusTags } from '../../ui/TagChip'
import styles from './kit.module.css'

export const title = '记录、审批与常用列表'

const entries = {
  module: '/admin/everyKind',
  formCode: 'App_EveryKind',
  detailTitle: '登记详情',
  searchKey: 'title',
  lines: { 提交人: author, 所属组织: deptName, 创建时间: createdAt },
} satisfies ModuleRecords<Unread<RecordOf<typeof Entry>>>
const Entry = record({ ...header, title: text, status: integer, dept: () => Dept })
const entryForm = (id?: string) => <RecordFormPage {...entries} title="登记" id={id} />

const articles = {
  module: '/admin/publicity/content',
  formCode: 'App_SXXC_LLXX',
  detailTitle: '宣传内容详情',
  searchKey: 'title',
  lines: { 所属组织: deptName, 提交时间: submittedAt },
  record: PublicityContent,
  path: 'all/page',
} satisfies Partial<PublisherListPageProps<PublicityContent>>
const articleForm = (id: string) => (
  <RecordFormPage
    {...articles}
    title="宣传内容"
    id={id}
    singleSubmit
    submittedStatus={1}
    extraFields={<SortOrderField />}
  />
)

const Notice = record({ ...header, title: text, status: integer, publishStatus: bool })
const notices = {
  module: '/admin/notice',
  formCode: 'App_ZHBG_NOTICE',
  detailTitle: '通知详情',
  searchKey: 'title',
  lines: { 提交人: author },
  record: Notice,
} satisfies ModuleRecords<RecordOf<typeof Notice>>
const noticeForm = (id?: string) => <RecordFormPage {...notices} title="通知" id={id} />
const publishNotice: RowAction<RecordOf<typeof Notice>> = {
  ...publishRow(notices.module, ({ status }) => status === 2 || status === 4),
  change: (_, reply) => Notice.read(reply.json()),
}
const noticeTag = statusTags({ ...auditStatuses, 4: ['已发布', 'blue'] })

const pages = {
  登记详情: <RecordDetailPage {...entries} title="登记详情" id="every-1" />,
  登记待办: <TodoListPage {...entries} title="登记待办" approvalTitle="登记审核" />,
  登记已办: <DoneListPage {...entries} title="登记已办" />,
  我的登记: <SubmitterListPage {...entries} title="我的登记" record={Entry} form={entryForm} />,
  宣传列表: <RecordListPage {...articles} title="宣传列表" tag={contentStatusTag} />,
  宣传管理: (
    <PublisherListPage
      {...articles}
      pin={pinRow(articles.module)}
      title="宣传管理"
      menuPath="/admin/show/theory/inbox"
      form={articleForm}
    />
  ),
  宣传发布: (
    <PublisherListPage
      {...articles}
      title="宣传发布"
      fixed={{ status: 2 }}
      menuPath="/admin/show/theory/inbox"
      form={articleForm}
      pin={pinRow(articles.module)}
      tabKey="publishStatus"
    />
  ),
  通知管理: (
    <SubmitterListPage
      {...notices}
      title="通知管理"
      form={noticeForm}
      editable={isDraft}
      tag={({ status }) => noticeTag(status)}
      publish={publishNotice}
    />
  ),
  通知列表: <RecordListPage {...notices} title="通知列表" path="inbox/page" counted="个通知" />,
}

export function Section() {
  return (
    <Page title={title}>
      <div className={styles.buttons}>
        {Object.entries(pages).map(([name, page]) => (
          <ThemeButton key={name} width={330} height={80} type="outline" onPress={() => openPage(page)}>
            {name}
          </ThemeButton>
        ))}
      </div>
    </Page>
  )
}
