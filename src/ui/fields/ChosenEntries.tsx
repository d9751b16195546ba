import { AddOutline, MinusOutline } from 'antd-mobile-icons'
import { ThemeButton } from '../buttons'
import { NameAvatar } from '../pickers/NameAvatar'
import styles from './ChosenEntries.module.css'
import { type FieldProps, FieldRow } from './FieldRow'

interface ChosenEntriesProps extends Omit<FieldProps<unknown>, 'value' | 'onChange'> {
  names: (string | null | undefined)[]
  /** Says how many they are, beside the label. */
  counted?: boolean
  /** Opens the page in which entries are added, dropped or only looked at. */
  onOpen: (mode: 'edit' | 'del' | 'look') => void
  readOnly?: boolean
}

/** Chosen people or departments as round tiles; two rows of them, the others are a tap away. */
export function ChosenEntries({ label, names, counted, onOpen, readOnly, ...field }: ChosenEntriesProps) {
  return (
    <FieldRow {...field} label={counted ? `${label}(${names.length}个)` : label} layout="column" role="group">
      <ul className={styles.tiles}>
        {!readOnly && (
          <>
            <li>
              <button type="button" className={styles.tile} onClick={() => onOpen('edit')}>
                <AddOutline className={styles.dashed} />
                添加
              </button>
            </li>
            <li>
              <button type="button" className={styles.tile} onClick={() => onOpen('del')}>
                <MinusOutline className={styles.dashed} />
                移除
              </button>
            </li>
          </>
        )}
        {names.slice(0, readOnly ? 12 : 10).map((name, place) => (
          <li key={place} className={styles.tile}>
            <NameAvatar name={name} />
            <span className={styles.name}>{name}</span>
          </li>
        ))}
      </ul>
      {names.length > 10 && (
        <ThemeButton type="outline" height={60} onPress={() => onOpen('look')}>
          查看全部
        </ThemeButton>
      )}
    </FieldRow>
  )
}
