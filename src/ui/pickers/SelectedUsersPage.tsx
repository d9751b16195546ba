import { useState } from 'react'
import { FlatChoicePage } from './FlatChoicePage'

/** A member, or a department that is chosen like one. */
export interface Person {
  id?: string | null
  realname?: string | null
  name?: string | null
}

interface SelectedUsersPageProps<Someone> {
  title: string
  people: readonly Someone[]
  chosen: readonly Someone[]
  /** Choose among everyone, drop some of the chosen, or only look at them. */
  mode: 'edit' | 'del' | 'look'
}

export const nameOfPerson = ({ realname, name }: Person) => realname ?? name
const idOf = ({ id }: Person) => id

/** Members from a plain list, to choose or to look at. */
export function SelectedUsersPage<Someone extends Person>({ people, mode, ...page }: SelectedUsersPageProps<Someone>) {
  const [offered] = useState(() => (mode === 'edit' ? withOthers(people, page.chosen) : page.chosen))
  return (
    <FlatChoicePage
      {...page}
      offered={offered}
      idOf={idOf}
      nameOf={nameOfPerson}
      unit="人"
      readOnly={mode === 'look'}
    />
  )
}

/** Whoever is chosen and not offered any more stands first. */
function withOthers<Someone extends Person>(people: readonly Someone[], chosen: readonly Someone[]) {
  const offered = new Set(people.map(idOf))
  return [...chosen.filter(person => !offered.has(idOf(person))), ...people]
}
