import type { ReactNode } from 'react'
import { useDictionary } from '../../app/dictionaries'
import { openPage } from '../../app/stack'
import { deleteRow } from '../../forms/lists/moduleActions'
import { RecordDetailPage } from '../../forms/RecordDetailPage'
import { QzUser } from '../../records/members'
import { ThemeButton } from '../../ui/buttons'
import { showBottomSheet } from '../../ui/dialogs'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import type { PagedList } from '../../ui/lists/PagedList'
import type { RowAction } from '../../ui/lists/rowActions'
import { usePagedList } from '../../ui/lists/usePagedList'
import { CaptionText, TitleText } from '../../ui/texts'
import { BlacklistSheet, blacklist } from './BlacklistSheet'
import styles from './EntrepreneurPages.module.css'
import { MemberPhoto } from './MemberPhoto'

/** Entrepreneurs who are barred from the association. */
export const EntrepreneurBlacklistPage = () => (
  <EntrepreneurListPage
    title="企业家黑名单"
    list={useEntrepreneurs(`${blacklist}/page`)}
    initialOf={({ username }) => username}
    swipe={[pardon]}
  />
)

const pardon: RowAction<QzUser> = { ...deleteRow(blacklist, () => true), question: '确定要移除黑名单吗？' }

/** Those who are registered. */
export function EntrepreneurRegistrationListPage() {
  const list = useEntrepreneurs('/admin/qz/user/page', { auditState: 1, black: false })
  const bar = async (member: QzUser) => {
    if (await showBottomSheet(<BlacklistSheet member={member} />, { dismissible: false })) list.remove(member)
  }
  return (
    <EntrepreneurListPage
      title="企业家注册管理"
      list={list}
      initialOf={({ realname }) => realname}
      button={member => (
        <ThemeButton color="var(--danger-color)" onPress={() => bar(member)}>
          拉黑
        </ThemeButton>
      )}
    />
  )
}

const useEntrepreneurs = (path: string, fixed?: Record<string, unknown>) =>
  usePagedList({ path, record: QzUser, fixed: { enterprise: true, ...fixed } })

interface EntrepreneurListPageProps {
  title: string
  list: PagedList<QzUser>
  /** Whose first character stands for a missing photo. */
  initialOf: (member: QzUser) => string | null
  swipe?: RowAction<QzUser>[]
  button?: (member: QzUser) => ReactNode
}

function EntrepreneurListPage({ initialOf, button, ...page }: EntrepreneurListPageProps) {
  const { options, nameOf } = useDictionary('QzJobType')
  return (
    <ListPageScaffold
      {...page}
      names={options}
      searchKey="realname"
      searchHint="请输入姓名"
      endMark="never"
      onOpen={({ id }) =>
        openPage(<RecordDetailPage title="企业家详情" module="/admin/qz/user" formCode="App_ZMGZWYH_QYJZCGL" id={id} />)
      }
    >
      {member => (
        <div className={styles.card}>
          <MemberPhoto photo={member.photo} name={initialOf(member)} />
          <div className={styles.about}>
            <div className={styles.head}>
              <TitleText lines={1}>{member.username}</TitleText>
              <CaptionText>{nameOf(member.qzJob)}</CaptionText>
            </div>
            <div className={styles.state}>
              <div className={styles.lines}>
                <div>⼿机号码：{member.phone}</div>
                <div className={member.enable ? undefined : styles.disabled}>
                  启用状态：{member.enable ? '启用' : '禁用'}
                </div>
              </div>
              {button?.(member)}
            </div>
          </div>
        </div>
      )}
    </ListPageScaffold>
  )
}
