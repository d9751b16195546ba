import { type MouseEvent, useEffect, useRef } from 'react'
import { launchExternalUrl } from '../app/links'
import styles from './Html.module.css'
import textStyles from './htmlText.css?inline'
import { sanitizeHtml } from './sanitizeHtml'

/** Text that the server holds as HTML. It stands in a tree of its own, where its names and classes mean nothing to the app. */
export function Html({ children }: { children: string | null | undefined }) {
  const box = useRef<HTMLDivElement>(null)
  useEffect(() => fill(box.current as HTMLDivElement, sanitizeHtml(children ?? '')), [children])
  return <div ref={box} className={styles.html} onClick={followLink} />
}

function fill(box: HTMLDivElement, content: DocumentFragment) {
  const style = document.createElement('style')
  style.textContent = textStyles
  const text = document.createElement('div')
  text.append(content)
  const root = box.shadowRoot ?? box.attachShadow({ mode: 'open' })
  root.replaceChildren(style, text)
}

/** Links lead to a place in the same text, or out of the app; it never leaves its own page. */
function followLink({ currentTarget, nativeEvent }: MouseEvent) {
  const link = nativeEvent.composedPath().find(node => node instanceof Element && node.matches('a, area')) as Element
  if (!link) return
  nativeEvent.preventDefault()
  const address = link.getAttribute('href') ?? link.getAttribute('xlink:href')
  if (!address) return
  if (!address.startsWith('#')) return launchExternalUrl(address)
  const places = [...(currentTarget.shadowRoot?.querySelectorAll('[id], [name]') ?? [])]
  places.find(place => isCalled(address, place.id) || isCalled(address, place.getAttribute('name')))?.scrollIntoView()
}

const isCalled = (address: string, name: string | null) =>
  !!name && [name, encodeURIComponent(name)].includes(address.slice(1))
