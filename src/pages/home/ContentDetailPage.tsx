import { Harmless } from '../../app/Harmless'
import { resolveFileUrl } from '../../app/server'
import { AttachFile } from '../../records/files'
import { LoadFailure } from '../../ui/LoadFailure'
import { Loading } from '../../ui/Loading'
import { Page } from '../../ui/Page'
import { AttachmentTile } from '../../ui/viewers/AttachmentTile'
import { Article } from './Article'
import styles from './ContentDetailPage.module.css'
import { useLatestReply } from './latestReply'
import { useReadingPoints } from './readingPoints'

/** An article of the home page. `url` is the request for it. */
export function ContentDetailPage({ title, url }: { title: string; url: string }) {
  const [content, reload] = useLatestReply(url, asSent)
  useReadingPoints(content?.id)
  return (
    <Page title={title}>
      {content === undefined && <Loading />}
      {content === null && <LoadFailure onRetry={reload} />}
      {content && <ContentArticle {...content} />}
    </Page>
  )
}

const ContentArticle = (content: Content) => (
  <Article
    title={content.title ?? content.awardName}
    time={content.publishTime ?? content.crTime}
    source={content.dept?.deptName}
    content={content.content ?? content.awardNewsletter}
  >
    {content.certificate && (
      <img className={styles.certificate} src={resolveFileUrl(content.certificate.filePath)} alt="" />
    )}
    <div className={styles.files}>
      <Harmless>
        <Files {...content} />
      </Harmless>
    </div>
  </Article>
)

const asSent = (content: Content) => content

type Text = string | null
type File = Partial<AttachFile> | null

/** Articles, results and awards differ in what they carry. */
interface Content extends Partial<Record<(typeof fileKeys)[number], File>> {
  id?: string
  title?: Text
  awardName?: Text
  publishTime?: Text
  crTime?: Text
  dept?: { deptName: Text } | null
  content?: Text
  awardNewsletter?: Text
  certificate?: File
  attachList?: File[] | null
  files?: File[] | null
}

const fileKeys = ['thumb', 'exp', 'file', 'cover', 'attach', 'video'] as const

function Files(content: Content) {
  const files = [...fileKeys.map(key => content[key]), ...(content.attachList ?? content.files ?? [])]
  return <AttachmentTile files={files.filter(Boolean).map(AttachFile.read)} />
}
