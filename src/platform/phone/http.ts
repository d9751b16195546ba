import { CapacitorHttp, type HttpOptions, type HttpResponse } from '@capacitor/core'
import type { HttpReply, HttpRequest } from '../interface'
import { beginExchange } from './cookies'
import { ServerPages } from './serverPages'

/** For how many milliseconds nothing may arrive. Without a limit the phone waits for ever. */
const patience = { usual: 20_000, longest: 300_000 }

/** The phone itself asks the server, which needn't know the app's page. */
export async function send({
  method,
  url,
  headers,
  body,
  signals = [],
  silence = patience.longest,
}: HttpRequest): Promise<HttpReply> {
  // The jar adds its own cookies; with another the server would see two sessions.
  const { Cookie, ...sent } = headers
  const request = {
    method,
    url,
    headers: sent,
    readTimeout: silence,
    ...(body instanceof FormData ? await formBody(body, sent) : { data: body }),
  }
  const reply = await ask(request, signals)
  const { cookies } = await ServerPages.readCookies({ url })
  return {
    status: reply.status,
    headers: withCookies(headersOf(reply.headers), cookies),
    // JSON arrives read, whatever was asked for.
    text: typeof reply.data === 'string' ? reply.data : JSON.stringify(reply.data),
  }
}

export const ask = (request: HttpOptions, signals: AbortSignal[]): Promise<HttpResponse> =>
  untilAborted(signals, async () => {
    const keepCookies = beginExchange()
    const limits = { connectTimeout: patience.usual, readTimeout: patience.usual }
    const reply = await CapacitorHttp.request({ ...limits, ...request }).catch(tellUnreachable)
    keepCookies(reply.url, headersOf(reply.headers)['set-cookie'])
    return reply
  })

/** The phone can't give a request up, but nobody needs to wait for its end. */
async function untilAborted<Value>(signals: AbortSignal[], act: () => Promise<Value>): Promise<Value> {
  for (const signal of signals) signal.throwIfAborted()
  const over = new AbortController() // a session outlives thousands of requests
  const aborted = new Promise<never>((_, reject) => {
    for (const signal of signals) signal.addEventListener('abort', () => reject(signal.reason), { signal: over.signal })
  })
  return Promise.race([act(), aborted]).finally(() => over.abort())
}

function tellUnreachable(): never {
  throw new Error(navigator.onLine ? 'No route to host' : 'Connection failed')
}

async function formBody(form: FormData, headers: Record<string, string>) {
  const data = await Promise.all([...form].map(([key, value]) => partOf(key, value)))
  return { data, dataType: 'formData' as const, headers: { ...headers, 'Content-Type': 'multipart/form-data' } }
}

async function partOf(key: string, value: FormDataEntryValue) {
  if (typeof value === 'string') return { key, value, type: 'string' }
  return { key, value: await base64(value), type: 'base64File', contentType: value.type, fileName: asBytes(value.name) }
}

/** The phone writes each character of a file's name as one byte. */
const asBytes = (name: string) => String.fromCharCode(...new TextEncoder().encode(name.replaceAll('"', '%22')))

const base64 = (file: File) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '')
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })

/** Names come as the server wrote them, and several values of one joined by ", ". */
export const headersOf = (headers: Record<string, string>): Record<string, string> =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value.replaceAll(', ', ',')]))

/** The jar's cookies follow the reply's, since pages of the server may have renewed the session meanwhile. */
function withCookies(headers: Record<string, string>, jar: string): Record<string, string> {
  const cookies = [headers['set-cookie'], jar.replaceAll('; ', ',')].filter(Boolean).join()
  return cookies ? { ...headers, 'set-cookie': cookies } : headers
}
