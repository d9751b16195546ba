import { RecordCard } from '../../forms/lists/RecordCard'
import { PagedListView } from '../../ui/lists/PagedListView'
import { StatisticsListScaffold } from '../../ui/lists/StatisticsListScaffold'
import { useWholeList } from '../../ui/lists/usePagedList'
import styles from './OpinionStatisticsSamplePage.module.css'

/** How the opinion reports will be counted. */
export const OpinionStatisticsSamplePage = () => (
  <StatisticsListScaffold
    tabs={[
      { title: '信用采用', content: <AdoptedReports /> },
      ...['市级组织', '省直基层', '信息月表', '自定义'].map(title => ({
        title,
        content: <p className={styles.empty}>{title}</p>,
      })),
    ]}
  />
)

const reports = [
  { type: '直通车', category: '直通车通知' },
  { type: '定向约稿', category: '直通车定向' },
  { type: '直通车', category: '直通车通知' },
]

function AdoptedReports() {
  const list = useWholeList(async () => reports)
  return (
    <>
      <p className={styles.count}>本周共有{reports.length}个信息</p>
      <PagedListView list={list}>
        {report => <RecordCard item={report} cardTitle={() => '直通⻋通知'} lines={lines} />}
      </PagedListView>
    </>
  )
}

const lines = {
  所属分类: ({ category }: { category: string }) => category,
  报送账号: ({ type }: { type: string }) => type,
}
