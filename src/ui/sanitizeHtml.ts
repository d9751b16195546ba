import sanitizer from 'dompurify'
import { serverBaseUrl } from '../app/server'

/** Tables, pictures, SVG and formulas stay; whatever could act, or change the app around the text, goes. */
export function sanitizeHtml(html: string): DocumentFragment {
  const text = sanitizer.sanitize(html, {
    RETURN_DOM_FRAGMENT: true,
    FORBID_TAGS: ['style', 'form'],
    FORBID_ATTR: ['srcset'],
    ADD_FORBID_CONTENTS: ['annotation'], // a formula once more, in the words of another program
  })
  if (!text) return new DocumentFragment()
  for (const name of ['href', 'src', 'poster'])
    for (const element of text.querySelectorAll(`[${name}]`))
      element.setAttribute(name, completeAddress(element.getAttribute(name) ?? ''))
  for (const picture of text.querySelectorAll('img, video')) keepProportions(picture as HTMLElement)
  for (const table of text.querySelectorAll('table')) letScroll(table)
  return text
}

/** The server writes its own addresses without its name. */
function completeAddress(address: string): string {
  const complete = /^($|#|\/\/|[a-z][\w+.-]*:)/i.test(address)
  return complete ? address : `${serverBaseUrl}/${address.replace(/^\//, '')}`
}

/** A picture may have to be narrower than the text says. */
function keepProportions({ style }: HTMLElement) {
  if (style.width) style.height = 'auto'
}

/** A table wider than the page moves by itself, not with the text around it. */
function letScroll(table: HTMLTableElement) {
  if (table.parentElement?.closest('table')) return
  const scroller = document.createElement('div')
  scroller.style.overflowX = 'auto'
  table.replaceWith(scroller)
  scroller.append(table)
}
