import { Page } from '../../ui/Page'
import { Article } from './Article'

export interface SearchHit {
  title?: string | null
  desc?: string | null
  publishTime?: string | null
  crTime?: string | null
  deptName?: string | null
  content?: string | null
  /** Awards have these in place of title and content. */
  awardName?: string | null
  awardNewsletter?: string | null
}

export const SearchResultDetailPage = ({ hit }: { hit: SearchHit }) => (
  <Page title="详情">
    <Article
      title={hit.title ?? hit.awardName}
      time={hit.publishTime ?? hit.crTime}
      source={hit.deptName}
      content={hit.content ?? hit.awardNewsletter}
    />
  </Page>
)
