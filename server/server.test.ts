import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { families } from './families.ts'
import { accounts, createServer, type DevServer } from './server.ts'
import { type Row, timeText, World } from './world.ts'

let server: DevServer
let origin: string

beforeAll(async () => {
  server = await createServer()
  origin = await server.listen()
})
beforeEach(() => server.reset())
afterAll(() => server.close())

async function ask(
  path: string,
  { token = '', body, method }: { token?: string; body?: unknown; method?: string } = {},
) {
  return fetch(`${origin}${path}`, {
    method: method ?? (body === undefined ? 'GET' : 'POST'),
    headers: { 'Content-Type': 'application/json;charset=utf-8', Cookie: `ZELQAuthorization=${token}; Path=/` },
    body: body === undefined ? undefined : typeof body === 'string' ? body : JSON.stringify(body),
  })
}

const logIn = (password: string, verifyCode = '') =>
  ask(`/qzapp/admin/app/login?verifyCode=${verifyCode}&loginType=password_code`, {
    body: { username: 'member', password },
  }).then(reply => reply.json() as Promise<{ token?: string; err?: string }>)

test('a refused log-in wants a captcha, an accepted one opens the session', async () => {
  expect((await logIn('wrong')).err).toBe('账号或密码错误')
  expect((await logIn('123456')).err).toBe('验证码错误')
  await ask('/qzapp/api/verifyCode?ty=login&w=120&h=40')
  const { token } = await logIn('123456', server.captcha())
  const user = await (await ask('/qzapp/admin/user', { token })).json()
  expect(user).toMatchObject({ realname: '林晓雯', point: accounts[0]?.point, qzUser: { photo: { ext: 'png' } } })
})

test('without a session the member is an empty text and protected addresses are closed', async () => {
  expect(await (await ask('/qzapp/admin/user')).text()).toBe('')
  expect((await ask('/qzapp/admin/sysMenu/list')).status).toBe(403)
})

test('a renewed token comes beside another cookie, and the old one stays valid', async () => {
  const token = server.signIn()
  server.renewNext()
  const renewed = (await ask('/qzapp/admin/user', { token })).headers.getSetCookie()
  expect(renewed).toHaveLength(2)
  const next = renewed[1]?.match(/ZELQAuthorization=([^;]+); Path=\/$/)?.[1]
  expect((await ask('/qzapp/admin/sysMenu/list', { token: next })).status).toBe(200)
  expect((await ask('/qzapp/admin/sysMenu/list', { token })).status).toBe(200)
})

test('spoiled requests: late, refused, cut off, then as usual', async () => {
  const path = '/qzapp/admin/user'
  server.delay('/admin/user', 80)
  server.fail('/admin/user', { status: 500, body: { statusCode: 500, message: '系统繁忙' } })
  server.fail('/admin/user', 'disconnect')
  const start = performance.now()
  const refused = await ask(path)
  expect(performance.now() - start).toBeGreaterThan(75)
  expect([refused.status, await refused.json()]).toEqual([500, { statusCode: 500, message: '系统繁忙' }])
  await expect(ask(path)).rejects.toThrow()
  expect((await ask(path)).status).toBe(200)
  expect(server.calls('/admin/user')).toHaveLength(3)
})

test('a request that waits through a reset touches nothing in the fresh world', async () => {
  const group = '/qzapp/admin/quick/user/group'
  server.delay('/admin/quick/user/group', 60)
  const late = ask(group, { token: server.signIn(), body: { title: '临时分组', dtlList: [] } })
  await expect.poll(() => server.calls('/admin/quick/user/group')).toHaveLength(1)
  server.reset()
  await expect(late).rejects.toThrow()
  expect(await (await ask(`${group}/list`, { token: server.signIn() })).text()).not.toContain('临时分组')
})

test('nonsense gets a clear reply and the server keeps running', async () => {
  expect(await (await ask('/qzapp/admin/app/login', { body: '{"username":' })).json()).toMatchObject({
    statusCode: 400,
  })
  expect((await ask('/qzapp/admin/nowhere', { token: server.signIn() })).status).toBe(404)
  expect((await ask('/qzapp/admin/user?&&terminal=%E7%BA%A2%2B%25&')).status).toBe(200)
  expect(server.last('/admin/user')?.query).toEqual({ terminal: '红+%' })
})

