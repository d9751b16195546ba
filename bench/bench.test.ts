import { gzipSync } from 'node:zlib'
import type { Browser, Locator, Page } from '@playwright/test'
import { type App, test } from '../e2e/test'

const median = (times: number[]) => times.toSorted((one, other) => one - other)[times.length >> 1] ?? Number.NaN

const tell = (what: string, figure: string, aim: string) => console.log(`${what}: ${figure} (aim: ${aim})`)

/** As on a phone that is six times slower than this machine. */
async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 6 })
}

test('start', async ({ browser, origin }) => {
  const login: number[] = []
  const bare: number[] = []
  for (let round = 0; round < 9; round++) {
    bare.push(await timeUntil(browser, `${origin}/bench/bare.html`, '.adm-nav-bar'))
    login.push(await timeUntil(browser, origin, 'input[type=password]'))
  }
  const ratio = median(login) / median(bare)
  tell('Log-in form ready, against a bare page', `${ratio.toFixed(2)} times as long`, '1.3 or less')
})

async function timeUntil(browser: Browser, address: string, selector: string): Promise<number> {
  const context = await browser.newContext()
  const page = await context.newPage()
  await slowDown(page)
  await page.addInitScript(awaited => {
    localStorage.setItem('hasCompletedGuide', 'true')
    localStorage.setItem('consentAgreement', 'true')
    const look = () => {
      if (document.querySelector(awaited)) Object.assign(window, { ready: performance.now() })
      else requestAnimationFrame(look)
    }
    look()
  }, selector)
  await page.goto(address)
  const ready = await page.waitForFunction(() => (window as unknown as { ready?: number }).ready)
  const time = (await ready.jsonValue()) as number
  await context.close()
  return time
}

test('size', async ({ app, page }) => {
  const sizes: Promise<number>[] = []
  page.on('response', response => {
    if (/\.(js|css)$/.test(response.url())) sizes.push(response.body().then(body => gzipSync(body).length))
  })
  await app.start()
  await page.getByLabel('密码').waitFor()
  const total = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
  tell('Loaded before the log-in form, compressed', `${Math.round(total / 1000)} kB`, '130 kB or less')
})

test('records', async ({ page, origin }) => {
  await slowDown(page)
  await page.goto(`${origin}/bench/records.html`)
  const ratio = await page.locator('body', { hasText: /\d/ }).innerText()
  tell('Reading 1,000 members, against JSON.parse', `${ratio.trim()} times as long`, '3 or less')
})

test('pages', async ({ app, page }) => {
  await app.openKit('页面')
  await slowDown(page)
  const times: number[] = []
  for (let number = 2; number < 9; number++) {
    times.push(await timeOfTap(app.button('下一页'), `第${number}页`))
    await app.text(`第${number}页`).waitFor()
    await page.waitForTimeout(600)
  }
  tell('Opening a page', `${Math.round(median(times))} ms`, 'under 150 ms')
})

test('long list', async ({ app, page, server }) => {
  const list = Array.from({ length: 1000 }, (_, id) => ({
    id: String(id),
    causes: `第${id}次用车`,
    startTime: '2026-01-01',
  }))
  await app.openKit('列表')
  server.fail('/admin/vehicle/apply/page', { status: 200, body: { list } })
  await app.tap('用车申请')
  await app.text('第0次用车').waitFor()
  await slowDown(page)
  const longest = await app.text('第0次用车').evaluate(async row => {
    let scroller = row.parentElement
    while (scroller && scroller.scrollHeight <= scroller.clientHeight) scroller = scroller.parentElement
    const frame = () => new Promise<number>(requestAnimationFrame)
    const frames: number[] = []
    let last = await frame()
    for (let count = 0; count < 200; count++) {
      scroller?.scrollBy(0, 60)
      const now = await frame()
      frames.push(now - last)
      last = now
    }
    return Math.max(...frames)
  })
  tell('Longest frame while a list of 1,000 rows scrolls', `${Math.round(longest)} ms`, 'under 50 ms')
})

test('people', async ({ app, page, server }) => {
  server.populate(10_000)
  await app.openKit('人员、部门与类型')
  await app.button('添加').first().waitFor()
  await page.waitForTimeout(2000)
  await slowDown(page)
  const opening = await timeOfTap(app.button('添加').first(), '确认')
  await page.waitForTimeout(1500)
  const ticks = await timesOfTicks(app)
  tell('Opening the picker over 10,000 people', `${Math.round(opening)} ms`, 'under 500 ms')
  tell('A tick there', `${Math.round(median(ticks))} ms`, 'under 100 ms')
})

async function timesOfTicks(app: App): Promise<number[]> {
  const times: number[] = []
  for (let count = 0; count < 6; count++) {
    const box = app.top.getByRole('checkbox').nth(1)
    times.push(
      await box.evaluate(async element => {
        const before = element.getAttribute('aria-checked')
        const start = performance.now()
        ;(element as HTMLElement).click()
        while (element.getAttribute('aria-checked') === before) await new Promise(requestAnimationFrame)
        return performance.now() - start
      }),
    )
  }
  return times
}

/** From a tap until the text that it brings is there. */
const timeOfTap = (button: Locator, text: string) =>
  button.evaluate(async (element, awaited) => {
    const start = performance.now()
    ;(element as HTMLElement).click()
    const isThere = () => [...document.querySelectorAll('h1, button')].some(one => one.textContent === awaited)
    while (!isThere()) await new Promise(requestAnimationFrame)
    return performance.now() - start
  }, text)
