import type { ReactNode } from 'react'
import { useReply } from '../../app/useLoaded'
import { ApprovalForm } from '../../forms/approval/ApprovalForm'
import { optionsIn } from '../../forms/columns'
import { EmptyView } from '../../ui/EmptyView'
import { RowsPage } from '../../ui/RowsPage'
import { TimelineLine } from '../../ui/Timeline'
import { FilePreview } from '../../ui/viewers/FilePreview'
import { WhenLoaded } from '../../ui/WhenLoaded'
import { type DocumentApproval, DocumentTabsPage } from './DocumentTabsPage'
import { type DocumentStep, DocumentTimeline } from './DocumentTimeline'
import { FileRow } from './FileRow'
import { receivedDocuments } from './modules'
import { ReceivedDocumentRows } from './ReceivedDocumentRows'
import { ReceivedDocument } from './receivedDocuments'

/** Where one step of a received document is done. Closes with "yes" then. */
export const ReceivedDocumentAuditPage = ({ taskId, referId }: { taskId: string; referId: string }) => (
  <ReceivedDocumentTabs path={`${receivedDocuments}/task?taskId=${taskId}&referId=${referId}`}>
    {({ task, refer }) => {
      const document = ReceivedDocument.read(refer)
      return (
        <>
          <ReceivedDocumentRows document={document}>
            <FileRow label="来文文件" file={document.docFile} title="查看公文">
              查看来文
            </FileRow>
          </ReceivedDocumentRows>
          {task && <ApprovalForm module={receivedDocuments} task={task} />}
        </>
      )
    }}
  </ReceivedDocumentTabs>
)

/** A received document to read, and what the office does with it. */
export const ReceivedDocumentDetailPage = ({ referId }: { referId: string }) => (
  <ReceivedDocumentTabs path={pathOf(referId)} showTask>
    {({ refer }) => <WholeDocument document={ReceivedDocument.read(refer)} />}
  </ReceivedDocumentTabs>
)

/** The same as those read it to whom it was passed on. */
export const ReceivedDocumentViewPage = ({ referId }: { referId: string }) => (
  <RowsPage title="来文详情">
    <WhenLoaded of={useReply<DocumentApproval>(pathOf(referId))}>
      {({ refer }) => <WholeDocument document={ReceivedDocument.read(refer)} />}
    </WhenLoaded>
  </RowsPage>
)

const pathOf = (referId: string) => `${receivedDocuments}/task?referId=${referId}&type=2`

const WholeDocument = ({ document }: { document: ReceivedDocument }) => (
  <>
    <ReceivedDocumentRows document={document} />
    <section>
      <FilePreview file={document.docFile} />
    </section>
  </>
)

interface ReceivedDocumentTabsProps {
  path: string
  /** Also tells which step is in progress. */
  showTask?: boolean
  children: (approval: DocumentApproval) => ReactNode
}

const ReceivedDocumentTabs = ({ path, showTask, children }: ReceivedDocumentTabsProps) => (
  <DocumentTabsPage
    title="来文详情"
    tab="来文信息"
    path={path}
    history={({ task, eventLogList }) =>
      eventLogList?.length ? (
        <DocumentTimeline steps={eventLogList} task={showTask ? task : null}>
          {step => <Proposal step={step} />}
        </DocumentTimeline>
      ) : (
        <EmptyView />
      )
    }
  >
    {children}
  </DocumentTabsPage>
)

/** What was said to a document, and which departments were to deal with it. */
function Proposal({ step: { auditRemark, actTask } }: { step: DocumentStep }) {
  const depts = actTask?.result?.dealDepts
  return (
    <>
      <TimelineLine label="拟办意见：">{auditRemark}</TimelineLine>
      {typeof depts === 'string' && (
        <TimelineLine label="指定处室：">
          {optionsIn<{ deptName?: string }>(depts)
            .map(({ deptName }) => deptName)
            .join('、')}
        </TimelineLine>
      )}
    </>
  )
}
