import type { Dept, QzUser } from '../../records/members'
import { layOut, type SelectionNode, type TreeRow } from './selectionTree'

/** One chosen person, as forms store it. Stored entries may carry the person's record instead of the name. */
export interface ChosenUser {
  userId: string
  username?: string | null
  user?: Partial<QzUser> | null
}

export interface ChosenDept {
  deptId: string
  deptName?: string | null
  dept?: Partial<Dept> | null
}

/** One chosen subtype, as records keep it. */
export interface ChosenType {
  referId: string | null
  typeId: string
  typeCode: string | null
  typeName: string | null
  crUser: string | null
  crTime: string | null
  id: string | null
}

export const nameOfUser = ({ username, user }: ChosenUser) => username ?? user?.realname
export const nameOfDept = ({ dept, deptName }: ChosenDept) => dept?.deptName ?? deptName

/** What a tree offers: the id that ties nodes and stored entries together, and how one is made of the other. */
export interface Offer<Entry> {
  /** Asked for nodes without children only. */
  idOfNode: (node: SelectionNode) => string | null | undefined
  idOf: (entry: Entry) => string
  entryOf: (id: string, node: SelectionNode) => Entry
  nodeOf: (entry: Entry) => SelectionNode
}

export const people: Offer<ChosenUser> = {
  idOfNode: ({ canSelect, userId }) => (canSelect ? userId : undefined),
  idOf: ({ userId }) => userId,
  entryOf: (userId, { name }) => ({ userId, username: name }),
  nodeOf: entry => ({ value: entry.userId, userId: entry.userId, name: nameOfUser(entry), canSelect: true }),
}

export const depts: Offer<ChosenDept> = {
  idOfNode: ({ deptId }) => deptId,
  idOf: ({ deptId }) => deptId,
  entryOf: (deptId, { name, dept }) => ({ deptId, deptName: name, dept }),
  nodeOf: entry => ({ value: entry.deptId, deptId: entry.deptId, name: nameOfDept(entry) }),
}

export const subtypes: Offer<ChosenType> = {
  idOfNode: ({ value }) => value,
  idOf: ({ typeId }) => typeId,
  entryOf: (typeId, { code = null, name = null }) => ({
    referId: null,
    typeId,
    typeCode: code,
    typeName: name,
    crUser: null,
    crTime: null,
    id: null,
  }),
  nodeOf: ({ typeId, typeCode, typeName }) => ({ value: typeId, code: typeCode, name: typeName }),
}

/** The tree's rows. Whoever is chosen and not offered any more stands first, and stays chosen until unticked. */
export function rowsToChooseFrom<Entry>(tree: SelectionNode[], chosen: Entry[], offer: Offer<Entry>): TreeRow[] {
  const rows = layOut(tree, offer.idOfNode)
  const offered = new Set(rows.map(({ id }) => id))
  const others = chosen.filter(entry => !offered.has(offer.idOf(entry)))
  return others.length > 0 ? layOut([...others.map(offer.nodeOf), ...tree], offer.idOfNode) : rows
}

/** What is stored of a choice, in the tree's order. Who was chosen before keeps the entry that is stored already. */
export function entriesOf<Entry>(rows: TreeRow[], ids: ReadonlySet<string>, chosen: Entry[], offer: Offer<Entry>) {
  const stored = new Map(chosen.map(entry => [offer.idOf(entry), entry]))
  const entries = new Map<string, Entry>()
  for (const { id, node } of rows)
    if (id !== undefined && ids.has(id) && !entries.has(id)) entries.set(id, stored.get(id) ?? offer.entryOf(id, node))
  return [...entries.values()]
}
