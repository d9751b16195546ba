import type { FastifyInstance, FastifyRequest } from 'fastify'
import {
  type Column,
  date,
  files,
  formOnly,
  marks,
  oneOf,
  organization,
  orgUsers,
  other,
  period,
  required,
  text,
  textArea,
  viewOnly,
} from '../data/columns.ts'
import { attachments } from '../data/commonForms.ts'
import { askedLeave, calledMeetings, coming, excused, notReplied } from '../data/meetings.ts'
import { members } from '../data/people.ts'
import { codeSheet, meetingCode } from '../data/qrCodes.ts'
import { dated } from '../data/records.ts'
import type { Family } from '../family.ts'
import { own } from '../resources.ts'
import { found, matching, pageOf, queryOf } from '../rows.ts'
import { memberOf } from '../sessions.ts'
import { owedReply } from '../todos.ts'
import { asOfNow, daysAfter, pick, type Row, timeText, type World } from '../world.ts'

/** Whoever was chosen in the form, else the first members, still to reply. */
function invited(meeting: Row, world: World): Row[] {
  const everyone = world.of(members)
  const chosen: Row[] =
    (meeting.users as Row[] | undefined) ?? everyone.slice(0, 3).map(({ id }) => ({ id: '', userId: id }))
  return chosen.map(each => ({
    joinStatus: notReplied,
    signIn: false,
    ...each,
    id: each.id || world.newId(),
    meetingId: meeting.id,
    user: each.user ?? everyone.find(member => member.id === each.userId),
  }))
}

const attendee = (meeting: Row | undefined, memberId: unknown) =>
  (meeting?.users as Row[] | undefined)?.find(user => user.userId === memberId)

const withCode = ({ id, attachList }: Row) => [
  codeSheet(id),
  ...((attachList ?? []) as Row[]).filter(file => file.id !== codeSheet(id).id),
]

/** The meetings that a member was called to, each with the reply. */
const invitations = (member: Row, world: World): (Row & { receiveUser: Row })[] =>
  world.of(calledMeetings).flatMap(meeting => {
    const receiveUser = attendee(meeting, member.id)
    return Number(meeting.status) >= 2 && receiveUser ? [{ ...asOfNow(meeting), receiveUser }] : []
  })

const awaitsReply = ({ status, receiveUser }: Row) => status === 2 && (receiveUser as Row).joinStatus === notReplied

/** Nobody is excused yet from a meeting that was called since the world began. */
const isSeeded = ({ id }: Row) => id.startsWith('meeting-')

const meetingOf = (leave: Row, world: World) => world.of(calledMeetings).find(meeting => meeting.id === leave.meetingId)

/** Whoever asks to be excused is shown as such among the meeting's people. */
function noteLeave(leave: Row, joinStatus: string, world: World) {
  const user = attendee(meetingOf(leave, world), leave.userId)
  if (user) user.joinStatus = joinStatus
}

const reasons = ['当天值班，无法调开', '出差在外，无法赶回', '家中有事，无法到会']

/** Whoever is excused has asked for it; those who never replied have asked in vain, or never sent what they wrote. */
function leaves(world: World): Row[] {
  const called = world.of(calledMeetings).filter(meeting => isSeeded(meeting) && Number(meeting.status) > 1)
  return called.flatMap((meeting, index) =>
    (meeting.users as Row[]).flatMap(({ id, user, userId, joinStatus }, place) => {
      const inVain = meeting.status === 4 ? pick([3, 0], index) : undefined
      const status = { [askedLeave]: 1, [excused]: 2, [notReplied]: inVain }[String(joinStatus)]
      if (status === undefined) return []
      const { realname: crUser, deptId, dept } = user as Row
      const crTime = daysAfter(String(meeting.crTime), 2 - place * 0.2)
      return dated({
        ...{ id: `leave-${id}`, crUser, crTime, userId, user, deptId, dept },
        title: meeting.title,
        meetingId: meeting.id,
        meeting: { id: meeting.id, title: meeting.title, startTime: meeting.startTime, endTime: meeting.endTime },
        reason: pick(reasons, index + place),
        applyTime: crTime,
        status,
      })
    }),
  )
}

const meetingTypes = { 1: '常委（扩大）会', 2: '主委会', 3: '全会/专题会', 4: '一般会议', 5: '内部监督委员会' }

