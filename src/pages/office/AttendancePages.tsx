import type { ReactElement } from 'react'
import { saveRecord } from '../../app/requests'
import { openPage, useLayer } from '../../app/stack'
import { DynamicForm } from '../../forms/DynamicForm'
import { deleteRow } from '../../forms/lists/moduleActions'
import type { ModuleRecords } from '../../forms/lists/moduleRecords'
import { RecordCard } from '../../forms/lists/RecordCard'
import { RecordDetailPage } from '../../forms/RecordDetailPage'
import type { RecordType } from '../../records/record'
import { formatDateTime } from '../../ui/dates'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { RowPageButton } from '../../ui/lists/rowActions'
import { usePagedList } from '../../ui/lists/usePagedList'
import { RowsPage } from '../../ui/RowsPage'
import { PeriodText } from '../../ui/texts'
import { HolidayFormPage } from './HolidayFormPage'
import { HolidayCalendar } from './holidays'

// The calendar by which the server counts how long a leave lasts.

interface WorkTime {
  id: string
  title: string | null
  /** In milliseconds, like the end. */
  startTime: number | null
  endTime: number | null
  amStart: string | null
  amEnd: string | null
  pmStart: string | null
  pmEnd: string | null
}

const workTimes = {
  module: '/admin/attendance/workTime',
  formCode: 'App_ZHBG_GZSJ',
  detailTitle: '工作时间详情',
  lines: {
    开始日期: ({ startTime }) => formatDateTime(startTime, 'yyyy-MM-dd'),
    结束日期: ({ endTime }) => formatDateTime(endTime, 'yyyy-MM-dd'),
    上午时间: ({ amStart, amEnd }) => <PeriodText start={amStart} end={amEnd} />,
    下午时间: ({ pmStart, pmEnd }) => <PeriodText start={pmStart} end={pmEnd} />,
  },
} satisfies ModuleRecords<WorkTime>

export const WorkTimeListPage = () => (
  <SettingsListPage
    {...workTimes}
    title="工作时间设置"
    counted="个工作时间"
    form={id => <WorkTimeFormPage id={id} />}
  />
)

function WorkTimeFormPage({ id }: { id?: string }) {
  const { close } = useLayer<'yes'>()
  const { module, formCode } = workTimes
  return (
    <RowsPage title="新增工作时间安排">
      <DynamicForm
        formCode={formCode}
        recordUrl={id && `${module}?id=${id}`}
        onSubmit={async ({ detail }) => {
          await saveRecord(module, detail)
          close('yes')
        }}
      />
    </RowsPage>
  )
}

export const HolidayListPage = () => (
  <SettingsListPage<HolidayCalendar>
    module="/admin/attendance/holiday"
    formCode="App_ZHBG_JJR"
    detailTitle="节假日详情"
    record={HolidayCalendar}
    cardTitle={({ name }) => name}
    lines={{
      节日时间: ({ beginTime, endTime }) => <PeriodText start={beginTime} end={endTime} />,
      总计天数: ({ totalDay }) => totalDay ?? '-',
      是否补班: ({ repairDay }) => (repairDay ? '是' : '否'),
    }}
    title="节假日设置"
    counted="个节假日"
    form={id => <HolidayFormPage id={id} />}
  />
)

interface SettingsListPageProps<Item> extends ModuleRecords<Item> {
  title: string
  counted: string
  record?: RecordType<Item>
  /** The page that enters a setting; a new one without an id. */
  form: (id?: string) => ReactElement
}

function SettingsListPage<Item extends { id: string | null }>(page: SettingsListPageProps<Item>) {
  const { module, detailTitle, record, form } = page
  const list = usePagedList({ path: `${module}/page`, record })
  return (
    <ListPageScaffold
      {...page}
      list={list}
      swipe={[deleteRow<Item>(module, () => true)]}
      onAdd={() => openPage(form())}
      onOpen={({ id }) => openPage(<RecordDetailPage {...page} title={detailTitle} id={id} />)}
    >
      {item => (
        <RecordCard
          {...page}
          item={item}
          corner={<RowPageButton onPress={() => openPage(form(String(item.id)))}>编辑</RowPageButton>}
        />
      )}
    </ListPageScaffold>
  )
}
