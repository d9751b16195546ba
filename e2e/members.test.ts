import { expect, test } from './test'

test("the office changes a member's company and switches the account off", async ({ app, server }) => {
  await app.signIn('office')
  await app.tap('功能')
  await app.tap('组织建设')
  await app.tap('注册审核')
  await app.top.getByPlaceholder('请输入姓名').fill('陈志远')
  await app.tap('搜索')
  await expect(app.rows).toHaveCount(1)
  await app.tap('编辑')
  await app.tap('企业信息')
  await app.fill('公司名称', '半途而废')
  await app.back()
  await app.tap('确定')
  await expect(app.field('企业信息')).toContainText('云帆科技有限公司')
  await app.tap('企业信息')
  await app.fill('公司名称', '云帆智能')
  await app.tap('保存')
  await app.fill('从事专业', '人工智能')
  server.fail('/admin/qz/user', { body: { statusCode: 500, message: '系统繁忙，请稍后再试' } })
  await app.tap('保存')
  await expect(app.toast('系统繁忙，请稍后再试')).toBeVisible()
  await app.tap('保存')
  await app.tap('陈志远')
  await expect(app.field('公司名称')).toContainText('云帆智能')
  await expect(app.field('公司地址')).toContainText('浙江省杭州市滨江区江南大道 588 号')
  await expect(app.field('从事专业')).toContainText('人工智能')
  await app.back()

  await app.tap('启用')
  await app.tap('确定')
  await app.tap('禁用')
  await expect(app.text('您确定要启用该用户吗？')).toBeVisible()
  await app.tap('取消')
  await app.back()
  await app.signOut()
  await app.enter('company')
  await expect(app.text('账号已停用，请联系管理员')).toBeVisible()
})

test('an award names a member of the organisation, is published and exported', async ({ app, page, server }) => {
  await app.signIn('office')
  await app.tap('功能')
  await app.tap('组织建设')
  await app.tap('获奖管理')
  await app.tap('新增')
  await expect(app.top.getByLabel('工作单位')).toBeDisabled()
  await app.fill('获奖人', '方小满')
  await expect(app.top.getByLabel('工作单位')).toBeEnabled()
  await app.tap('保存')
  await app.tap('编辑')
  await app.tap('获奖Drux员')
  await app.tap('办公室')
  await app.tap('周敏')
  await app.tap('确认')
  await expect(app.top.getByLabel('获奖人')).toHaveValue('周敏')
  await expect(app.top.getByLabel('获奖人')).toBeDisabled()
  await expect(app.field('所属组织')).toContainText('办公室')
  await app.fill('奖项名称', '创新创业奖')
  await app.pick('奖项级别', '确认')
  await app.tap('发布')
  await expect(app.rows.filter({ hasText: '创新创业奖' })).toContainText('已提交')
  expect(server.last('/admin/qz/user/award')?.body).toMatchObject({
    awardUserId: 'u3',
    awardUser: { id: 'u3' },
    awardUserUnitName: '省委会机关',
    status: 1,
  })

  await app.back()
  await app.tap('全部获奖')
  await app.top.getByPlaceholder('请输入关键词').fill('创新')
  await app.tap('搜索')
  await app.tap('发布')
  await expect(app.text('已发布')).toBeVisible()
  const table = page.context().waitForEvent('request', request => request.url().includes('/static/admin/export/'))
  await app.tap('导出')
  await table
  expect(server.last('/admin/qz/user/award/export')?.query).toMatchObject({
    columnCode: 'Pc_Award_List',
    awardName: '创新',
  })
})
