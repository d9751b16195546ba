import { derived } from '../app/loaded'
import { type Source, useSource } from '../app/useLoaded'
import { FormSelect } from '../ui/fields/FormSelect'
import type { Option } from '../ui/fields/options'
import { ColumnField, type KindProps } from './ColumnField'
import { keysOf } from './columns'
import { type FormSettings, useFormSettings } from './FormSettings'
import { duesNotices, manuscriptNotices, meetings, opinionCategories, subjectNotices } from './serverLists'

interface Reference<Item> {
  offered: (settings: FormSettings) => Source<Item[]>
  /** What a record keeps of the item, in the order of its keys. The first value stands for the item. */
  kept: (item: Item) => unknown[]
  /** Where it keeps what the column has no keys for. */
  moreKeys?: string[]
}

/** A select of other records. */
function reference<Item extends { title: string | null }>({ offered, kept, moreKeys = [] }: Reference<Item>) {
  return function RecordReference({ column }: KindProps) {
    const items = useSource(offered(useFormSettings()))
    const keyOf = (item: Item) => String(kept(item)[0])
    const options = derived(items, all => all.map(item => ({ name: item.title ?? '', value: keyOf(item) })))
    return (
      <ColumnField<unknown[]> column={column} keys={[...keysOf(column), ...moreKeys]}>
        {({ value, onChange, ...field }) => (
          <FormSelect
            {...field}
            options={derived(options, all => withChosen(all, value))}
            clearable
            value={value[0] as string | null}
            onChange={chosen => {
              const item = items.value?.find(each => keyOf(each) === chosen)
              if (item) onChange(kept(item))
              else if (chosen === null) onChange(value.map(() => null))
            }}
          />
        )}
      </ColumnField>
    )
  }
}

/** What a record belongs to may no longer be offered: a meeting, for one, that the member has replied to. */
function withChosen(options: Option[], [chosen, ...record]: unknown[]): Option[] {
  const value = String(chosen)
  const title = record.map(held => (held as { title?: string } | null)?.title).find(Boolean)
  return title && !options.some(option => option.value === value) ? [{ name: title, value }, ...options] : options
}

export const referenceKinds = {
  meetList: reference({ offered: () => meetings, kept: meeting => [meeting.id, meeting], moreKeys: ['meeting'] }),
  noticeType: reference({ offered: () => opinionCategories, kept: category => [category.code] }),
  noticeYothFei: reference({
    offered: () => duesNotices,
    kept: notice => [notice.id, notice.year],
    moreKeys: ['year'],
  }),
  belongNotice: reference({
    offered: ({ manuscriptType }) => manuscriptNotices(manuscriptType),
    kept: notice => [notice.id, notice, notice.type, notice.manuscriptType],
  }),
  belongNoticeKeti: reference({
    offered: () => subjectNotices,
    kept: notice => [notice.id, notice, notice.type, notice.subjectType],
  }),
}
