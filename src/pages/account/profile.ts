import { useRef, useState } from 'react'
import { derived, type Loaded } from '../../app/loaded'
import { apiGet, apiPost } from '../../app/requests'
import { currentUser, setCurrentUser } from '../../app/session'
import { useUnseenChanges } from '../../app/unseenChanges'
import { useLoaded } from '../../app/useLoaded'
import { QzUser } from '../../records/members'

/** What the pages get that change one part of a member's profile. */
export interface Profile {
  member: QzUser
  /** Settles when the server has accepted the changes. Until then nothing shows them. */
  save: (changes: Partial<QzUser>) => Promise<void>
}

export function useProfile(memberId: string): Loaded<Profile> {
  const loaded = useLoaded(loadMember, memberId)
  const [accepted, setAccepted] = useState<QzUser>()
  const member = accepted ?? loaded.value
  const latest = useRef(member)
  latest.current = member
  useUnseenChanges(() => loaded.reload().then(setAccepted)) // the next change must not undo one that arrived after all

  const save = async (changes: Partial<QzUser>) => {
    const changed = { ...(latest.current ?? (await loaded.ready())), ...changes }
    await apiPost('/admin/qz/user/update', QzUser.write(changed))
    setAccepted(changed)
    setCurrentUser({ ...currentUser, ...changes })
  }
  return derived(loaded, before => ({ member: accepted ?? before, save }))
}

const loadMember = async (id: string) => QzUser.read((await apiGet(`/admin/qz/user?id=${id}`)).json())
