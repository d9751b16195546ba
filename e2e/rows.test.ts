import { expect, test } from './test'

test('a row goes only when the server has deleted it', async ({ app, server }) => {
  await app.openKit('卡片与详情')
  const row = app.top.locator('.adm-swipe-action', { hasText: '外出参加学术会议' })
  const deletions = () => server.calls('/admin/leave').filter(call => call.method === 'DELETE').length
  async function remove(answer: '取消' | '确定') {
    await app.pushAside(row)
    await row.getByRole('button', { name: '删除' }).tap()
    await app.tap(answer)
  }

  await remove('取消')
  await expect(app.text('确定要删除吗？')).toBeHidden()
  expect(deletions()).toBe(0)

  server.fail('/admin/leave', { body: { statusCode: 500, message: '该记录正在审批' } })
  await remove('确定')
  await expect(app.toast('该记录正在审批')).toBeVisible()
  await expect(row).toBeVisible()

  await remove('确定')
  await expect(app.toast('删除成功')).toBeVisible()
  await expect(row).toHaveCount(0)
  expect(deletions()).toBe(2)
})
