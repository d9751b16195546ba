import { useReply } from '../../app/loaded'
import { apiGet } from '../../app/requests'
import { openScreen } from '../../app/screens'
import { formatDateTime, formatRelativeDateTime } from '../../ui/dates'
import { PagedListView } from '../../ui/lists/PagedListView'
import { TabbedViews } from '../../ui/lists/TabbedPage'
import { usePagedList, useWholeList } from '../../ui/lists/usePagedList'
import { MainTitle } from './MainTitle'
import { MessageCard } from './MessageCard'
import styles from './MessagesTab.module.css'
import { type MessageItem, type MessageKind, openMessage } from './messages'
import { type Handler, resolveTodoTarget, type TodoItem } from './todoTarget'

export function MessagesTab() {
  return (
    <main className={styles.tab}>
      <TabbedViews
        dark
        header={<MainTitle>消息</MainTitle>}
        tabs={[
          { title: '通知', content: <Messages kind="通知" type="Notice" /> },
          { title: '消息', content: <Messages kind="消息" type="Message" /> },
          { title: '待办', content: <Todos /> },
        ]}
      />
    </main>
  )
}

function Messages({ kind, type }: { kind: MessageKind; type: string }) {
  const list = usePagedList<MessageItem>({ path: '/admin/message/page', fixed: { type } })
  const open = async (item: MessageItem) => void (await openMessage(kind, item))
  return (
    <PagedListView list={list} onOpen={open}>
      {({ message, crTime }) => (
        <MessageCard kind={kind} tip={message?.tip} title={message?.title} time={formatRelativeDateTime(crTime)} />
      )}
    </PagedListView>
  )
}

/** They are gone when they were seen to, wherever that was: so they are asked for again after every look. */
function Todos() {
  const list = useWholeList(loadTodos)
  const handler = useReply<Handler>('/admin/user') ?? {}

  async function open(todo: TodoItem) {
    const target = resolveTodoTarget(handler, todo)
    if (!target) return
    await openScreen(...target)
    list.refresh()
  }
  return (
    <PagedListView list={list} onOpen={open}>
      {({ name, createTime, data }) => (
        <MessageCard kind="待办" title={name} time={formatDateTime(createTime, 'HH:mm')} caption={data?.referName} />
      )}
    </PagedListView>
  )
}

const loadTodos = async () => (await apiGet('/admin/qz/task/todo/list')).json<TodoItem[]>()
