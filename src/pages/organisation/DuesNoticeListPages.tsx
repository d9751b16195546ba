import { openPage } from '../../app/stack'
import { showToast } from '../../app/toast'
import { publishByStatus } from '../../forms/lists/moduleActions'
import { RecordListPage } from '../../forms/lists/RecordListPage'
import { recordPage } from '../../forms/lists/recordPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { unapprovedStatuses } from '../../forms/lists/statuses'
import { byStatus } from '../../forms/lists/statusTabs'
import { RecordFormPage } from '../../forms/RecordFormPage'
import type { RecordAddress } from '../../forms/recordAddress'
import type { DuesNotice } from '../../records/dues'
import { perhapsChanged } from '../../ui/lists/PagedList'
import { RowActionButton, RowPageButton } from '../../ui/lists/rowActions'
import { TypeBadge } from '../../ui/TagChip'
import { DuesNoticeDetailPage, DuesNoticeResponsePage } from './DuesNoticePages'
import { duesNotices, isOpenForUpload } from './dues'

/** The office's notices. Those that are published can only be read. */
export const DuesNoticeManageListPage = () => (
  <SubmitterListPage
    {...duesNotices}
    title="通知管理"
    {...byStatus(unapprovedStatuses)}
    editable={({ status }) => status === 0 || status === 1}
    swipe={[]}
    corner={notice =>
      notice.status === 0 ? <TypeBadge>提交</TypeBadge> : <RowActionButton action={publish} item={notice} />
    }
    detail={recordPage({ ...duesNotices, ...asIssued })}
    form={id => <DuesNoticeFormPage id={id} />}
  />
)

const publish = publishByStatus(duesNotices.module)

const DuesNoticeFormPage = ({ id }: { id?: string }) => (
  <RecordFormPage {...duesNotices} title="新增通知" {...asIssued} id={id} />
)

/** Asks for a notice as the office wrote it, without the tables of one organisation. */
const asIssued = { askedWith: { record: { ty: 1 } } } satisfies Partial<RecordAddress>

/** What the office asks an organisation for. */
export const DuesNoticeInboxListPage = () => (
  <RecordListPage
    {...duesNotices}
    title="通知列表"
    path="inbox/page"
    fixed={{ status: 2 }}
    counted="个通知"
    detail={({ id }) => <DuesNoticeDetailPage id={String(id)} />}
    corner={notice =>
      isOpenForUpload(notice, new Date()) && <RowPageButton onPress={() => upload(notice)}>上传</RowPageButton>
    }
  />
)

/** The list may have stood open until the period was over. */
async function upload(notice: DuesNotice) {
  if (isOpenForUpload(notice, new Date())) return openPage(<DuesNoticeResponsePage id={String(notice.id)} />)
  showToast('上传时限已过')
  return perhapsChanged
}
