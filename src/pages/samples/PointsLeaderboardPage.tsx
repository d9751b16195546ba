import { LeftOutline } from 'antd-mobile-icons'
import { useState } from 'react'
import { logDebug } from '../../app/log'
import { openPage, useLayer } from '../../app/stack'
import { pickOption } from '../../ui/fields/OptionPicker'
import { PickerField } from '../../ui/fields/PickerField'
import { KeywordBox } from '../../ui/lists/SearchBox'
import { RowsPage } from '../../ui/RowsPage'
import { DetailRow } from '../../ui/rows/DetailRow'
import styles from './PointsLeaderboardPage.module.css'
import { RankingRow, ranking } from './ranking'
import { nothing } from './samplePage'

/** How the committees will see who has most points. The 积分商城 has a ranking of its own, `PointsRankingSamplePage`. */
export const PointsLeaderboardPage = () => (
  <div className={styles.page}>
    <Header />
    <div className={styles.filters}>
      <Choice hint="请选择类型" names={['全部', '⽉度排名', '季度排名', '年度排名']} />
      <Choice hint="请选择时间" names={['全部', '2022-01', '2022-02', '2022-03']} />
    </div>
    <main className={styles.ranking}>
      {ranking.map(member => (
        <button key={member.rank} type="button" onClick={() => openPage(<UserInfoCardPage />)}>
          <RankingRow {...member} />
        </button>
      ))}
    </main>
  </div>
)

function Header() {
  const { close } = useLayer()
  const [keyword, setKeyword] = useState('')
  return (
    <header className={styles.header}>
      <button type="button" aria-label="返回" className={styles.back} onClick={() => close()}>
        <LeftOutline />
      </button>
      <h1>积分排⾏榜</h1>
      <p>距离NO.1你还差⼀点努⼒！</p>
      <div className={styles.search}>
        <KeywordBox keyword={keyword} onChange={setKeyword} onClear={() => setKeyword('')} onSearch={nothing} />
      </div>
    </header>
  )
}

/** Nothing is chosen by it yet. */
function Choice({ hint, names }: { hint: string; names: string[] }) {
  const options = names.map((name, place) => ({ name, value: String(place) }))
  const choose = async () => {
    const [chosen] = (await pickOption({ options, start: [0] })) ?? []
    if (chosen) logDebug(chosen.value)
  }
  return <PickerField frame="bare" label={hint} hint={hint} text="" onOpen={choose} />
}

/** The same for everyone. */
const UserInfoCardPage = () => (
  <RowsPage title="用户信息">
    <DetailRow label="姓名" value="沈嘉禾" />
    <DetailRow label="电话" value="15400000000" />
    <DetailRow label="邮箱" value="shenjiahe@example.com" />
    <DetailRow
      label="所属组织及职务"
      value={
        <span className={styles.posts}>
          {['鹤洲支部', '高校联合支部', '省直第一支部'].map(branch => `${branch} - Drux员`).join('\n')}
        </span>
      }
    />
    <DetailRow label="积分" value="2000" />
  </RowsPage>
)
