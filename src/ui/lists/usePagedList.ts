import { useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { encodeQuery } from '../../app/query'
import { apiGet } from '../../app/requests'
import { useUnseenChanges } from '../../app/unseenChanges'
import { useReloadMissing } from '../../app/useLoaded'
import type { RecordType, Unread } from '../../records/record'
import { sentFilters } from './filters'
import { type ListPage, PagedList, type PageRequest } from './PagedList'

export type Fixed = Record<string, unknown> | (() => Promise<Record<string, unknown>>)

interface ListDefinition<Item> {
  path: string
  /** What the page always asks for, such as the section it shows. It may have to be asked for first. */
  fixed?: Fixed
  /** What the member changes by searching and by choosing a tab, with the values it starts with. */
  query?: Record<string, unknown>
  /** Without a record the rows stay as the server sent them. */
  record?: RecordType<Item>
  pageSize?: number
}

/** A list that loads itself. `ListPageScaffold` and `PagedListView` show it. */
export function usePagedList<Item = Task>(definition: ListDefinition<Item>): PagedList<Item> {
  const latest = useRef(definition)
  latest.current = definition
  return useList(
    () => new PagedList<Item>(request => loadPage(latest.current, request), definition.query, definition.pageSize),
  )
}

/** A list that the server sends whole. */
export const useWholeList = <Item>(load: () => Promise<Item[]>): PagedList<Item> =>
  useList(() => {
    const loadAll = async () => {
      const items = await load()
      return { items, count: items.length }
    }
    return new PagedList<Item>(loadAll, {}, Number.MAX_SAFE_INTEGER)
  })

/** For a list with a way of its own to load its pages. */
export function useList<Item>(create: () => PagedList<Item>): PagedList<Item> {
  const [list] = useState(create)
  useSyncExternalStore(list.subscribe, () => list.state)
  useEffect(() => void list.refresh(), [list])
  useUnseenChanges(() => list.update())
  // Whoever asks for rows wants their names and buttons, too.
  const reloadMissing = useReloadMissing()
  const isLoading = list.state.phase === 'loading'
  useEffect(() => {
    if (isLoading) reloadMissing()
  }, [isLoading])
  return list
}

/** A step of an approval as to-do and done lists bring it, with the record that it is about. */
export interface Task<Refer = Record<string, unknown>> {
  id: string
  referId: string
  refer: Unread<Refer>
  result?: { auditStatus?: string; outcome?: string }
  /** What the workflow knows about whoever sent the record in. */
  data?: { userDeptName?: string | null } | null
}

async function loadPage<Item>(definition: ListDefinition<Item>, request: PageRequest): Promise<ListPage<Item>> {
  const { path, fixed = {}, record } = definition
  const { limit, offset, query, filterValues } = request
  const known = typeof fixed === 'function' ? await fixed() : fixed
  const question = [{ limit, offset }, known, query, sentFilters(filterValues)]
    .map(encodeQuery)
    .filter(Boolean)
    .join('&')
  return readPage((await apiGet(`${path}?${question}`)).json(), record)
}

/** Without a record the rows stay as the server sent them. */
export function readPage<Item>({ list, count }: PageReply, record?: RecordType<Item>): ListPage<Item> {
  return {
    items: record ? record.readList(list) : ((list === null ? [] : list) as Item[]),
    count: count ?? undefined,
  }
}

interface PageReply {
  /** An empty one may be null. */
  list: unknown[] | null
  count?: string | number | null
}