test('an application goes from its draft through the to-do list to the done list', async () => {
  const [member, office] = [server.signIn('member'), server.signIn('office')]
  const vehicle = '/qzapp/admin/vehicle/apply'
  const list = async (path: string, token: string) => (await (await ask(`${vehicle}/${path}`, { token })).json()).list

  const draft = await (await ask(`${vehicle}?commit=false`, { token: member, body: { causes: '接站' } })).json()
  expect((await list('page?status=0&&limit=50', member))[0]).toMatchObject({ id: draft.id, causes: '接站', status: 0 })
  await ask(`${vehicle}?commit=true`, { token: member, body: draft })

  expect(await list('todo', member)).toEqual([])
  const [task] = await list('todo', office)
  expect(task).toMatchObject({ referId: draft.id, refer: { causes: '接站', status: 1 } })
  expect((await list('page', member))[0]).toMatchObject({ id: draft.id, taskAssignee: '周敏' })
  const complete = `${vehicle}/task/complete?taskId=${task.id}&referId=${task.referId}`
  const opinion = { auditStatus: 'fail', auditRemark: '车辆已全部派出' }
  expect((await ask(complete, { token: office, body: opinion })).status).toBe(200)
  expect((await ask(complete, { token: office, body: opinion })).status).toBe(500)

  expect((await list('done?limit=50', office))[0].result).toMatchObject({ outcome: '不同意' })
  expect((await list('page', member))[0]).toMatchObject({ id: draft.id, taskAssignee: null })
  const { task: current, eventLogList } = await (
    await ask(`${vehicle}/task?referId=${draft.id}`, { token: member })
  ).json()
  expect(current).toBeNull()
  expect(eventLogList).toMatchObject([{ crUser: '周敏', auditRemark: '车辆已全部派出' }, { crUser: '林晓雯' }])
})

test('members hear of what is decided, and of what is sent to them until they have replied', async () => {
  const [member, office] = [server.signIn('member'), server.signIn('office')]
  const get = async (path: string, token = member) => (await ask(`/qzapp/admin${path}`, { token })).json()
  const post = async (path: string, body: object, token = office) =>
    (await ask(`/qzapp/admin${path}`, { token, body })).json()
  const told = async () =>
    (await get('/message/list?status=unread')).map(({ message }: { message: { title: string } }) => message.title)
  const owed = async () =>
    (await get('/qz/task/todo/list')).map(({ data }: { data: { referName: string } }) => data.referName)

  await post('/vehicle/apply?commit=true', { causes: '接站' }, member)
  const [task] = (await get('/vehicle/apply/todo', office)).list
  await post(`/vehicle/apply/task/complete?taskId=${task.id}`, { auditStatus: 'fail' })
  expect(await told()).toContain('您的用车申请未通过')

  const users = [{ userId: (await get('/user')).id }]
  for (const [path, title] of [
    ['/notice', '停电通知'],
    ['/qz/fendralFee/notice', '关于报送费用收支情况的通知'],
  ]) {
    const { id } = await post(`${path}?commit=true`, { title, users, isAudit: false })
    expect(await told()).not.toContain(title)
    await post(`${path}/publish?id=${id}&publishStatus=true`, {})
    expect(await told()).toContain(title)
  }

  const [startTime, endTime] = ['2999-01-01 09:00:00', '2999-01-01 11:00:00']
  const { id } = await post('/meeting?commit=true', { title: '碰头会', users, status: 2, startTime, endTime })
  expect(await told()).toContain('碰头会')
  expect(await owed()).toContain('碰头会')
  await get(`/meeting/join?id=${id}`)
  expect(await owed()).not.toContain('碰头会')

  for (const [path, title] of [
    ['/invite/manuscript', '关于征集稿件的通知'],
    ['/invite/subject', '关于申报课题的通知'],
  ]) {
    await post(`${path}?commit=true`, { title, users, startTime: '2000-01-01 09:00:00', endTime })
    expect([await told(), await owed()]).toEqual([expect.arrayContaining([title]), expect.arrayContaining([title])])
  }
})

