import { apiPost } from '../../app/requests'
import { openPage } from '../../app/stack'
import { deleteRow } from '../../forms/lists/moduleActions'
import { RecordCard } from '../../forms/lists/RecordCard'
import { RecordListPage, type RecordListPageProps } from '../../forms/lists/RecordListPage'
import { statusTabs } from '../../forms/lists/statusTabs'
import { QzUser } from '../../records/members'
import { formatDateTimeMinutes } from '../../ui/dates'
import { deptFilter } from '../../ui/lists/filters'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { perhapsChanged } from '../../ui/lists/PagedList'
import { type RowAction, RowPageButton, runRowAction } from '../../ui/lists/rowActions'
import { usePagedList } from '../../ui/lists/usePagedList'
import { type StatusTable, statusTags } from '../../ui/TagChip'
import { AccountTag } from './AccountTag'
import { MemberAuditPage } from './MemberAuditPage'
import { MemberDetailPage } from './MemberDetailPage'
import { MemberEditPage } from './MemberEditPage'

/** Everyone in the organisation, to read. */
export const MemberListPage = () => (
  <RecordListPage
    {...members}
    title="Drux员管理"
    path="page"
    mark={member => <AccountTag enabled={member.enable} />}
    tag={stateTag}
  />
)

/** Where the office examines who wants to join, and looks after the accounts of those who have. */
export function MemberRegistrationListPage() {
  const list = usePagedList({ ...members, path: `${members.module}/auth/page`, query: { auditState: '' } })
  const accountSwitch = (member: QzUser) => (
    <AccountTag enabled={member.enable} onPress={() => runRowAction(list, switchAccount, member)} />
  )
  return (
    <ListPageScaffold
      {...members}
      title="Drux员注册管理"
      list={list}
      swipe={[deleteRow<QzUser>(members.module, ({ auditState }) => auditState !== 0)]}
      onOpen={member => openPage(members.detail(member))}
    >
      {member => (
        <RecordCard
          {...members}
          item={member}
          mark={accountSwitch}
          tag={stateTag(member)}
          corner={<OfficeButton {...member} />}
        />
      )}
    </ListPageScaffold>
  )
}

function OfficeButton({ id, auditState }: QzUser) {
  // Somebody else may have decided meanwhile: the list starts again, whatever became of the examination.
  const examine = async () => (await openPage(<MemberAuditPage id={String(id)} />)) ?? perhapsChanged
  if (auditState === 0) return <RowPageButton onPress={examine}>审核</RowPageButton>
  if (auditState !== 1) return null
  return <RowPageButton onPress={() => openPage(<MemberEditPage id={String(id)} />)}>编辑</RowPageButton>
}

const switchAccount: Omit<RowAction<QzUser>, 'label'> = {
  offered: () => true,
  question: ({ enable }) => (enable ? '您确定要禁用该用户吗？' : '您确定要启用该用户吗？'),
  send: ({ id, enable }) => apiPost('/admin/qz/user/enable', { id, enable: !enable }),
  change: ({ enable }) => ({ enable: !enable }),
}

const auditStates: StatusTable = { 0: ['待审核', 'orange'], 1: ['通过', 'green'], 2: ['不通过', 'gray'] }
const auditStateTag = statusTags(auditStates)
const stateTag = ({ auditState }: QzUser) => auditStateTag(auditState)

const members = {
  record: QzUser,
  module: '/admin/qz/user',
  formCode: 'App_ZZJS_MYZC',
  detailTitle: 'Drux员信息',
  detail: ({ id }) => <MemberDetailPage id={String(id)} />,
  cardTitle: ({ realname }) => realname,
  lines: {
    手机: ({ phone }) => phone,
    注册时间: ({ registerTime }) => formatDateTimeMinutes(registerTime),
  },
  searchKey: 'realname',
  searchHint: '请输入姓名',
  tabs: statusTabs(auditStates),
  tabKey: 'auditState',
  filters: [{ label: '专业', name: 'majors', dataType: 'text' }, deptFilter('基层组织')],
} satisfies Partial<RecordListPageProps<QzUser>>
