import { expect, test } from './test'

test('a notice is approved, published and read by whom it is for', async ({ app, page, server }) => {
  test.slow()

  await test.step('the office writes it and says who is to approve it', async () => {
    await app.signIn('office')
    await app.openFunction('通知管理')
    await app.tap('新增')
    await app.fill('标题', '关于开展读书活动的通知')
    await app.pick('接收人员', '主委会成员', '确认')
    await app.tap('是')
    await app.tap('发布')
    await expect(app.field('审核人').locator('..')).toContainText('不能为空')
    await app.pick('审核人', '确认')
    await app.tap('否')
    await expect(app.field('审核人')).toBeHidden()
    await app.tap('是')
    await page.frameLocator('iframe').locator('[contenteditable]').fill('每月共读一本书。')
    server.fail('/admin/notice', { body: { statusCode: 500, message: '系统繁忙，请稍后再试' } })
    await app.tap('发布')
    await expect(app.toast('系统繁忙，请稍后再试')).toBeVisible()
    await app.tap('发布')
    await expect(app.rows.first()).toContainText('关于开展读书活动的通知')
    await expect(app.rows.first()).toContainText('待审核')
    expect(server.last('/admin/notice')?.body).toMatchObject({
      type: '2',
      isAudit: true,
      workFlowInfo: { nextTaskDefinitionKey: 'leader' },
    })
    await app.back()
  })

  await test.step('it is approved', async () => {
    await page.goto('/#NoticeTodoListPage')
    await expect(app.rows.first()).toContainText('提交人：周敏')
    await app.tap('审核')
    await app.tap('同意')
    await app.tap('设置')
    await app.tap('提交')
    await expect(app.heading('通知公告待办')).toBeVisible()
    await expect(app.text('关于开展读书活动的通知')).toBeHidden()
    await app.back()
  })

  await test.step('the office publishes it', async () => {
    await app.tap('通知管理')
    await app.tap(app.rows.first().getByRole('button', { name: '发布' }))
    await expect(app.toast('发布成功！')).toBeVisible()
    await expect(app.rows.first()).toContainText('已发布')
    await app.tap(app.rows.first())
    await expect(app.text('审核记录')).toBeVisible()
    await app.back()
    await app.back()
    await app.signOut()
  })

  await test.step('a member reads it', async () => {
    await app.enter('member')
    await app.openFunction('通知列表')
    await app.tap('关于开展读书活动的通知')
    await expect(app.text('每月共读一本书。')).toBeVisible()
  })
})

test('an impatient double tap publishes one notice, not the next one that moves up', async ({ app, page, server }) => {
  await app.signIn('office')
  await expect(page.getByLabel('密码')).toBeHidden()
  await page.goto('/#CommitteeNoticeManageListPage')
  await app.tap(app.top.getByRole('tab', { name: '已提交' }))
  await expect(app.row('已发布')).toHaveCount(0)
  const waiting = await app.rows.count()
  // The times are given, since a busy machine would come too late with the second tap.
  const tapFirst = (milliseconds: number) =>
    app
      .button('发布')
      .first()
      .evaluate((button, timeStamp) => {
        for (const type of ['pointerdown', 'mousedown', 'click']) {
          const event = new MouseEvent(type, { bubbles: true, detail: 1 })
          button.dispatchEvent(Object.defineProperty(event, 'timeStamp', { value: timeStamp }))
        }
      }, milliseconds)
  await tapFirst(1000)
  await expect(app.rows).toHaveCount(waiting - 1)
  await tapFirst(1200)
  await app.tap(app.top.getByRole('tab', { name: '已发布' }))
  await expect(app.row('已提交')).toHaveCount(0)
  expect(server.calls('/admin/notice/publish')).toHaveLength(1)
})

test('a notice of the committees asks for no approval, which nobody would give', async ({ app, server }) => {
  await app.signIn('office')
  await app.openScreen('CommitteeNoticeManageListPage')
  await app.tap('新增')
  await app.tap('保存')
  await expect.poll(() => server.last('/admin/notice')?.body).toMatchObject({ type: '1', isAudit: false })
})

test('assigned work is unread until it is opened, and the office sees who has', async ({ app, server }) => {
  await app.signIn()
  await app.openScreen('CommitteeWorkAssignmentListPage')
  const first = app.rows.first()
  await expect(first).toContainText('新')
  server.fail('/admin/work/assignment/look', 'disconnect')
  await app.tap(first)
  await expect(app.text('工作部署详情')).toBeVisible()
  await app.back()
  await expect(first).toContainText('待查看')
  await app.tap(first)
  await expect(app.text('工作部署详情')).toBeVisible()
  await app.back()
  await expect(first).toContainText('已查看')
  await app.back()
  await app.signOut()

  await app.enter('office')
  const id = server.last('/admin/work/assignment/look')?.query.workId
  const withoutReaders = { id, title: '工作部署', status: 2 }
  server.fail('/admin/work/assignment/page', { status: 200, body: { list: [withoutReaders] } })
  await app.openFunction('工作部署')
  await app.tap(app.rows.first())
  await expect(app.field('已查看')).toContainText('林晓雯')
})

test('what was published says so, however the reply tells its new status', async ({ app, server }) => {
  await app.signIn('office')
  await app.openScreen('WorkAssignmentManageListPage')
  await expect(app.button('发布').first()).toBeVisible()
  for (const body of [{ status: '2' }, { status: null }]) {
    const waiting = (await app.rows.allTextContents()).findIndex(text => text.includes('待发布'))
    const row = app.rows.nth(waiting)
    server.fail('/admin/work/assignment/publish', { status: 200, body })
    await app.tap(row.getByRole('button', { name: '发布' }))
    await expect(app.toast('发布成功!')).toBeVisible()
    await expect(row.getByRole('button', { name: '下线' })).toBeVisible()
    await expect(app.toast('发布成功!')).toBeHidden()
  }
})

test('an evaluation notice is written, corrected and published', async ({ app, page, server }) => {
  await app.signIn('office')
  await app.openScreen('EvaluationNoticeManageListPage')
  await app.tap('新增')
  await app.fill('通知标题', '年度考评')
  await app.pick('通知年度', '确认')
  await app.pick('考核办法', '确认')
  await expect(app.text(/工作实绩考评表$/)).toBeVisible()
  await app.pick('接收用户', '省委会机关', '确认')
  await expect(app.text('不能为空')).toHaveCount(0) // though the editor has made an empty text of none
  await app.tap('保存')
  await expect(app.rows.first()).toContainText('待提交')
  await app.tap('年度考评')
  await expect(app.field('接收用户')).toContainText('周敏')
  await app.fill('通知标题', '年度工作考评')
  await page.frameLocator('iframe').locator('[contenteditable]').fill('请如实填写。')
  await app.pick('考核办法')
  await app.tap(app.text(/年度组织建设工作考核办法$/))
  server.delay('/admin/evaluation/method', 2000)
  await app.tap('确认')
  await app.tap('提交') // before the chosen method has come
  await expect(app.rows.first()).toContainText('待发布')
  const chosen = { methodId: 'method-2', method: { id: 'method-2' } }
  expect(server.last('/admin/evaluation/notice')?.body).toMatchObject(chosen)
  await app.tap(app.rows.first().getByRole('button', { name: '发布' }))
  await expect(app.toast('发布成功!')).toBeVisible()
  await app.tap('年度工作考评')
  await expect(app.field('考核办法')).toContainText('工作考核办法')
  await expect(app.text('请如实填写。')).toBeVisible()
})
