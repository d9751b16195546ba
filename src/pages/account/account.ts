import { useCallback, useEffect, useState } from 'react'
import { apiGet } from '../../app/requests'
import { sessionEnd, signOut } from '../../app/session'
import type { AttachFile } from '../../records/files'

/** Who is signed in, as the server tells it: the log-in account, with the member inside. */
interface Account {
  id?: string
  realname?: string
  point?: number
  roles?: { roleCode?: string }[]
  qzUser?: { photo?: AttachFile | null } | null
}

/** What each session showed last, so that coming back doesn't begin with an empty card. */
const lastShown = new WeakMap<AbortSignal, Account>()

export function useAccount() {
  const session = sessionEnd()
  const [account, setAccount] = useState(() => (session && lastShown.get(session)) ?? {})

  const reload = useCallback(async () => {
    const reply = await apiGet('/admin/user')
    if (!reply.text) return signOut()
    const loaded = reply.json<Account>()
    if (session) lastShown.set(session, loaded)
    setAccount(loaded)
  }, [session])
  useEffect(() => void reload(), [reload])

  return { account, reload }
}

/** Awards are for members, not for the office. */
export const hasAwards = ({ roles }: Account) =>
  Array.isArray(roles) && roles.some(({ roleCode }) => roleCode === 'Fendral')
