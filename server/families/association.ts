/*
 * Runs the association's activities and articles, and the blacklist of members. An activity
 * carries its invitations in userList, and most steps work on the asker's own entry there: the
 * inbox looks for it, the view shows it as receiveUser, the to-do waits for its reply, and the
 * routes write the reply and the sign-in into it.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify'
import { articles } from '../data/articles.ts'
import { assocActivities, invitations } from '../data/assocActivities.ts'
import { type Column, editor, files, period, required, text, textArea } from '../data/columns.ts'
import { article } from '../data/commonForms.ts'
import { everyone, listed } from '../data/people.ts'
import type { Family } from '../family.ts'
import { own, published } from '../resources.ts'
import { found, pageOf, queryOf } from '../rows.ts'
import { memberOf } from '../sessions.ts'
import { owedReply } from '../todos.ts'
import { asOfNow, type Row, timeText, type World } from '../world.ts'
import { member } from './members.ts'

const activity: Column[] = [
  text('活动名称', 'title', required),
  period('活动时间', 'startTime,endTime', required),
  text('活动地点', 'address', required),
  editor('活动内容', 'content', required),
  files('活动资料', 'attachList'),
  textArea('活动备注', 'remark'),
]

/**
 * Null for whoever is not invited. The row must already have its userList, which complete
 * provides.
 */
const invitationOf = ({ userList }: Row, asker: Row) =>
  (userList as Row[]).find(({ userId }) => userId === asker.id) ?? null

/**
 * Number also accepts a status sent as text; a missing one becomes NaN and counts as not called.
 */
const isCalled = ({ status }: Row) => Number(status) > 1

/** The entrepreneurs' association. */
export const association: Family = {
  resources: [
    {
      path: '/admin/entre/assoc/activity',
      seed: assocActivities,
      announcement: {
        tip: '活动',
        to: ({ userList }) => userList,
        // Sixteen characters keep a time such as 2024-05-06 09:00 and drop its seconds.
        text: ({ startTime, address, content }) =>
          `<p>时间：${String(startTime).slice(0, 16)}</p><p>地点：${address}</p>${content}`,
      },
      lists: { 'inbox/page': (row, asker) => isCalled(row) && invitationOf(row, asker) !== null },
      view: (row, asker) => ({ ...asOfNow(row), receiveUser: invitationOf(row, asker) }),
      complete(row, world) {
        // A list that is already there is kept, because it holds replies and sign-ins; invitations
        // are made only when there is none.
        const userList = (row.userList as Row[] | undefined) ?? invitations(row, world)
        return { ...row, userList, userCount: userList.length, publishStatus: isCalled(row) }
      },
    },
    {
      path: '/admin/entre/assoc/content',
      seed: articles('association', 'association', [{}], 24),
      lists: { page: own, 'inbox/page': published },
      flow: { code: 'ENTERPRISER_INFO_FLOW', name: '联谊会信息' },
    },
  ],
  // The status is read through asOfNow, so a to-do depends on the present state of the activity.
  // It goes away once joinStatus is something other than the text '0'.
  todos: (asker, world) =>
    world
      .of(assocActivities)
      .filter(row => asOfNow(row).status === 2 && invitationOf(row, asker)?.joinStatus === '0')
      .map(row => owedReply('活动邀请待回复', 'ENTREPRENEUR_ASSOCIATION_ACTIVITY_FLOW', row)),
  routes: associationRoutes,
  forms: {
    App_ZMGZWYH_XXFB: article,
    App_QYJLYH_Cjhd: activity,
    App_ZMGZWYH_HDDK: activity,
    App_ZMGZWYH_QYJZCGL: member,
  },
}

function associationRoutes(api: FastifyInstance, world: World) {
  // The entry is found through the signed-in member and not through an id in the request, so
  // members answer and sign in only for themselves.
  const invited = (request: FastifyRequest) => {
    const row = found(world.of(assocActivities), queryOf(request).id)
    return { row, receiveUser: found(row.userList as Row[], invitationOf(row, memberOf(request, world))?.id) }
  }

  api.post('/admin/entre/assoc/activity/user/join', async request => {
    const { row, receiveUser } = invited(request)
    // The value from the query is stored as it comes; the to-dos compare it as text.
    receiveUser.joinStatus = queryOf(request).joinStatus
    return { ...row, receiveUser }
  })

  const blacklist = '/admin/qz/user/black'
  api.get(`${blacklist}/page`, async request =>
    pageOf(
      everyone(world)
        .filter(({ black }) => black)
        .map(listed),
      queryOf(request),
    ),
  )
  api.post(blacklist, async request => {
    // The whole request is kept as userBlack beside the flag, with the server's time in place of a
    // posted blackTime.
    const userBlack = { ...(request.body as Row), blackTime: timeText(new Date()) }
    return Object.assign(found(everyone(world), userBlack.id), { black: true, userBlack })
  })
  // Clears the details together with the flag, so that no old entry stays with the member.
  api.delete(blacklist, async request =>
    Object.assign(found(everyone(world), queryOf(request).id), { black: false, userBlack: null }),
  )

  api.post('/admin/entre/assoc/activity/user/clockIn', async request =>
    Object.assign(invited(request).receiveUser, { signIn: true, signInTime: timeText(new Date()) }),
  )
}
