import { App, expect, test } from './test'

test('a report is corrected, reviewed by several departments and published', async ({ app, browser, server }) => {
  test.slow()

  await test.step('a member reports', async () => {
    await app.signIn()
    await app.openFunction('组织建设', '风采报送')
    await app.tap('新增')
    await app.fill('标题', '临汀支部的十年')
    await app.top.frameLocator('iframe').getByRole('main').fill('从五个人到五十个人')
    server.fail('/admin/five/star/exp', 'disconnect')
    await app.tap('发布')
    await app.sendAgain('发布')
    await expect(app.row('临汀支部的十年')).toContainText('待审核')
    expect(server.last('/admin/five/star/exp')).toMatchObject({ query: { commit: 'true' }, body: { type: '17701' } })
    await app.back()
    await app.signOut()
  })

  await test.step('the office corrects the report and asks two departments', async () => {
    await app.enter('organisation')
    await app.openTodo('临汀支部的十年')
    await expect(app.top.getByRole('heading', { name: '五星支部风采待审核' })).toBeVisible()
    await app.tap(app.row('临汀支部的十年').getByRole('button', { name: '审核' }))
    await app.tap(app.field('标题').getByRole('button', { name: '清除' }))
    await app.tap('同意')
    await app.pick('下一环节')
    await app.tap('处室会签')
    await app.tap('确认')
    await app.pick('会签部门', '宣传部', '社会服务部', '确认')
    await app.tap('设置')
    await app.tap('提交')
    await expect(app.text('不能为空')).toBeInViewport()
    await app.fill('标题', '临汀支部这十年')
    await app.tap('原文')
    await expect(app.field('标题')).toContainText('临汀支部的十年')
    await app.tap('返回')
    await app.tap('提交')
  })

  await test.step('both departments review it at once, one corrects it again, and it is published', async () => {
    const colleague = new App(await (await browser.newContext()).newPage())
    await colleague.signIn('office')
    await colleague.openScreen('FiveStarTodoListPage?type=17701')
    await colleague.tap(colleague.row('临汀支部这十年').last().getByRole('button', { name: '审核' }))
    await expect(colleague.field('标题')).toContainText('临汀支部这十年')
    await app.tap(app.row('临汀支部这十年').first().getByRole('button', { name: '审核' }))
    await app.fill('标题', '临汀支部，这十年')
    for (const [reviewer, opinion] of [
      [app, '建议配一张合影'],
      [colleague, '同意推荐'],
    ] as const) {
      await reviewer.tap('同意')
      await reviewer.fill('审核意见', opinion)
      await reviewer.tap('设置')
      await reviewer.tap('提交')
      await expect(reviewer.heading('五星支部风采待审核')).toBeVisible()
    }
    await colleague.page.context().close()
    await app.back()
    await app.openFunction('组织建设', '风采列表')
    const report = app.row('临汀支部，这十年')
    await expect(report).toContainText('联审进度：2/2')
    await app.tap(report.getByRole('button', { name: '发布' }))
    await expect(app.toast('发布成功！')).toBeVisible()
    await app.back()
    await app.signOut()
  })

  await test.step('the member reads what they said', async () => {
    await app.enter('member')
    await app.openFunction('组织建设', '风采报送')
    await app.tap('临汀支部，这十年')
    await expect(app.text('你上报的信息已发布。')).toBeVisible()
    await app.tap('联审结果')
    await expect(app.text('建议配一张合影')).toBeInViewport()
  })
})

test('a report without its text is returned, and checked once something in it was corrected', async ({
  app,
  page,
  server,
}) => {
  await page.route('**/admin/five/star/exp/task?*', async route => {
    const response = await route.fetch()
    const reply = await response.json()
    await route.fulfill({ response, json: { ...reply, refer: { ...reply.refer, desc: null, content: null } } })
  })
  await app.signIn('organisation')
  await app.openScreen('FiveStarTodoListPage?type=17701')
  await app.tap(app.button('审核').first())
  await app.tap('退回')
  await app.tap('设置')
  await app.fill('摘要', '十年回顾')
  await app.tap('提交')
  await expect(app.text('不能为空')).toBeInViewport()
  server.endSessions()
  await app.resume()
  await app.enter('organisation')
  await expect(app.top.getByLabel('摘要')).toHaveValue('十年回顾')
  await app.fill('摘要', '')
  await app.tap('提交')
  await expect(app.heading('五星支部风采待审核')).toBeVisible()
  expect(server.last('/admin/five/star/exp/task/complete')?.body).toMatchObject({ auditStatus: 'back' })
})

test('what a branch tells about a training is reviewed, and once more when it was corrected', async ({
  app,
  page,
  server,
}) => {
  test.slow()
  const training = 'type=18401&category=6&title=教育培训'

  await test.step('a branch reports', async () => {
    await app.signIn()
    await expect(page.getByLabel('密码')).toBeHidden()
    await page.goto(`/#OrgContentSubmitListPage?${training}`)
    await app.tap('新增')
    await app.fill('标题', '新成员培训班开班')
    await app.tap('保存')
    await app.tap('新成员培训班开班')
    await app.top.frameLocator('iframe').getByRole('main').fill('共有三十二人参加')
    await app.tap('提交')
    await expect(app.rows.first()).toContainText('待审核')
    expect(server.last('/admin/publicity/content')).toMatchObject({
      query: { commit: 'true' },
      body: { title: '新成员培训班开班', type: '18401', category: '6', status: 1, publishStatus: false },
    })
    await page.goto('/')
    await app.signOut()
  })

  await test.step('the office approves', async () => {
    await app.enter('office')
    await expect(page.getByLabel('密码')).toBeHidden()
    await page.goto(`/#OrgContentTodoListPage?${training}`)
    const task = app.row('新成员培训班开班')
    server.fail('/admin/publicity/content/task', 'disconnect')
    await app.tap(task.getByRole('button', { name: '审核' }))
    await app.tap('加载失败，点击重试')
    await app.tap('同意')
    await app.pick('下一环节')
    await app.tap('办结')
    await app.tap('确认')
    await app.tap('设置')
    await app.tap('提交')
    await expect(app.top.getByRole('heading', { name: '教育培训待办' })).toBeVisible()
    await expect(task).toBeHidden()
    expect(server.last('/admin/publicity/content/task/complete')?.body).toMatchObject({
      nextTaskDefinitionKey: 'EndEvent',
      publicityContent: { title: '新成员培训班开班' },
    })
  })

  await test.step('what the office corrects is reviewed again', async () => {
    await page.goto(`/#OrgContentListPage?menuPath=/admin/organize/train/list&${training}`)
    await app.tap('新成员培训班开班')
    await app.fill('序号', '3')
    await app.tap('提交')
    await expect(app.row('新成员培训班开班')).toContainText('待审核')
    expect(server.last('/admin/publicity/content')?.body).toMatchObject({ sortOrder: '3', status: 1 })
  })
})
