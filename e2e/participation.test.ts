import { expect, test } from './test'

test('a questionnaire is answered on its page, and the list knows it afterwards', async ({ app }) => {
  await app.signIn()
  await app.tap('功能')
  await app.tap('参政议政')
  await app.tap('问卷列表')
  await app.top.getByRole('tab', { name: '正在调查' }).tap()
  await expect(app.rows.first()).toContainText('参政议政工作满意度调查')
  await app.rows.first().getByRole('button', { name: '填写' }).tap()
  const page = app.top.frameLocator('iframe')
  await page.getByRole('textbox').first().fill('2026 年')
  await page.getByText('满意', { exact: true }).tap()
  await page.getByRole('button', { name: '提交' }).tap()
  await expect(app.rows.first()).toContainText('参政议政工作满意度调查')
  await expect(app.rows.first().getByRole('button', { name: '填写' })).toBeHidden()
})
