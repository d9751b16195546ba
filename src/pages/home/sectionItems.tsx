import { useState } from 'react'
import { openScreen } from '../../app/screens'
import { resolveFileUrl } from '../../app/server'
import { formatDateTimeMinutes } from '../../ui/dates'
import styles from './sectionItems.module.css'
import type { Category } from './sections'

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

/** Some lists come with their length, some alone, and an empty one may be null. */
export const itemsOf = (reply: { list: SectionItem[] } | SectionItem[] | null) =>
  Array.isArray(reply) ? reply : (reply?.list ?? [])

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
    <button key={item.id} type="button" className={styles.item} onClick={() => onOpen(item)}>
      <ItemText item={item} time={publishedAt(item)} />
      {item.pic && <img className={styles.picture} src={resolveFileUrl(item.pic.filePath)} loading="lazy" alt="" />}
    </button>
  ))

export const CompactItemList = ({ items, onOpen }: ItemListProps) =>
  items.map(item => (
    <button key={item.id} type="button" className={styles.compact} onClick={() => onOpen(item)}>
      <ItemText item={item} time={publishedAt(item)} />
    </button>
  ))

/** Books and newsletters by their covers. `cover` stands for one that has none. */
export const BookList = ({ items, onOpen, cover }: ItemListProps & { cover: string }) =>
  items.map(item => (
    <button key={item.id} type="button" className={styles.book} onClick={() => onOpen(item)}>
      <Cover picture={item.thumb} otherwise={cover} />
      <ItemText item={item} time={item.crTime} />
    </button>
  ))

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
