import { logError } from '../../app/log'

export interface ListPage<Item> {
  items: Item[]
  /** How many there are in all, where the server says so. */
  count?: number
}

export interface PageRequest {
  limit: number
  offset: number
  query: Record<string, unknown>
  filterValues: Record<string, unknown>
}

interface ListState<Item> {
  items: readonly Item[]
  /** What became of the newest request. */
  phase: 'loading' | 'failed' | 'ready'
  /**
   * Outdated rows still belong to the question before: the member has just chosen another tab, search or filter. Stale
   * ones belong to the right question, but couldn't be brought up to date.
   */
  rows: 'fresh' | 'outdated' | 'stale'
  hasMore: boolean
  /** Nothing where the server doesn't say how many there are. */
  count?: number
  query: Record<string, unknown>
  filterValues: Record<string, unknown>
}

/** The answer of a page that can't tell what became of its record, so that its list asks anew. */
export const perhapsChanged = 'perhaps changed'

/** Browsers ask for six things at a time, and hardly anybody scrolls further. */
const mostPagesAtOnce = 6

/**
 * The paging of one list. The newest question is asked at once and replies to older ones are ignored; the pages of one
 * question come one after another, and a failed one can be asked for again.
 */
export class PagedList<Item> {
  #state: ListState<Item>
  #listeners = new Set<() => void>()
  #newestQuestion = {}
  /** Where the known rows end. */
  #nextPage = 0
  #rowsChanged = false
  /** The row with which the member has done something last. */
  #touched?: unknown

  constructor(
    private readonly load: (request: PageRequest) => Promise<ListPage<Item>>,
    private readonly firstQuery: Record<string, unknown> = {},
    private readonly limit = 10,
  ) {
    this.#state = { items: [], phase: 'loading', rows: 'fresh', hasMore: true, query: firstQuery, filterValues: {} }
  }

  get state(): ListState<Item> {
    return this.#state
  }

  subscribe = (listener: () => void) => {
    this.#listeners.add(listener)
    return () => void this.#listeners.delete(listener)
  }

  /** Another search text or tab: the list starts again with it. */
  ask(changes: Record<string, unknown>): Promise<void> {
    this.#change({ query: { ...this.#state.query, ...changes }, rows: 'outdated' })
    return this.refresh()
  }

  applyFilterValues(filterValues: Record<string, unknown>): Promise<void> {
    this.#change({ filterValues, rows: 'outdated' })
    return this.refresh()
  }

  /** Forgets what the member was looking for. */
  startOver(): Promise<void> {
    this.#change({ query: this.firstQuery })
    return this.applyFilterValues({})
  }

  /** Starts again at the top. */
  refresh(): Promise<void> {
    return this.#askAnew([0])
  }

