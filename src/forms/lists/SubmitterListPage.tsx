import type { ReactElement, ReactNode } from 'react'
import { openPage } from '../../app/stack'
import type { RecordType } from '../../records/record'
import { ListPageScaffold, type ListTab } from '../../ui/lists/ListPageScaffold'
import { deleteRow } from '../../ui/lists/rowActions'
import { statusTabs } from '../../ui/lists/statusTabs'
import { usePagedList } from '../../ui/lists/usePagedList'
import { auditStatuses, auditStatusTag, TypeBadge } from '../../ui/TagChip'
import { CaptionText } from '../../ui/texts'
import { SubmittedRecordPage } from '../RecordDetailPage'
import { lastChange, type ModuleRecords } from './moduleRecords'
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
  /** What can still be changed; without it, what isn't sent in yet or came back. */
  editable?: (item: Item) => boolean
  /** The page that reads the others; without it, one that begins with the approval's history. */
  detail?: (id: string) => ReactElement
  tabs?: ListTab[]
  /** What was sent in, as the history of its approval calls it. */
  subject?: string
  /** How the cards tell the state of a record, where a module has words of its own for it. */
  tag?: (item: Item) => ReactNode
  /** What stands in the corner of a card in place of its last change. */
  corner?: (item: Item) => ReactNode
}

/** A member's own records. What isn't sent in yet, or came back, can be changed; the others tell how they fare. */
export function SubmitterListPage<Item extends Submitted>(page: SubmitterListPageProps<Item>) {
  const { module, form, detail, detailTitle, tabs = submitterTabs } = page
  const { editable = isDraftOrReturned, tag = usualTag, corner = usualCorner(editable) } = page
  const list = usePagedList({ ...page, path: `${module}/page`, query: { status: '' } })
  const open = (item: Item) => {
    const id = String(item.id)
    if (editable(item)) return openPage(form(id))
    return openPage(detail ? detail(id) : <SubmittedRecordPage {...page} title={detailTitle} id={id} />)
  }
  return (
    <ListPageScaffold
      {...page}
      list={list}
      tabs={tabs}
      swipe={[deleteRow<Item>(module, ({ status }) => status === 0)]}
      onAdd={() => openPage(form())}
      onOpen={open}
    >
      {item => <RecordCard {...page} item={item} tag={tag(item)} corner={corner(item)} />}
    </ListPageScaffold>
  )
}

const isDraftOrReturned = ({ status }: Submitted) => status === 0 || status === 4

const usualTag = ({ status }: Submitted) => auditStatusTag(status)

function usualCorner<Item extends Submitted>(editable: (item: Item) => boolean) {
  return (item: Item) => (editable(item) ? <TypeBadge>提交</TypeBadge> : <CaptionText>{lastChange(item)}</CaptionText>)
}

const submitterTabs = statusTabs(auditStatuses, [0, 1, 2, 3, 4])
