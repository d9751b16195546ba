import { useEffect } from 'react'
import { Screen } from '../../app/screens'
import { signOut, useCurrentUser, useSignedIn } from '../../app/session'
import { returnToFirstPage } from '../../app/stack'
import { ThemeButton } from '../../ui/buttons'
import { UpdateCheckWrapper } from '../../ui/update/UpdateCheckWrapper'
import styles from './MainFrame.module.css'

export function MainFrame() {
  const signedIn = useSignedIn()
  useEffect(returnToFirstPage, [signedIn])
  return <UpdateCheckWrapper>{signedIn ? <Welcome /> : <Screen name="LoginPage" />}</UpdateCheckWrapper>
}

function Welcome() {
  const user = useCurrentUser()
  return (
    <main className={styles.welcome}>
      <p data-testid="member-name">{user.realname}</p>
      <ThemeButton type="outline" onPress={signOut}>
        退出登录
      </ThemeButton>
    </main>
  )
}
