import { daysFrom, pick, type Row, timeText, type World } from '../world.ts'
import { person } from './people.ts'

export const topics = ['数字经济', '乡村振兴', '生物医药产业', '基层治理', '共同富裕', '海洋经济', '青年就业']

/** A notice that asks for something within a period: before it, during it, or after it. */
export function call(world: World, index: number) {
  const start = pick([-5, 4, -40], index)
  const status = pick([2, 2, 2, 0, 1], index)
  return {
    content: '<p>请围绕主题认真撰写，按时报送，内容真实，观点鲜明。</p>',
    startTime: daysFrom(world, start),
    endTime: daysFrom(world, start + 20),
    userCount: 24 + index,
    replyCount: index % 9,
    userList: [0, 1, 2].map(each => ({
      id: `${index}-${each}`,
      userId: person(world, each).id,
      user: person(world, each),
    })),
    status,
    publishStatus: status === 2,
    publishTime: status === 2 ? daysFrom(world, -index) : null,
  }
}

/** A call as it stands today: not open yet, open, or closed. */
export function asOfToday(row: Row): Row {
  const now = timeText(new Date())
  return { ...row, inviteStatus: String(row.startTime) > now ? 1 : String(row.endTime) < now ? 3 : 2 }
}