test('whoever is admitted has nothing of what was before, and is called from then on', async () => {
  const office = server.signIn('office')
  const send = async (path: string, body?: object, token = office) =>
    (await ask(`/qzapp/admin${path}`, { token, body })).json()
  const dept = { id: 'd-QYJLYH', deptName: '企业家联谊会', code: 'QYJLYH' }
  const person = { realname: '阮晴川', phone: '15400001111', enterprise: true, deptId: dept.id, dept }
  await ask('/qzapp/admin/qz/user/register', { body: { ...person, password: 'secret', repeatPassword: 'secret' } })
  const nodes = async () =>
    (await send('/sa/organizeFramework/list')).filter((node: Row) => node.organizeName === person.realname)
  expect(await nodes()).toEqual([])

  const [{ id }] = (await send('/qz/user/auth/page?realname=阮晴川')).list
  await send('/qz/user/audit', { id, auditState: 1 })
  expect(await nodes()).toMatchObject([{ parentId: dept.id, referId: id }])

  const newcomer = server.signIn(person.phone)
  const hears = async () =>
    Promise.all(
      ['/message/list', '/qz/task/todo/list'].map(async list => (await send(list, undefined, newcomer)).length),
    )
  expect([await hears(), (await send('/user', undefined, newcomer)).point]).toEqual([[0, 0], 0])
  await send('/entre/assoc/activity?commit=true', { title: '茶话会', status: 2, startTime: '2999-01-01 09:00:00' })
  expect(await hears()).toEqual([1, 1])
})

test('whoever was refused or deleted registers again, in place of the old application', async () => {
  const office = server.signIn('office')
  const send = async (path: string, body?: object, method?: string) =>
    (await ask(`/qzapp/admin${path}`, { token: office, body, method })).text()
  const phone = '15400001111'
  const register = (password: string) =>
    send('/qz/user/register', { realname: '阮晴川', phone, password, repeatPassword: password })
  const applications = async () => JSON.parse(await send(`/qz/user/auth/page?phone=${phone}`)).list

  expect([await register('first'), await register('second')]).toEqual(['success', '该手机号已注册'])
  const [first] = await applications()
  await send('/qz/user/audit', { id: first.id, auditState: 2 })
  expect(await register('second')).toBe('success')
  const [second, ...others] = await applications()
  expect([second.auditState, others]).toEqual([0, []])

  await send('/qz/user/audit', { id: second.id, auditState: 1 })
  const token = server.signIn(phone)
  expect(await register('third')).toBe('该手机号已注册')
  await send(`/qz/user?id=${second.id}`, undefined, 'DELETE')
  expect(await register('third')).toBe('success')
  expect((await ask('/qzapp/admin/message/list', { token })).status).toBe(403)
})

test('what the home page shows of a committee is published, and can be found', async () => {
  const token = server.signIn()
  const get = async (path: string) => (await ask(`/qzapp/admin${path}`, { token })).json()
  const { list } = await get('/publicity/content/special/all/page?limit=100&specialDeptId=d-JJ')
  expect(list.length).toBeGreaterThan(0)
  for (const { id, title } of list) {
    const hits = (await get(`/search?limit=100&keyword=${encodeURIComponent(title)}`)).list
    expect(hits.map((hit: Row) => hit.id)).toContain(id)
  }
})

test('a result that is published stands on the home page, below its kind and with its cover', async () => {
  const token = server.signIn('office')
  const results = '/qzapp/admin/publicity/content/special'
  const cover = { fileName: '义诊.jpg' }
  const body = { title: '义诊进社区', activityType: 'SHFW', types: [{ typeCode: 'SHFW0102' }], status: 2, cover }
  const { id } = await (await ask(`${results}?commit=true`, { token, body })).json()
  await ask(`${results}/publish?id=${id}&publishStatus=true`, { token, body: {} })
  const shown = await (await ask(`${results}/web/list?activityType=SHFW&categoryCode=SHFW01`, { token })).json()
  expect(shown).toContainEqual(expect.objectContaining({ id, pic: cover }))
})

