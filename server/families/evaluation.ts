import type { FastifyInstance } from 'fastify'
import { members, person } from '../data/people.ts'
import { records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { found, isOn, queryOf } from '../rows.ts'
import { pick, type Row, timeText, type World } from '../world.ts'

const subjects = ['参政议政', '组织建设', '社会服务', '思想宣传', '机关建设']

const evaluated = ['各市委会', '基层支部', '专门委员会', '机关处室', '骨干成员', '新成员']

const methods = records(5, 'method', (index, _world, { crTime }) => {
  const year = crTime.slice(0, 4)
  return {
    title: `${year}年度${pick(subjects, index)}工作考核办法`,
    year,
    content: '<p>考核实行百分制，由自评、互评和组织评定三部分组成。</p>',
    publishStatus: true,
    formList: ['工作实绩考评表', '履职情况自评表'].map((name, place) => ({
      id: `method-${index + 1}-${place}`,
      sortOrder: place + 1,
      formId: `evaluation-${place + 1}`,
      form: { id: `evaluation-${place + 1}`, title: `${pick(subjects, index)}${name}`, formId: `form-${place + 1}` },
    })),
  }
})

const notices = records(24, 'evaluation', (index, world, { crTime }) => {
  const status = pick([1, 2, 0, 2], index)
  const year = Number(crTime.slice(0, 4))
  const method = pick(world.of(methods), index)
  return {
    title: `关于开展${year}年度${pick(evaluated, index)}${pick(subjects, index)}工作考评的通知`,
    content: '<p>请各位对照考核办法，如实填写考评表，于月底前提交。</p>',
    year,
    methodId: method.id,
    method,
    userList: [0, 1, 3 + index].map(each => ({ userId: person(world, each).id, user: person(world, each) })),
    status,
    publishStatus: status === 2,
  }
})

/** Who is evaluated, for which year and by which method. */
export const evaluation: Family = {
  resources: [
    {
      path: '/admin/evaluation/notice',
      seed: notices,
      announcement: { tip: '考评', to: ({ userList }) => userList },
      complete: (notice, world) => ({
        ...notice,
        // Submitting doesn't publish yet.
        status: notice.publishStatus ? 2 : Math.min(Number(notice.status), 1),
        method: world.of(methods).find(({ id }) => id === notice.methodId),
        userList: ((notice.userList ?? []) as Row[]).map(each => ({
          ...each,
          user: world.of(members).find(({ id }) => id === each.userId),
        })),
      }),
    },
    { path: '/admin/evaluation/method', seed: methods, lists: { select: () => true } },
  ],
  routes: evaluationRoutes,
}

/** This module alone publishes with a GET. */
function evaluationRoutes(api: FastifyInstance, world: World) {
  api.get('/admin/evaluation/notice/publish', async request => {
    const { id, publishStatus } = queryOf(request)
    const isPublished = isOn(publishStatus)
    return Object.assign(found(world.of(notices), id), {
      publishStatus: isPublished,
      publishTime: timeText(new Date()),
      status: isPublished ? 2 : 1,
    })
  })
}