const meeting: Column[] = [
  text('会议标题', 'title', required),
  oneOf('会议类型', 'type', meetingTypes, { ...required, displayType: 'select' }),
  period('会议时间', 'startTime,endTime', required),
  text('会议地点', 'address', required),
  date('报送日期', 'reportDate'),
  period('报到时间', 'reportStartTime,reportEndTime'),
  organization('主办部门', 'deptId', formOnly),
  text('主办部门', 'dept.deptName', viewOnly),
  other('quickModule', '参会人员', 'users', { ...required, ...formOnly, className: 'common' }),
  orgUsers('参会人员', 'users', viewOnly),
  orgUsers('主讲人', 'presenters'),
  textArea('会议内容', 'content'),
  marks('通知方式', {
    platformNotice: '平台通知',
    smsNotice: '短信通知',
    telephoneNotice: '电话通知',
    offlineNotice: '线下通知',
  }),
  textArea('备注', 'remark'),
  attachments,
  files('会议通知', 'noticeAttachList'),
]

export const meetings: Family = {
  resources: [
    {
      path: '/admin/meeting',
      seed: calledMeetings,
      announcement: {
        tip: '会议',
        to: ({ users }) => users,
        text: ({ title, startTime, address, content }) =>
          `<p>${title}定于${String(startTime).slice(0, 16)}在${address}召开。</p><p>${content ?? ''}</p>`,
      },
      view: asOfNow,
      complete: (meeting, world) => ({
        ...meeting,
        qrCode: meetingCode(meeting.id),
        attachList: withCode(meeting),
        noticeCycle: Number(meeting.noticeCycle) || null,
        users: invited(meeting, world),
      }),
    },
    {
      path: '/admin/meeting/leave',
      seed: leaves,
      lists: { page: own },
      flow: {
        code: 'MEETING_LEAVE_FLOW',
        name: '会议请假',
        decided: (leave, world) => noteLeave(leave, leave.status === 2 ? excused : notReplied, world),
      },
      complete(leave, world) {
        const meeting = meetingOf(leave, world)
        if (leave.status === 1) noteLeave(leave, askedLeave, world)
        return { ...leave, title: meeting?.title, applyTime: timeText(new Date()), meeting }
      },
    },
  ],
  todos: (member, world) =>
    invitations(member, world)
      .filter(awaitsReply)
      .map(meeting => owedReply('会议通知待回复', 'MEETING_FLOW', meeting)),
  routes: meetingRoutes,
  forms: {
    App_ZHBG_CJHY: meeting,
    App_ZHBG_WDHY: meeting,
    App_ZHBG_HYQJ: [other('meetList', '请假会议', 'meetingId', required), textArea('请假事由', 'reason', required)],
  },
}

function meetingRoutes(api: FastifyInstance, world: World) {
  const own = (request: FastifyRequest) => invitations(memberOf(request, world), world)
  api.get('/admin/meeting/my/page', async request => pageOf(own(request), queryOf(request)))
  api.get('/admin/meeting/my/list', async request => matching(own(request), queryOf(request)))

  api.get('/admin/meeting/join', async request => {
    const meeting = found(own(request), queryOf(request).id)
    // The app asks for 10320 and reads 10302: both are meant.
    meeting.receiveUser.joinStatus = coming
    return meeting
  })

  api.post('/admin/app/scan/qrCode', { config: { plainText: true } }, async request => {
    const code = String(request.body)
    if (!code.startsWith('MEETING:')) return { type: 'Unknown' }
    const meeting = own(request).find(each => each.qrCode === code)
    if (!meeting) return { type: 'Meeting', error: '您不在本次会议的参会名单中' }
    if (meeting.status === 4) return { type: 'Meeting', error: '会议已结束，无法签到' }
    const signInTime = timeText(new Date())
    if (String(meeting.startTime).slice(0, 10) > signInTime) return { type: 'Meeting', error: '会议当天方可签到' }
    Object.assign(meeting.receiveUser, { signIn: true, signInTime })
    return { type: 'Meeting' }
  })

  api.get('/admin/sms/template/select', async () => [
    { id: 'sms-1', name: '会议通知', content: `您好，\${title}定于\${startTime}在\${address}召开，请准时参加。` },
    { id: 'sms-2', name: '会议变更', content: `\${title}的时间调整为\${startTime}，地点不变，敬请谅解。` },
    { id: 'sms-3', name: '会议提醒', content: `请记得参加\${title}。` },
  ])
}
