import { RightOutline } from 'antd-mobile-icons'
import { useState } from 'react'
import { useFreshUser } from '../../app/member'
import { openScreen } from '../../app/screens'
import { resolveFileUrl } from '../../app/server'
import { useCurrentUser } from '../../app/session'
import { useReply, useSource } from '../../app/useLoaded'
import type { AttachFile } from '../../records/files'
import { failureText } from '../../ui/LoadFailure'
import { KeywordBox } from '../../ui/lists/SearchBox'
import { Page } from '../../ui/Page'
import { photoUrl } from '../../ui/photo'
import { Carousel } from './Carousel'
import { HomeProducts } from './HomeProducts'
import styles from './ShopHomePage.module.css'
import { Band } from './shopLook'

export const ShopHomePage = () => (
  <Page title="积分商城">
    <Band height={325}>
      <div className={styles.head}>
        <Account />
        <ProductSearch />
        <Offers />
      </div>
      <LatestNotice />
      <Categories />
      <HomeProducts />
    </Band>
  </Page>
)

function Account() {
  useFreshUser()
  const { realname, point, qzUser } = useCurrentUser()
  return (
    <div className={styles.account}>
      <img src={photoUrl(qzUser?.photo)} alt="" />
      <span className={styles.name}>{realname}</span>
      <button type="button" className={styles.mine} onClick={() => openScreen('ShopMinePage')}>
        我的账户
        <RightOutline />
      </button>
      <span className={styles.points}>
        积分：<b>{point ?? 0}</b>分
      </span>
    </div>
  )
}

function ProductSearch() {
  const [name, setName] = useState('')
  return (
    <div className={styles.search}>
      <KeywordBox
        hint="搜索您想要的商品"
        keyword={name}
        onChange={setName}
        onClear={() => setName('')}
        onSearch={wanted => wanted && openScreen('ProductListPage', { name: wanted })}
      />
    </div>
  )
}

interface Offer {
  smallPic?: Pick<AttachFile, 'filePath'> | null
}

function Offers() {
  const { value } = useReply<{ dataList: Offer[] }>('/admin/web/directive/block?code=pcShopBanner')
  const offers = value?.dataList?.length ? value.dataList : [{}]
  const pictures = offers.map(
    ({ smallPic }: Offer) => resolveFileUrl(smallPic?.filePath) || '/assets/images/integral_bn01.jpg',
  )
  return (
    <div className={styles.offers}>
      <Carousel pictures={pictures} />
    </div>
  )
}

const latestNotice = {
  path: '/admin/web/directive/content/list?channelCode=affiche&count=1',
  read: ([notice]: ({ title: string } | null)[]) => notice?.title ?? '暂无公告',
}

function LatestNotice() {
  const { state, value, reload } = useSource(latestNotice)
  const isMissing = value === undefined && state === 'failed'
  return (
    <div className={styles.notice}>
      <img src="/assets/img/integral-notice-tt.jpg" alt="公告" />
      <button type="button" onClick={() => (isMissing ? reload() : openScreen('ShopNoticeListPage'))}>
        {isMissing ? failureText : value}
      </button>
    </div>
  )
}

const categories = [
  { title: '出版图书', type: 'CBTS' },
  { title: '视频专区', type: 'SPZQ' },
  { title: '⽣活服务', type: 'SHFW' },
  { title: '百货⽣鲜', type: 'BHSX' },
]

const Categories = () => (
  <nav className={styles.categories}>
    {categories.map(({ title, type }, place) => (
      <button key={type} type="button" onClick={() => openScreen('ProductListPage', { category: type })}>
        <img src={`/assets/images/integral-img0${place + 1}.jpg`} alt="" />
        {title}
      </button>
    ))}
  </nav>
)
