import { apiGet } from '../../app/requests'
import { publishedPlainly, publishRow } from '../../forms/lists/moduleActions'
import type { ModuleRecords } from '../../forms/lists/moduleRecords'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { unapprovedStatuses } from '../../forms/lists/statuses'
import { RecordDetailPage } from '../../forms/RecordDetailPage'
import { formatRelativeDateTime } from '../../ui/dates'
import type { ListTab } from '../../ui/lists/ListPageScaffold'
import { type RowAction, RowActionButton } from '../../ui/lists/rowActions'
import { DetailRow } from '../../ui/rows/DetailRow'
import { statusTags } from '../../ui/TagChip'
import { EvaluationNoticeFormPage } from './EvaluationNoticeFormPage'
import { EvaluationNotice } from './evaluations'

const notices = {
  module: '/admin/evaluation/notice',
  formCode: 'App_ZXMZJD_CGFB',
  detailTitle: '通知详情',
} satisfies Partial<ModuleRecords<EvaluationNotice>>

/** Where the office tells members that they are evaluated. */
export const EvaluationNoticeManageListPage = () => (
  <SubmitterListPage
    {...notices}
    title="考评通知"
    record={EvaluationNotice}
    searchKey="title"
    tabs={tabs}
    tabKey="publishStatus"
    lines={{ 通知年度: ({ year }) => year, 创建时间: ({ crTime }) => formatRelativeDateTime(crTime) }}
    tag={({ status }) => statusTag(status)}
    corner={notice => <RowActionButton action={publish} item={notice} />}
    editable={({ publishStatus }) => publishStatus === false}
    form={id => <EvaluationNoticeFormPage id={id} />}
    detail={({ id }) => (
      <RecordDetailPage<EvaluationNotice> {...notices} title={notices.detailTitle} id={id} extraRows={scopeRows} />
    )}
  />
)

/** What the usual form of such records has no fields for. */
const scopeRows = ({ year, method, userList }: EvaluationNotice) => (
  <>
    <DetailRow label="通知年度" value={year} />
    <DetailRow label="考核办法" value={method?.title} />
    <DetailRow label="接收用户" value={userList?.flatMap(({ user }) => user?.realname ?? []).join('、')} />
  </>
)

const publish: RowAction<EvaluationNotice> = {
  ...publishRow<EvaluationNotice>(notices.module, () => true),
  ...publishedPlainly,
  // This module publishes with a GET.
  send: ({ id, publishStatus }) =>
    apiGet(`${notices.module}/publish?id=${id}&publishStatus=${publishStatus !== true}`, { repeatable: false }),
  change: ({ publishStatus }) => ({ publishStatus: publishStatus !== true, status: publishStatus === true ? 1 : 2 }),
}

const tabs: ListTab[] = [
  { name: '全部', value: '' },
  { name: '待发布', value: '0' },
  { name: '已发布', value: '1' },
]

const statusTag = statusTags(unapprovedStatuses)
