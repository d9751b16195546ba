/*
 * Makes 36 sample awards and sets up their list, approval flow and forms. Each award starts from a
 * submission and is then given a winner, a name, a date and a certificate. The winner is the
 * member who wrote the record, looked up by the userId from its head.
 */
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
import { daysAfter, pickMixed, type Row, varied, type World } from '../world.ts'

/**
 * The organisation has two columns under one label: the form sets deptId, while the view reads the
 * name from dept.
 */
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

/**
 * The braces hold nine wordings each. 36 records over four kinds make nine rounds, so the round
 * number passed to varied runs from 0 to 8, one for each wording.
 */
const kinds: [awardName: string, awardLevel: number, awardUnit: string][] = [
  ['全省{参政议政 组织工作 宣传工作 社会服务 信息工作 民主监督 理论研究 机关工作 教育培训}先进个人', 2, '省委会'],
  ['{志愿服务 社区服务 助学帮困 义诊服务 科普工作 法律服务 扶残助残 敬老爱老 热心公益}先进个人', 4, '区人民政府'],
  ['优秀{调研成果 政策建议 科普作品 教学成果 学术论文 工程设计 规划方案 文艺作品 技术创新}一等奖', 3, '市人民政府'],
  ['全国{参政议政成果 理论研究成果 摄影作品 书法作品 社会服务案例 调研报告 短视频 征文 提案}二等奖', 1, 'Drux中央'],
]

export const awards = records(36, 'award', (index, world, head) => {
  const [name, awardLevel, awardUnit] = pickMixed(kinds, index)
  // The award dates from eight days before the record. Ten characters leave the date alone, and
  // awardYear is cut from the same text, so the two agree.
  const awardTime = daysAfter(head.crTime, -8).slice(0, 10)
  const told = submission(world, head, { subject: 'award', index })
  // told is spread first, so that title and content can be emptied after it; its desc lives on in
  // the newsletter.
  return {
    ...told,
    title: null,
    content: null,
    ...wonBy(world.of(members).find(({ id }) => id === head.userId)),
    awardName: varied(name, Math.floor(index / kinds.length)),
    awardLevel,
    awardUnit,
    awardYear: Number(awardTime.slice(0, 4)),
    awardTime,
    awardNewsletter: `<p>${told.desc}</p>`,
    certificate: { ...file(`award-${index}.png`, 'scene'), fileName: '获奖证书.png' },
    attachList: index % 3 ? [] : [file('表彰决定.pdf')],
  }
})

/**
 * May stand below awards, because records only returns a function and this is first needed when
 * that is called with a world. Without a winner the four fields are undefined.
 */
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
      // An award sent in by the office goes straight from status 1 to 2, but stays unpublished.
      // The status is checked first, so the user is looked at only for rows that were sent in;
      // other rows pass unchanged.
      complete: (row, world) =>
        row.status === 1 && isOffice(row.user as Row, world) ? { ...row, status: 2, publishStatus: false } : row,
    },
  ],
  forms: { App_ZZJS_MYHJ: award, App_ZZJS_MYHJ_CS: award },
  dictionaries: { AwardLevel: '1 国家级, 2 省部级, 3 市级, 4 县/区级' },
}
