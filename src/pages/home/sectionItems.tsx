import { type ReactNode, useState } from 'react'
import { ErrorBoundary } from '../../app/ErrorBoundary'
import { openScreen } from '../../app/screens'
import { resolveFileUrl } from '../../app/server'
import type { Source } from '../../app/useLoaded'
import { formatDateTimeMinutes } from '../../ui/dates'
import styles from './sectionItems.module.css'
import { type Category, listPath } from './sections'

/** Whatever the organisation reports: an article, a result, an award. */
export interface SectionItem {
  id: string
  title?: string | null
  awardName?: string | null
  publishTime?: string | null
  crTime?: string | null
  pic?: Picture | null
  thumb?: Picture | null
  /** The item is this web page. */
  url?: string | null
}
interface Picture {
  filePath: string | null
}

/** Some lists come with their length, some alone, and an empty one may be null. So may a single item. */
const itemsOf = (reply: { list: SectionItem[] } | SectionItem[] | null) =>
  (Array.isArray(reply) ? reply : (reply?.list ?? [])).filter(Boolean)

/** A category's newest items. */
export const newestOf = (category: Category, limit?: number): Source<SectionItem[]> => ({
  path: listPath(category, limit),
  read: itemsOf,
})

export function readItem({ title, module, form }: Category, { id }: SectionItem) {
  if (form) return openScreen('RecordDetailPage', { ...form, module, id })
  return openScreen('ContentDetailPage', { title, url: `${module}?id=${id}` })
}

export const SectionHeading = ({ children }: { children: string }) => <h2 className={styles.heading}>{children}</h2>

interface ItemListProps {
  items: SectionItem[]
  onOpen: (item: SectionItem) => void
}

export const SectionItemList = ({ items, onOpen }: ItemListProps) =>
  items.map(item => (
    <Item key={item.id} look={styles.item} onOpen={() => onOpen(item)}>
      <ItemText item={item} time={publishedAt(item)} />
      {item.pic && <Preview picture={item.pic} />}
    </Item>
  ))

export const CompactItemList = ({ items, onOpen }: ItemListProps) =>
  items.map(item => (
    <Item key={item.id} look={styles.compact} onOpen={() => onOpen(item)}>
      <ItemText item={item} time={publishedAt(item)} />
    </Item>
  ))

/** Books and newsletters by their covers. `cover` stands for one that has none. */
export const BookList = ({ items, onOpen, cover }: ItemListProps & { cover: string }) =>
  items.map(item => (
    <Item key={item.id} look={styles.book} onOpen={() => onOpen(item)}>
      <Cover picture={item.thumb} otherwise={cover} />
      <ItemText item={item} time={item.crTime} />
    </Item>
  ))

/** One that can't be drawn is missing alone. */
const Item = ({ look, onOpen, children }: { look?: string; onOpen: () => void; children: ReactNode }) => (
  <ErrorBoundary>
    <button type="button" className={look} onClick={onOpen}>
      {children}
    </button>
  </ErrorBoundary>
)

const Preview = ({ picture }: { picture: Picture }) => (
  <img className={styles.picture} src={resolveFileUrl(picture.filePath)} loading="lazy" alt="" />
)

function Cover({ picture, otherwise }: { picture?: Picture | null; otherwise: string }) {
  const [missing, setMissing] = useState(false)
  const address = (!missing && resolveFileUrl(picture?.filePath)) || otherwise
  return <img className={styles.cover} src={address} onError={() => setMissing(true)} loading="lazy" alt="" />
}

const publishedAt = ({ publishTime, crTime }: SectionItem) => publishTime ?? crTime

const ItemText = ({ item, time }: { item: SectionItem; time: string | null | undefined }) => (
  <span className={styles.text}>
    <span className={styles.title}>{item.title ?? item.awardName}</span>
    <time>{formatDateTimeMinutes(time)}</time>
  </span>
)
