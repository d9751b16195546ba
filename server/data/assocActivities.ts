import { minutesAfter, pick, type Row, varied, type World } from '../world.ts'
import { appointment } from './appointments.ts'
import { byOffice, members } from './people.ts'
import { file, records } from './records.ts'

const programmes: [title: string, place: string, begin: string, end: string, content: string][] = [
  [
    '企业家沙龙：{数字化转型 品牌建设 绿色制造 人才激励 出海经验 融资规划}',
    '高新区创业园 3 号楼',
    '14:00',
    '17:00',
    '三位会员企业负责人分享经验，随后自由交流。',
  ],
  [
    '会员企业互访：走进{食品 软件 新材料 会展 装备 医药}企业',
    '云汀经济开发区服务中心',
    '09:00',
    '11:30',
    '集合后前往企业参观，洽谈合作。',
  ],
  [
    '{科技 制造 外贸 农业 文旅 服务}企业银企对接会',
    '云汀银行总部会议中心',
    '14:30',
    '16:30',
    '六家银行介绍面向中小企业的信贷产品。',
  ],
  [
    '{涉外法律风险 劳动用工 知识产权 合同管理 税收政策 数据合规}讲座',
    '理工大学报告厅',
    '09:30',
    '11:30',
    '由专业人士主讲，现场答疑。',
  ],
  [
    '会员企业联合招聘会：{综合 技能人才 高校毕业生 数字人才 女性人才}专场',
    '人才市场二楼大厅',
    '09:00',
    '16:00',
    '每家企业一个展位，请提前提交岗位清单。',
  ],
]

/** Who belonged to the association at a time, by the names that they go by there. */
const invitees = (world: World, time: string): Row[] =>
  world
    .of(members)
    .filter(({ enterprise, registerTime }, index) => (index < 6 || enterprise) && String(registerTime) <= time)
    .slice(0, 30)
    .map(({ id, realname, photo }) => ({ id, username: realname, realname, photo }))

/** Everybody is invited, and has yet to reply. */
export const invitations = ({ id, crTime }: Row, world: World): Row[] =>
  invitees(world, String(crTime)).map(user => ({
    id: `${id}-${user.id}`,
    activityId: id,
    userId: user.id,
    user,
    joinStatus: '0',
    signIn: false,
    signInTime: null,
    status: 1,
  }))

export const assocActivities = records(28, 'assoc', (index, world, head) => {
  const { id } = head
  const [name, address, begin, end, content] = pick(programmes, index)
  const title = varied(name, Math.floor(index / programmes.length))
  const time = appointment(world, { index, count: 28, on: 4, begin, end })
  const status = { 2: 0, 3: 1, 8: 5 }[index] ?? time.status
  // Whoever has an account can still reply to the newest, and check in where one is on.
  const userList = invitations(head, world).map((user, place) => {
    const hasAccount = place < 3
    const hasReplied = status > 1 && !(index === 0 && hasAccount)
    const joinStatus = hasReplied ? pick(['1', '0', '1', '2'], place) : '0'
    const signIn = joinStatus === '1' && (status === 4 || (status === 3 && !hasAccount))
    return { ...user, joinStatus, signIn, signInTime: signIn ? minutesAfter(time.startTime, place - 12) : null }
  })
  return {
    title,
    address,
    ...byOffice(world),
    ...time,
    content: `<p>${content}</p><p>请提前十五分钟签到。</p>`,
    remark: index % 2 ? null : '停车位有限，建议乘坐地铁。',
    qrCode: `ASSOC:${id}`,
    documentId: index % 3 === 0 ? `document-${1 + index}` : null,
    attachList: [file('活动方案.docx'), file('参会须知.pdf')],
    presenterList: [],
    userList,
    userCount: userList.length,
    publishStatus: status > 1,
    status,
  }
})
