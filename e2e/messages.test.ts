import { expect, test } from './test'

test('a message that was opened is read, and the bell follows', async ({ app }) => {
  await app.signIn()
  const bell = app.top.getByRole('button', { name: '未读消息' })
  const unread = async () => Number(await bell.textContent())
  await expect.poll(unread).toBeGreaterThan(0)
  const count = await unread()
  await app.tap(bell)
  await expect(app.rows.first()).toBeVisible()
  const messages = await app.rows.count()
  await app.tap(app.rows.first())
  await expect(app.text(/^审批意见/)).toBeVisible()
  await app.back()
  await expect(app.rows).toHaveCount(messages - 1)

  await app.tap('通知')
  await expect(app.text('关于召开全省组织工作会议的通知')).toBeInViewport()
  await app.back()
  await expect.poll(unread).toBe(count - 1)
})

test('each tab keeps its place and goes on with its own next page', async ({ app, page, server }) => {
  const asked = (type: string) =>
    server.calls('/admin/message/page').flatMap(({ query }) => (query.type === type ? Number(query.offset) : []))
  await app.signIn()
  await app.tap('消息')
  const tab = (name: string) => page.getByRole('tab', { name })
  const notice = app.rows.nth(9)
  await notice.scrollIntoViewIfNeeded()
  await expect.poll(() => asked('Notice')).toEqual([0, 10])

  await app.tap(tab('消息'))
  await expect(notice).not.toBeInViewport()
  await app
    .text(/^您的.*已通过$/)
    .last()
    .scrollIntoViewIfNeeded()
  await expect.poll(() => asked('Message')).toEqual([0, 10])
  await app.tap(tab('通知'))
  await expect(notice).toBeInViewport()
  expect(asked('Notice')).toEqual([0, 10])
})

test('a to-do leads to its approval and is gone afterwards', async ({ app }) => {
  await app.signIn('office')
  await app.tap('消息')
  await app.tap('待办')
  const todos = app.text('用车申请待审批')
  await todos.first().scrollIntoViewIfNeeded()
  const count = await todos.count()
  await app.tap(todos.first())
  await app.tap('审核')
  await app.tap('同意')
  await app.tap('设置')
  await app.tap('提交')
  await expect(app.text('用车待办')).toBeVisible()
  await app.back()
  await expect(todos).toHaveCount(count - 1)
})

test('a to-do waits for who is signed in, since its list may be another for members', async ({ app, server }) => {
  server.fail('/admin/user', 'disconnect')
  await app.signIn()
  await app.openTodo('获奖信息待完善')
  await expect(app.heading('获奖管理')).toBeVisible()
})
