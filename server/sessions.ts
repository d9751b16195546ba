import { randomBytes } from 'node:crypto'
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'
import { accounts } from './data/accounts.ts'
import { captchaPicture } from './data/captcha.ts'
import { everyone, members } from './data/people.ts'
import { pathOf } from './journal.ts'
import { queryOf } from './rows.ts'
import type { Row, World } from './world.ts'

const cookieName = 'ZELQAuthorization'
const requestsPerToken = 50

/** Accounts by name, the members' own changes and new registrations included. */
export const accountsOf = (world: World) => world.of(freshAccounts)
const freshAccounts = () => new Map(accounts.map(account => [account.username, { ...account }]))

interface Sessions {
  tokens: Map<string, { username: string; requests: number }>
  refused: Set<string>
  captcha: string
  renewal: boolean
}
const sessionsOf = (world: World) => world.of(noSessions)
const noSessions = (): Sessions => ({ tokens: new Map(), refused: new Set(), captcha: '', renewal: false })

export function signIn(world: World, username: string): string {
  const token = randomBytes(24).toString('base64url')
  sessionsOf(world).tokens.set(token, { username, requests: 0 })
  return token
}

/** Whoever was signed in with the account isn't any more, even if its name is given to somebody else. */
export function closeAccount(world: World, username: string) {
  accountsOf(world).delete(username)
  const { tokens } = sessionsOf(world)
  for (const [token, session] of tokens) if (session.username === username) tokens.delete(token)
}

export const endSessions = (world: World) => sessionsOf(world).tokens.clear()
export const renewNext = (world: World) => {
  sessionsOf(world).renewal = true
}
export const currentCaptcha = (world: World) => sessionsOf(world).captcha

function tokenOf(request: FastifyRequest, world: World): string | undefined {
  const pairs = (request.headers.cookie ?? '').split(';').map(pair => pair.trim())
  const tokens = pairs.filter(pair => pair.startsWith(`${cookieName}=`)).map(pair => pair.slice(cookieName.length + 1))
  return tokens.find(token => sessionsOf(world).tokens.has(token))
}

/** The signed-in account; there is one behind every address that asks for a session. */
export function accountOf(request: FastifyRequest, world: World) {
  const token = tokenOf(request, world)
  const session = token && sessionsOf(world).tokens.get(token)
  return session ? accountsOf(world).get(session.username) : undefined
}

/** The member behind the signed-in account. */
export function memberOf(request: FastifyRequest, world: World): Row {
  const username = accountOf(request, world)?.username
  return world.of(members).find(member => member.username === username) as Row
}

export const isOffice = (request: FastifyRequest, world: World) =>
  accountOf(request, world)?.roles.includes('OFFICE') === true

/** Now and then a reply brings a new token. The old one stays valid, for requests that are still on their way. */
export function renew(request: FastifyRequest, reply: FastifyReply, world: World) {
  const sessions = sessionsOf(world)
  const session = sessions.tokens.get(tokenOf(request, world) ?? '')
  if (!session || reply.statusCode !== 200) return
  session.requests += 1
  if (!sessions.renewal && session.requests < requestsPerToken) return
  sessions.renewal = false
  session.requests = 0
  reply.header('set-cookie', ['lang=zh_CN; Path=/', `${cookieName}=${signIn(world, session.username)}; Path=/`])
}

/** Log-in, registration and the look for updates come before any session; everything else below /admin needs one. */
const open = [
  '/admin/app/login',
  '/admin/app/version/latest',
  '/admin/dictionary/selectDictListMapByTypeCodes',
  '/admin/qz/user/register',
  '/admin/user',
]
export const needsSession = (url: string) => url.startsWith('/qzapp/admin/') && !open.includes(pathOf(url))

function obstacleFor(member: Row | undefined) {
  if (member?.auditState === 0) return '注册申请正在审核，请耐心等待'
  if (member?.auditState === 2) return ['注册申请未通过审核', member.auditRemark].filter(Boolean).join('：')
  return member?.enable ? undefined : '账号已停用，请联系管理员'
}

export function sessionRoutes(api: FastifyInstance, world: World) {
  api.get('/api/verifyCode', async () => {
    const sessions = sessionsOf(world)
    sessions.captcha = String(1000 + Math.floor(Math.random() * 9000))
    return { verifyCode: `data:image/png;base64,${captchaPicture(sessions.captcha).toString('base64')}` }
  })

  api.post('/admin/app/login', async request => {
    const { username = '', password } = request.body as { username?: string; password?: string }
    const { verifyCode } = queryOf(request)
    const sessions = sessionsOf(world)
    if (sessions.refused.has(username) && (!verifyCode || verifyCode !== sessions.captcha)) return { err: '验证码错误' }
    if (!password || accountsOf(world).get(username)?.password !== password) {
      sessions.refused.add(username)
      return { err: '账号或密码错误' }
    }
    sessions.refused.delete(username)
    const obstacle = obstacleFor(everyone(world).find(member => member.username === username))
    if (obstacle) return { err: obstacle }
    return { token: signIn(world, username) }
  })
}
