import type { ReactNode } from 'react'
import { RecordCard } from '../../forms/lists/RecordCard'
import { ListSearchHeader } from '../../ui/lists/ListSearchHeader'
import { statusTags } from '../../ui/TagChip'
import styles from './pointsSamples.module.css'
import { RankingRow, ranking } from './ranking'
import { nothing, samplePage } from './samplePage'

// How the office will keep the points shop.

const value = ({ points }: { points: string }) => <b className={styles.value}>{points}</b>

const gifts = ['50', '65', '80', '100'].map((points, place) => ({
  points,
  picture: `/assets/images/integral-img0${place + 1}.jpg`,
  status: (place % 2) + 1,
}))
type Gift = (typeof gifts)[number]

const giftLines = { 规格: () => '500g', 库存: () => '100' }
const statusTag = statusTags({ 1: ['待领取', 'orange'], 2: ['已领取', 'green'] })

interface GiftCardProps {
  gift: Gift
  size: number
  lines: Record<string, () => string>
  corner?: ReactNode
}

const GiftCard = ({ gift, size, lines, corner }: GiftCardProps) => (
  <div className={styles.gift} style={{ '--size': size }}>
    <RecordCard item={gift} cardTitle={() => '商品名称'} lines={lines} tag={value(gift)} corner={corner} />
    <img src={gift.picture} alt="" />
  </div>
)

export const ExchangeOrdersSamplePage = samplePage({
  title: '兑换订单',
  counted: () => '共有100积分',
  items: gifts,
  card: gift => (
    <GiftCard
      gift={gift}
      size={120}
      lines={{ 订单编号: () => 'CC20220822092301', ...giftLines }}
      corner={statusTag(gift.status)}
    />
  ),
})

export const GiftManagementSamplePage = samplePage({
  title: '礼品管理',
  counted: '个礼品',
  items: gifts,
  card: gift => <GiftCard gift={gift} size={80} lines={giftLines} />,
  addable: true,
})

export const PointsRulesSamplePage = samplePage({
  title: '积分规则',
  counted: '个规则',
  items: [
    { title: '规则标题规则标题', type: '阅读积分', points: '100' },
    { title: '规则标题规则标题', type: '登录积分', points: '50' },
  ],
  lines: { 规则类型: ({ type }) => type, 有效期: () => '2023/05/19 ~ 2023/11/01' },
  tag: value,
  addable: true,
})

export const PointsLedgerSamplePage = samplePage({
  title: '积分收支明细',
  counted: () => '共有100积分',
  items: [
    { title: '登录', points: '+10' },
    { title: '阅读文章', points: '+2' },
    { title: '审批', points: '+5' },
    { title: '兑换礼品', points: '-20' },
  ],
  lines: { 日期: () => '2023-04-04 16:54' },
  tag: value,
})

/** For the 积分商城; the committees have `PointsLeaderboardPage`. */
export const PointsRankingSamplePage = samplePage({
  title: '积分排名',
  counted: count => `你当前${count}名`,
  items: ranking,
  card: member => <RankingRow {...member} />,
})

export const OrderReviewPlaceholderPage = () => (
  <>
    <ListSearchHeader title="订单评价" onSearch={nothing} />
    <p className={styles.notice}>正在开发中</p>
  </>
)
