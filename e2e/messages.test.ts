import { expect, test } from './test'

test('a message that was opened is read, and the bell follows', async ({ app }) => {
  await app.signIn()
  await expect(app.button('未读消息')).toHaveText('10')
  await app.tap('未读消息')
  await app.tap('您的用车申请已通过')
  await expect(app.text('省委会办公室')).toBeVisible()
  await app.back()
  await expect(app.text('您提交的稿件已被采用')).toBeVisible()
  await expect(app.text('您的用车申请已通过')).toBeHidden()

  await app.tap('通知')
  await expect(app.text('关于召开全省组织工作会议的通知')).toBeInViewport()
  await app.back()
  await expect(app.button('未读消息')).toHaveText('9')
})

test('each tab keeps its place and goes on with its own next page', async ({ app, page, server }) => {
  const asked = (type: string) =>
    server.calls('/admin/message/page').flatMap(({ query }) => (query.type === type ? Number(query.offset) : []))
  await app.signIn()
  await app.tap('消息')
  const tab = (name: string) => page.getByRole('tab', { name })
  const notice = app.text('请填写活动满意度问卷').nth(1)
  await notice.scrollIntoViewIfNeeded()
  await expect.poll(() => asked('Notice')).toEqual([0, 10])

  await tab('消息').tap()
  await expect(notice).not.toBeInViewport()
  await app.text('您有一条积分到账').last().scrollIntoViewIfNeeded()
  await expect.poll(() => asked('Message')).toEqual([0, 10])
  await tab('通知').tap()
  await expect(notice).toBeInViewport()
  expect(asked('Notice')).toEqual([0, 10])
})

test('a to-do leads to its approval and is gone afterwards', async ({ app }) => {
  await app.signIn('office')
  await app.tap('消息')
  await app.tap('待办')
  const todos = app.text('用车申请待审批')
  await expect(todos.first()).toBeInViewport()
  const count = await todos.count()
  await todos.first().tap()
  await app.tap('审核')
  await app.tap('同意')
  await app.tap('设置')
  await app.tap('提交')
  await expect(app.text('用车待办')).toBeVisible()
  await app.back()
  await expect(todos).toHaveCount(count - 1)
})
