import { accounts } from './data/accounts.ts'
import { assocActivities } from './data/assocActivities.ts'
import { authorOf } from './data/calls.ts'
import { customer } from './data/customers.ts'
import { calledMeetings } from './data/meetings.ts'
import { reports } from './families/manuscripts.ts'
import { opinionReports } from './families/opinions.ts'
import { daysFrom, type Row, World } from './world.ts'

/**
 * All points that a member has earned and spent, the newest first. The records themselves tell it, so that the ledger,
 * the balance and what was done always agree.
 */
export function pointsOf(member: Row, world: World): Row[] {
  return [...movements(member, world), ...carriedOver(member, world)].sort((one, other) =>
    String(other.crTime).localeCompare(String(one.crTime)),
  )
}

export const balanceOf = (member: Row, world: World) => sum(pointsOf(member, world))
const sum = (entries: Row[]) => entries.reduce((total, { pointChange }) => total + Number(pointChange), 0)

function movements(member: Row, world: World): Row[] {
  const { orders, readings } = customer(member, world)
  const attended = (meetings: Row[], people: string) =>
    meetings.flatMap(({ id, [people]: all }) =>
      ((all ?? []) as Row[])
        .filter(({ userId, signIn }) => signIn && userId === member.id)
        .map(({ signInTime }) => ({ id, crTime: signInTime })),
    )
  const adopted = [...world.of(reports), ...world.of(opinionReports)].filter(
    report => authorOf(report) === member.id && report.status === 2,
  )
  return [
    ...orders.map(({ id, crTime, exchangePoint }) =>
      entry('礼品兑换', 'GiftExchange', -Number(exchangePoint), id, crTime),
    ),
    ...readings.map(({ referId, crTime }) => entry('阅读文章', 'ReadPassage', 2, referId, crTime)),
    ...attended(world.of(calledMeetings), 'users').map(({ id, crTime }) =>
      entry('参加会议', 'JoinMeeting', 10, id, crTime),
    ),
    ...attended(world.of(assocActivities), 'userList').map(({ id, crTime }) =>
      entry('参加活动', 'JoinActivity', 10, id, crTime),
    ),
    ...adopted.map(({ id, upTime }) => entry('稿件被采用', 'ManuscriptAdopted', 20, id, upTime)),
  ]
}

const entry = (ruleTitle: string, ruleCode: string, pointChange: number, referId: unknown, crTime: unknown): Row => ({
  id: `${ruleCode}-${referId}`,
  crTime,
  ruleTitle,
  ruleCode,
  pointChange,
  pointType: pointChange < 0 ? 2 : 1,
  referId,
})

/** What was left of earlier years: so much that every account begins with the points that it is said to have. */
function carriedOver(member: Row, world: World): Row[] {
  const point = accounts.find(({ username }) => username === member.username)?.point
  if (!point) return []
  const rest = point - sum(movements(member, world.of(asItBegan)))
  return [entry('历年积分结转', 'CarriedOver', rest, member.id, daysFrom(world, -130))]
}

const asItBegan = ({ now, people }: World) => Object.assign(new World(), { now, people })
