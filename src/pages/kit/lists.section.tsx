import { openPage } from '../../app/stack'
import { deleteRow } from '../../forms/lists/moduleActions'
import { auditStatuses } from '../../forms/lists/statuses'
import { statusTabs } from '../../forms/lists/statusTabs'
import { header, integer, type RecordOf, record, text } from '../../records/record'
import { type FilterDefinition, periodFilter } from '../../ui/lists/filters'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { ListSearchHeader } from '../../ui/lists/ListSearchHeader'
import { PagedListView } from '../../ui/lists/PagedListView'
import { StatisticsListScaffold } from '../../ui/lists/StatisticsListScaffold'
import { TabbedPage } from '../../ui/lists/TabbedPage'
import { type Task, usePagedList } from '../../ui/lists/usePagedList'
import { Page } from '../../ui/Page'
import { Entry } from './Entry'

export const title = '列表'

export function Section() {
  return (
    <Page title={title}>
      <Entry name="用车申请" onOpen={() => openPage(<Applications />)} />
      <Entry name="用车待办" onOpen={() => openPage(<Todo />)} />
      <Entry name="通知公告" onOpen={() => openPage(<Notices />)} />
      <Entry name="统计管理" onOpen={() => openPage(<StatisticsListScaffold tabs={views} />)} />
    </Page>
  )
}

const Application = record({ ...header, causes: text, startTime: text, vehicleType: text, status: integer })
type Application = RecordOf<typeof Application>

const tabs = statusTabs(auditStatuses, [0, 1, 2])

const filters: FilterDefinition[] = [
  {
    label: '车型',
    name: 'vehicleType',
    dataType: 'radio',
    options: [
      { name: '轿车', value: '12101' },
      { name: '商务车', value: '12102' },
      { name: '中巴车', value: '12103' },
    ],
  },
  periodFilter('用车时间'),
  { label: '年度', name: 'year', dataType: 'year' },
  { label: '基层组织', name: 'deptId', dataType: 'org' },
  { label: '活动类型', name: 'typeInfo', dataType: 'activityType' },
  { label: '车牌', name: 'carNumber', dataType: 'text' },
]

const isDraft = (application: Application) => application.status === 0

function Applications() {
  const list = usePagedList({
    path: '/admin/vehicle/apply/page',
    record: Application,
    query: { causes: '', status: '' },
  })
  return (
    <ListPageScaffold
      title="用车申请"
      list={list}
      searchKey="causes"
      tabs={tabs}
      filters={filters}
      swipe={[deleteRow('/admin/vehicle/apply', isDraft)]}
      onAdd={() => openPage(<Views />)}
      onOpen={() => openPage(<Views />)}
    >
      {application => (
        <>
          <b>{application.causes}</b>
          <div>{application.startTime ?? '-'}</div>
        </>
      )}
    </ListPageScaffold>
  )
}

function Todo() {
  const list = usePagedList<Task<Application>>({ path: '/admin/vehicle/apply/todo', query: { title: '' } })
  return (
    <>
      <ListSearchHeader title="用车待办" onSearch={title => list.ask({ title })} />
      <PagedListView list={list} counted="个待办" endMark="never">
        {task => <b>{task.refer.causes}</b>}
      </PagedListView>
    </>
  )
}

const Notice = record({ ...header, title: text, publishTime: text })

function Notices() {
  const list = usePagedList({ path: '/admin/notice/page', record: Notice })
  return (
    <Page title="通知公告">
      <PagedListView list={list}>{notice => notice.title}</PagedListView>
    </Page>
  )
}

const views = [
  { title: '通知详情', content: <p>第一页</p> },
  { title: '公开表', content: <p>第二页</p> },
]

function Views() {
  return <TabbedPage title="通知内容" tabs={views} />
}
