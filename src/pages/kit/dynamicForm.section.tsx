import { EditSOutline } from 'antd-mobile-icons'
import { openPage } from '../../app/stack'
import type { ModuleRecords } from '../../forms/lists/moduleRecords'
import { RecordFormPage } from '../../forms/RecordFormPage'
import { SortOrderField } from '../../forms/SortOrderField'
import { header, integer, record, text } from '../../records/record'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { usePagedList } from '../../ui/lists/usePagedList'

export const title = '动态表单'

const Entry = record({ ...header, title: text, status: integer })

const form = { formCode: 'App_EveryKind', module: '/admin/everyKind' } satisfies Partial<ModuleRecords<unknown>>

/** Records with a field of every kind, to add and to edit. The upper button opens the form as a publisher has it. */
export function Section() {
  const list = usePagedList({ path: '/admin/everyKind/page', record: Entry, query: { title: '' } })
  return (
    <ListPageScaffold
      title={title}
      list={list}
      searchKey="title"
      onAdd={() => openPage(<RecordFormPage {...form} title="新增登记" />)}
      secondAction={{ label: '排序', icon: <EditSOutline />, onPress: () => openPage(<ManagedForm />) }}
      onOpen={({ id }) => openPage(<RecordFormPage {...form} title="编辑登记" id={id} />)}
    >
      {({ title, status }) => `${title}（${status === 0 ? '草稿' : '已提交'}）`}
    </ListPageScaffold>
  )
}

const ManagedForm = () => (
  <RecordFormPage
    {...form}
    title="审核登记"
    singleSubmit
    initialValues={{ title: '由成员填写', sortOrder: 3 }}
    extraFields={<SortOrderField required />}
    disabledFields={({ phone }) => (phone ? ['title'] : ['code', 'category'])}
    fixedActivityType="SHFW"
    earliestRangeDate={new Date()}
  />
)