test('each questionnaire asks its own question', async () => {
  const pageOf = async (id: number) => (await ask(`/admin/questionnaire/exec?id=questionnaire-${id}`)).text()
  const pages = await Promise.all([1, 2, 3, 4].map(pageOf))
  expect(new Set(pages).size).toBe(pages.length)
})

test('a meeting begins and ends by its time', async () => {
  const token = server.signIn('office')
  const [past, future] = ['2000-01-01 09:00:00', '2999-01-01 09:00:00']
  const statusOf = async (startTime: string, endTime: string) => {
    const body = { title: '碰头会', status: 2, startTime, endTime }
    const { id } = await (await ask('/qzapp/admin/meeting?commit=true', { token, body })).json()
    return (await (await ask(`/qzapp/admin/meeting?id=${id}`, { token })).json()).status
  }
  expect([await statusOf(future, future), await statusOf(past, future), await statusOf(past, past)]).toEqual([2, 3, 4])
})

test('a period that was sent to the minute comes back to the second', async () => {
  const token = server.signIn('office')
  const notice = '/qzapp/admin/qz/fendralFee/notice'
  const body = { title: '关于报送收支情况的通知', startTime: '2027-01-01 09:00', endTime: '2027-01-08 17:30' }
  const { id } = await (await ask(`${notice}?commit=true`, { token, body })).json()
  expect(await (await ask(`${notice}/inbox?id=${id}`, { token })).json()).toMatchObject({
    startTime: '2027-01-01 09:00:00',
    endTime: '2027-01-08 17:30:00',
  })
})

test('nobody works on holidays, but on the weekends that make up for them', async () => {
  const token = server.signIn('office')
  const get = async (path: string) => (await ask(`/qzapp/admin/attendance${path}`, { token })).json()
  const { list } = await get('/holiday/page?limit=100')
  const { beginTime, endTime, dayList } = list.find(({ name }: Row) => name === '国庆节')
  const work = (start: string, end: string) => get(`/workTime/interval?startTime=${start}&endTime=${end}`)
  expect(await work(`${beginTime} 08:30`, `${endTime} 08:30`)).toEqual({ days: 0, hours: 0 })
  expect(dayList).toHaveLength(2)
  for (const { day } of dayList) expect(await work(`${day} 08:30`, `${day} 17:30`)).toEqual({ days: 1, hours: 0 })
})

test('a document passes several desks, and each department that was chosen countersigns', async () => {
  const token = server.signIn('office')
  const documents = '/qzapp/admin/qz/document/send'
  const { id } = await (
    await ask(`${documents}?commit=true`, { token, body: { subject: '关于召开年会的通知' } })
  ).json()
  const look = async () => (await ask(`${documents}/task?referId=${id}`, { token })).json()
  const decide = async (body: object) => {
    const { task } = await look()
    await ask(`${documents}/task/complete?taskId=${task.id}&referId=${id}`, { token, body })
    return task.name
  }

  await decide({ auditStatus: 'back' })
  const { refer: draft } = await look()
  expect(draft.status).toBe(0)
  await ask(`${documents}?commit=true`, { token, body: draft })

  const offered = await (await ask(`${documents}/task/node/list?startTaskKey=draft`, { token })).json()
  expect(offered[0]).toMatchObject({ id: 'countersign', category: 'CSLS' })
  const joinViews = [{ deptName: '组织部' }, { deptName: '宣传部' }]
  await decide({ auditStatus: 'next', nextTaskDefinitionKey: 'countersign', joinViews })
  expect([await decide({}), await decide({})]).toEqual(['处室会签', '处室会签'])
  await decide({ auditStatus: 'next', nextTaskDefinitionKey: 'Activity_1lzjv6o' })
  expect(await decide({ auditStatus: 'succ' })).toBe('主委签发')
  const { task, refer, eventLogList } = await look()
  expect([task, refer.status, refer.docNo]).toEqual([null, 2, expect.any(Number)])
  expect(eventLogList.filter((step: { actTask?: { category?: string } }) => step.actTask?.category)).toHaveLength(2)
})

