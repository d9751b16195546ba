import { openPage } from '../../app/stack'
import { ManagerListPage } from '../../forms/lists/ManagerListPage'
import { author, createdAt, deptName, submittedAt } from '../../forms/lists/moduleRecords'
import { contentStatusTag } from '../../forms/lists/publishing'
import { RecordListPage } from '../../forms/lists/RecordListPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { DoneListPage, TodoListPage } from '../../forms/lists/TaskListPages'
import { RecordDetailPage } from '../../forms/RecordDetailPage'
import { RecordFormPage } from '../../forms/RecordFormPage'
import { PublicityContent } from '../../records/publicity'
import { header, integer, record, text } from '../../records/record'
import { ThemeButton } from '../../ui/buttons'
import { Page } from '../../ui/Page'

export const title = '记录、审批与常用列表'

const entries = {
  module: '/admin/everyKind',
  formCode: 'App_EveryKind',
  detailTitle: '登记详情',
  searchKey: 'title',
  lines: { 提交人: author, 所属组织: deptName, 创建时间: createdAt },
}

const Entry = record({ ...header, title: text, status: integer })

const articles = {
  module: '/admin/publicity/content',
  formCode: 'App_SXXC_LLXX',
  detailTitle: '宣传详情',
  searchKey: 'title',
  lines: { 所属组织: deptName, 提交时间: submittedAt },
  record: PublicityContent,
  form: (id?: string) => (
    <RecordFormPage title="宣传" module="/admin/publicity/content" formCode="App_SXXC_LLXX" id={id} />
  ),
}

const pages = {
  登记详情: <RecordDetailPage {...entries} title="登记详情" id="every-1" />,
  登记待办: <TodoListPage {...entries} title="登记待办" approvalTitle="登记审核" />,
  登记已办: <DoneListPage {...entries} title="登记已办" />,
  我的登记: (
    <SubmitterListPage
      {...entries}
      title="我的登记"
      record={Entry}
      form={id => <RecordFormPage title="登记" module={entries.module} formCode={entries.formCode} id={id} />}
    />
  ),
  宣传管理: <ManagerListPage {...articles} title="宣传管理" path="inbox/page" menuPath="/admin/show/theory/inbox" />,
  宣传列表: <RecordListPage {...articles} title="宣传列表" path="inbox/page" tag={contentStatusTag} />,
}

export function Section() {
  return (
    <Page title={title}>
      {Object.entries(pages).map(([name, page]) => (
        <p key={name}>
          <ThemeButton width={300} height={80} onPress={() => openPage(page)}>
            {name}
          </ThemeButton>
        </p>
      ))}
    </Page>
  )
}
