import { expect, test } from './test'

test('a document is written, countersigned by a department, signed and exported', async ({ app, page, server }) => {
  test.slow()
  const subject = '关于召开年度总结会议的通知'
  const complete = '/admin/qz/document/send/task/complete'
  const approve = () => app.tap(app.row(subject).getByRole('button', { name: '审核' }))

  await test.step('the office writes it', async () => {
    await app.signIn('office')
    await app.openFunction('发文管理')
    await app.top.getByRole('searchbox').fill('年度总结会议')
    await app.tap('搜索')
    await expect(app.text('暂无数据')).toBeVisible()
    await app.tap('新增')
    const paper = app.top.frameLocator('iframe')
    await paper.getByLabel('公文标题').fill(subject)
    await paper.getByLabel('发文日期').fill('2030-01-15')
    await paper.getByLabel('正文').fill('会议定于下周一上午九时召开。')
    await paper.getByText('提交核稿').tap()
    await expect(app.rows.first()).toContainText(`${subject}待审核`)
    await app.back()
  })

  await test.step('the office reads it and asks a department to countersign', async () => {
    await app.openTodo(subject)
    await approve()
    await app.tap('查看公文')
    await expect(app.top.locator('canvas').first()).toBeVisible({ timeout: 20_000 })
    await app.back()
    await app.tap('提交')
    await expect(app.toast('审核结果不能为空')).toBeVisible()
    await expect(app.button('通过')).toBeHidden() // others have the last word
    await app.tap('上报审核')
    await app.fill('审核意见', '请组织部会签')
    await app.pick('会签人', '确认')
    await app.pick('处室会签', '组织部', '确认')
    await app.tap('设置')
    server.fail(complete, 'disconnect')
    await app.tap('提交')
    await expect(app.toast(/内容可能已经提交/)).toBeVisible()
    await app.tapTwice(app.button('提交'))
    await app.tapTwice(app.button('确定'))
    await expect(app.text('发文待办')).toBeVisible()
    expect(server.calls(complete)).toHaveLength(2)
    expect(server.last(complete)?.body).toEqual({
      auditStatus: 'next',
      auditRemark: '请组织部会签',
      nextTaskDefinitionKey: 'countersign',
      joinViews: [{ deptId: expect.any(String), deptName: '组织部', all: expect.objectContaining({ name: '组织部' }) }],
      officeSign: expect.stringContaining('signature'),
    })
    await app.back()
    await app.signOut()
  })

  await test.step('the department reads what the office said, and countersigns', async () => {
    await app.enter('organisation')
    await app.openTodo(subject)
    await approve()
    await expect(app.field('审核意见')).toBeVisible()
    await expect(app.field('审核结果')).toBeHidden()
    await page.route('**/signature/*', route => route.abort())
    await app.tap('签批记录')
    await expect(app.text('请组织部会签')).toBeVisible()
    await expect(app.text('加载失败，点击重试')).toBeVisible()
    await page.unroute('**/signature/*')
    await app.tap('加载失败，点击重试')
    await expect(app.top.getByAltText('手写签名')).toHaveCount(1)
    await app.tap('公文签批')
    await app.tap('设置')
    await app.tap('提交')
    await expect(app.text('发文待办')).toBeVisible()
  })

  await test.step('its last reader signs it', async () => {
    await approve()
    await app.tap('通过')
    await app.tap('设置')
    await app.tap('提交')
    await expect(app.text('发文待办')).toBeVisible()
    await expect(app.row(subject)).toHaveCount(0)
  })

  await test.step('it has a number, its files and all signatures', async () => {
    await page.goto('/#SendDocumentListPage?path=all/page')
    await expect(app.rows.first()).toContainText(/发文字号：Drux澄发﹝\d+﹞\d+号/)
    for (const [form, file] of [
      ['发文稿笺', '/export/'],
      ['发文处理签', '/export/'],
      ['公文', '/pdf/document/'],
    ] as const) {
      const address = new RegExp(`/static(/admin)?${file}`)
      const opened = page.context().waitForEvent('request', request => address.test(request.url()))
      await app.tap(app.rows.first().getByRole('button', { name: '导出' }))
      await app.tap(form)
      await opened
    }
    expect(server.calls('/admin/qz/document/send/export/word').map(({ query }) => query.type)).toEqual(['1', '2'])
    await app.tap(subject)
    await expect(app.top.getByAltText('手写签名')).toHaveCount(3)
    await expect(app.text(/正在进行/)).toBeHidden()
  })
})

test('a received document is registered, passed on to departments, and read with what came with it', async ({
  app,
  server,
}) => {
  test.slow()
  const title = '关于联合开展调研的函'

  await test.step('the office registers it', async () => {
    await app.signIn('office')
    await app.openFunction('来文管理')
    await app.tap('新增')
    await app.fill('来文标题', title)
    await app.fill('来文机关', '省发展改革委')
    await app.pick('来文密级', '确认')
    await app.pick('来文日期', '确认')
    await app.upload(app.field('来文文件').getByRole('button').first(), '调研函.PNG')
    server.fail('/admin/qz/document/receive', { body: { statusCode: 500, message: '系统繁忙，请稍后再试' } })
    await app.tap('发布')
    await expect(app.toast('系统繁忙，请稍后再试')).toBeVisible()
    await app.tap('发布')
    await expect(app.rows.first()).toContainText(title)
    await app.back()
  })

  await test.step('its first reader names the departments', async () => {
    await app.tap('来文待办')
    await app.tap(app.rows.first().getByRole('button', { name: '审核' }))
    await expect(app.field('来文密级')).toContainText('普通')
    await app.tap('查看来文')
    await expect(app.text('查看公文')).toBeVisible()
    await app.back()
    await app.pick('指定处室', '组织部', '宣传部', '确认')
    await app.fill('拟办意见', '请两部门共同研究')
    await app.tap('提交')
    await expect(app.text('来文待办')).toBeVisible()
  })

  await test.step('it tells where it is, and shows the letter', async () => {
    server.fail('/admin/qz/document/receive/task', 'disconnect')
    await app.tap(title)
    await app.tap('加载失败，点击重试')
    await expect(app.top.getByAltText('图片')).toBeVisible()
    await app.tap('签批记录')
    await expect(app.text('领导批示正在进行')).toBeVisible()
    await expect(app.text('组织部、宣传部')).toBeVisible()
  })
})

test('only a draft can be deleted, and only what was decided exported', async ({ app, server }) => {
  const list = [0, 1, 2].map(status => ({ id: `${status}`, subject: `公文 ${status}`, status, category: 1 }))
  const reply = { status: 200, body: { list, count: '3' } }
  await app.signIn('office')
  server.fail('/admin/qz/document/send/page', reply)
  await app.openScreen('SendDocumentManagePage')
  await expect(app.rows).toHaveCount(3)
  await expect(app.button('删除')).toHaveCount(1)
  server.fail('/admin/qz/document/send/all/page', reply)
  await app.openScreen('SendDocumentListPage?path=all/page')
  await expect(app.rows).toHaveCount(3)
  await expect(app.button('导出')).toHaveCount(1)
})