  /**
   * Brings the known rows up to date. They change together once all are there, so that none moves under the finger of
   * whoever has scrolled down. Of a very long list only its top is asked for, and what is around the row touched last.
   */
  update(): Promise<void> {
    const { items, rows } = this.#state
    if (rows === 'outdated') return this.refresh()
    const pages = Math.ceil(items.length / this.limit)
    if (pages <= mostPagesAtOnce) return this.#askAnew(upTo(pages || 1))
    const touched = Math.floor(items.findIndex(item => idOf(item) === this.#touched) / this.limit)
    return this.#askAnew([...new Set([0, Math.max(touched - 1, 0), Math.max(touched, 0)])], this.#merge)
  }

  touch(item: Item) {
    this.#touched = idOf(item)
  }

  async loadMore(): Promise<void> {
    const { phase, hasMore } = this.#state
    if (phase !== 'loading' && hasMore) await this.#loadPages([this.#nextPage])
  }

  /** To be called with the answer of a page that the list opened: an answer means that something was saved. */
  reloadAfterReturn(answer: unknown) {
    if (answer !== undefined) this.update()
  }

  /** A reload may have brought the same row anew since the member tapped it. */
  replace(item: Item, changed: Item) {
    this.#change({ items: this.#state.items.map(other => (idOf(other) === idOf(item) ? changed : other)) })
    this.#rowsChanged = true
    if (idOf(item) === this.#touched) this.#touched = undefined // it may move now, but has its place in the list
  }

  remove(item: Item) {
    const { count, hasMore } = this.#state
    const items = this.#state.items.filter(other => idOf(other) !== idOf(item))
    this.#change({ items, count: count && count - 1 })
    this.#rowsChanged = true
    this.#nextPage = this.#seam()
    if (items.length === 0 && hasMore) this.refresh()
  }

  #askAnew(pages: number[], show?: Show<Item>) {
    this.#newestQuestion = {}
    return this.#loadPages(pages, show)
  }

  async #loadPages(pages: number[], show: Show<Item> = this.#append): Promise<void> {
    const question = this.#newestQuestion
    const { query, filterValues } = this.#state
    const [first = 0] = pages
    this.#rowsChanged = false
    this.#change({ phase: 'loading' })
    try {
      const replies = await Promise.all(
        pages.map(page => this.load({ limit: this.limit, offset: page * this.limit, query, filterValues })),
      )
      if (question !== this.#newestQuestion) return
      if (this.#rowsChanged)
        return await this.#loadPages(pages.length > 1 ? pages : [Math.min(first, this.#seam())], show)
      show(replies, first)
    } catch (error) {
      logError(error)
      if (question === this.#newestQuestion) this.#fail(first)
    }
  }

  #append: Show<Item> = (replies, first) => {
    const before = first === 0 ? [] : this.#state.items
    const last = replies.at(-1)
    this.#nextPage = first + replies.length
    this.#change({
      items: withoutRepeated([...before, ...replies.flatMap(({ items }) => items)]),
      hasMore: last !== undefined && last.items.length >= this.limit,
      phase: 'ready',
      rows: first === 0 ? 'fresh' : this.#state.rows,
      count: last?.count ?? (first === 0 ? undefined : this.#state.count),
    })
  }

  /** What isn't asked for stays as it is known. */
  #merge: Show<Item> = replies => {
    const [top = { items: [] }] = replies
    if (top.items.length < this.limit) return this.#append([top], 0)
    const asked = new Map(replies.flatMap(({ items }) => items).map(item => [idOf(item), item]))
    const { items } = this.#state
    const isAsked = (item: Item | undefined) => !item || asked.has(idOf(item))
    // What was touched has left when its neighbours come without it. Newer rows may only have moved it further down.
    const stays = (item: Item, place: number) =>
      idOf(item) !== this.#touched || isAsked(item) || !isAsked(items[place - 1]) || !isAsked(items[place + 1])
    const known = items.filter(stays).map(item => asked.get(idOf(item)) ?? item)
    this.#change({ items: withoutRepeated([...top.items, ...known]), phase: 'ready', rows: 'fresh', count: top.count })
    this.#nextPage = this.#seam()
  }

  /** Rows that belong to the question stay, and scrolling goes on where they end. */
  #fail(page: number) {
    const { rows, items } = this.#state
    if (rows !== 'outdated' && items.length > 0) {
      this.#change({ phase: 'failed', rows: page < this.#nextPage ? 'stale' : rows })
    } else {
      this.#nextPage = 0
      this.#change({ phase: 'failed', rows: 'fresh', items: [], hasMore: true, count: undefined })
    }
  }

  /** Rows that were deleted moved the later ones up, so the page where the known rows end is asked for once more. */
  #seam() {
    return Math.floor(this.#state.items.length / this.limit)
  }

  #change(changes: Partial<ListState<Item>>) {
    this.#state = { ...this.#state, ...changes }
    for (const listener of this.#listeners) listener()
  }
}

/** Makes rows of the replies to some pages, the first of which is named. */
type Show<Item> = (replies: ListPage<Item>[], first: number) => void

const upTo = (count: number) => Array.from({ length: count }, (_, number) => number)

const idOf = (item: unknown) => (item as { id?: unknown }).id ?? item

/** A row that has moved down since its page came is in the next one, too. */
const withoutRepeated = <Item>(items: Item[]): Item[] => [
  ...new Map(items.filter(Boolean).map(item => [idOf(item), item])).values(),
]
