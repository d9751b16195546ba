import { awaitsPublishing } from '../approvals.ts'
import { submission } from '../data/articles.ts'
import {
  type Column,
  choice,
  date,
  editor,
  file as fileColumn,
  formOnly,
  organization,
  required,
  text,
  viewOnly,
} from '../data/columns.ts'
import { attachments } from '../data/commonForms.ts'
import { members } from '../data/people.ts'
import { file, records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { own } from '../resources.ts'
import { accountsOf } from '../sessions.ts'
import { daysAfter, pickMixed, type Row, type World } from '../world.ts'

const award: Column[] = [
  text('获奖人', 'awardUserName', required),
  organization('所属组织', 'deptId', { ...required, ...formOnly }),
  text('所属组织', 'dept.deptName', viewOnly),
  choice('组织内职务', 'awardUserQzJob', 'QzJobType'),
  text('工作单位', 'awardUserUnitName'),
  text('职务', 'awardUserJob'),
  text('奖项名称', 'awardName', required),
  choice('奖项级别', 'awardLevel', 'AwardLevel', required),
  text('颁奖单位', 'awardUnit'),
  date('获奖年份', 'awardYear', 'yyyy'),
  date('获奖时间', 'awardTime'),
  editor('获奖简讯', 'awardNewsletter'),
  fileColumn('获奖证书', 'certificate'),
  attachments,
]

const kinds: [awardName: string, awardLevel: number, awardUnit: string][] = [
  ['全省参政议政先进个人', 2, '省委会'],
  ['社会服务工作先进个人', 4, '区人民政府'],
  ['优秀调研成果一等奖', 3, '市人民政府'],
  ['全国参政议政成果二等奖', 1, 'Drux中央'],
]

export const awards = records(36, 'award', (index, world, head) => {
  const [awardName, awardLevel, awardUnit] = pickMixed(kinds, index)
  const awardTime = daysAfter(head.crTime, -8).slice(0, 10)
  return {
    ...submission(world, head, { subject: 'organisation', index }),
    title: null,
    content: null,
    ...wonBy(world.of(members).find(({ id }) => id === head.userId)),
    awardName,
    awardLevel,
    awardUnit,
    awardYear: Number(awardTime.slice(0, 4)),
    awardTime,
    awardNewsletter: '<p>在本职岗位和组织工作中成绩突出，受到表彰。</p>',
    certificate: file('8.png', 'picture'),
  }
})

const wonBy = (winner: Row | undefined) => ({
  awardUserName: winner?.realname,
  awardUserQzJob: winner?.qzJob,
  awardUserUnitName: winner?.unitName,
  awardUserJob: winner?.job,
})

/** What the office reports itself needs nobody's approval. */
const isOffice = ({ username }: Row, world: World) =>
  accountsOf(world).get(String(username))?.roles.includes('OFFICE') === true

export const memberAwards: Family = {
  resources: [
    {
      path: '/admin/qz/user/award',
      seed: awards,
      lists: { page: own },
      flow: { code: 'MEMBERS_AWARD_FLOW', name: '获奖信息', decided: awaitsPublishing },
      complete: (row, world) =>
        row.status === 1 && isOffice(row.user as Row, world) ? { ...row, status: 2, publishStatus: false } : row,
    },
  ],
  forms: { App_ZZJS_MYHJ: award, App_ZZJS_MYHJ_CS: award },
  dictionaries: { AwardLevel: '1 国家级, 2 省部级, 3 市级, 4 县/区级' },
}
