/*
 * Makes 32 meetings from seven agendas, each with its invited people, their replies and their
 * sign-ins. A meeting's status steers much of the rest: whether it is published, whether replies
 * beyond the unanswered one can appear, and whether anybody has signed in. The times for reporting
 * and signing in are counted back from the start that appointment returns. Member 2 is author,
 * presenter and one of the five users at once.
 */
import { daysAfter, minutesAfter, pick, varied } from '../world.ts'
import { appointment } from './appointments.ts'
import { byOffice, person } from './people.ts'
import { codeSheet, meetingCode } from './qrCodes.ts'
import { file, records } from './records.ts'

const office = '省委会机关三楼会议室'
const agendas: [title: string, type: string, place: string, begin: string, end: string, content: string][] = [
  ['第{十 九 八 七 六}次常委会（扩大）会议', '1', office, '09:00', '11:30', '审议工作报告和下一阶段工作要点。'],
  ['第{十八 十七 十六 十五 十四}次主委会议', '2', office, '14:30', '17:00', '研究重点课题和人事事项。'],
  [
    '参政议政工作{推进 交流 调度 部署 座谈}会',
    '3',
    '云汀市人民大会堂',
    '09:00',
    '16:30',
    '交流课题进展，部署提案征集。',
  ],
  [
    '{民营经济 山区县 数字经济 海洋经济 养老服务}高质量发展座谈会',
    '4',
    '理工大学图书馆报告厅',
    '14:00',
    '16:30',
    '请每位代表准备五分钟发言。',
  ],
  ['内部监督委员会第{七 六 五 四 三}次会议', '5', office, '09:30', '11:30', '听取监督工作情况汇报。'],
  [
    '第{二十六 二十五 二十四 二十三 二十二}期新成员培训班开班式',
    '4',
    '省干部培训中心',
    '08:30',
    '10:00',
    '请统一佩戴会徽，携带笔记本。',
  ],
  [
    '关于学习贯彻全省{组织 宣传 社会服务 参政议政}工作会议精神、部署下一阶段基层组织建设与社会服务重点任务并听取各市委会意见建议的专题会议',
    '3',
    '线上会议',
    '14:30',
    '17:00',
    '会议链接将在会前一小时发送，请提前调试设备。',
  ],
]

/** What those who were invited have replied. */
export const [notReplied, coming, askedLeave, excused] = ['10301', '10302', '10303', '10304'] as const

export const calledMeetings = records(32, 'meeting', (index, world) => {
  const [name, type, address, begin, end, content] = pick(agendas, index)
  // The round through the seven agendas selects the variant in the title's braces. With 32
  // meetings, indexes 28 to 31 reach round 4, so the first four titles need five variants to stay
  // distinct and the last three need four.
  const title = varied(name, Math.floor(index / agendas.length))
  const time = appointment(world, { index, count: 32, on: 5, begin, end })
  // Indexes 3 and 4 get a fixed status; ?? is needed because || would discard the 0. The record
  // sets status after spreading time, so this value wins.
  const status = { 3: 0, 4: 1 }[index] ?? time.status
  const { startTime } = time
  const id = `meeting-${index + 1}`
  return {
    title,
    type,
    ...byOffice(world),
    ...time,
    address,
    reportDate: daysAfter(startTime, -2).slice(0, 10),
    reportStartTime: minutesAfter(startTime, -30),
    reportEndTime: startTime,
    presenters: [{ userId: person(world, 2).id, username: person(world, 2).realname }],
    content: `${content}请参会人员提前十分钟入场，并将手机调至静音。`,
    qrCode: meetingCode(id),
    attachList: [codeSheet(id), file('会议议程.pdf'), file('参会须知.docx')],
    users: [0, 1, 2, 3 + index, 9 + index].map((each, place) => {
      // Nobody has replied yet to the newest, which was called today.
      const reply =
        index && status > 1 ? pick([notReplied, coming, notReplied, askedLeave, excused], index + place) : notReplied
      // Nobody's request is still open when the meeting is over.
      const joinStatus = status === 4 && reply === askedLeave ? excused : reply
      // Signing in takes a finished meeting and a promise to come. Place 0 would sign in 4 minutes
      // before the start and place 4 16 minutes before, both within the 30 minutes for reporting.
      const signIn = status === 4 && joinStatus === coming
      return {
        id: `${id}-user-${place + 1}`,
        meetingId: id,
        userId: person(world, each).id,
        user: person(world, each),
        joinStatus,
        signIn,
        signInTime: signIn ? minutesAfter(startTime, -3 * place - 4) : null,
      }
    }),
    userCount: 5,
    publishStatus: status > 1,
    noticeCycle: 1 + (index % 3),
    platformNotice: true,
    smsNotice: index % 2 === 0,
    smsContent: index % 2 === 0 ? `您好，${title}即将召开，请准时参加。请回复【参加】或【请假】` : null,
    status,
  }
})
