import type { Page } from '@playwright/test'
import { expect, test } from './test'

const items = (page: Page) => page.getByRole('button').filter({ has: page.locator('time') })

test('staying with an article earns points, once; leaving early earns none', async ({ app, page, server }) => {
  await page.clock.install()
  await app.signIn()
  const claims = () => server.calls('/admin/shop/point/claim')
  const read = async (seconds: number) => {
    await app.tap(items(page).first())
    await expect(app.text('主要情况')).toBeVisible()
    await page.clock.runFor(seconds * 1000)
  }
  const leave = async () => {
    await app.back()
    await expect(page.getByText('主要情况')).toBeHidden()
  }
  await read(14)
  await leave()
  await page.clock.runFor(20_000)
  expect(claims()).toHaveLength(0)

  server.fail('/admin/shop/point/claim', { status: 500, body: { statusCode: 500, message: '系统繁忙' } })
  await read(15)
  await expect(app.toast('系统繁忙')).toBeVisible()
  await page.clock.runFor(15_000)
  await expect(app.toast('已获取积分')).toBeVisible()
  const referId = server.last('/admin/qz/cooperate/data')?.query.id
  expect(claims().map(({ query }) => query)).toMatchObject(Array(2).fill({ ruleCode: 'ReadPassage', referId }))

  await page.clock.runFor(40_000)
  await leave()
  await read(40)
  expect(claims()).toHaveLength(2)
})

test('quick changes of the category end on the newest, by tapping and by swiping', async ({ app, page, server }) => {
  await app.signIn()
  await app.tap(page.getByRole('tab', { name: '参政议政' }).first())
  server.delay('/admin/invite/manuscript/dtl/web/page', 500)
  const lateReply = app.lateReply(/manuscript.dtl.web.page/)
  await app.tap('直通车')
  await app.tap('社情民意')
  await expect(page.getByRole('heading')).toHaveText('社情民意')
  await lateReply
  await expect(page.getByRole('heading')).toHaveText('社情民意')
  await app.pushAside(page.getByRole('heading'))
  await expect(page.getByRole('heading')).toHaveText(['论坛讨论'])
  await expect(page.getByRole('tab', { selected: true })).toHaveText(['参政议政', '论坛讨论'])
  expect(server.last('/admin/invite/manuscript/dtl/web/page')?.query).toMatchObject({ manuscriptType: '16705' })
})

test('what could not be loaded comes with a tap', async ({ app, page, server }) => {
  const refusal = { body: { statusCode: 500, message: '系统繁忙' } }
  server.fail('/admin/qz/cooperate/data/web/page', refusal)
  server.fail('/admin/qz/cooperate/data', refusal)
  await app.signIn()
  await app.tap('加载失败，点击重试')
  await app.tap(items(page).first())
  await app.tap('加载失败，点击重试')
  await expect(app.text('主要情况')).toBeVisible()
})

test('odd entries take nothing else with them', async ({ app, server }) => {
  const odd = { id: '2', title: { text: '标题' } }
  const list = [null, odd, { id: '3', title: '日期有误', crTime: [2024, 5, 6] }, { id: '4', title: '正常条目' }]
  server.fail('/admin/qz/cooperate/data/web/page', { status: 200, body: { list } })
  const messages = [null, { id: '1', message: odd }, { id: '2', message: { title: '正常消息' } }]
  server.fail('/admin/message/page', { status: 200, body: { list: messages, count: 3 } })
  server.fail('/admin/vehicle/apply/todo', { status: 200, body: { list: [{ id: '1', refer: null }], count: 1 } })
  server.fail('/admin/user', { status: 200, body: { id: '1', realname: odd, roles: [null] } }, 2)
  await app.signIn('office')
  server.fail('/admin/qz/cooperate/data', { status: 200, body: { content: '没有编号的正文' } })
  await app.tap('正常条目')
  await expect(app.text('没有编号的正文')).toBeVisible()
  await app.back()
  await app.tap('消息')
  await expect(app.text('正常消息')).toBeVisible()
  await expect(app.rows).toHaveCount(1)
  await app.tap('待办')
  await app.tap(app.text('用车申请待审批').first())
  await expect(app.text('我是有底线的')).toBeVisible()
  await expect(app.rows).toHaveCount(0) // a task without its record
  await app.back()
  await app.signOut()
  await expect(app.top.getByLabel('密码')).toBeVisible()
})

test('an article that is a link opens as its author has typed it', async ({ app, context, page, server }) => {
  await context.route('https://www.example.com/news', route => route.fulfill({ contentType: 'text/html' }))
  const link = { id: '1', title: '媒体报道', url: 'www.example.com/news' }
  server.fail('/admin/qz/cooperate/data/web/page', { status: 200, body: { list: [link] } })
  await app.signIn()
  await app.tap('媒体报道')
  await expect.poll(() => page.frames().map(frame => frame.url())).toContain('https://www.example.com/news')
})

test('a line of work whose sections have all gone shows what it has besides', async ({ app, page, server }) => {
  const noSections = { ReleaseDisplaySection: null, MechanismType: null }
  server.fail('/admin/dictionary/selectDictListMapByTypeCodes', { status: 200, body: noSections }, 9)
  await app.signIn()
  await app.tap(page.getByRole('tab', { name: '思想宣传', exact: true }).first())
  await expect(app.text('传统教育基地')).toBeVisible()
})

const firstItems = [
  { line: '党Drux合作', title: '参政议政', record: '/admin/qz/cooperate/data' },
  { line: '参政议政', title: '调研工作', record: '/admin/achievement' },
  { line: '组织建设', title: '省级组织换届', record: '/admin/publicity/content' },
  { line: '社会服务', title: 'Xandrevo', record: '/admin/publicity/content/special' },
  { line: '思想宣传', title: '理论学习', record: '/admin/publicity/content' },
  { line: '机关建设', title: '制度建设', record: '/admin/publicity/content' },
  { line: '成果展示', title: '出版专著', record: '/admin/publicity/content' },
  { line: '省委会专门工作机构', title: '成果详情', record: '/admin/publicity/content/special' },
]

test('every business line opens what it lists', async ({ app, page, server }) => {
  await app.signIn()
  for (const { line, title, record } of firstItems) {
    await app.tap(page.getByRole('tab', { name: line, exact: true }).first())
    const asked = server.calls(record).length
    await app.tap(items(page).first())
    await expect(app.top.getByRole('heading', { level: 1 })).toHaveText(title)
    await expect.poll(() => server.calls(record).length, line).toBe(asked + 1)
    await app.back()
    await expect(page.getByRole('tab', { name: line, exact: true }).first()).toBeInViewport()
  }
})
