import { useState } from 'react'
import { openScreen } from '../../app/screens'
import { type Source, useSource } from '../../app/useLoaded'
import { EmptyView } from '../../ui/EmptyView'
import { TabbedViews } from '../../ui/lists/TabbedViews'
import { WhenLoaded } from '../../ui/WhenLoaded'
import styles from './HomeSection.module.css'
import { ReelectionOverview } from './ReelectionOverview'
import { BookList, newestOf, readItem, SectionHeading, type SectionItem, SectionItemList } from './sectionItems'
import type { Category, Section } from './sections'

/** The newest of one line of work, category by category. */
export function HomeSection({ section }: { section: Section }) {
  const { categories } = section
  if (Array.isArray(categories)) return <CategoryTabs section={section} categories={categories} />
  return <ServedSection section={section} served={categories} />
}

function ServedSection({ section, served }: { section: Section; served: Source<Category[]> }) {
  return (
    <WhenLoaded of={useSource(served)} waiting={<Waiting />}>
      {categories => categories.length > 0 && <CategoryTabs section={section} categories={categories} />}
    </WhenLoaded>
  )
}

function CategoryTabs({ section, categories }: { section: Section; categories: Category[] }) {
  const { greeting, titledWhenEmpty } = section
  const [chosen, setChosen] = useState(false)
  const tabs = categories.map(category => ({
    title: category.title,
    content: category.levels ? (
      <ReelectionOverview levels={category.levels} />
    ) : (
      <CategoryPage
        category={{ ...category, title: (!chosen && greeting) || category.title }}
        titledWhenEmpty={titledWhenEmpty}
      />
    ),
  }))
  return <TabbedViews onDemand look="chips" tabs={tabs} onChange={() => setChosen(true)} />
}

interface CategoryPageProps {
  category: Category
  titledWhenEmpty?: boolean
}

function CategoryPage(page: CategoryPageProps) {
  const newest = useSource(newestOf(page.category))
  return (
    <WhenLoaded of={newest} waiting={<Waiting />}>
      {items => <Newest {...page} items={items} reload={newest.reload} />}
    </WhenLoaded>
  )
}

interface NewestProps extends CategoryPageProps {
  items: SectionItem[]
  reload: () => void
}

function Newest({ category, titledWhenEmpty, items, reload }: NewestProps) {
  if (items.length === 0 && !titledWhenEmpty) return <EmptyView />

  const read = (item: SectionItem) => readItem(category, item)
  if (category.cover) return <BookList items={items} cover={category.cover} onOpen={read} />

  /** Some items are web pages, on which the member may have changed something. */
  async function open(item: SectionItem) {
    if (!item.url) return read(item)
    await openScreen('WebPage', { title: item.title ?? '', url: item.url })
    reload()
  }
  return (
    <div className={styles.category}>
      <SectionHeading>{category.title}</SectionHeading>
      <SectionItemList items={items} onOpen={open} />
    </div>
  )
}

/** The shape of what is coming, for when it takes its time. */
const Waiting = () => (
  <div className={styles.waiting} aria-hidden="true">
    <i />
    <i />
    <i />
    <i />
  </div>
)
