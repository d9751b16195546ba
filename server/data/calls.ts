import { daysAfter, pick, type Row, timeText, type World } from '../world.ts'
import { byOffice, person } from './people.ts'
import { type Head, writers } from './records.ts'
import { topicOf } from './topics.ts'

/** A notice by which the office asks for something within four weeks, from a week after it was written. */
export function call(world: World, { id, crTime }: Head, index: number) {
  const status = pick([2, 2, 2, 0, 1], index)
  const day = (later: number) => daysAfter(crTime, later).slice(0, 10)
  return {
    ...byOffice(world),
    content: '<p>请围绕主题认真撰写，按时报送，内容真实，观点鲜明。</p>',
    startTime: `${day(5)} 09:00:00`,
    endTime: `${day(25)} 17:30:00`,
    users: writers
      .map(place => person(world, place))
      .map(user => ({ id: `${id}-${user.id}`, userId: user.id, username: user.realname, user })),
    status,
    publishStatus: status === 2,
  }
}

/** A call that somebody wrote: it is out as soon as it is sent. */
export const sentOut = (row: Row): Row => {
  const publishStatus = row.status === 2
  return { ...row, publishStatus, publishTime: publishStatus ? row.upTime : null }
}

/** The newest call that was open at that time; before there was any, the first. */
export function callOpenAt(time: string, calls: Row[]) {
  const published = calls.filter(({ publishStatus }) => publishStatus)
  return published.find(({ startTime }) => String(startTime) <= time) ?? published.at(-1)
}

/** The call that a text answers: on the same topic, and open when it was written. */
export function callAnsweredBy(title: string, time: string, calls: Row[]) {
  const topic = topicOf(title)
  return calls.find(
    call =>
      call.publishStatus &&
      String(call.title).includes(`“${topic}”`) &&
      String(call.startTime) <= time &&
      time <= String(call.endTime),
  )
}

/** What the office enters for somebody belongs to them. */
export const authorOf = ({ reportUserId, userId }: Row) => reportUserId ?? userId

/** A call as it stands today: not open yet, open, or closed; and how many of those who were asked have replied. */
export function asOfToday(row: Row, replies: Row[]): Row {
  const now = timeText(new Date())
  const asked = ((row.users ?? []) as Row[]).map(({ userId }) => userId)
  const sent = replies.filter(reply => reply.status !== 0 && asked.includes(authorOf(reply)))
  return {
    ...row,
    inviteStatus: String(row.startTime) > now ? 1 : String(row.endTime) < now ? 3 : 2,
    userCount: asked.length,
    replyCount: new Set(sent.map(authorOf)).size,
  }
}
