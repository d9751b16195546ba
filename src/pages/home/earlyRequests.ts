import { askEarly } from '../../app/useLoaded'
import { newestOf } from './sectionItems'
import { sections } from './sections'

/** Asks for the articles that the home page opens with while a slow phone still draws it. */
export function askForHome() {
  const [first] = [sections[0]?.categories ?? []].flat()
  if (first) askEarly('path' in first ? first : newestOf(first))
}
