import { daysFilter, deptFilter, type FilterDefinition } from './filters'
import { ListSearchHeader } from './ListSearchHeader'
import { TabbedViews, type TabbedViewsProps } from './TabbedViews'

/** What meetings are looked for by. */
const meetingFilters: FilterDefinition[] = [
  daysFilter('会议时间'),
  {
    label: '会议状态',
    name: 'status',
    dataType: 'radio',
    options: [
      { name: '待召开', value: '1' },
      { name: '正在召开', value: '2' },
      { name: '会议结束', value: '3' },
      { name: '已取消', value: '4' },
    ],
  },
  deptFilter('所属组织'),
  { label: '活动类型', name: 'typeInfo', dataType: 'activityType' },
]

/** Statistics under tabs. Their search and filters do nothing yet, so every opening starts afresh. */
export function StatisticsListScaffold({ tabs }: Pick<TabbedViewsProps, 'tabs'>) {
  const filters = { definitions: meetingFilters, values: {}, onConfirm: ignore }
  return <TabbedViews tabs={tabs} header={<ListSearchHeader title="统计管理" onSearch={ignore} filters={filters} />} />
}

const ignore = () => {}
