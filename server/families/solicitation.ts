import { submission } from '../data/articles.ts'
import { person } from '../data/people.ts'
import { records } from '../data/records.ts'
import { own, published, type Resource } from '../resources.ts'
import { dayFrom, daysFrom, pick, type World } from '../world.ts'

/** A notice that asks for something within a period: before it, during it, or after it. */
function call(world: World, index: number) {
  const start = pick([-5, 4, -40], index)
  const status = pick([2, 2, 2, 0, 1], index)
  return {
    content: '<p>请围绕主题认真撰写，按时报送，内容真实，观点鲜明。</p>',
    startTime: daysFrom(world, start),
    endTime: daysFrom(world, start + 20),
    inviteStatus: pick([2, 1, 3], index),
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

const topics = ['数字经济', '乡村振兴', '生物医药产业', '基层治理', '共同富裕', '海洋经济', '青年就业']

const manuscriptKinds = [
  { type: '16802', manuscriptType: '16701', name: '直通车' },
  { type: '16803', manuscriptType: '16702', name: '政治协商' },
  { type: '16806', manuscriptType: '16705', name: '论坛讨论' },
  { type: '16801', manuscriptType: '16703', name: '社情民意' },
]

export const solicitation: Resource[] = [
  {
    path: '/admin/invite/manuscript',
    seed: records(60, 'manuscript', (index, world) => {
      const { name, ...codes } = pick(manuscriptKinds, index)
      const number = Math.floor(index / manuscriptKinds.length)
      return { ...call(world, number), ...codes, title: `关于征集“${pick(topics, number)}”${name}稿件的通知` }
    }),
    lists: { select: published },
  },
  {
    path: '/admin/invite/manuscript/dtl',
    seed: records(72, 'report', (index, world) => {
      const manuscriptType = pick(['16701', '16702', '16705', '16706'], index)
      const notice = manuscriptKinds.find(kind => kind.manuscriptType === manuscriptType)
      return {
        ...submission(world, 'politics', Math.floor(index / 4), 5 + (index % 4)),
        manuscriptType,
        type: notice?.type ?? null,
      }
    }),
    flow: { code: 'INVITE_MANUSCRIPT_DTL_FLOW', name: '稿件' },
  },
  {
    path: '/admin/invite/subject',
    seed: records(30, 'subject', (index, world) => ({
      ...call(world, index),
      type: '16805',
      subjectType: pick(['16901', '16902', '16903'], index),
      title: `关于申报“${pick(topics, index)}”调研课题的通知`,
    })),
    lists: { select: published },
  },
  {
    path: '/admin/invite/subject/dtl',
    seed: records(32, 'application', (index, world) => ({
      ...submission(world, 'politics', index),
      headman: '林晓雯',
      phone: '13900000000',
      approvalSense: '服务全省中心工作，回应群众关切。',
      researchContent: '摸清现状，分析难点，提出可操作的对策建议。',
      achieveCompleteTime: dayFrom(world, 60),
      type: '16805',
      subjectType: pick(['16901', '16902', '16903'], index),
    })),
    lists: { page: own },
    flow: { code: 'INVITE_SUBJECT_DTL_FLOW', name: '课题申请' },
  },
  {
    path: '/admin/qz/fendralFee/notice',
    seed: records(24, 'dues', (index, world) => {
      const year = world.now.getFullYear() - Math.floor(index / 4)
      return { ...call(world, index), year, title: `关于报送 ${year} 年第 ${4 - (index % 4)} 季度费用收支情况的通知` }
    }),
    lists: { select: published },
  },
]
