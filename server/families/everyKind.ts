import { fullApprovalFields } from '../data/approvalFields.ts'
import {
  type Column,
  choice,
  date,
  days,
  editor,
  file as fileColumn,
  files,
  marks,
  number,
  oneOf,
  organization,
  orgUsers,
  other,
  period,
  required,
  text,
  textArea,
} from '../data/columns.ts'
import { person } from '../data/people.ts'
import { file, records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { dayFrom, daysFrom, type Row, type World } from '../world.ts'

/** One field of every kind, two that excuse each other, and one that no app knows. */
const columns: Column[] = [
  text('标题', 'title', required),
  text('手机号', 'phone', { ...required, dataFormat: 'phone', requiredMutex: 'email' }),
  text('邮箱', 'email', { ...required, dataFormat: 'email', requiredMutex: 'phone' }),
  text('编号', 'code', {
    ...required,
    dataFormat: 'other',
    regExp: '^[A-Z]{2}\\d{4}$',
    regTip: '两位大写字母加四位数字',
  }),
  text('网址', 'website', { displayType: 'url' }),
  textArea('说明', 'remark', required),
  number('人数', 'count', required),
  editor('正文', 'content', required),
  date('日期', 'day', 'yyyy-MM-dd', required),
  date('时间', 'moment', 'yyyy-MM-dd HH:mm'),
  date('时刻', 'clock', 'HH:mm'),
  date('年份', 'year', 'yyyy'),
  days('起止日期', 'startDay,endDay', required),
  period('起止时间', 'startTime,endTime'),
  oneOf('是否公开', 'open', { 1: '是', 0: '否' }, required),
  oneOf('类别', 'category', { a: '调研', b: '提案', c: '简报' }, { displayType: 'select' }),
  choice('请假类型', 'leaveType', 'LeaveType', required),
  marks('通知方式', { platformNotice: '平台通知', smsNotice: '短信通知' }),
  organization('主办部门', 'deptId'),
  other('users', '企业家成员', 'members'),
  orgUsers('参加人员', 'people', required),
  other('quickModule', '通知人员', 'notified', { className: 'common' }),
  other('orgs', '参加组织', 'orgs'),
  other('deptList', '所属组织', 'deptList'),
  fileColumn('封面', 'cover', required),
  files('附件', 'attachList', required),
  other('video', '视频', 'video'),
  other('selectAndFile', '关联发文', 'documentId,document,documentFileId,documentFile'),
  other('activityType', '活动类型', 'types,activityType', required),
  other('address', '地址', 'province,city,district,address', required),
  other('meetList', '所属会议', 'meetingId'),
  other('noticeType', '信息类别', 'newsType'),
  other('noticeYothFei', '费用通知', 'duesNoticeId'),
  other('belongNotice', '征稿通知', 'referId,manuscript,type,manuscriptType'),
  other('belongNoticeKeti', '课题通知', 'subjectId,subject,subjectNoticeType,subjectType'),
  other('hologram', '未知类型', 'hologram'),
]

/** People, departments and other records, as forms store them. */
function chosen(world: World) {
  const lin = person(world, 0)
  const chen = person(world, 1)
  const people = [lin, person(world, 2)].map(({ id, realname }) => ({ userId: id, username: realname }))
  const membership = { deptId: lin.deptId, deptName: (lin.dept as Row).deptName, dept: lin.dept }
  return {
    people,
    notified: people,
    members: [{ userId: chen.id, user: chen }],
    orgs: [membership],
    deptList: [{ ...membership, qzJob: '10403' }],
    documentId: 'document-1',
    document: { id: 'document-1', subject: '关于表彰先进基层组织的决定' },
    activityType: 'SHFW',
    types: [{ id: 'type-1', typeId: 'type-SHFW02', typeCode: 'SHFW02', typeName: '捐资助学' }],
    meetingId: 'meeting-1',
    meeting: { id: 'meeting-1', title: '全省组织工作会议' },
    newsType: '15102',
  }
}

/** Records of the form that has a field of every kind. */
export const everyKind: Family = {
  resources: [
    {
      path: '/admin/everyKind',
      seed: records(26, 'every', (index, world) => ({
        title: `综合登记 ${index + 1}`,
        phone: '15400001234',
        remark: '用于核对每一种字段的录入与显示。',
        count: 12 + index,
        content:
          '<p>正文含有<b>粗体</b>、<a href="https://example.com">链接</a>和图片。<br/></p><p><img src="/static/admin/picture/4.png"></p>',
        website: 'https://example.com',
        day: dayFrom(world, -index),
        moment: daysFrom(world, -index).slice(0, 16),
        clock: '09:05',
        year: String(world.now.getFullYear()),
        startDay: dayFrom(world, -index),
        endDay: dayFrom(world, 3 - index),
        startTime: daysFrom(world, -index),
        endTime: daysFrom(world, 0.2 - index),
        open: '1',
        category: 'b',
        leaveType: '10503',
        smsNotice: true,
        cover: file('3.png', 'picture'),
        attachList: [file('活动方案.docx'), file('签到表.pdf'), file('签到表.pdf', 'archive')],
        video: file('活动花絮.mp4'),
        ...chosen(world),
        province: '澄原省',
        city: '云汀市',
        district: '鹤洲区',
        address: '听荷路 90 号',
        status: index % 5,
      })),
      flow: { code: 'EVERY_KIND_FLOW', name: '综合登记', fields: fullApprovalFields },
    },
  ],
  forms: { App_EveryKind: columns },
  untold: true,
}
