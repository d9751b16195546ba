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

/**
 * The paging of one list. The newest question is asked at once and replies to older ones are ignored; the pages of one
 * question come one after another, and a failed one can be asked for again.
 */
export class PagedList<Item> {
  #state: ListState<Item>
  #listeners = new Set<() => void>()
  #newestQuestion = {}
  /** Where the known rows end. */
  #nextOffset = 0
  #rowsChanged = false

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

  refresh(): Promise<void> {
    this.#newestQuestion = {}
    return this.#loadPage(0)
  }

  async loadMore(): Promise<void> {
    const { phase, hasMore } = this.#state
    if (phase !== 'loading' && hasMore) await this.#loadPage(this.#nextOffset)
  }

  /** To be called with the answer of a page that the list opened: an answer means that something was saved. */
  reloadAfterReturn(answer: unknown) {
    if (answer !== undefined) this.refresh()
  }

  /** A reload may have brought the same row anew since the member tapped it. */
  replace(item: Item, changed: Item) {
    this.#change({ items: this.#state.items.map(other => (idOf(other) === idOf(item) ? changed : other)) })
    this.#rowsChanged = true
  }

  remove(item: Item) {
    const { count, hasMore } = this.#state
    const items = this.#state.items.filter(other => idOf(other) !== idOf(item))
    this.#change({ items, count: count && count - 1 })
    this.#rowsChanged = true
    this.#nextOffset = this.#seam()
    if (items.length === 0 && hasMore) this.refresh()
  }

  async #loadPage(offset: number): Promise<void> {
    const question = this.#newestQuestion
    const { query, filterValues } = this.#state
    this.#rowsChanged = false
    this.#change({ phase: 'loading' })
    try {
      const page = await this.load({ limit: this.limit, offset, query, filterValues })
      if (question !== this.#newestQuestion) return
      if (this.#rowsChanged) return await this.#loadPage(Math.min(offset, this.#seam()))
      this.#append(page, offset)
    } catch (error) {
      logError(error)
      if (question === this.#newestQuestion) this.#fail(offset)
    }
  }

  #append({ items, count }: ListPage<Item>, offset: number) {
    const isFirst = offset === 0
    const before = isFirst ? [] : this.#state.items
    this.#nextOffset = offset + this.limit
    this.#change({
      items: [...before, ...withoutKnown(items, before)],
      hasMore: items.length >= this.limit,
      phase: 'ready',
      rows: isFirst ? 'fresh' : this.#state.rows,
      count: count ?? (isFirst ? undefined : this.#state.count),
    })
  }

  /** Rows that belong to the question stay, and scrolling goes on where they end. */
  #fail(offset: number) {
    const { rows, items } = this.#state
    if (rows !== 'outdated' && items.length > 0) {
      this.#change({ phase: 'failed', rows: offset === 0 ? 'stale' : rows })
    } else {
      this.#nextOffset = 0
      this.#change({ phase: 'failed', rows: 'fresh', items: [], hasMore: true, count: undefined })
    }
  }

  /** Rows that were deleted moved the later ones up, so the page where the known rows end is asked for once more. */
  #seam() {
    return Math.floor(this.#state.items.length / this.limit) * this.limit
  }

  #change(changes: Partial<ListState<Item>>) {
    this.#state = { ...this.#state, ...changes }
    for (const listener of this.#listeners) listener()
  }
}

const idOf = (item: unknown) => (item as { id?: unknown }).id ?? item

function withoutKnown<Item>(items: Item[], rows: readonly Item[]): Item[] {
  const known = new Set(rows.map(idOf))
  return items.filter(item => item && !known.has(idOf(item)))
}
