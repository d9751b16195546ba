import { plainText, type RecordValues } from '../../forms/recordText'

/** Invited members reply to the message with one of these words. */
const replyRequest = '请回复【参加】或【请假】'

/** A text that says something always ends with the request. */
export const withReplyRequest = (text: string) =>
  text === '' || text.includes(replyRequest) ? text : text + replyRequest

/** The form's values take the places that the template names, such as "${title}". */
export const fillSmsTemplate = (template: string, values: RecordValues) =>
  withReplyRequest(template.replace(/\$\{(.*?)\}/g, (_, key) => withoutSeconds(plainText(values[key]))))

/** The server adds them to the times that it has stored. */
const withoutSeconds = (text: string) => text.replace(/^([\d-]{10} \d\d:\d\d):\d\d$/, '$1')
