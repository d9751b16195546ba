import type { ComponentProps, ReactNode } from 'react'
import { CaptionText, TitleText } from '../../ui/texts'
import type { ModuleRecords } from './moduleRecords'
import styles from './RecordCard.module.css'

interface RecordCardProps<Item> extends Pick<ModuleRecords<Item>, 'lines' | 'cardTitle' | 'mark'> {
  item: Item
  titleLines?: ComponentProps<typeof TitleText>['lines']
  /** Behind the title. */
  tag?: ReactNode
  /** A button or a word in the lower right corner. */
  corner?: ReactNode
}

/** A record in a list. */
export function RecordCard<Item>({ item, titleLines, mark, tag, corner, ...card }: RecordCardProps<Item>) {
  const { lines, cardTitle = titleOf } = card
  return (
    <>
      <div className={styles.head}>
        {mark?.(item)}
        <TitleText lines={titleLines}>{cardTitle(item)}</TitleText>
        {tag}
      </div>
      <div className={styles.lines}>
        {Object.entries(lines).map(([label, read]) => {
          const value = read(item)
          if (value === false) return null
          return (
            <CaptionText key={label}>
              {label && `${label}：`}
              {value}
            </CaptionText>
          )
        })}
        <div className={styles.corner}>{typeof corner === 'string' ? <CaptionText>{corner}</CaptionText> : corner}</div>
      </div>
    </>
  )
}

const titleOf = (item: unknown) => (item as { title?: string | null }).title
