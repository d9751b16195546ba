import { apiGet, type Reply } from '../../app/requests'
import { sessionEnd } from '../../app/session'
import { listPath, sections } from './sections'

const asked = new Map<string, Promise<Reply>>()

/** Asks for the articles that the home page opens with while a slow phone still draws it. */
export function askForHome() {
  const [first] = [sections[0]?.categories ?? []].flat()
  if (!first) return
  const path = 'path' in first ? first.path : listPath(first)
  asked.set(path, apiGet(path))
  sessionEnd().addEventListener('abort', () => asked.clear())
}

/** What was asked for early serves once. */
export function ask(path: string): Promise<Reply> {
  const early = asked.get(path)
  asked.delete(path)
  return early ?? apiGet(path)
}
