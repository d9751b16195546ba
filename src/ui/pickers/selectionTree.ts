import type { Dept, Organize } from '../../records/members'

/**
 * Trees to choose people, departments and types from. A tree never changes: what is chosen is a set of ids, and every
 * box follows from it, so that a department's box always agrees with its people.
 */
export interface SelectionNode {
  /** Unique within the tree, unlike the person, who may stand under several departments. */
  value: string
  parent?: string | null
  name?: string | null
  children?: SelectionNode[]
  /** Stands open when the tree is seen for the first time. */
  show?: boolean
  /** False for what only holds others: departments and groups in a tree of people. */
  canSelect?: boolean
  userId?: string | null
  user?: Partial<Organize>
  deptId?: string | null
  dept?: Partial<Dept> | null
  code?: string | null
}

type Nested<Node> = Node & { children?: Nested<Node>[] }

/** Hangs each node below its parent, from `root` downwards. A list without any parents is a flat tree already. */
export function buildTreeNodes<Node extends { value?: unknown; parent?: unknown }>(
  nodes: Node[],
  root: unknown,
): Nested<Node>[] {
  if (nodes.every(({ parent }) => parent === null || parent === undefined)) return nodes
  const childrenOf = new Map<unknown, Node[]>()
  for (const node of nodes) {
    const siblings = childrenOf.get(node.parent)
    if (siblings) siblings.push(node)
    else childrenOf.set(node.parent, [node])
  }
  const below = (parent: unknown, above: unknown[]): Nested<Node>[] =>
    (childrenOf.get(parent) ?? []).map(node => {
      // A root may name itself as its parent.
      const isAbove = node.value === parent || above.includes(node.value)
      const children = isAbove ? [] : below(node.value, [...above, parent])
      return children.length > 0 ? { ...node, children } : node
    })
  return below(root, [])
}

/** A tree as the list of its rows, each followed by all that stands below it. */
export interface TreeRow {
  node: SelectionNode
  depth: number
  place: number
  /** The place after the last row below this one. */
  end: number
  /** What a tick chooses here. Rows with the same id are ticked together. */
  id?: string
}

/** `idOf` tells what a node without children offers to choose, if anything. */
export function layOut(nodes: SelectionNode[], idOf: (node: SelectionNode) => string | null | undefined): TreeRow[] {
  const rows: TreeRow[] = []
  const add = (node: SelectionNode, depth: number) => {
    const id = node.children ? undefined : (idOf(node) ?? undefined)
    const row = { node, depth, place: rows.length, end: 0, id }
    rows.push(row)
    for (const child of node.children ?? []) add(child, depth + 1)
    row.end = rows.length
  }
  for (const node of nodes) add(node, 0)
  return rows
}

export function rowsInView(rows: TreeRow[], opened: ReadonlySet<SelectionNode>): TreeRow[] {
  const inView: TreeRow[] = []
  for (let row = rows[0]; row; row = rows[opened.has(row.node) ? row.place + 1 : row.end]) inView.push(row)
  return inView
}

/** What a box shows; "mixed" where only a part of what stands below is chosen. Undefined where nothing can be chosen. */
export type Tick = boolean | 'mixed' | undefined

/** One pass over the tree, after which the box of any row is known at once. */
export function ticksOf(rows: TreeRow[], chosen: ReadonlySet<string>): (row: TreeRow) => Tick {
  const offered = countBefore(rows, ({ id }) => id !== undefined)
  const ticked = countBefore(rows, ({ id }) => id !== undefined && chosen.has(id))
  const within = (before: Uint32Array, { place, end }: TreeRow) => (before[end] ?? 0) - (before[place] ?? 0)
  return row => {
    const all = within(offered, row)
    const some = within(ticked, row)
    if (all === 0) return undefined
    return some === all || (some > 0 && 'mixed')
  }
}

function countBefore(rows: TreeRow[], counts: (row: TreeRow) => boolean): Uint32Array {
  const before = new Uint32Array(rows.length + 1)
  let count = 0
  for (const row of rows) {
    if (counts(row)) count += 1
    before[row.place + 1] = count
  }
  return before
}

/** A tap chooses everything at and below the row, or drops it when everything was chosen already. */
export function toggle(rows: TreeRow[], chosen: ReadonlySet<string>, { place, end }: TreeRow): Set<string> {
  const ids = rows.slice(place, end).flatMap(({ id }) => id ?? [])
  const next = new Set(chosen)
  if (ids.every(id => chosen.has(id))) for (const id of ids) next.delete(id)
  else for (const id of ids) next.add(id)
  return next
}
