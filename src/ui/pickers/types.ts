import { asSent, type Source } from '../../app/useLoaded'
import type { ChosenType } from './choices'
import { buildTreeNodes, type SelectionNode } from './selectionTree'

/** A type of a category as the server lists it. The category's root hangs below "-1", its types below the root. */
export interface TypeNode {
  id: string
  parentId?: string | null
  name?: string | null
  code?: string | null
}

export const activityTypes: Source<TypeNode[]> = {
  path: '/admin/sysCategory/type/findTreeData?categoryKey=SOCIETY_ACTIVITY_TYPE',
  read: asSent,
}

/** A record's type and the subtypes chosen of it. */
export interface TypeChoice {
  type: string | null
  types: ChosenType[]
}

/** The types of the first level, each with its subtypes. */
export function typeTree(types: TypeNode[]): SelectionNode[] {
  const nodes = types.map(({ id, parentId, name, code }) => ({ value: id, parent: parentId, name, code }))
  return buildTreeNodes(nodes, '-1')[0]?.children ?? []
}
