import type { ComponentProps } from 'react'
import { DecidedRecordPage } from '../../forms/approval/WorkflowTaskPage'
import type { ModuleRecords } from '../../forms/lists/moduleRecords'
import type { OwnRecords } from '../../forms/lists/SubmitterListPage'
import { isDraft } from '../../forms/lists/statuses'
import { RecordFormPage } from '../../forms/RecordFormPage'
import { SortOrderField } from '../../forms/SortOrderField'
import { modules } from '../../records/codes'
import { type ManuscriptNotice, ManuscriptReport } from '../../records/manuscripts'
import type { ManuscriptKind } from './manuscriptKind'

export const reports = {
  module: modules.manuscripts,
  detailTitle: '报送详情',
} satisfies Partial<ModuleRecords<ManuscriptReport>>

/** What a member can do with the own reports: all of a kind, or those that were written for one notice. */
export const ownReports = (kind: ManuscriptKind, notice?: ManuscriptNotice) =>
  ({
    ...reports,
    record: ManuscriptReport,
    formCode: formCodeOf(kind),
    editable: isDraft,
    form: id => <ReportFormPage kind={kind} id={id} notice={notice} />,
    detail: ({ id }) => <ReportDetailPage title={reports.detailTitle} formCode={formCodeOf(kind)} id={id} />,
  }) satisfies Partial<OwnRecords<ManuscriptReport>>

interface ReportDetailPageProps {
  title: string
  formCode: string
  id: string | null
}

/** One report, and how it fared. */
export const ReportDetailPage = ({ id, ...page }: ReportDetailPageProps) => (
  <DecidedRecordPage
    {...reports}
    {...page}
    task={{ referId: String(id) }}
    askedWith={{ approval: { type: 2 } }}
    subject="上报的信息"
  />
)

interface ReportFormPageProps {
  kind: ManuscriptKind
  /** A new report without it. */
  id?: string
  /** What a new report is written for. */
  notice?: ManuscriptNotice
}

/** Where a member writes a report, and sends it in. */
const ReportFormPage = ({ kind, id, notice }: ReportFormPageProps) => (
  <RecordFormPage
    {...formOf(kind)}
    title={id ? '编辑报送' : '添加报送'}
    id={id}
    initialValues={notice && { manuscript: notice, referId: notice.id }}
    submittedStatus={1}
  />
)

/** Where publishers correct an adopted report and give it its place in the list. It stays adopted. */
export const AdoptedReportFormPage = ({ kind, id }: { kind: ManuscriptKind; id: string }) => (
  <RecordFormPage {...formOf(kind)} title="编辑报送" id={id} extraFields={<SortOrderField required />} singleSubmit />
)

const formCodeOf = ({ formCode = 'App_CZYZ_ZTC_WDBS' }: ManuscriptKind) => formCode

function formOf(kind: ManuscriptKind) {
  const { manuscriptType, noticeType = null } = kind
  return {
    ...reports,
    formCode: formCodeOf(kind),
    manuscriptType,
    // The lists find a report by these codes, which go when the member takes its notice away.
    complete: report => ({
      ...report,
      manuscriptType: report.manuscriptType ?? manuscriptType,
      type: report.type ?? noticeType,
    }),
  } satisfies Partial<ComponentProps<typeof RecordFormPage>>
}
