import { documents as browser } from '../browser/documents'
import type { Documents } from '../interface'
import { ask, headersOf } from './http'
import { server } from './server'

/** Each piece crosses over to the page as one long text. */
const pieceLength = 1_000_000

/** The phone itself fetches them: the server needn't let the app's page read its files. */
export const documents: Documents = {
  ...browser,
  async fetch(url, { signal, range }) {
    const part = await fetchPart(url, range ?? pieceFrom(0), signal)
    if (!range && part.status === 206 && part.total) return joinPieces(url, part, signal)
    // An empty document has no pieces, and those of one whose length isn't told have no end.
    const hasNoPieces = !range && [206, 416].includes(part.status)
    const { bytes, status } = hasNoPieces ? await fetchPart(url, undefined, signal) : part
    return replyFrom(url, bytes, { status, headers: { 'content-length': `${bytes.size}` } })
  },
}

const pieceFrom = (begin: number) => `bytes=${begin}-${begin + pieceLength - 1}`

/** The others are asked for while the first is read. */
function joinPieces(url: string, first: Part, signal: AbortSignal): Response {
  let received = 0
  const pieces = new ReadableStream<Uint8Array>({
    async pull(reader) {
      const piece = received ? await fetchPart(url, pieceFrom(received), signal) : first
      if (piece.version !== first.version) throw new TypeError('The document has changed meanwhile')
      received += piece.bytes.size
      reader.enqueue(new Uint8Array(await piece.bytes.arrayBuffer()))
      if (received >= first.total) reader.close()
    },
  })
  return replyFrom(url, pieces, { headers: { 'content-length': `${first.total}`, 'accept-ranges': 'bytes' } })
}

interface Part {
  status: number
  bytes: Blob
  /** The length of the whole document. */
  total: number
  /** Differs when the server has another document there by now. */
  version: string
}

async function fetchPart(url: string, range: string | undefined, signal: AbortSignal): Promise<Part> {
  const question = {
    url,
    headers: { ...(range && { Range: range }), 'Accept-Encoding': 'identity' },
    responseType: 'arraybuffer',
    readTimeout: 20_000,
    disableRedirects: !url.startsWith(`${server}/`), // one that led to our server would take the member's session along
  } as const
  const { status, data, ...reply } = await ask(question, [signal]).catch(() => {
    throw new TypeError('Connection failed') // as it is for a page that asks itself
  })
  const headers = headersOf(reply.headers)
  const total = Number(headers['content-range']?.split('/')[1])
  return {
    status,
    // What the server says instead of a document is a text, or JSON that was read.
    bytes: status < 400 && typeof data === 'string' ? await decode(data) : new Blob([JSON.stringify(data)]),
    total,
    version: [total, headers.etag, headers['last-modified']].join(),
  }
}

const decode = async (base64: string) => (await fetch(`data:;base64,${base64}`)).blob()

/** A reply that a page makes itself has no address. */
const replyFrom = (url: string, body: BodyInit, init: ResponseInit) =>
  Object.defineProperty(new Response(body, init), 'url', { value: url })
