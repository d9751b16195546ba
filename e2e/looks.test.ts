import { expect, test } from './test'

test('all tabs of a list stand within the screen, and the largest letters push no button out of it', async ({
  app,
  page,
}) => {
  const whole = { ratio: 0.99 }
  await app.signIn('office')
  for (const [group, list, count] of [
    ['组织建设', '风采报送', 7],
    ['综合办公', '创建会议', 6],
  ] as const) {
    await app.openFunction(group, list)
    await expect(app.top.getByRole('tab')).toHaveCount(count)
    await expect(app.top.getByRole('tab').last()).toBeInViewport(whole)
    await app.back()
  }

  await page.addStyleTag({ content: 'html { text-size-adjust: 200% }' }) // as a phone does for its owner
  await app.tap('首页')
  await expect(app.top.getByRole('button', { name: '未读消息' })).toBeInViewport(whole)
  await app.openFunction('综合办公', '创建会议')
  await expect(app.button('筛选条件')).toBeInViewport(whole)
})

test('the two times of a period stand apart', async ({ app }) => {
  await app.signIn('office')
  await app.openFunction('综合办公', '创建会议')
  await expect(app.rows.first()).toContainText(/:\d\d ~ \d{4}-/, { useInnerText: true })
})

test('of the many kinds that an activity may have, none is cut off', async ({ app, server }) => {
  const kinds = Array.from({ length: 12 }, (_, index) => ({ typeId: `${index}`, typeName: `${index + 1}号服务类型` }))
  server.fail('/admin/special/activity/page', {
    status: 200,
    body: { list: [{ id: '7', type: 'SHFW', types: kinds }] },
  })
  await app.signIn()
  await app.openScreen('ActivityApplicationListPage')
  await expect(app.text('12号服务类型')).toBeInViewport({ ratio: 0.99 })
})
