import { encodeQuery } from '../../app/query'
import { useReply } from '../../app/useLoaded'
import { RowsPage } from '../../ui/RowsPage'
import { FilePreview } from '../../ui/viewers/FilePreview'
import { officialDocument } from '../../ui/viewers/storedFile'
import { WhenLoaded } from '../../ui/WhenLoaded'
import type { DocumentApproval } from './DocumentTabsPage'
import styles from './documents.module.css'
import { sentDocuments } from './modules'
import { SignRecordTimeline } from './SignRecordTimeline'

interface SendDocumentDetailPageProps {
  referId: string
  /** The step of its approval that the document is read for. */
  taskId?: string
  /** That step is done, so nothing is said to be in progress. */
  finished?: boolean
}

/** A document to read, below its way through the office. */
export function SendDocumentDetailPage({ referId, taskId, finished }: SendDocumentDetailPageProps) {
  const question = encodeQuery({ taskId, referId, type: taskId && 2 })
  const approval = useReply<DocumentApproval>(`${sentDocuments}/task?${question}`)
  return (
    <RowsPage title="发文详情">
      <WhenLoaded of={approval}>
        {({ task, eventLogList }) => (
          <>
            <section className={styles.history}>
              <h2>审核记录</h2>
              <SignRecordTimeline records={eventLogList} task={finished ? null : task} />
            </section>
            <FilePreview file={officialDocument(referId)} />
          </>
        )}
      </WhenLoaded>
    </RowsPage>
  )
}
