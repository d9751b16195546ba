import { DownOutline } from 'antd-mobile-icons'
import { memo, useCallback, useMemo, useState } from 'react'
import { classNames } from '../../app/classNames'
import { rowsInView, type SelectionNode, type Tick, type TreeRow } from './selectionTree'
import styles from './TreeList.module.css'
import { WindowedList } from './WindowedList'

interface TreeListProps extends MarkProps {
  rows: TreeRow[]
  tickOf: (row: TreeRow) => Tick
  /** Stand above the nodes that they belong to. */
  headings?: ReadonlyMap<SelectionNode, string>
}

interface MarkProps {
  mark?: 'checkbox' | 'radio'
  /** Branches can only be opened and closed. */
  leavesOnly?: boolean
  readOnly?: boolean
  onTick: (row: TreeRow) => void
}

/** A tree whose branches open and close, each row with a box to tick. */
export function TreeList({ rows, tickOf, headings, ...marks }: TreeListProps) {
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
      {line => {
        if (typeof line === 'string') return <h3 className={styles.heading}>{line}</h3>
        const row = { row: line, tick: tickOf(line), ...marks }
        return line.node.children?.length ? (
          <Branch {...row} open={opened.has(line.node)} onTurn={turn} />
        ) : (
          <Leaf {...row} />
        )
      }}
    </WindowedList>
  )
}

interface LeafProps extends MarkProps {
  row: TreeRow
  tick: Tick
}

// Rows that stay as they are cost nothing when others are ticked or scrolled into view.
const Leaf = memo(function Leaf({ row, tick, mark = 'checkbox', readOnly, onTick }: LeafProps) {
  return (
    <button
      type="button"
      role={mark}
      aria-checked={tick ?? false}
      disabled={readOnly || tick === undefined}
      className={styles.line}
      style={{ '--depth': row.depth }}
      onClick={() => onTick(row)}
    >
      <span className={styles.mark} />
      <Name node={row.node} />
    </button>
  )
})

interface BranchProps extends LeafProps {
  open: boolean
  onTurn: (node: SelectionNode) => void
}

const Branch = memo(function Branch({ row, tick, open, onTurn, leavesOnly, readOnly, onTick }: BranchProps) {
  return (
    <div className={styles.line} style={{ '--depth': row.depth }}>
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
      <button type="button" aria-expanded={open} className={styles.branch} onClick={() => onTurn(row.node)}>
        {leavesOnly && <span className={styles.fold} />}
        <Name node={row.node} />
        <DownOutline className={styles.arrow} />
      </button>
    </div>
  )
})

const Name = ({ node }: { node: SelectionNode }) => (
  <span className={classNames(styles.name, node.canSelect === false && styles.group)}>{node.name}</span>
)

/** What a member opened or closed is found so the next time. */
const turned = new WeakMap<SelectionNode, boolean>()

function useOpenBranches(rows: TreeRow[]) {
  const [opened, setOpened] = useState<ReadonlySet<SelectionNode>>(
    () => new Set(rows.map(({ node }) => node).filter(node => turned.get(node) ?? node.show)),
  )
  const turn = useCallback((node: SelectionNode) => {
    setOpened(before => {
      const next = new Set(before)
      if (!next.delete(node)) next.add(node)
      turned.set(node, next.has(node))
      return next
    })
  }, [])
  return { opened, turn }
}
