import { type MouseEvent, useEffect, useRef } from 'react'
import { launchExternalUrl } from '../app/links'
import styles from './Html.module.css'

/** Text that the server holds as HTML. What makes it harmless comes with the first text, not with the app. */
export function Html({ children }: { children: string | null | undefined }) {
  const box = useRef<HTMLDivElement>(null)
  useEffect(() => {
    let outdated = false
    import('./sanitizeHtml').then(({ sanitizeHtml }) => {
      if (!outdated) box.current?.replaceChildren(sanitizeHtml(children ?? ''))
    })
    return () => {
      outdated = true
    }
  }, [children])
  return <div ref={box} className={styles.html} onClick={openLink} />
}

/** Links lead out of the app; it never leaves its own page. */
function openLink(event: MouseEvent) {
  const link = (event.target as Element).closest('a, area')
  if (!link) return
  event.preventDefault()
  const address = link.getAttribute('href')
  if (address && !address.startsWith('#')) launchExternalUrl(address)
}