const moments = [
  ['at noon', '2026-11-11T12:00:00+08:00'],
  ['at night after a holiday', '2027-01-02T01:30:00+08:00'],
]

test.each(moments)('a world that begins %s has its records in order: made, decided, then published', (_, now) => {
  const world = Object.assign(new World(), { now: new Date(now) })
  for (const { path, seed } of families.flatMap(({ resources = [] }) => resources)) {
    const rows = seed(world).filter(({ crTime }) => crTime)
    const times = rows.map(({ crTime, upTime, publishTime }) => [
      crTime,
      upTime ?? crTime,
      publishTime ?? upTime ?? crTime,
    ])
    for (const each of times) expect(each, path).toEqual(each.toSorted())
    for (const shown of [0, 1, 2]) {
      const column = times.map(each => String(each[shown]))
      expect(column, path).toEqual(column.toSorted().reverse())
      expect((column[0] ?? '') <= timeText(world.now), path).toBe(true)
    }
    expect(
      rows.filter(({ top, status }) => top && Number(status) < 2),
      path,
    ).toEqual([])
  }
})

test.each(moments)('in a world that begins %s nothing is told twice, and nothing before it took place', (_, now) => {
  const world = Object.assign(new World(), { now: new Date(now) })
  const recordsAt = (path: string) =>
    families
      .flatMap(({ resources = [] }) => resources.filter(each => each.path === path))
      .flatMap(({ seed }) => seed(world))
  const [results, activities] = ['/admin/publicity/content/special', '/admin/special/activity'].map(recordsAt)
  for (const { title, crTime } of results ?? []) {
    const activity = activities?.find(each => each.title === title && each.status === 2)
    expect(String(activity?.endTime) < String(crTime), String(title)).toBe(true)
  }
  expect(results?.length).toBeGreaterThan(20)

  const events = ['/admin/meeting', '/admin/notice', '/admin/scpo/news', '/admin/publicity/content'].map(recordsAt)
  for (const titles of [results, activities, ...events].map(each => each?.map(({ title }) => title)))
    expect(titles).toEqual([...new Set(titles)])
})

test('the ledger of points adds up to the balance, before and after a manuscript is adopted', async () => {
  const office = server.signIn('office')
  const get = async (path: string, token: string) => (await ask(`/qzapp/admin${path}`, { token })).json()
  const balanceOf = async (username: string) => {
    const token = server.signIn(username)
    const { list } = await get('/shop/point/page?limit=1000', token)
    const sum = list.reduce((total: number, { pointChange }: { pointChange: number }) => total + pointChange, 0)
    expect(list.at(-1).pointChange).toBeGreaterThanOrEqual(0) // what earlier years left
    expect([await get('/shop/point/user', token), (await get('/user', token)).point]).toEqual([sum, sum])
    return sum
  }
  for (const { username, point } of accounts) expect(await balanceOf(username)).toBe(point)
  const before = await balanceOf('member')

  const manuscripts = '/qzapp/admin/invite/manuscript/dtl'
  await ask(`${manuscripts}?commit=true`, { token: server.signIn('member'), body: { title: '关于增设夜班车的建议' } })
  const [task] = (await get('/invite/manuscript/dtl/todo', office)).list
  await ask(`${manuscripts}/task/complete?taskId=${task.id}`, { token: office, body: { auditStatus: 'succ' } })
  expect(await balanceOf('member')).toBe(before + 20)
})

