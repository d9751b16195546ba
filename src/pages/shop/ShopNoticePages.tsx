import { RightOutline } from 'antd-mobile-icons'
import { apiGet } from '../../app/requests'
import { openPage } from '../../app/stack'
import { useReply } from '../../app/useLoaded'
import { Html } from '../../ui/Html'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { PagedList, type PageRequest } from '../../ui/lists/PagedList'
import { useList } from '../../ui/lists/usePagedList'
import { Page } from '../../ui/Page'
import { WhenLoaded } from '../../ui/WhenLoaded'
import styles from './ShopNoticePages.module.css'

interface ShopNotice {
  id: string
  title?: string
  crTime?: string
  publishTime?: string
  content?: string
  dept?: { deptName?: string } | null
}

export function ShopNoticeListPage() {
  const list = useList(() => new PagedList(loadNotices))
  const read = ({ id }: ShopNotice) => openPage(<ShopNoticeDetailPage id={id} />)
  return (
    <ListPageScaffold title="公告" list={list} endMark="never" onOpen={read}>
      {({ title, crTime }) => (
        <div className={styles.card}>
          <b>{title}</b>
          <RightOutline />
          <span>{crTime}</span>
        </div>
      )}
    </ListPageScaffold>
  )
}

/** The server can't begin in the middle: it sends so many of the newest ones. */
async function loadNotices({ offset, limit }: PageRequest) {
  const reply = await apiGet(`/admin/web/directive/content/list?channelCode=affiche&count=${offset + limit}`)
  return { items: (reply.json<ShopNotice[] | null>() ?? []).slice(offset) }
}

const ShopNoticeDetailPage = ({ id }: { id: string }) => (
  <Page title="公告详情">
    <WhenLoaded of={useReply<ShopNotice>(`/admin/web/directive/content?id=${id}`)}>
      {({ title, dept, publishTime, content }) => (
        <article className={styles.notice}>
          <h2>{title}</h2>
          <p>
            <span>{dept?.deptName}</span>
            <span>{publishTime}</span>
          </p>
          <div className={styles.text}>
            <Html>{content}</Html>
          </div>
        </article>
      )}
    </WhenLoaded>
  </Page>
)
