import type { Organize } from '../../records/members'
import { type ChosenUser, nameOfUser } from './choices'
import { buildTreeNodes, type SelectionNode } from './selectionTree'

/** A place in the organisation as the server lists it: a department or, with type 6, a person. */
export type FrameworkNode = { id: string } & Partial<Omit<Organize, 'id'>>

export const rank = ({ sortOrder }: FrameworkNode) => sortOrder ?? 99

const isPerson = (node: FrameworkNode) => node.organizeType === 6

const personNode = (node: FrameworkNode): SelectionNode => ({
  value: node.id,
  parent: node.parentId,
  name: node.organizeName,
  userId: node.referId,
  user: node,
  canSelect: isPerson(node),
})

/** Everyone in the organisation below the departments: departments come first, then people, both as they are ranked. */
export function peopleTree(framework: FrameworkNode[]): SelectionNode[] {
  const ranked = framework.toSorted(
    (one, other) => (one.organizeType ?? 0) - (other.organizeType ?? 0) || rank(one) - rank(other),
  )
  return buildTreeNodes(
    ranked.map(node => ({ ...personNode(node), show: node.parentId === '1' })),
    '1',
  )
}

/** The people of the office, without its leaders: whom an approval can be passed on to. */
export function officePeopleTree(framework: FrameworkNode[]): SelectionNode[] {
  const office = framework.find(node => node.organizeCode === 'OFFICE')
  const nodes = framework.filter(node => node.organizeCode !== 'ZHLD')
  return buildTreeNodes(
    nodes.map(node => ({ ...personNode(node), show: node === office })),
    office?.parentId,
  )
}

export function deptTree(organisations: FrameworkNode[]): SelectionNode[] {
  const nodes = organisations.map(({ id, parentId, dept }) => ({
    value: id,
    parent: parentId,
    name: dept?.deptName,
    deptId: dept?.id,
    dept,
  }))
  return buildTreeNodes(nodes, '1')
}

/** People whom a member has gathered under a name, to choose them together. The server may keep more keys. */
export interface QuickGroup {
  id: string
  title?: string | null
  remark?: string | null
  dtlList?: (ChosenUser & { id?: string })[] | null
}

export const groupTree = (groups: QuickGroup[]): SelectionNode[] =>
  groups.map(({ id, title, dtlList }) => ({
    value: id,
    name: title,
    canSelect: false,
    children: (dtlList ?? []).map(member => ({
      value: `${id}/${member.userId}`,
      name: nameOfUser(member),
      userId: member.userId,
      canSelect: true,
    })),
  }))
