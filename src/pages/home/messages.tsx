import { openScreen, type ScreenName } from '../../app/screens'
import { openPage } from '../../app/stack'
import { Page } from '../../ui/Page'
import { Article } from './Article'

/** What the office or the app itself sent to the member. */
export interface MessageItem {
  id: string
  crTime?: string | null
  message?: {
    /** "notice", or anything else for a message. */
    type?: string | null
    /** A word that tells what it is about. */
    tip?: string | null
    title?: string | null
    referType?: string | null
    senderName?: string | null
    content?: string | null
  } | null
}

/** As its tab is called. */
export type MessageKind = '通知' | '消息'

/** Settles when what it opened was closed. */
export function openMessage(kind: MessageKind, item: MessageItem): Promise<unknown> {
  const inbox = questionnaireInboxes[item.message?.referType ?? '']
  return inbox ? openScreen(inbox) : openPage(<MessageDetailPage title={kind} item={item} />)
}

/** Questionnaires are filled in where they are listed. */
const questionnaireInboxes: Record<string, ScreenName> = {
  Questionnaire_1: 'QuestionnaireInboxPage',
  Questionnaire_2: 'CommitteeQuestionnaireInboxPage',
}

const MessageDetailPage = ({ title, item: { message, crTime } }: { title: string; item: MessageItem }) => (
  <Page title={title}>
    <Article title={message?.title} time={crTime} source={message?.senderName} content={message?.content} />
  </Page>
)
