import { ErrorBoundary } from '../../app/ErrorBoundary'
import { resolveFileUrl } from '../../app/server'
import { useSource } from '../../app/useLoaded'
import { AttachFile } from '../../records/files'
import { Page } from '../../ui/Page'
import { AttachmentTile } from '../../ui/viewers/AttachmentTile'
import { WhenLoaded } from '../../ui/WhenLoaded'
import { Article } from './Article'
import styles from './ContentDetailPage.module.css'
import { useReadingPoints } from './readingPoints'

/** An article of the home page. `url` is the request for it. */
export function ContentDetailPage({ title, url }: { title: string; url: string }) {
  const content = useSource({ path: url, read: articleIn })
  useReadingPoints(content.value?.id)
  return (
    <Page title={title}>
      <WhenLoaded of={content}>{article => <ContentArticle {...article} />}</WhenLoaded>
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
      <ErrorBoundary>
        <Files {...content} />
      </ErrorBoundary>
    </div>
  </Article>
)

/** None where the server has it no more. */
const articleIn = (content: Content) => (Object.keys(content).length > 0 ? content : undefined)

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
