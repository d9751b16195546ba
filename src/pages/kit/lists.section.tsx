import { openPage } from '../../app/stack'
import { header, integer, type RecordOf, record, text } from '../../records/record'
import { ThemeButton } from '../../ui/buttons'
import type { FilterDefinition } from '../../ui/lists/filters'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { ListSearchHeader } from '../../ui/lists/ListSearchHeader'
import { PagedListView } from '../../ui/lists/PagedListView'
import { deleteRow } from '../../ui/lists/rowActions'
import { StatisticsListScaffold } from '../../ui/lists/StatisticsListScaffold'
import { TabbedPage } from '../../ui/lists/TabbedPage'
import { type Task, usePagedList } from '../../ui/lists/usePagedList'
import { Page } from '../../ui/Page'

export const title = '列表'

export function Section() {
  return (
    <Page title={title}>
      <p>
        <ThemeButton onPress={() => openPage(<Applications />)}>用车申请</ThemeButton>{' '}
        <ThemeButton onPress={() => openPage(<Todo />)}>用车待办</ThemeButton>{' '}
        <ThemeButton onPress={() => openPage(<Notices />)}>通知公告</ThemeButton>{' '}
        <ThemeButton onPress={() => openPage(<StatisticsListScaffold tabs={views} />)}>统计管理</ThemeButton>
      </p>
    </Page>
  )
}

const Application = record({ ...header, causes: text, startTime: text, vehicleType: text, status: integer })
type Application = RecordOf<typeof Application>

const tabs = [
  { name: '全部', value: '' },
  { name: '待提交', value: '0' },
  { name: '待审核', value: '1' },
  { name: '通过', value: '2' },
]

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
  { label: '用车时间', name: 'startTime', name1: 'endTime', dataType: 'dataRanger', hasTime: true },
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