test('an opinion report answers its call, waits for the office, and is rewarded when a unit takes it', async () => {
  const [office, member] = [server.signIn('office'), server.signIn()]
  const send = async (path: string, body?: object, token = member) =>
    (await ask(`/qzapp/admin${path}`, { token, body })).json()
  const calls = '/invite/manuscript'
  const period = { startTime: '2000-01-01 09:00:00', endTime: '2999-01-01 11:00:00' }
  const users = [{ userId: (await send('/user')).id }]
  const call = await send(`${calls}?commit=true`, { title: '约稿', manuscriptType: '16703', users, ...period }, office)
  const standing = async () => {
    const waiting = async (token: string, code: string) =>
      (await send('/qz/task/todo/list', undefined, token))
        .filter(({ workflowDefId }: Row) => String(workflowDefId).startsWith(`${code}:`))
        .map(({ data }: { data: Row }) => data.referName)
    return {
      owed: (await waiting(member, 'INVITE_MANUSCRIPT_FLOW')).includes('约稿'),
      replies: (await send(`${calls}?id=${call.id}`, undefined, office)).replyCount,
      waits: (await waiting(office, 'INVITE_MANUSCRIPT_DTL_FLOW')).includes('关于增设夜班车的建议'),
      points: await send('/shop/point/user'),
      told: (await send('/message/page?type=Message')).list[0].message.content.includes('关于增设夜班车的建议'),
    }
  }

  const { points } = await standing()
  const report = { title: '关于增设夜班车的建议', referId: call.id }
  const draft = await send('/scpo/news?commit=false', report)
  expect(await standing()).toEqual({ owed: true, replies: 0, waits: false, points, told: false })
  const sent = await send('/scpo/news?commit=true', { ...draft, status: 1 })
  expect(await standing()).toEqual({ owed: false, replies: 1, waits: true, points, told: false })
  await send('/scpo/news/unitSign', { ...sent, unitList: [{ unitName: '省政协' }] }, office)
  expect(await standing()).toEqual({ owed: false, replies: 1, waits: false, points: points + 20, told: true })
})

test('whoever has to read a document that came is told of it', async () => {
  const [office, member] = [server.signIn('office'), server.signIn()]
  const send = async (path: string, body?: object, token = office) =>
    (await ask(`/qzapp/admin${path}`, { token, body })).json()
  const { id: userId, realname: username } = await send('/user', undefined, member)
  const documents = '/qz/document/receive'
  const { id } = await send(`${documents}?commit=true`, { title: '关于联合调研的函', issuanceUnit: '省统计局' })
  for (const answer of [{}, {}, { userList: [{ userId, username }] }]) {
    const { task } = await send(`${documents}/task?referId=${id}`)
    await send(`${documents}/task/complete?taskId=${task.id}`, answer)
  }
  const [newest] = await send('/message/list', undefined, member)
  expect(newest.message).toMatchObject({ tip: '来文', title: '关于联合调研的函' })
})

test('only the office decides what stands on top of a list', async () => {
  const pin = async (username: string) =>
    (await ask('/qzapp/admin/publicity/content/top?id=content-1&top=1', { token: server.signIn(username), body: {} }))
      .status
  expect([await pin('member'), await pin('office')]).toEqual([500, 200])
})

test('lists come in pages that skip and repeat nothing, filtered and counted', async () => {
  const token = server.signIn('office')
  const page = async (offset: number) =>
    (await ask(`/qzapp/admin/vehicle/apply/all/page?limit=10&offset=${offset}&status=2&&`, { token })).json()
  const pages = [await page(0), await page(10), await page(20)]
  const rows = pages.flatMap(each => each.list)
  expect(new Set(rows.map(row => row.id)).size).toBe(Number(pages[0].count))
  expect(rows.every(row => row.status === 2)).toBe(true)
})

test('uploaded files keep their Chinese names and their bytes', async () => {
  const body = new FormData()
  for (const text of ['甲', '乙'])
    body.append('file', new Blob([text], { type: 'application/octet-stream' }), '签到表.docx')
  const headers = { Cookie: `ZELQAuthorization=${server.signIn()}` }
  const reply = await fetch(`${origin}/qzapp/admin/file?tag=&terminal=android`, { method: 'POST', headers, body })
  const [first, second] = (await reply.json()) as { fileName: string; filePath: string; ext: string }[]
  expect(first).toMatchObject({ fileName: '签到表.docx', ext: 'docx', fileSize: '3' })
  expect(await (await ask(`/static/${second?.filePath}`)).text()).toBe('乙')
})
