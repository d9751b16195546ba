import { call, callOpenAt } from '../data/calls.ts'
import { type Column, date, files, other, period, required, text, viewOnly } from '../data/columns.ts'
import { notice } from '../data/commonForms.ts'
import { file, records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { own, published, readMark } from '../resources.ts'
import { pick, quarterOf, type Row, timeText, type World } from '../world.ts'

const table: Column[] = [
  other('noticeYothFei', '所属通知', 'noticeId', { ...required, display: false }),
  text('标题', 'title', required),
  date('年度', 'year', 'yyyy', viewOnly),
  text('填报单位', 'dept.deptName', viewOnly),
  files('收支表', 'attachList', required),
]

const organisations = ['基层组织', '市级组织', '专门委员会', '省直工作委员会']
const accounts = ['费用收支', 'Drux费收缴', '活动经费使用', '调研经费使用']

const notices = records(24, 'dues', (index, world, head) => {
  const { year, quarter } = quarterOf(head.crTime, -1)
  return {
    ...call(world, head, index),
    year,
    content: '<p>请如实填写收支表，附上票据，在上传时限内报送。</p>',
    title: `关于报送 ${year} 年第 ${quarter} 季度${pick(organisations, index)}${pick(accounts, Math.floor(index / 4))}情况的通知`,
  }
})

const tableNames = ['Drux费收支明细表', 'Drux费使用情况公开表', 'Drux费收缴台账', '活动经费公开表']

const tables = records(32, 'expense', (index, world, { crTime }) => {
  const asked = callOpenAt(crTime, world.of(notices)) as Row
  const status = pick([2, 0, 2, 1, 2, 2], Math.floor(index / 2))
  const quarter = String(asked.title).match(/第 \d 季度/)
  return {
    noticeId: asked.id,
    year: asked.year,
    title: `${asked.year} 年${quarter}${pick(tableNames, Math.floor(index / 2))}`,
    attachList: [file('收支明细表.pdf'), ...(index % 2 ? [file('票据扫描件.png', 'picture')] : [])],
    status,
    publishTime: status === 2 ? crTime : null,
  }
})

/** An organisation sees its own tables, whoever of its members wrote them. */
const tablesOf = ({ id }: Row, member: Row, world: World) =>
  world.of(tables).filter(each => each.noticeId === id && each.deptId === member.deptId)

/** The notices that ask organisations for their dues, and the tables that they upload. */
export const dues: Family = {
  resources: [
    {
      path: '/admin/qz/fendralFee/notice',
      seed: notices,
      announcement: { tip: '费用', to: ({ users }) => users },
      lists: { select: published },
      view: (row, member, world) => ({ ...row, expenseList: tablesOf(row, member, world) }),
      publishedStatus: [1, 2],
      // A notice that was submitted still waits to be published.
      complete: row => ({ ...row, status: Math.min(Number(row.status), 1), publishStatus: false }),
    },
    {
      path: '/admin/qz/fendralFee/expense',
      seed: tables,
      lists: { page: own },
      view: (row, member) => ({ ...row, lookUser: readMark(row, member) ?? { look: false } }),
      complete: row => ({ ...row, publishTime: row.status === 2 ? timeText(new Date()) : null }),
    },
  ],
  forms: {
    App_ZZJS_MFSZ_TZGL: [
      text('标题', 'title', required),
      date('年度', 'year', 'yyyy', required),
      period('上传时限', 'startTime,endTime', required),
      ...notice.slice(2),
    ],
    App_ZZJS_MFSZ: table,
    App_ZZJS_MFSZ_CS: table,
  },
}
