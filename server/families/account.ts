/*
 * Tells the app who is signed in, takes registrations, and lets members change their details and
 * password. A registration leaves two things behind under one username: an account with the
 * password, and an applicant's row without it. Some failures are thrown as a Refusal, others come
 * back as a plain text in place of "success", so callers have to read the answer.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { applicants, everyone } from '../data/people.ts'
import type { Family } from '../family.ts'
import { balanceOf } from '../points.ts'
import { found, queryOf, Refusal } from '../rows.ts'
import { accountOf, accountsOf, memberOf } from '../sessions.ts'
import { type Row, timeText, type World } from '../world.ts'
import { removePerson } from './members.ts'

/** The state of an application that the office turned down. */
const refused = 2

export const account: Family = { routes: accountRoutes }

/** The signed-in member, registration, and what members change about themselves. */
function accountRoutes(api: FastifyInstance, world: World) {
  api.get('/admin/user', async (request, reply) => {
    // Nobody signed in is no error here: the answer is an empty body.
    const account = accountOf(request, world)
    if (!account) return reply.send('')
    const user = memberOf(request, world)
    const roles = account.roles.map(roleCode => ({ roleCode }))
    // What follows the spread replaces fields of the same name in the member's row, so the points
    // are the computed balance.
    return { ...user, point: balanceOf(user, world), roles, qzUser: user }
  })

  api.get('/admin/qz/user', async request => found(everyone(world), queryOf(request).id))

  const update = async (request: FastifyRequest) => {
    // The passwords are taken out so that they do not end up in the member's row.
    const { password: _, repeatPassword: __, ...posted } = request.body as Row
    const member = found(everyone(world), posted.id)
    const { deptName: organizeName, code: organizeCode } = (posted.dept ?? {}) as Row
    const known = { username: member.username, organizeName, organizeCode, upTime: timeText(new Date()) }
    // known comes last, so a posted username cannot replace the present one.
    return Object.assign(member, posted, known)
  }
  api.post('/admin/qz/user/update', update)
  api.post('/admin/qz/user', update)

  // Whoever registers can log in as soon as the office agrees, with the phone number as the account.
  api.post('/admin/qz/user/register', async request => {
    const { password, repeatPassword, ...posted } = request.body as Row
    const username = String(posted.phone ?? '')
    if (!username) throw new Refusal(500, '请填写手机号')
    if (!password || password !== repeatPassword) throw new Refusal(500, '两次输入的密码不一致')
    // The number counts as taken if it is anyone's phone or username.
    const known = everyone(world).find(({ phone, username: account }) => [phone, account].includes(username))
    // An application that still waits has the state 0 and blocks a second one as well.
    if (known && known.auditState !== refused) return '该手机号已注册'
    // Whoever was refused may try again: the new application takes the old one's place.
    if (known) removePerson(known, world)
    const name = String(posted.realname)
    // The account exists at once, while the applicant's row below still waits with auditState 0.
    accountsOf(world).set(username, {
      username,
      password: String(password),
      name,
      note: '',
      roles: ['Fendral'],
      point: 0,
    })
    const dept = posted.dept as { deptName?: string; code?: string } | null
    const added = { organizeName: dept?.deptName, organizeCode: dept?.code, enable: true, black: false, auditState: 0 }
    // The server's own fields follow the posted ones, so a request cannot choose its id, username
    // or state.
    world.of(applicants).push({ ...posted, ...added, id: world.newId(), username, registerTime: timeText(new Date()) })
    return 'success'
  })

  api.post('/admin/sa/user/changePassword', async request => {
    const { oldPassword, password, repeatPassword } = request.body as Record<string, string>
    const account = accountOf(request, world)
    if (!account || account.password !== oldPassword) return '旧密码不正确'
    if (!password || password !== repeatPassword) return '两次输入的密码不一致'
    account.password = password
    return 'success'
  })

  api.get('/admin/qz/user/signature', async () => ({ filePath: '/static/admin/signature/zhoumin.png' }))
}
