import { RecordListPage } from '../../forms/lists/RecordListPage'
import { readFilter, readReceipts, readTag } from '../../forms/lists/readReceipts'
import { SubmitterListPage, type SubmitterListPageProps } from '../../forms/lists/SubmitterListPage'
import { isDraft, uploadTag } from '../../forms/lists/statuses'
import { RecordDetailPage } from '../../forms/RecordDetailPage'
import { RecordFormPage } from '../../forms/RecordFormPage'
import { formatDateTimeMinutes } from '../../ui/dates'
import type { FilterDefinition } from '../../ui/lists/filters'
import { TypeBadge } from '../../ui/TagChip'
import { ReaderRows } from './ReaderRows'
import { WorkSummary } from './work'

const uploadedAt = ({ publishTime }: WorkSummary) => formatDateTimeMinutes(publishTime) || '-'
const yearOf = ({ year }: WorkSummary) => year

const summaries = {
  module: '/admin/work/summary',
  formCode: 'App_ZWH_ZongJieDetail',
  detailTitle: '工作总结详情',
  title: '工作总结',
  record: WorkSummary,
} satisfies Partial<SubmitterListPageProps<WorkSummary>>

/** What someone reports; it can be changed until it is uploaded. */
const own = {
  ...summaries,
  searchKey: 'title',
  tabs: [],
  tag: ({ status }) => uploadTag(status),
  editable: isDraft,
  corner: summary => isDraft(summary) && <TypeBadge>上传</TypeBadge>,
} satisfies Partial<SubmitterListPageProps<WorkSummary>>

const form = (title: string) => (id?: string) => (
  <RecordFormPage {...summaries} title={title} id={id} primaryLabel="上传" submittedStatus={2} />
)

const detail =
  (title: string) =>
  ({ id }: WorkSummary) => (
    <RecordDetailPage<WorkSummary> {...summaries} title={title} id={id}>
      {({ lookUserList }) => <ReaderRows readers={lookUserList} />}
    </RecordDetailPage>
  )

/** What an organisation has done, for the one above it. */
export const WorkSummaryManageListPage = () => (
  <SubmitterListPage
    {...own}
    counted="个总结"
    lines={{ 接收组织: ({ receiveDept }) => receiveDept?.deptName, 年度: yearOf, 上传日期: uploadedAt }}
    form={form('上传工作总结')}
    detail={detail(summaries.detailTitle)}
  />
)

/** The same for the committees. */
export const CommitteeWorkSummaryListPage = () => (
  <SubmitterListPage
    {...own}
    pageSize={20}
    endMark="always"
    filters={[year, quarter, { label: '周期', name: 'type', dataType: 'radio', dictionary: 'WorkSummaryType' }]}
    lines={{
      周期: ({ type }) => type !== null && (type === '11101' ? '年度总结' : '季度总结'),
      上传日期: summary => summary.publishTime !== null && uploadedAt(summary),
    }}
    form={form('工作总结上报')}
    detail={detail('查看工作总结')}
  />
)

/** What others report to this organisation. */
export const WorkSummaryInboxListPage = () => (
  <RecordListPage
    {...summaries}
    path="inbox/page"
    counted="个总结"
    filters={[year, quarter, readFilter]}
    lines={{ 年度: yearOf, 上传日期: uploadedAt }}
    tag={({ lookUser }) => readTag(lookUser?.look)}
    readMark={readReceipts(summaries.module)}
  />
)

const year: FilterDefinition = { label: '年度', name: 'year', dataType: 'year' }
const quarter: FilterDefinition = {
  label: '季度',
  name: 'quarter',
  dataType: 'radio',
  options: ['第一季度', '第二季度', '第三季度', '第四季度'].map((name, index) => ({ name, value: String(index + 1) })),
}
