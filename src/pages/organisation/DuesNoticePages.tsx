import { type ReactNode, useState } from 'react'
import { derived } from '../../app/loaded'
import { apiDelete } from '../../app/requests'
import { announced } from '../../app/screens'
import { useUnseenChanges } from '../../app/unseenChanges'
import { useReply } from '../../app/useLoaded'
import { formOf } from '../../forms/openForm'
import { RecordView } from '../../forms/RecordView'
import type { RecordValues } from '../../forms/recordText'
import { DuesExpense, DuesNotice } from '../../records/dues'
import { ThemeButton, useOneAtATime } from '../../ui/buttons'
import { showBottomSheet } from '../../ui/dialogs'
import { EmptyView } from '../../ui/EmptyView'
import { TabbedPage } from '../../ui/lists/TabbedPage'
import { SwipeDeleteAction } from '../../ui/rows/SwipeRow'
import { WhenLoaded } from '../../ui/WhenLoaded'
import { duesExpenses, duesNotices } from './dues'
import { loadTable, PublicTableDetailPage, PublicTableFormPage } from './PublicTablePages'
import { PublicTableRow, PublicTables } from './PublicTables'

/** A notice, and the public tables that were uploaded for it. */
export const DuesNoticeDetailPage = ({ id }: { id: string }) => (
  <NoticePage id={id}>
    {({ expenseList }) =>
      expenseList?.length ? (
        <PublicTables>
          {expenseList.map(table => (
            <PublicTableRow
              key={table.id}
              table={table}
              onOpen={() => showBottomSheet(<PublicTableDetailPage id={String(table.id)} footer={false} />)}
            />
          ))}
        </PublicTables>
      ) : (
        <EmptyView />
      )
    }
  </NoticePage>
)

/** The same for an organisation that still uploads its tables. */
export const DuesNoticeResponsePage = ({ id }: { id: string }) => (
  <NoticePage id={id}>{(notice, reload) => <OwnTables notice={notice} reload={reload} />}</NoticePage>
)

interface NoticePageProps {
  id: string
  children: (notice: DuesNotice, reload: () => Promise<DuesNotice>) => ReactNode
}

function NoticePage({ id, children }: NoticePageProps) {
  const notice = useReply<RecordValues>(`${duesNotices.module}/inbox?id=${id}`)
  const noticeWithTables = derived(notice, DuesNotice.read)
  return (
    <TabbedPage
      title="通知内容"
      tabs={[
        { title: '通知详情', content: <RecordView formCode={duesNotices.formCode} record={notice} /> },
        {
          title: '公开表',
          content: <WhenLoaded of={noticeWithTables}>{value => children(value, noticeWithTables.reload)}</WhenLoaded>,
        },
      ]}
    />
  )
}

function OwnTables({ notice, reload }: { notice: DuesNotice; reload: () => Promise<DuesNotice> }) {
  const [tables, setTables] = useState(notice.expenseList ?? [])
  useUnseenChanges(async () => setTables((await reload()).expenseList ?? []))

  const edit = async (table: DuesExpense) => {
    const editable = (now: DuesExpense) => !isUploaded(now)
    const form = formOf(<PublicTableFormPage table={table} />, { item: table, editable, record: DuesExpense })
    const stored = await showBottomSheet<DuesExpense>(form)
    if (stored) setTables(before => withTable(before, stored))
  }
  const add = () => edit({ ...DuesExpense.create(), year: notice.year, noticeId: notice.id })
  const read = ({ id }: DuesExpense) => showBottomSheet(<PublicTableDetailPage id={String(id)} />)
  const [open] = useOneAtATime(async (table: DuesExpense) => {
    if (isUploaded(table)) return read(table)
    const now = await announced(loadTable(String(table.id)))
    if (!now) return
    if (!isUploaded(now)) return edit(now)
    setTables(before => withTable(before, now)) // a colleague has uploaded it meanwhile
    return read(now)
  })
  const remove = async ({ id }: DuesExpense) => {
    await apiDelete(`${duesExpenses.module}?id=${id}`)
    setTables(before => before.filter(table => table.id !== id))
  }
  return (
    <PublicTables action={<ThemeButton onPress={add}>添加</ThemeButton>}>
      {tables.map(table => {
        const row = (
          <PublicTableRow table={table} action={isUploaded(table) ? '查看' : '编辑'} onOpen={() => open(table)} />
        )
        return table.status === 0 ? (
          <SwipeDeleteAction key={table.id} onDelete={() => remove(table)}>
            {row}
          </SwipeDeleteAction>
        ) : (
          <div key={table.id}>{row}</div>
        )
      })}
    </PublicTables>
  )
}

const isUploaded = ({ status }: DuesExpense) => status === 2

/** A new table comes last, a changed one stays where it was. */
const withTable = (tables: DuesExpense[], stored: DuesExpense) =>
  tables.some(({ id }) => id === stored.id)
    ? tables.map(table => (table.id === stored.id ? stored : table))
    : [...tables, stored]
