import { RecordCard } from '../../forms/lists/RecordCard'
import { Document } from '../../records/documents'
import { daysFilter } from '../../ui/lists/filters'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { usePagedList } from '../../ui/lists/usePagedList'
import { previewAttachment } from '../../ui/viewers/previewAttachment'
import { officialDocument } from '../../ui/viewers/storedFile'

/** The documents by which the organisation commends its members. */
export function CommendationDocumentListPage() {
  const list = usePagedList({
    path: '/admin/qz/document/send/inbox/page',
    fixed: { category: 2 },
    record: Document,
  })
  return (
    <ListPageScaffold
      title="表彰文件"
      list={list}
      searchKey="subject"
      filters={[daysFilter('发文时间')]}
      onOpen={({ id }) => previewAttachment(officialDocument(String(id)))}
    >
      {document => <RecordCard item={document} cardTitle={({ subject }) => subject} titleLines={4} lines={lines} />}
    </ListPageScaffold>
  )
}

const lines = {
  发文机关: ({ issuanceUnit }: Document) => issuanceUnit ?? '-',
  发文日期: ({ issuanceDate }: Document) => issuanceDate ?? '-',
}
