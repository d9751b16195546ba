import { menu } from '../server/data/menu'
import type { Row } from '../server/world'
import { expect, test } from './test'

const functionsOf = (group: Row): Row[] => (group.subs as Row[]).flatMap(section => section.subs as Row[])

for (const group of menu('', true).filter(each => functionsOf(each).length > 0))
  test(`every function of ${group.title} opens, and finds what it asks for`, async ({ app, page }) => {
    test.slow()
    const faults: string[] = []
    page.on('response', reply => reply.status() >= 400 && faults.push(`${reply.status()} ${reply.url()}`))
    page.on('console', message => message.type() === 'error' && faults.push(message.text()))
    page.on('pageerror', error => faults.push(error.message))
    await app.signIn('office')
    await app.tap('功能')
    await app.tap(String(group.title))
    await expect(app.top.getByRole('button', { name: String(group.title) })).toHaveAttribute('aria-current', 'true')
    expect(await page.evaluate(openEach)).toEqual(functionsOf(group).map(({ title }) => title))
    expect(faults).toEqual([])
  })

/** Runs within the page: a step from outside takes longer than most screens. */
async function openEach() {
  let waiting = 0
  const send = XMLHttpRequest.prototype.send
  XMLHttpRequest.prototype.send = function (body) {
    waiting++
    this.addEventListener('loadend', () => waiting--)
    send.call(this, body)
  }
  const until = async (isSo: () => boolean) => {
    do await new Promise(resolve => setTimeout(resolve))
    while (!isSo())
  }
  const layers = () => document.querySelectorAll('[data-layer]').length
  const entries = [...document.querySelectorAll<HTMLElement>('main section button')].filter(each => each.offsetParent)
  for (const entry of entries) {
    entry.click()
    await until(() => layers() > 1)
    await until(() => waiting === 0)
    history.back()
    await until(() => layers() === 1)
  }
  return entries.map(entry => entry.textContent)
}
