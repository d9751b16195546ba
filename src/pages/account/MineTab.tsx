import { RightOutline } from 'antd-mobile-icons'
import { useEffect, useState } from 'react'
import { ErrorBoundary } from '../../app/ErrorBoundary'
import { useFreshUser } from '../../app/member'
import { isMember } from '../../app/roles'
import { openScreen } from '../../app/screens'
import { isKnown, signOut, useCurrentUser } from '../../app/session'
import { showToast } from '../../app/toast'
import { platform } from '../../platform/platform'
import { BareButton } from '../../ui/buttons'
import { failureText } from '../../ui/LoadFailure'
import { photoUrl } from '../../ui/photo'
import { fetchLatestVersion, isNewerVersion } from '../../ui/update/version'
import styles from './MineTab.module.css'

/** Whatever the server says of the member, the way out stands open. */
export function MineTab() {
  return (
    <main className={styles.tab}>
      <ErrorBoundary>
        <MemberCard />
      </ErrorBoundary>
      <button type="button" className={styles.banner} onClick={() => openScreen('ShopHomePage')}>
        <img src="/assets/images/banner.png" alt="积分兑换" />
      </button>
      <section className={styles.entries}>
        <Entry icon="store" label="积分商城" onTap={() => openScreen('ShopHomePage')} />
        <Entry icon="points" label="我的积分" onTap={() => openScreen('PointsBalancePage')} />
        <ErrorBoundary>
          <AwardsEntry />
        </ErrorBoundary>
      </section>
      <section className={styles.entries}>
        <Entry icon="refresh" label="检测更新" onTap={checkForUpdate} />
      </section>
      <footer className={styles.footer}>
        <InstalledVersion />
        <button type="button" onClick={signOut}>
          退出登录
        </button>
      </footer>
    </main>
  )
}

function MemberCard() {
  const user = useCurrentUser()
  const asked = useFreshUser()
  const openProfile = async () => {
    const id = isKnown(user) ? user.id : (await asked.ready())?.id
    if (id) await openScreen('PersonalInfoPage', { memberId: id })
  }
  return (
    <button type="button" className={styles.card} onClick={openProfile}>
      <img className={styles.photo} src={photoUrl(user.qzUser?.photo)} alt="" />
      <span className={styles.member}>
        <span className={styles.name} data-testid="member-name">
          {asked.state === 'failed' && !isKnown(user) ? failureText : user.realname}
        </span>
        <span className={styles.points}>
          <img src="/assets/img/gold.png" alt="" />
          {user.point ?? 0}分
        </span>
      </span>
      <RightOutline className={styles.arrow} />
    </button>
  )
}

const AwardsEntry = () =>
  isMember(useCurrentUser()) && <Entry icon="trophy" label="获奖情况" onTap={() => openScreen('AwardManageListPage')} />

interface EntryProps {
  /** A drawing of menu.svg. */
  icon: string
  label: string
  onTap: () => unknown
}

const Entry = ({ icon, label, onTap }: EntryProps) => (
  <BareButton className={styles.entry} onPress={onTap}>
    <svg aria-hidden="true">
      <use href={`/assets/img/menu.svg#${icon}`} />
    </svg>
    {label}
    <RightOutline className={styles.arrow} />
  </BareButton>
)

function InstalledVersion() {
  const [version, setVersion] = useState('')
  useEffect(() => void platform.appVersion().then(setVersion), [])
  return <p>版本号：{version}</p>
}

/** Asks every time, also when the member has postponed the update. */
async function checkForUpdate() {
  const version = await fetchLatestVersion()
  if (version.id === null) return
  if (!(await isNewerVersion(version))) return showToast('已是最新版本', { long: true })
  const { showUpdateDialog } = await import('../../ui/update/UpdateDialog')
  showUpdateDialog(version)
}
