import { RequestFailure } from '../../app/failures'
import { sessionEnd } from '../../app/session'
import { platform } from '../../platform/platform'

interface DocumentFile {
  reply: Response
  /** It is an earlier copy, since the server couldn't be reached. */
  kept: boolean
}

/** Asks the server each time: nobody must sign a text that has changed since they last read it. */
export async function fetchDocumentFile(url: string, signal: AbortSignal): Promise<DocumentFile> {
  if (!url) throw new RequestFailure(404, 'a document without an address')
  const reply = await platform.documents.fetch(url, { signal }).catch(() => undefined)
  signal.throwIfAborted()
  if (reply && reply.status !== 200) throw new RequestFailure(reply.status, reply.statusText)
  if (reply) keepCopy(url, reply.clone()).catch(() => {}) // the reader of the reply tells of a lost connection
  const copy = reply ?? (await platform.documents.kept(url))
  if (!copy) throw new TypeError('no connection and no copy')
  return { reply: copy, kept: !reply }
}

async function keepCopy(url: string, reply: Response) {
  const session = sessionEnd()
  const file = await reply.blob()
  const isPdf = (await file.slice(0, 5).text()) === '%PDF-' // and not a page that asks to log in
  if (isPdf && !session.aborted) await platform.documents.keep(url, file)
}
