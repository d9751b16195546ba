import { publishByStatus } from '../../forms/lists/moduleActions'
import { author, createdAt, lastChange, type ModuleRecords } from '../../forms/lists/moduleRecords'
import { RecordListPage } from '../../forms/lists/RecordListPage'
import { recordPage } from '../../forms/lists/recordPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { isDraft } from '../../forms/lists/statuses'
import { byStatus } from '../../forms/lists/statusTabs'
import { RecordFormPage } from '../../forms/RecordFormPage'
import type { StatusTable } from '../../ui/TagChip'
import { Notice, noticeTypes } from './notices'

const notices = {
  module: '/admin/notice',
  detailTitle: '通知详情',
  searchKey: 'title',
  fixed: { type: noticeTypes.committee },
  record: Notice,
  endMark: 'always',
} satisfies Partial<ModuleRecords<Notice>>

const written = { ...notices, formCode: 'App_ZMGZWYH_TZGG' }

/** Where the committees write notices, which need no approval. */
export const CommitteeNoticeManageListPage = () => (
  <SubmitterListPage
    {...written}
    title="通知公告"
    lines={{ '': createdAt }}
    {...byStatus(statuses)}
    editable={isDraft}
    publish={{ ...publishByStatus(notices.module, [2, 4]), offered: notice => !isDraft(notice) }}
    form={id => (
      <RecordFormPage {...written} title="发布通知" id={id} initialValues={{ ...notices.fixed, isAudit: false }} />
    )}
    detail={recordPage(written)}
  />
)

/** What the committees tell this member. */
export const CommitteeNoticeInboxListPage = () => (
  <RecordListPage
    {...notices}
    title="通知列表"
    formCode="App_ZMGZWYH_TZGG_RECEIVE"
    path="inbox/page"
    lines={{ 发布者: author }}
    corner={lastChange}
  />
)

const statuses: StatusTable = { 0: ['待提交', 'red'], 2: ['已提交', 'green'], 4: ['已发布', 'blue'] }
