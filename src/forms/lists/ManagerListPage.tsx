import type { ReactElement } from 'react'
import { useLoaded } from '../../app/loaded'
import { loadOperationFlags, noOperations } from '../../app/permissions'
import { openPage } from '../../app/stack'
import type { RecordType } from '../../records/record'
import { ListPageScaffold, type ListTab } from '../../ui/lists/ListPageScaffold'
import { deleteRow, pinRow, publishRow, type RowAction, RowActionButton } from '../../ui/lists/rowActions'
import { usePagedList } from '../../ui/lists/usePagedList'
import { TagChip } from '../../ui/TagChip'
import { RecordDetailPage } from '../RecordDetailPage'
import type { ModuleRecords } from './moduleRecords'
import { awaitsPublishing, contentStatusTag, isApproved, isRefused, type Publishable } from './publishing'
import { RecordCard } from './RecordCard'

interface Managed extends Publishable {
  id: string | null
  /** Only records that can be pinned have it. */
  top?: number | null
}

interface ManagerListPageProps<Item> extends ModuleRecords<Item> {
  title: string
  record: RecordType<Item>
  /** Which of the module's lists is managed, such as "inbox/page". */
  path: string
  /** The page's place in the server's menu, by which it tells what the member may do here. */
  menuPath: string
  /** The page that corrects an approved record before it is published. */
  form: (id: string) => ReactElement
  tabs?: ListTab[]
  /** What a tab asks for: the state of the approval, or with "publishStatus" that of publishing. */
  tabKey?: 'status' | 'publishStatus'
}

/** Records that went through approval, for those who publish them. */
export function ManagerListPage<Item extends Managed>(page: ManagerListPageProps<Item>) {
  const { module, path, menuPath, form, detailTitle, tabs = managerTabs, tabKey = 'status' } = page
  const list = usePagedList({ ...page, path: `${module}/${path}`, query: { [tabKey]: '' } })
  const { allowUpdate, allowDelete, allowPublish } = useLoaded(loadOperationFlags, menuPath) ?? noOperations

  const { publishStatus: chosen } = list.state.query
  const publish: RowAction<Item> = {
    ...publishRow<Item>(module, item => allowPublish && isApproved(item)),
    stays: ({ publishStatus }) => !chosen || chosen === String(publishStatus),
  }
  const open = (item: Item) =>
    openPage(
      allowUpdate && awaitsPublishing(item) ? (
        form(String(item.id))
      ) : (
        <RecordDetailPage {...page} title={detailTitle} id={item.id} />
      ),
    )
  return (
    <ListPageScaffold
      {...page}
      list={list}
      tabs={tabs}
      swipe={[
        pinRow<Item>(module, ({ top }) => top !== undefined),
        deleteRow<Item>(module, item => allowDelete && (isRefused(item) || awaitsPublishing(item))),
      ]}
      onOpen={open}
    >
      {item => (
        <RecordCard
          {...page}
          item={item}
          mark={item.top === 1 && <PinnedMark />}
          tag={contentStatusTag(item)}
          corner={<RowActionButton action={publish} item={item} />}
        />
      )}
    </ListPageScaffold>
  )
}

const PinnedMark = () => (
  <TagChip color="red" plain>
    置顶
  </TagChip>
)

const managerTabs: ListTab[] = [
  { name: '全部', value: '' },
  { name: '待审核', value: '1' },
  { name: '通过', value: '2' },
  { name: '不通过', value: '3' },
  { name: '完善待报', value: '4' },
]
