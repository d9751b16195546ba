import type { ReactElement, ReactNode } from 'react'
import { openPage } from '../../app/stack'
import type { RecordType } from '../../records/record'
import { formatRelativeDateTime } from '../../ui/dates'
import { ListPageScaffold, type ListTab } from '../../ui/lists/ListPageScaffold'
import { deleteRow } from '../../ui/lists/rowActions'
import { usePagedList } from '../../ui/lists/usePagedList'
import { auditStatusTag, TypeBadge } from '../../ui/TagChip'
import { CaptionText } from '../../ui/texts'
import { SubmittedRecordPage } from '../RecordDetailPage'
import type { ModuleRecords } from './moduleRecords'
import { RecordCard } from './RecordCard'

interface Submitted {
  id: string | null
  status: number | null
  publishTime?: string | null
  upTime: string | null
  crTime: string | null
}

interface SubmitterListPageProps<Item> extends ModuleRecords<Item> {
  title: string
  record: RecordType<Item>
  /** The page that enters a record; a new one without an id. */
  form: (id?: string) => ReactElement
  /** The page that reads a record once it was sent in; without it, one that begins with the approval's history. */
  detail?: (id: string) => ReactElement
  tabs?: ListTab[]
  /** What was sent in, as the history of its approval calls it. */
  subject?: string
  /** How the cards tell the state of a record, where a module has words of its own for it. */
  tag?: (status: number | null) => ReactNode
  /** What stands in the corner of a card in place of its last change. */
  corner?: (item: Item) => ReactNode
}

/** A member's own records. What isn't sent in yet, or came back, can be changed; the others tell how they fare. */
export function SubmitterListPage<Item extends Submitted>(page: SubmitterListPageProps<Item>) {
  const { module, form, detail, detailTitle, tabs = submitterTabs, tag = auditStatusTag, corner = usualCorner } = page
  const list = usePagedList({ ...page, path: `${module}/page`, query: { status: '' } })
  const open = (item: Item) => {
    const id = String(item.id)
    if (isEditable(item)) return openPage(form(id))
    return openPage(detail ? detail(id) : <SubmittedRecordPage {...page} title={detailTitle} id={id} />)
  }
  return (
    <ListPageScaffold
      {...page}
      list={list}
      tabs={tabs}
      scrollableTabs={tabs.length > 5}
      swipe={[deleteRow<Item>(module, ({ status }) => status === 0)]}
      onAdd={() => openPage(form())}
      onOpen={open}
    >
      {item => <RecordCard {...page} item={item} tag={tag(item.status)} corner={corner(item)} />}
    </ListPageScaffold>
  )
}

const isEditable = ({ status }: Submitted) => status === 0 || status === 4

function usualCorner(item: Submitted) {
  if (isEditable(item)) return <TypeBadge>提交</TypeBadge>
  return <CaptionText>{formatRelativeDateTime(item.publishTime ?? item.upTime ?? item.crTime)}</CaptionText>
}

const submitterTabs: ListTab[] = [
  { name: '全部', value: '' },
  { name: '待提交', value: '0' },
  { name: '待审核', value: '1' },
  { name: '通过', value: '2' },
  { name: '不通过', value: '3' },
  { name: '完善待报', value: '4' },
]
