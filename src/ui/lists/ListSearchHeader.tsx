import { CommonAppBar } from '../CommonAppBar'
import styles from './header.module.css'
import { SearchBox, type SearchBoxProps } from './SearchBox'

/** Title and search of a list that has neither tabs nor filters. */
export function ListSearchHeader({ title, ...search }: SearchBoxProps & { title: string }) {
  return (
    <div className={styles.header}>
      <CommonAppBar title={title} />
      <div className={styles.searchRow}>
        <SearchBox {...search} />
      </div>
    </div>
  )
}
