import { type App, expect, test } from './test'

const formula = '<math><mi>x</mi><mo>=</mo><mn>1</mn></math>'
const drawing = '<svg viewBox="0 0 9 9"><circle r="4"></circle></svg>'
const table = '<table><tbody><tr><td>1</td></tr></tbody></table>'

/** What the server holds, and what becomes of it; the same where nothing is said. */
const texts: [sent: string, shown?: string][] = [
  [`<p>正文<b>粗体</b></p>${drawing}${formula}`],
  ['<p onclick="hacked = 1">正文</p><script>hacked = 1</script>', '<p>正文</p>'],
  ['<img src="data:," onerror="hacked = 1">', '<img src="data:,">'],
  ['<style>* { display: none }</style><form action="https://example.com"><p>正文</p></form>', '<p>正文</p>'],
  ['<iframe src="https://example.com"></iframe><p>正文</p>', '<p>正文</p>'],
  ['<math><semantics><mi>x</mi><annotation>\\x</annotation></semantics></math>', '<math><mi>x</mi></math>'],
  ['<img src="/static/admin/picture/1.png">', '<img src="{origin}/static/admin/picture/1.png">'],
  [
    '<video src="static/a.mp4" poster="/a.png" autoplay></video>',
    '<video src="{origin}/static/a.mp4" poster="{origin}/a.png"></video>',
  ],
  // What is loaded without being asked for must not act for the reader.
  ...[
    'src="/qzapp/admin/meeting/answer?id=1"',
    'src="{origin}//%71zapp/admin/meeting/answer"',
    'src="/static/..;/qzapp/admin/meeting/answer"',
  ].map((address): [string, string] => [`<img ${address}>`, '<img>']),
  [
    '<p style="color: red; background: url(/qzapp/answer); --a: url(/qzapp/answer)">正文</p>',
    '<p style="color: red; background-position: initial; background-size: initial; background-repeat: initial; background-attachment: initial; background-origin: initial; background-clip: initial; background-color: initial;">正文</p>',
  ],
  ['<p style="background: url(https://example.com/a.png)">正文</p>'],
  [
    '<svg><image href="/qzapp/answer"></image><path fill="url(#blue)" mask="url(/qzapp/answer)"></path></svg>',
    '<svg><image></image><path fill="url(#blue)"></path></svg>',
  ],
  ['<math><mi href="https://example.com/">x</mi></math>', '<math><mi>x</mi></math>'],
  ['<p popover="auto">正文</p>', '<p>正文</p>'],
  [
    '<a href="/static/a.pdf">附件</a><a href="#end">末尾</a>',
    '<a href="{origin}/static/a.pdf">附件</a><a href="#end">末尾</a>',
  ],
  ['<a href="https://example.com/">链接</a><a href="tel:110">电话</a>'],
  ['<a href="//example.com/a">链接</a>', '<a href="http://example.com/a">链接</a>'],
  ['<a href="javascript:hacked = 1">链接</a>', '<a>链接</a>'],
  [`<div>${table}</div>`, `<div><div style="overflow-x: auto;">${table}</div></div>`],
]

const textOf = (app: App) => app.top.locator('article > div > div')

async function openTexts(app: App) {
  await app.openKit('卡片与详情')
  await app.tap('正文')
  await expect(app.top.getByLabel('HTML')).not.toHaveValue('') // it would come over what is typed
}

test('text from the server is shown without what could act', async ({ app, page, origin }) => {
  await openTexts(app)
  for (const [sent, shown = sent] of texts) {
    await app.fill('HTML', sent.replaceAll('{origin}', origin))
    await expect.poll(() => textOf(app).innerHTML(), sent).toBe(shown.replaceAll('{origin}', origin))
  }
  expect(await page.evaluate(() => 'hacked' in window)).toBe(false)
})

test('wide pictures shrink, wide tables scroll, and links leave the app and the API alone', async ({
  app,
  page,
  server,
}) => {
  await openTexts(app)
  const cell = '<td style="min-width: 300px">单元格</td>'
  await app.fill(
    'HTML',
    `<a href="/privacy.html">隐私政策</a> <a href="/qzapp/admin/meeting/join?id=1">确认参会</a><table><tr>${cell.repeat(5)}</tr></table>
    <img src="/static/admin/picture/1.png" style="width: 900px; height: 600px">`,
  )
  const text = textOf(app)
  const picture = text.locator('img')
  await expect
    .poll(() => picture.evaluate(({ clientWidth, clientHeight }) => clientWidth / clientHeight))
    .toBeCloseTo(1.6, 1)
  expect(await text.evaluate(box => box.scrollWidth - box.clientWidth)).toBe(0)
  expect(await text.locator('div').evaluate(box => box.scrollWidth)).toBeGreaterThan(1500)

  const opened = page.waitForEvent('popup')
  await app.tap(text.getByText('确认参会'))
  await app.tap(text.getByText('隐私政策'))
  expect((await opened).url()).toContain('/privacy.html')
  expect(server.calls('/admin/meeting/join')).toHaveLength(0)
  await expect(text).toBeVisible()
})

test('links in a text lead to its places, also from a drawing, and its names stay its own', async ({
  app,
  page,
  origin,
}) => {
  await openTexts(app)
  await app.fill(
    'HTML',
    `<a href="#navigation">末尾</a><svg><a xlink:href="${origin.slice(5)}/privacy.html"><text y="20">图中链接</text></a></svg>
    <div style="height: 2000px"></div><p id="navigation">最后一段</p>`,
  )
  await app.tap(textOf(app).getByText('末尾'))
  await expect(textOf(app).getByText('最后一段')).toBeInViewport()
  expect(await page.evaluate(() => document.getElementById('navigation'))).toBeNull()

  await textOf(app).getByText('图中链接').scrollIntoViewIfNeeded()
  const opened = page.waitForEvent('popup')
  await app.tap(textOf(app).getByText('图中链接'))
  expect((await opened).url()).toContain('/privacy.html')
})

test('a link in a record opens as it was typed, without its https://', async ({ app, context, page, server }) => {
  await context.route('https://www.example.com/news', route => route.fulfill({ contentType: 'text/html' }))
  await app.signIn('office')
  await app.openScreen('MemberDemeanourLookListPage?menuPath=/admin/show/mien/inbox')
  server.fail('/admin/publicity/elegant/demeanour', {
    status: 200,
    body: { title: '媒体报道', url: 'www.example.com/news' },
  })
  await app.tap(app.rows.first())
  const opened = page.waitForEvent('popup')
  await app.tap('www.example.com/news')
  expect((await opened).url()).toBe('https://www.example.com/news')
})
