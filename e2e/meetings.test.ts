import { type App, expect, test } from './test'

const busy = { body: { statusCode: 500, message: '会议系统繁忙，请稍后再试' } }

test('a meeting is called, one member comes and another is excused', async ({ app, server }) => {
  test.slow()

  await test.step('the office writes the invitation, in the end by hand', async () => {
    await app.signIn('office')
    await app.openFunction('创建会议')
    await app.tap('新增')
    await app.fill('会议标题', '春季工作会')
    await app.fill('会议地点', '三楼会议室')
    await app.pick('会议类型', '确认')
    await app.pick('会议时间', '下一月', '10', '12', '确认')
    await app.pick('参会人员', '主委会成员', '确认')
    await app.pick('通知方式', '短信通知', '确认')
    await app.tap('发布')
    await expect(app.text('不能为空')).toHaveCount(2)

    const message = app.top.getByLabel('短信内容')
    await app.fill('通知周期', '3')
    await app.pick('短信模板', '确认')
    await expect(message).toHaveValue(/^您好，春季工作会定于\d{4}-\d\d-10 \d\d:\d\d在三楼会议室召开，请准时参加。/)
    await app.fill('会议标题', '夏季工作会')
    await expect(message).toHaveValue(/^您好，夏季工作会定于/)
    await app.fill('短信内容', '夏季工作会即将召开。')
    await app.fill('会议地点', '四楼会议室')
    await expect(message).toHaveValue('夏季工作会即将召开。')
  })

  await test.step('a refused invitation goes out unchanged', async () => {
    server.fail('/admin/meeting', busy)
    await app.tap('发布')
    await expect(app.toast(busy.body.message)).toBeVisible()
    await app.tap('发布')
    await app.tap('夏季工作会')
    await expect(app.field('通知周期')).toContainText('共通知3次')
    await expect(app.field('短信内容')).toContainText('夏季工作会即将召开。请回复【参加】或【请假】')
    const [refused, called] = server.calls('/admin/meeting').filter(({ method }) => method === 'POST')
    expect(called?.body).toEqual(refused?.body)
    expect(called).toMatchObject({
      query: { commit: 'true' },
      body: { noticeCycle: '3', smsTemplateId: 'sms-1', status: 2 },
    })
  })

  await test.step('one member comes', async () => {
    await signInNext(app, 'member')
    await app.openFunction('我的会议')
    await reply(app, '确认参会')
    await expect(app.toast('确认成功！')).toBeVisible()
    await expect(card(app)).toContainText('参会状态：确认参会')
    expect(server.last('/admin/meeting/join')?.query).toMatchObject({ joinStatus: '10320' })
  })

  await test.step('another one asks to be excused', async () => {
    await signInNext(app, 'company')
    await app.openFunction('我的会议')
    await reply(app, '请假')
    await app.fill('请假事由', '出差在外')
    server.fail('/admin/meeting/leave', busy)
    await app.tap('保存')
    await expect(app.toast(busy.body.message)).toBeVisible()
    await app.tap('保存')
    await expect(card(app)).toContainText('参会状态：请假待审批')
  })

  await test.step('the office agrees', async () => {
    await signInNext(app, 'office')
    await app.openFunction('请假待办')
    await expect(card(app)).toContainText('申请人：陈志远申请人部门：企业家联谊会')
    await app.tap(card(app).getByRole('button').first())
    await expect(app.field('请假事由')).toContainText('出差在外')
    await app.tap('同意')
    await app.tap('设置')
    await app.tap('提交')
    await expect(app.text('请假待办')).toBeVisible()
    await expect(card(app)).toHaveCount(0)
  })

  await test.step('the member knows it', async () => {
    await signInNext(app, 'company')
    await app.openFunction('我的会议')
    await expect(card(app)).toContainText('参会状态：已请假')
  })
})

test('a leave that may have arrived goes out again only by who is sure, though its sheet was closed meanwhile', async ({
  app,
  server,
}) => {
  const leaves = () => server.calls('/admin/meeting/leave').length
  const askForLeave = async (place: number) => {
    await app.tap(app.rows.getByRole('button').nth(place))
    await app.tap('请假')
  }
  await app.signIn()
  await app.openFunction('我的会议')
  await askForLeave(0)
  await app.fill('请假事由', '出差在外')
  server.fail('/admin/meeting/leave', 'lost reply')
  server.fail('/admin/meeting/my/page', 'disconnect', 2) // or the list would know
  await app.tap('保存')
  await expect(app.toast(/内容可能已经提交/)).toBeVisible()
  await app.tap('返回')

  await askForLeave(0)
  await app.tap('保存')
  await expect(app.text('刚才的内容可能已经提交，确定要再次提交吗？')).toBeVisible()
  await app.tap('取消')
  await app.tap('返回')
  expect(leaves()).toBe(1)
  await askForLeave(1) // of this one nothing was sent yet
  await app.tap('保存')
  await expect(app.text('我的会议')).toBeVisible()
  expect(leaves()).toBe(2)
})

test('whoever asked to be excused from a meeting reads why that was refused', async ({ app }) => {
  await app.signIn()
  await app.openScreen('MeetingLeaveListPage')
  await app.tap(app.top.getByRole('tab', { name: '不通过' }))
  await app.tap(app.rows.first())
  await expect(app.text('理由不充分，暂不同意。')).toBeVisible()
  await expect(app.field('请假事由')).toBeVisible()
})

const card = (app: App) => app.row('夏季工作会')

async function reply(app: App, choice: string) {
  await app.tap(card(app).getByRole('button').first())
  await app.tap(choice)
}

async function signInNext(app: App, username: string) {
  await app.page.reload()
  await app.signOut()
  await app.enter(username)
}
