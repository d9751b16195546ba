import { createContext, type ReactNode, useContext } from 'react'
import { apiDelete, apiPost, type Reply } from '../../app/requests'
import { showToast } from '../../app/toast'
import { ThemeButton, type ThemeButtonType } from '../buttons'
import { showConfirmDialog } from '../dialogs'
import type { PagedList } from './PagedList'

/** What a member can do to a row without opening it. The list asks, sends, shows and replaces. */
export interface RowAction<Item> {
  label: string | ((item: Item) => string)
  offered: (item: Item) => boolean
  /** Without a question the action runs at once. */
  question?: string | ((item: Item) => string)
  send: (item: Item) => Promise<Reply>
  /** The row as it is now. Without it, and where it gives nothing back, the row leaves the list. */
  change?: (item: Item, reply: Reply) => Item | undefined
  /** Whether the changed row still belongs to the list; without it, it does. */
  stays?: (changed: Item) => boolean
  /** The action changes the order of the rows. */
  reorders?: boolean
  done: string | ((changed: Item) => string)
}

const textFor = <Item,>(text: string | ((item: Item) => string), item: Item) =>
  typeof text === 'function' ? text(item) : text

export const labelOf = <Item,>(action: RowAction<Item>, item: Item) => textFor(action.label, item)

/**
 * A refused action leaves the row as it was; the member has been told why. The list is asked anew, since somebody else
 * may have dealt with the row already.
 */
export async function runRowAction<Item>(list: PagedList<Item>, action: RowAction<Item>, item: Item) {
  if (action.question && !(await showConfirmDialog(textFor(action.question, item)))) return
  const reply = await action.send(item).catch(error => {
    list.refresh()
    throw error
  })
  const changed = action.change?.(item, reply)
  if (changed && action.stays?.(changed) !== false) list.replace(item, changed)
  else list.remove(item)
  if (action.reorders) list.refresh()
  showToast(textFor(action.done, changed ?? item))
}

interface Identified {
  id: string | null
}

/** The actions that most modules offer; `module` is the module's path on the server. */
export function deleteRow<Item extends Identified>(module: string, offered: (item: Item) => boolean): RowAction<Item> {
  return {
    label: '删除',
    offered,
    question: '确定要删除吗？',
    send: item => apiDelete(`${module}?id=${item.id}`),
    done: '删除成功',
  }
}

export function pinRow<Item extends Identified & { top?: number | null }>(
  module: string,
  offered: (item: Item) => boolean,
): RowAction<Item> {
  const other = (item: Item) => (item.top === 1 ? 0 : 1)
  return {
    label: item => (item.top === 1 ? '取消置顶' : '置顶'),
    offered,
    question: item => (item.top === 1 ? '确定要取消置顶吗？' : '确定要置顶吗？'),
    send: item => apiPost(`${module}/top?id=${item.id}&top=${other(item)}`, {}),
    change: item => ({ ...item, top: other(item) }),
    reorders: true,
    done: item => (item.top === 1 ? '置顶成功！' : '取消成功！'),
  }
}

export function publishRow<Item extends Identified & { publishStatus: boolean | null }>(
  module: string,
  offered: (item: Item) => boolean,
): RowAction<Item> {
  return {
    label: item => (item.publishStatus ? '下线' : '发布'),
    offered,
    send: item => apiPost(`${module}/publish?id=${item.id}&publishStatus=${!item.publishStatus}`, {}),
    change: item => ({ ...item, publishStatus: !item.publishStatus }),
    done: item => (item.publishStatus ? '发布成功！' : '下线成功！'),
  }
}

export const ListContext = createContext<PagedList<never> | undefined>(undefined)

interface RowActionButtonProps<Item> {
  action: RowAction<Item>
  item: Item
  type?: ThemeButtonType
}

/** An action as a button on the row's card; nothing where it isn't offered. */
export function RowActionButton<Item>({ action, item, type }: RowActionButtonProps<Item>) {
  const list = useListAround<Item>()
  if (!action.offered(item)) return null
  return (
    <ThemeButton type={type} onPress={() => runRowAction(list, action, item)}>
      {labelOf(action, item)}
    </ThemeButton>
  )
}

interface RowPageButtonProps {
  /** Opens a page. When it closes with an answer, the list starts again. */
  onPress: () => Promise<unknown>
  children: ReactNode
}

/** A button on the row's card that opens another page than a tap on the row does. */
export function RowPageButton({ onPress, children }: RowPageButtonProps) {
  const list = useListAround()
  return <ThemeButton onPress={async () => list.reloadAfterReturn(await onPress())}>{children}</ThemeButton>
}

function useListAround<Item>(): PagedList<Item> {
  const list = useContext(ListContext) as unknown as PagedList<Item> | undefined
  if (!list) throw new Error("a row's button needs a list around it")
  return list
}
