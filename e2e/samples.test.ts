import { expect, test } from './test'

test('screens that the server has no records for show what they will hold', async ({ app, page }) => {
  await app.signIn('office')
  await app.tap('功能')
  for (const [screen, title, count] of [
    ['EvaluationMethodManageListPage', '共有4个办法', 4],
    ['EvaluationIndicatorDoneListPage', '共有4个已办', 4],
    ['DocumentTemplateListPage', '共有3个模板', 3],
    ['GiftManagementSamplePage', '共有4个礼品', 4],
    ['PointsRankingSamplePage', '你当前10名', 10],
  ] as const) {
    await page.goto(`/#${screen}`)
    await expect(app.text(title)).toBeVisible()
    await app.top.getByRole('searchbox').fill('办法')
    await app.tap('搜索')
    await expect(app.rows).toHaveCount(count)
  }
})
