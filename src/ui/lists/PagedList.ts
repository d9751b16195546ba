import { logDebug } from '../../app/log'

export interface ListPage<Item> {
  items: Item[]
  /** How many there are in all, where the server says so. */
  count?: string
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
  /** The rows still answer the question before: the member has just chosen another tab, search or filter. */
  outdated: boolean
  hasMore: boolean
  count: string
  query: Record<string, unknown>
  filterValues: Record<string, unknown>
}

/**
 * The paging of one list. The newest question is asked at once and replies to older ones are ignored; the pages of one
 * question come one after another, and a failed one is asked for again.
 */
export class PagedList<Item> {
  #state: ListState<Item>
  #listeners = new Set<() => void>()
  /** Later pages repeat what the first one asked. */
  #asked: Pick<PageRequest, 'query' | 'filterValues'>
  #nextOffset = 0
  #rowsMoved = false

  constructor(
    private readonly load: (request: PageRequest) => Promise<ListPage<Item>>,
    query: Record<string, unknown> = {},
    private readonly limit = 10,
  ) {
    this.#asked = { query, filterValues: {} }
    this.#state = { items: [], phase: 'loading', outdated: false, hasMore: true, count: '0', ...this.#asked }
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
    this.#change({ query: { ...this.#state.query, ...changes }, outdated: true })
    return this.refresh()
  }

  applyFilterValues(filterValues: Record<string, unknown>): Promise<void> {
    this.#change({ filterValues, outdated: true })
    return this.refresh()
  }

  /** The rows stay until the next question. */
  clearFilterValues() {
    this.#change({ filterValues: {} })
  }

  refresh(): Promise<void> {
    const { query, filterValues } = this.#state
    this.#asked = { query, filterValues }
    this.#nextOffset = 0
    return this.#loadPage()
  }

  async loadMore(): Promise<void> {
    const { phase, hasMore } = this.#state
    if (phase !== 'loading' && (hasMore || this.#nextOffset === 0)) await this.#loadPage()
  }

  /** To be called with the answer of a page that the list opened: an answer means that something was saved. */
  reloadAfterReturn(answer: unknown) {
    if (answer !== undefined) this.refresh()
  }

  /** A reload may have brought the same row anew since the member tapped it. */
  replace(item: Item, changed: Item) {
    this.#change({ items: this.#state.items.map(other => (idOf(other) === idOf(item) ? changed : other)) })
  }

  remove(item: Item) {
    const items = this.#state.items.filter(other => idOf(other) !== idOf(item))
    this.#change({ items })
    this.#rowsMoved = true
    this.#nextOffset = this.#seam()
    if (items.length === 0 && this.#state.hasMore) this.refresh()
  }

  async #loadPage(): Promise<void> {
    const asked = this.#asked
    const offset = this.#nextOffset
    this.#rowsMoved = false
    this.#change({ phase: 'loading' })
    try {
      const { items, count = this.#state.count } = await this.load({ limit: this.limit, offset, ...asked })
      if (asked !== this.#asked) return
      if (this.#rowsMoved) {
        this.#nextOffset = Math.min(offset, this.#seam())
        return await this.#loadPage()
      }
      const rows = offset === 0 ? [] : this.#state.items
      this.#change({
        items: [...rows, ...withoutKnown(items, rows)],
        hasMore: items.length >= this.limit,
        phase: 'ready',
        outdated: false,
        count,
      })
      this.#nextOffset = offset + this.limit
    } catch (error) {
      logDebug(String(error))
      if (asked !== this.#asked) return
      const { outdated, items } = this.#state
      this.#change({ phase: 'failed', outdated: false, items: outdated ? [] : items })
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
  return items.filter(item => !known.has(idOf(item)))
}
