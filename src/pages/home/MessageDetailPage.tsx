import { Page } from '../../ui/Page'
import { Article } from './Article'
import type { MessageItem } from './messages'

export function MessageDetailPage({ title, item }: { title: string; item: MessageItem }) {
  const { message, crTime } = item
  return (
    <Page title={title}>
      <Article title={message?.title} time={crTime} source={message?.senderName} content={message?.content} />
    </Page>
  )
}
