import { DownOutline } from 'antd-mobile-icons'
import { type CSSProperties, useMemo, useState } from 'react'
import { rowsInView, type SelectionNode, type Tick, type TreeRow } from './selectionTree'
import styles from './TreeList.module.css'
import { WindowedList } from './WindowedList'

interface TreeListProps extends TickProps {
  rows: TreeRow[]
  /** Stand above the nodes that they belong to. */
  headings?: ReadonlyMap<SelectionNode, string>
}

interface TickProps {
  mark?: 'checkbox' | 'radio'
  /** Branches can only be opened and closed. */
  leavesOnly?: boolean
  readOnly?: boolean
  tickOf: (row: TreeRow) => Tick
  onTick: (row: TreeRow) => void
}

export function TreeList({ rows, headings, ...ticks }: TreeListProps) {
  const { opened, turn } = useOpenBranches(rows)
  const lines = useMemo(() => {
    const withHeading = (row: TreeRow) => {
      const heading = headings?.get(row.node)
      return heading ? [heading, row] : [row]
    }
    return rowsInView(rows, opened).flatMap(withHeading)
  }, [rows, opened, headings])
  return (
    <WindowedList rows={lines} rowHeight={90}>
      {line =>
        typeof line === 'string' ? (
          <h3 className={styles.heading}>{line}</h3>
        ) : line.node.children?.length ? (
          <Branch row={line} open={opened.has(line.node)} onTurn={() => turn(line.node)} {...ticks} />
        ) : (
          <Leaf row={line} {...ticks} />
        )
      }
    </WindowedList>
  )
}

function Leaf({ row, mark = 'checkbox', readOnly, tickOf, onTick }: TickProps & { row: TreeRow }) {
  const tick = tickOf(row)
  return (
    <button
      type="button"
      role={mark}
      aria-checked={tick ?? false}
      disabled={readOnly || tick === undefined}
      className={styles.line}
      style={{ '--depth': row.depth } as CSSProperties}
      onClick={() => onTick(row)}
    >
      <span className={styles.mark} />
      <Name node={row.node} />
    </button>
  )
}

interface BranchProps extends TickProps {
  row: TreeRow
  open: boolean
  onTurn: () => void
}

function Branch({ row, open, onTurn, leavesOnly, readOnly, tickOf, onTick }: BranchProps) {
  const tick = leavesOnly ? undefined : tickOf(row)
  return (
    <div className={styles.line} style={{ '--depth': row.depth } as CSSProperties}>
      {!leavesOnly && (
        <button
          type="button"
          role="checkbox"
          aria-checked={tick ?? false}
          aria-label={row.node.name ?? ''}
          disabled={readOnly || tick === undefined}
          className={styles.box}
          onClick={() => onTick(row)}
        >
          <span className={styles.mark} />
        </button>
      )}
      <button type="button" aria-expanded={open} className={styles.branch} onClick={onTurn}>
        {leavesOnly && <span className={styles.fold} />}
        <Name node={row.node} />
        <DownOutline className={styles.arrow} />
      </button>
    </div>
  )
}

const Name = ({ node }: { node: SelectionNode }) => (
  <span className={node.canSelect === false ? `${styles.name} ${styles.group}` : styles.name}>{node.name}</span>
)

/** What a member opened or closed is found so the next time. */
const turned = new WeakMap<SelectionNode, boolean>()

function useOpenBranches(rows: TreeRow[]) {
  const [opened, setOpened] = useState<ReadonlySet<SelectionNode>>(
    () => new Set(rows.map(({ node }) => node).filter(node => turned.get(node) ?? node.show)),
  )
  const turn = (node: SelectionNode) => {
    const next = new Set(opened)
    if (!next.delete(node)) next.add(node)
    turned.set(node, next.has(node))
    setOpened(next)
  }
  return { opened, turn }
}
