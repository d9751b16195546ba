import {
  type Column,
  choice,
  number,
  oneOf,
  organization,
  other,
  required,
  text,
  textArea,
  viewOnly,
} from '../data/columns.ts'
import { attachments } from '../data/commonForms.ts'
import { byOffice, depts, members, person } from '../data/people.ts'
import { file, records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { own, readMark } from '../resources.ts'
import { dayFrom, daysAfter, pick, pickMixed, quarterOf, type Row, varied, type World } from '../world.ts'

const assignment: Column[] = [
  text('标题', 'title', required),
  other('orgs', '发布范围', 'deptList', required),
  text('发布单位', 'dept.deptName', viewOnly),
  textArea('工作内容', 'content', required),
  attachments,
]

const summary: Column[] = [
  text('标题', 'title', required),
  choice('周期', 'type', 'WorkSummaryType', required),
  number('年度', 'year', required),
  oneOf('季度', 'quarter', { 1: '第一季度', 2: '第二季度', 3: '第三季度', 4: '第四季度' }),
  organization('接收组织', 'receiveDeptId', { ...required, display: false }),
  text('接收组织', 'receiveDept.deptName', viewOnly),
  textArea('工作总结', 'summary', required),
  textArea('意见建议', 'advise'),
  textArea('下一步计划', 'nextPlan'),
  attachments,
]

const tasks: [title: string, content: string][] = [
  ['开展{主题教育 会史 法律法规 理论 时事政策 业务知识}学习月活动', '各组织至少集中学习两次，形成学习小结一份。'],
  [
    '做好{年度成员 新成员 老成员 骨干成员 企业成员 青年成员}信息核对',
    '请逐人核对联系方式、工作单位与职务，变动情况于月底前上报。',
  ],
  [
    '组织{社会服务项目 医疗专家 农业专家 法律服务队 科普宣讲队 书画家}进乡村',
    '结合本组织专业特长，确定一个结对村，年内开展服务不少于三次。',
  ],
  [
    '征集{参政议政 民主监督 社会服务 组织建设 乡村振兴 科技创新}调研选题',
    '每个组织报送选题不少于三个，附二百字左右的说明。',
  ],
  ['开展走访慰问{老同志 困难成员 住院成员 一线医生 乡村教师 新成员}工作', '逐户走访，如实反映他们的困难与建议。'],
]

const deptOf = (id: unknown, world: World) => {
  const dept = world.of(depts).find(each => each.id === id)
  return dept && { id: dept.id, deptName: dept.deptName, code: dept.code }
}

/** Whoever works in a department that the work was given to. */
const addressed = (row: Row, world: World) => world.of(members).filter(({ deptId }) => deptIds(row).includes(deptId))

const deptIds = ({ deptList }: Row) => ((deptList ?? []) as Row[]).map(({ deptId }) => deptId)

/** Work that is assigned, and what was made of it. */
export const work: Family = {
  resources: [
    {
      path: '/admin/work/assignment',
      seed: records(28, 'assignment', (index, world) => {
        const status = pick([2, 2, 1, 2, 0], index)
        const [title, content] = pickMixed(tasks, index)
        return {
          title: varied(title, Math.floor(index / tasks.length)),
          content,
          ...byOffice(world),
          deptList: [0, 1, 2, 3 + (index % 4)].map(each => {
            const { deptId, dept } = person(world, each)
            return { id: `assignment-${index + 1}-${each}`, deptId, dept }
          }),
          attachList: index % 3 ? [] : [file('工作要求.docx')],
          status,
          publishStatus: status === 2,
        }
      }),
      lists: { 'inbox/page': (row, { deptId }) => row.status === 2 && deptIds(row).includes(deptId) },
      publishedStatus: [1, 2],
      announcement: {
        tip: '工作',
        to: (row, world) => addressed(row, world).map(({ id }) => ({ userId: id })),
      },
      view: (row, member, world) => ({
        ...row,
        users: addressed(row, world).map(user => ({
          id: `${row.id}-${user.id}`,
          userId: user.id,
          user,
          look: readMark(row, user) !== undefined,
        })),
        receiveUser: readMark(row, member),
      }),
      complete: (row, world) => ({
        ...row,
        deptList: ((row.deptList ?? []) as Row[]).map(each => ({ ...each, dept: deptOf(each.deptId, world) })),
        publishTime: row.status === 2 ? row.upTime : null,
      }),
    },
    {
      path: '/admin/work/summary',
      seed: records(46, 'summary', (index, world, { user }) => {
        const period = Math.floor(index / 2) // nobody sums up the same one twice
        const { year, quarter } = quarterOf(dayFrom(world, -8), -1 - period)
        const isYearly = quarter === 4
        const crTime = daysAfter(
          `${year}-${String(quarter * 3).padStart(2, '0')}-28 09:00:00`,
          7.9 - (index % 2) - ((period * 0.37) % 0.9),
        )
        const status = [2, 2, 0, 2, 1][period] ?? 2
        return {
          crTime,
          title: isYearly
            ? `${user.organizeName}${year}年度工作总结`
            : `${user.organizeName}${year}年${pick(['第一', '第二', '第三'], quarter - 1)}季度工作总结`,
          type: isYearly ? '11101' : '11102',
          year,
          quarter: isYearly ? null : quarter,
          summary: '围绕中心工作开展调研四次，报送社情民意信息十二篇；组织义诊两场，服务群众三百余人次。',
          advise: '建议加强跨组织联合调研，共享专家资源。',
          nextPlan: '筹备换届调研，完善成员培训计划。',
          receiveDeptId: 'd-BGS',
          receiveDept: deptOf('d-BGS', world),
          attachList: [file('工作总结.docx')],
          status,
          publishTime: status === 2 ? crTime : null,
        }
      }),
      lists: { page: own, 'inbox/page': ({ status }) => status === 2 },
      view: (row, member) => {
        const lookUser = readMark(row, member) ?? { look: false }
        return { ...row, lookUser, look: lookUser.look } // the last for the filter of its list
      },
      complete: (row, world) => ({
        ...row,
        receiveDept: deptOf(row.receiveDeptId, world),
        publishTime: row.status === 2 ? row.upTime : null,
      }),
    },
  ],
  forms: {
    App_ZHBG_GZBS: assignment,
    App_ZMGZWYH_GZBS: assignment,
    App_ZWH_ZongJieDetail: summary,
  },
  dictionaries: { WorkSummaryType: '11101 年度总结, 11102 季度总结' },
}
