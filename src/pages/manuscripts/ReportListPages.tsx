/*
 * Builds the lists of reports for one kind of manuscript: the member's own, those waiting, those
 * decided and those to publish. Each page takes its common settings from useReports, spreads them
 * into a general list page and then adds or replaces what differs. The kind decides on titles, on
 * whether notices play a part, and on whether a report may exist without one.
 */
import { useDictionary } from '../../app/dictionaries'
import { adoptTagRow } from '../../forms/AdoptTagDialog'
import { pinRow, publishedUntilWithdrawn } from '../../forms/lists/moduleActions'
import { author, deptName, type ModuleRecords, submittedAt } from '../../forms/lists/moduleRecords'
import { PublisherListPage } from '../../forms/lists/PublisherListPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { adoptionStatuses, adoptionTag, publishFilter } from '../../forms/lists/statuses'
import { byStatus, statusTabs } from '../../forms/lists/statusTabs'
import { DoneListPage, TodoListPage } from '../../forms/lists/TaskListPages'
import { ManuscriptReport } from '../../records/manuscripts'
import type { Unread } from '../../records/record'
import type { ManuscriptKind } from './manuscriptKind'
import { AdoptedReportFormPage, ownReports, ReportDetailPage, reports } from './ReportPages'

interface ReportsProps {
  kind: ManuscriptKind
}

/** What a member has written. The office's part of the menu has a title of its own for it. */
export function MyReportsPage({ kind, byOffice }: ReportsProps & { byOffice?: boolean }) {
  const { name, noticeType, titles, unasked } = kind
  // Spread before ownReports, whose form code therefore wins in this list.
  const { page, typeOfNotice } = useReports(kind)
  // Used only if the kind has a noticeType. A report written unasked shows no notice, and the name
  // of the kind as its type. One written for a notice shows the title and type of that notice.
  const notice: ReportLines = {
    所属通知: report => !isUnasked(report, kind) && report.manuscript?.title,
    通知类型: report => (isUnasked(report, kind) ? name : typeOfNotice(report)),
  }
  return (
    <SubmitterListPage
      {...page}
      {...ownReports(kind)}
      title={byOffice ? '信息管理' : (titles?.mine ?? '我的报送')}
      searchKey="title"
      {...byStatus(adoptionStatuses)}
      endMark={unasked ? 'always' : 'long'}
      lines={noticeType ? notice : {}}
    />
  )
}

/** What waits for an approver. */
export function ReportTodoPage({ kind }: ReportsProps) {
  const { name, noticeType, unasked, titles } = kind
  const { page, nameOf, typeOfNotice } = useReports(kind)
  // A report written unasked has no notice to take a type from, so its own type is looked up. The
  // report form fills that in from the kind when it is missing.
  const type: ReportLines = {
    通知类型: report => (isUnasked(report, kind) ? nameOf(report.type) : typeOfNotice(report)),
  }
  return (
    <TodoListPage
      {...page}
      title={titles?.todo ?? `${name}报送待办`}
      approvalTitle={`${name}审核`}
      lines={{ ...(noticeType && type), ...(unasked && { 上传人: author }), 上传时间: submittedAt }}
    />
  )
}

/** What an approver has decided. */
export function ReportDonePage({ kind }: ReportsProps) {
  // The label for the author changes along with the type line, so the two cases are written out in
  // full.
  const { name, noticeType, titles } = kind
  const { page, typeOfNotice } = useReports(kind)
  return (
    <DoneListPage
      {...page}
      title={titles?.done ?? `${name}已办列表`}
      lines={
        noticeType
          ? { 通知类型: typeOfNotice, 上传用户: author, 上传时间: submittedAt }
          : { 上传人: author, 上传时间: submittedAt }
      }
    />
  )
}

/** What was sent in, for those who publish it. */
export function ReportInfoListPage({ kind, menuPath }: ReportsProps & { menuPath: string }) {
  // The later searchKey replaces referName from the common settings, so this list searches by
  // title, as the member's own does. The detail page gets a fixed form code, even for a kind that
  // brings its own for the list.
  const { page, typeOfNotice } = useReports(kind)
  return (
    <PublisherListPage
      {...page}
      title="信息列表"
      endMark="always"
      path="all/page"
      menuPath={menuPath}
      record={ManuscriptReport}
      searchKey="title"
      tabs={statusTabs(adoptionStatuses, [1, 2, 3])}
      filters={[publishFilter]}
      tag={adoptionTag}
      swipe={[adoptTagRow(page.module, kind.adoptBranch)]}
      pin={pinRow(page.module)}
      publish={publishedUntilWithdrawn(page.module)}
      lines={{ ...(kind.noticeType && { 通知类型: typeOfNotice }), 报送单位: deptName, 上传时间: submittedAt }}
      form={id => <AdoptedReportFormPage kind={kind} id={id} />}
      detail={({ id }) => <ReportDetailPage id={id} title="信息详情" formCode="App_CZYZ_ZTC_BSLB_Detail" />}
    />
  )
}

/**
 * Taken from the list pages' own settings, so the line functions here follow any change of
 * signature there.
 */
type ReportLines = ModuleRecords<Unread<ManuscriptReport>>['lines']

/**
 * Needs both: a kind that allows reports without a notice, and a report that has none. The result
 * can be undefined when the kind does not say, so use it only as a condition.
 */
const isUnasked = ({ manuscript }: Unread<ManuscriptReport>, { unasked }: ManuscriptKind) => unasked && !manuscript

/** What all lists of a kind have in common. */
function useReports({ manuscriptType, noticeType, formCode = 'App_CZYZ_ZTC_BSLB_Detail' }: ManuscriptKind) {
  // Called for kinds without a noticeType too, because hooks must run in the same order at each
  // rendering. The default form code in the parameters is that of the lists, and the report forms
  // have a different one.
  const { options, nameOf } = useDictionary(noticeType && 'InviteNoticeType')
  // Checked with satisfies instead of a type annotation, so module keeps its exact type and can be
  // passed on to the row actions.
  const page = {
    ...reports,
    formCode,
    searchKey: 'referName',
    askedWith: { approval: { type: 2 } },
    fixed: { manuscriptType },
    names: noticeType ? options : undefined,
  } satisfies Partial<ModuleRecords<ManuscriptReport>>
  // Without a notice, nameOf is asked for undefined. Pages that allow such reports test isUnasked
  // first where they want another text.
  return { page, nameOf, typeOfNotice: ({ manuscript }: Unread<ManuscriptReport>) => nameOf(manuscript?.type) }
}
