import type { ReactElement } from 'react'
import { useCurrentUser } from '../../app/session'
import { openPage } from '../../app/stack'
import type { QzUser } from '../../records/members'
import type { Unread } from '../../records/record'
import { CommonAppBar } from '../../ui/CommonAppBar'
import { photoUrl } from '../../ui/photo'
import { InfoRow } from '../../ui/rows/InfoRow'
import { WhenLoaded } from '../../ui/WhenLoaded'
import { AvatarPage } from './AvatarPage'
import { ChangePasswordPage } from './ChangePasswordPage'
import { MyCompanyInfoPage } from './MyCompanyInfoPage'
import styles from './PersonalInfoPage.module.css'
import { type ProfileFieldName, ProfileFieldPage } from './ProfileFieldPage'
import { type Profile, useProfile } from './profile'

/** The member's own data. Each row opens the page that changes it. */
export function PersonalInfoPage({ memberId }: { memberId: string }) {
  const loaded = useProfile(memberId)
  const profile = loaded.value
  const signedIn = useCurrentUser()
  const member = profile?.member ?? signedIn

  /** Nothing can be changed before the member is there. */
  const edit = (page: (profile: Profile) => ReactElement) => profile && (() => openPage(page(profile)))
  const textRow = (label: string, name: ProfileFieldName) => (
    <InfoRow label={label} value={member[name]} onTap={edit(each => <ProfileFieldPage name={name} {...each} />)} />
  )
  return (
    <div className={styles.page}>
      <Header {...member} />
      <main className={styles.rows}>
        <h2 className={styles.band}>
          个⼈信息
          <WhenLoaded inline of={loaded}>
            {() => null}
          </WhenLoaded>
        </h2>
        <InfoRow label="头像" value={null} onTap={edit(each => <AvatarPage {...each} />)} />
        {textRow('姓名', 'realname')}
        {textRow('电话', 'phone')}
        <InfoRow label="身份证号码" value={member.idCard} />
        <InfoRow label="所属组织" value={member.dept?.deptName ?? null} />
        {member.enterprise ? (
          <InfoRow
            label="企业信息"
            value={member.company?.companyName ?? null}
            onTap={edit(each => <MyCompanyInfoPage {...each} />)}
          />
        ) : (
          <>
            {textRow('工作单位', 'unitName')}
            {textRow('职务', 'job')}
          </>
        )}
        {textRow('现从事专业', 'majors')}
        <InfoRow label="密码" value="更改密码" onTap={() => openPage(<ChangePasswordPage />)} />
      </main>
    </div>
  )
}

function Header({ photo, realname }: Unread<QzUser>) {
  return (
    <div className={styles.header}>
      <img className={styles.backdrop} src={photoUrl(photo)} alt="" />
      <CommonAppBar dark title="账号" />
      <img className={styles.photo} src={photoUrl(photo)} alt="" />
      <p className={styles.name}>{realname}</p>
    </div>
  )
}
