import { ComposingKeyboard } from './keyboard'
import { expect, test } from './test'

test('Enter is meant though the keyboard still composes the last word, unless it ends that word', async ({
  app,
  page,
  server,
}) => {
  const keyboard = await ComposingKeyboard.connect(page)
  await app.start()
  await keyboard.compose(app.top.getByLabel('账号'), 'member')
  await keyboard.enter({ endsWord: true })
  await expect(app.top.getByLabel('账号')).toBeFocused()
  await keyboard.enter()
  await expect(app.top.getByLabel('密码')).toBeFocused()
  await app.enter('member')

  const search = app.top.getByRole('searchbox')
  await keyboard.compose(search, '优秀')
  await keyboard.enter({ endsWord: true })
  await expect(search).toBeFocused()
  await keyboard.enter()
  await expect(app.text(/^共搜索到[1-9]\d*条数据$/)).toBeVisible()
  expect(server.calls('/admin/search').map(({ query }) => query.keyword)).toEqual(['优秀'])

  await app.openScreen('KitPage')
  await app.tap('输入')
  for (const label of ['姓名', '标题', '年度纳税额']) {
    const field = app.top.getByLabel(label, { exact: true })
    await keyboard.compose(field, '7')
    await keyboard.enter({ endsWord: true })
    await expect(field).toBeFocused()
    await keyboard.enter()
    await expect(field).not.toBeFocused()
  }
})
