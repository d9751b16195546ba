/*
 * Sets up the pages on which notices calling for manuscripts are managed, received and answered.
 * All of them spread the same module and record into general invitation pages and add what depends
 * on the kind of manuscript. From the inbox a notice leads to NoticePage, which joins it with the
 * member's own reports for it.
 */
import { useDictionary } from '../../app/dictionaries'
import { InvitationInboxPage, InvitationManagePage, inviteStates } from '../../forms/lists/InvitationListPages'
import { InvitationPage } from '../../forms/lists/InvitationPage'
import { lastChange, type ModuleRecords } from '../../forms/lists/moduleRecords'
import { isDraft } from '../../forms/lists/statuses'
import { manuscriptTypes } from '../../records/codes'
import { ManuscriptNotice } from '../../records/manuscripts'
import type { FilterDefinition } from '../../ui/lists/filters'
import { statusTags, TypeBadge } from '../../ui/TagChip'
import { repliesOf } from '../../ui/texts'
import type { ManuscriptKind } from './manuscriptKind'
import { ownReports } from './ReportPages'

const notices = {
  module: '/admin/invite/manuscript',
  record: ManuscriptNotice,
} satisfies Partial<ModuleRecords<ManuscriptNotice>>

/** Where the office calls for manuscripts of a kind. */
export function NoticeManagePage({ kind }: { kind: ManuscriptKind }) {
  // The type goes into fixed and initialValues alike, and both have to agree if a new notice is to
  // match the list it was made from.
  const { noticeType: type, manuscriptType, datesNotices } = kind
  return (
    <InvitationManagePage
      {...notices}
      formCode="App_CZYZ_ZTC_TZGL"
      askedWith={{ record: { ty: 1 } }}
      fixed={{ type }}
      initialValues={{ type, manuscriptType }}
      corner={datesNotices ? publication : undefined}
    />
  )
}

/**
 * A draft gets a badge, other notices their last change. Only kinds with datesNotices use it. It
 * can stand below its user because it is read at rendering, after the module has run.
 */
const publication = (notice: ManuscriptNotice) => (isDraft(notice) ? <TypeBadge>发布</TypeBadge> : lastChange(notice))

/** Where the office calls for manuscripts from whom it chooses, of a kind that is chosen with each notice. */
export function DirectedSolicitationNoticeListPage() {
  // Here the dictionary names the kinds of manuscript, while the inbox uses the one for types of
  // notice.
  const { options, nameOf } = useDictionary('ManuscriptType')
  return (
    <InvitationManagePage
      {...notices}
      title="通知列表"
      formCode="App_CZYZ_DXYG_FS"
      fixed={{ type: '16801' }}
      initialValues={{ type: '16801' }}
      filters={[kindFilter]}
      names={options}
      lines={{ 通知类型: ({ manuscriptType }) => nameOf(manuscriptType), 征集范围: repliesOf }}
    />
  )
}

/**
 * Offers three kinds only, not the whole dictionary.
 */
const kindFilter: FilterDefinition = {
  label: '通知类型',
  name: 'manuscriptType',
  dataType: 'radio',
  options: [
    { name: '直通车', value: manuscriptTypes.directChannel },
    { name: '政治协商', value: manuscriptTypes.consultation },
    { name: '社情民意', value: manuscriptTypes.opinion },
  ],
}

/** The calls that a member has received. */
export function NoticeInboxPage({ kind }: { kind: ManuscriptKind }) {
  // States of the kind are spread last and replace general ones with the same key. A kind without
  // any changes nothing.
  const { options, nameOf } = useDictionary('InviteNoticeType')
  return (
    <InvitationInboxPage
      {...notices}
      formCode={received}
      fixed={{ manuscriptType: kind.manuscriptType }}
      names={options}
      lines={{ 通知类型: ({ type }) => nameOf(type) }}
      states={{ ...inviteStates, ...kind.inviteStates }}
      write={notice => <NoticePage kind={kind} notice={notice} />}
    />
  )
}

/**
 * Shared by the inbox and the page it opens, so both ask with the same form code.
 */
const received = 'App_CZYZ_ZTC_TZLB_XQ'

/** A call, and what the member has written for it. */
const NoticePage = ({ kind, notice }: { kind: ManuscriptKind; notice: ManuscriptNotice }) => (
  <InvitationPage
    {...notices}
    id={notice.id}
    formCode={received}
    own={{
      ...ownReports(kind, notice),
      lines: { 所属通知: ({ manuscript }) => manuscript?.title },
      tag: ({ status }) => replyTag(status),
    }}
  />
)

/**
 * Statuses 0 and 1 are both red and differ only in their text.
 */
const replyTag = statusTags({
  0: ['待提交', 'red'],
  1: ['待审核', 'red'],
  2: ['采用', 'green'],
  3: ['未采用', 'orange'],
})
