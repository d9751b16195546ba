import type { FastifyInstance } from 'fastify'
import { type Column, choice, formOnly, oneOf, organization, other, required, text, viewOnly } from '../data/columns.ts'
import { applicants, everyone, listed, members } from '../data/people.ts'
import type { Family } from '../family.ts'
import { found, pageOf, queryOf } from '../rows.ts'
import { closeAccount } from '../sessions.ts'
import { type Row, timeText, type World } from '../world.ts'

export const member: Column[] = [
  text('姓名', 'realname', required),
  oneOf('性别', 'gender', { 0: '女', 1: '男' }),
  text('手机号', 'phone', { ...required, dataFormat: 'phone' }),
  text('身份证号', 'idCard', { dataFormat: 'idCard' }),
  organization('所属组织', 'deptId', formOnly),
  text('所属组织', 'dept.deptName', viewOnly),
  choice('组织内职务', 'qzJob', 'QzJobType'),
  other('deptList', '副组织', 'deptList'),
  text('从事专业', 'majors'),
]

/** Who belongs to the organisation, and who would like to. */
export const membership: Family = {
  forms: {
    App_ZZJS_MYZC: member,
  },
  dictionaries: {
    QzJobType: '10401 主委, 10402 副主委, 10403 常委, 10404 委员, 10405 成员',
  },
  routes: memberRoutes,
}

/** What the office does with those who register, and with the accounts of members. */
function memberRoutes(api: FastifyInstance, world: World) {
  for (const list of ['auth/page', 'page'])
    api.get(`/admin/qz/user/${list}`, async request => pageOf(everyone(world).map(listed), queryOf(request)))

  api.post('/admin/qz/user/audit', async request => {
    const posted = request.body as Row
    const applicant = found(world.of(applicants), posted.id)
    Object.assign(applicant, posted, { auditState: Number(posted.auditState), auditTime: timeText(new Date()) })
    if (applicant.auditState === 1) {
      remove(world.of(applicants), applicant)
      world.of(members).push(applicant)
    }
    return {}
  })

  api.post('/admin/qz/user/enable', async request => {
    const { id, enable } = request.body as Row
    return Object.assign(found(everyone(world), id), { enable })
  })

  api.delete('/admin/qz/user', async request => {
    removePerson(found(everyone(world), queryOf(request).id), world)
    return {}
  })
}

export function removePerson(person: Row, world: World) {
  for (const list of [applicants, members]) remove(world.of(list), person)
  closeAccount(world, String(person.username))
}

const remove = (rows: Row[], row: Row) => rows.includes(row) && rows.splice(rows.indexOf(row), 1)
