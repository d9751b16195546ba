import { ThemeButton } from '../../ui/buttons'
import { showBottomSheet } from '../../ui/dialogs'
import { NameAvatar } from '../../ui/pickers/NameAvatar'
import { SheetPanel } from '../../ui/SheetPanel'
import { statusTags } from '../../ui/TagChip'
import styles from './AssocParticipants.module.css'
import type { AssocActivityUser } from './assocActivities'

interface UsersProps {
  users: AssocActivityUser[]
}

/** Who is invited, and who has come so far. */
export function AssocParticipants({ users }: UsersProps) {
  const count = (signIn: boolean) => users.filter(user => user.signIn === signIn).length
  return (
    <section className={styles.panel}>
      <div className={styles.counts}>
        <b>参与⼈员({users.length}⼈)</b>
        <span className={styles.present}>已打卡{count(true)}人</span>
        <span className={styles.absent}>未打卡{count(false)}人</span>
      </div>
      <div className={styles.grid}>
        {users.slice(0, 12).map((user, index) => (
          <div key={user.id ?? index} className={styles.person}>
            <NameAvatar name={user.user?.username} />
            <div className={styles.sign}>{signTag(user.signIn)}</div>
            <span className={styles.name}>{user.user?.username}</span>
          </div>
        ))}
      </div>
      <ThemeButton type="outline" onPress={() => showBottomSheet(<ParticipantsSheet users={users} />)}>
        查看详细
      </ThemeButton>
    </section>
  )
}

const ParticipantsSheet = ({ users }: UsersProps) => (
  <SheetPanel title="全部参与人员" footer={false}>
    {users.map((user, index) => (
      <div key={user.id ?? index} className={styles.participant}>
        <NameAvatar name={user.user?.username} />
        <span className={styles.invited}>{user.user?.username}</span>
        {joinTag(user.joinStatus)}
      </div>
    ))}
  </SheetPanel>
)

const signTag = statusTags({ true: ['已打卡', 'green'], false: ['未打卡', 'red'] })

const joinTag = statusTags({ 0: ['未回复', 'red'], 1: ['确认参加', 'green'], 2: ['不参加', 'orange'] })
