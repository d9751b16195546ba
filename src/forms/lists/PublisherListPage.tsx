import type { ReactElement, ReactNode } from 'react'
import { useOperationFlags } from '../../app/permissions'
import { announced } from '../../app/screens'
import { openPage } from '../../app/stack'
import type { RecordType } from '../../records/record'
import { ListPageScaffold, type ListTab, type SecondAction } from '../../ui/lists/ListPageScaffold'
import type { PagedListViewProps } from '../../ui/lists/PagedListView'
import { type RowAction, RowActionButton } from '../../ui/lists/rowActions'
import { usePagedList } from '../../ui/lists/usePagedList'
import { openForm } from '../openForm'
import { deleteRow, publishRow } from './moduleActions'
import type { ModuleRecords } from './moduleRecords'
import { RecordCard } from './RecordCard'
import { recordPage } from './recordPage'
import {
  auditStatuses,
  awaitsPublishing,
  contentStatusTag,
  isApproved,
  isRefused,
  type Publishable,
  pinnedMark,
  publishStatuses,
} from './statuses'
import { statusTabs } from './statusTabs'

interface Pinnable extends Publishable {
  id: string | null
  top?: number | null
}

export interface PublisherListPageProps<Item> extends ModuleRecords<Item> {
  title: string
  record: RecordType<Item>
  /** Which of the module's lists it shows, such as "inbox/page". */
  path: string
  /** The page's place in the server's menu, by which it tells what the member may do here. */
  menuPath: string
  /** The page that corrects an approved record before it is published. */
  form: (id: string) => ReactElement
  /** What the tabs ask for: how the approval stands, or whether a record is published. */
  tabKey?: keyof typeof publisherTabs
  /** Where a module has words of its own for the state of a record. */
  tabs?: ListTab[]
  tag?: (item: Item) => ReactNode
  /** What else can be done to a row; it stands before the usual actions. */
  swipe?: PagedListViewProps<NoInfer<Item>>['swipe']
  /** Where records can be pinned: `pin={pinRow(module)}`. */
  pin?: RowAction<NoInfer<Item>>
  /** What is special about publishing here, such as `publishedPlainly`. */
  publish?: Partial<RowAction<NoInfer<Item>>>
  secondAction?: SecondAction
}

/** Records that went through approval, for those who publish them. */
export function PublisherListPage<Item extends Pinnable>(page: PublisherListPageProps<Item>) {
  const { module, record, path, menuPath, form, tabKey = 'status', tabs = publisherTabs[tabKey] } = page
  const { tag = contentStatusTag, pin, mark = pin && pinnedMark, swipe = [], detail = recordPage(page) } = page
  const list = usePagedList({ ...page, path: `${module}/${path}`, query: { [tabKey]: '' } })
  const { allowDelete, allowPublish, permissions } = useOperationFlags(menuPath)

  const publish = { ...publishRow<Item>(module, item => allowPublish && isApproved(item)), ...page.publish }
  const open = async (item: Item) => {
    if (!awaitsPublishing(item)) return openPage(detail(item))
    // A quick tap waits for the permissions. Where they can't be had, everything can be read.
    const allowed = await announced(permissions.ready().catch(() => ({ allowUpdate: false })))
    if (!allowed) return // the member has gone elsewhere meanwhile
    if (!allowed.allowUpdate) return openPage(detail(item))
    return openForm(form(String(item.id)), { item, editable: awaitsPublishing, record })
  }
  return (
    <ListPageScaffold
      {...page}
      list={list}
      permissions={permissions}
      tabs={tabs}
      swipe={[
        ...swipe,
        ...(pin ? [pin] : []),
        deleteRow<Item>(module, item => allowDelete && (isRefused(item) || awaitsPublishing(item))),
      ]}
      onOpen={open}
    >
      {item => (
        <RecordCard
          {...page}
          item={item}
          mark={mark}
          tag={tag(item)}
          corner={<RowActionButton action={publish} item={item} />}
        />
      )}
    </ListPageScaffold>
  )
}

const publisherTabs = {
  status: statusTabs(auditStatuses, [1, 2, 3, 4]),
  publishStatus: statusTabs(publishStatuses),
}
