import type { ReactNode } from 'react'
import { useDictionary } from '../../app/dictionaries'
import { formatDateSlashes } from '../../ui/dates'
import { DetailRow } from '../../ui/rows/DetailRow'
import { AttachmentTile } from '../../ui/viewers/AttachmentTile'
import { WhenLoaded } from '../../ui/WhenLoaded'
import type { ReceivedDocument } from './receivedDocuments'

interface ReceivedDocumentRowsProps {
  document: ReceivedDocument
  /** Stands before the attachments. */
  children?: ReactNode
}

/** What the office noted of a document when it came. */
export function ReceivedDocumentRows({ document, children }: ReceivedDocumentRowsProps) {
  const secretLevels = useDictionary('DocumentSecret')
  const secret = (
    <WhenLoaded inline of={secretLevels.options}>
      {() => secretLevels.nameOf(document.secret) ?? '无'}
    </WhenLoaded>
  )
  return (
    <>
      <DetailRow label="来文标题" value={document.title} />
      <DetailRow label="来文机关" value={document.issuanceUnit} />
      <DetailRow label="来文字号" value={document.docNo} />
      <DetailRow label="来文份数" value={document.copies} />
      <DetailRow label="事由" value={document.incident} />
      <DetailRow label="来文密级" value={document.secret ? secret : '无'} />
      <DetailRow label="来文日期" value={formatDateSlashes(document.receiveDate)} />
      {children}
      <DetailRow label="附件">
        <AttachmentTile files={document.attachList} />
      </DetailRow>
    </>
  )
}
