import { serverBaseUrl } from '../../app/server'
import { openPage } from '../../app/stack'
import { deleteRow } from '../../forms/lists/moduleActions'
import type { ModuleRecords } from '../../forms/lists/moduleRecords'
import { RecordCard } from '../../forms/lists/RecordCard'
import { RecordListPage } from '../../forms/lists/RecordListPage'
import { auditStatusTag, isDraft } from '../../forms/lists/statuses'
import { DoneListPage, TodoListPage } from '../../forms/lists/TaskListPages'
import { Document } from '../../records/documents'
import type { Unread } from '../../records/record'
import { ListPageScaffold } from '../../ui/lists/ListPageScaffold'
import { perhapsChanged } from '../../ui/lists/PagedList'
import { usePagedList } from '../../ui/lists/usePagedList'
import { TypeBadge } from '../../ui/TagChip'
import { WebPage } from '../../ui/web/WebPage'
import { ExportButton } from './ExportButton'
import { sentDocuments } from './modules'
import { SendDocumentAuditPage } from './SendDocumentAuditPage'
import { SendDocumentDetailPage } from './SendDocumentDetailPage'

const dayOf = ({ issuanceDate }: Unread<Document>) => issuanceDate

/** A document gets its number when it goes out. */
const numberOf = ({ source, year, docNo }: Unread<Document>) =>
  source ? `${source}﹝${year ?? ''}﹞${docNo ?? ''}号` : false

/** What all lists of sent documents have in common. */
const documents = {
  module: sentDocuments,
  formCode: '', // the office lays its documents out as PDF
  detailTitle: '发文详情',
  cardTitle: ({ subject }) => subject,
  lines: { 发文字号: numberOf, 发文日期: dayOf },
  detail: ({ id }) => <SendDocumentDetailPage referId={String(id)} />,
} satisfies ModuleRecords<Unread<Document>>

export const SendDocumentTodoListPage = () => (
  <TodoListPage
    {...documents}
    title="发文待办"
    searchKey="referName"
    detail={(_, { id, referId }) => <SendDocumentDetailPage referId={referId} taskId={id} />}
    approval={({ id, referId }) => <SendDocumentAuditPage taskId={id} referId={referId} />}
  />
)

export const SendDocumentDoneListPage = () => (
  <DoneListPage
    {...documents}
    title="发文已办"
    searchKey="referName"
    detail={(_, { id, referId }) => <SendDocumentDetailPage referId={referId} taskId={id} finished />}
  />
)

/** What was sent by everyone, or by those whom this member may audit. */
export const SendDocumentListPage = ({ path }: { path: string }) => (
  <RecordListPage
    {...documents}
    {...official}
    title="发文列表"
    path={path}
    record={Document}
    tag={({ status }) => auditStatusTag(status)}
    corner={document => isDecided(document) && <ExportButton id={String(document.id)} />}
  />
)

/** Where documents are written, on a page of the server. */
export function SendDocumentManagePage() {
  const list = usePagedList({ path: `${sentDocuments}/page`, fixed: official.fixed, record: Document })
  return (
    <ListPageScaffold
      {...official}
      title="发文管理"
      list={list}
      swipe={[deleteRow<Document>(sentDocuments, isDraft)]}
      onAdd={async () => {
        const answer = await write('新增发文')
        return answer === 'written' ? answer : list.reloadAfterReturn(answer)
      }}
      onOpen={document =>
        isDraft(document)
          ? write('发文编辑', document.id)
          : openPage(<SendDocumentDetailPage referId={String(document.id)} />)
      }
    >
      {document => (
        <RecordCard
          {...documents}
          item={document}
          lines={{ 发文日期: dayOf }}
          tag={auditStatusTag(document.status)}
          corner={isDraft(document) && <TypeBadge>编辑</TypeBadge>}
        />
      )}
    </ListPageScaffold>
  )
}

/** The page never tells whether something was saved. */
async function write(title: string, id?: string | null) {
  const url = `${serverBaseUrl}/admin/dispatch${id ? `?id=${id}` : ''}`
  return (await openPage<'written'>(<WebPage title={title} url={url} />)) ?? perhapsChanged
}

const official = {
  fixed: { category: 1 },
  searchKey: 'subject',
  counted: '个发文',
} satisfies Partial<ModuleRecords<Document>>

const isDecided = ({ status }: Document) => status === 2 || status === 3
