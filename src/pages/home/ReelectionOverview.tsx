import { openScreen } from '../../app/screens'
import { EmptyView } from '../../ui/EmptyView'
import { LoadFailure } from '../../ui/LoadFailure'
import { useLatestReply } from './latestReply'
import styles from './ReelectionOverview.module.css'
import { CompactItemList, itemsOf, readItem, SectionHeading } from './sectionItems'
import { type Category, listPath } from './sections'

/** The newest elections of each level, with the way to all of them. */
export function ReelectionOverview({ levels }: { levels: Category[] }) {
  return levels.map(level => <Level key={level.title} level={level} />)
}

function Level({ level }: { level: Category }) {
  const [items, reload] = useLatestReply(listPath(level, 3), itemsOf)
  return (
    <section className={styles.level}>
      <SectionHeading>{level.title}</SectionHeading>
      {items?.length ? (
        <>
          <CompactItemList items={items} onOpen={item => readItem(level, item)} />
          <ViewAllButton onPress={() => openScreen('SectionMoreListPage', { category: level })} />
        </>
      ) : (
        <div className={styles.nothing}>
          {items === null && <LoadFailure onRetry={reload} />}
          {items && <EmptyView />}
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
