import { openScreen } from '../../app/screens'
import { useSource } from '../../app/useLoaded'
import { EmptyView } from '../../ui/EmptyView'
import { WhenLoaded } from '../../ui/WhenLoaded'
import styles from './ReelectionOverview.module.css'
import { CompactItemList, newestOf, readItem, SectionHeading } from './sectionItems'
import type { Category } from './sections'

/** The newest elections of each level, with the way to all of them. */
export function ReelectionOverview({ levels }: { levels: Category[] }) {
  return levels.map(level => <Level key={level.title} level={level} />)
}

function Level({ level }: { level: Category }) {
  const newest = useSource(newestOf(level, 3))
  return (
    <section className={styles.level}>
      <SectionHeading>{level.title}</SectionHeading>
      {newest.value?.length ? (
        <>
          <CompactItemList items={newest.value} onOpen={item => readItem(level, item)} />
          <ViewAllButton onPress={() => openScreen('SectionMoreListPage', { category: level })} />
        </>
      ) : (
        <div className={styles.nothing}>
          <WhenLoaded of={newest} waiting={null}>
            {() => <EmptyView />}
          </WhenLoaded>
        </div>
      )}
    </section>
  )
}

const ViewAllButton = ({ onPress }: { onPress: () => void }) => (
  <button type="button" className={styles.viewAll} onClick={onPress}>
    查看全部
  </button>
)
