import { submission } from '../data/articles.ts'
import { asOfToday, call } from '../data/calls.ts'
import {
  answer,
  type Column,
  choice,
  date,
  editor,
  file as fileColumn,
  files,
  formOnly,
  organization,
  other,
  required,
  text,
  viewOnly,
} from '../data/columns.ts'
import { attachments, notice } from '../data/commonForms.ts'
import { file, records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { own, published } from '../resources.ts'
import { dayFrom, pick } from '../world.ts'

const award: Column[] = [
  text('获奖人', 'awardUserName', required),
  text('奖项名称', 'awardName', required),
  choice('奖项级别', 'awardLevel', 'AwardLevel', required),
  text('颁奖单位', 'awardUnit'),
  date('获奖年份', 'awardYear', 'yyyy'),
  date('获奖时间', 'awardTime'),
  editor('获奖简讯', 'awardNewsletter'),
  fileColumn('获奖证书', 'certificate'),
  attachments,
]

export const member: Column[] = [
  text('姓名', 'realname', required),
  answer('性别', 'gender', { 0: '女', 1: '男' }),
  text('手机号', 'phone', { ...required, dataFormat: 'phone' }),
  text('身份证号', 'idCard', { dataFormat: 'idCard' }),
  organization('所属组织', 'deptId', formOnly),
  text('所属组织', 'dept.deptName', viewOnly),
  choice('组织内职务', 'qzJob', 'QzJobType'),
  other('deptList', '副组织', 'deptList'),
  text('从事专业', 'majors'),
]

const dues: Column[] = [
  other('noticeYothFei', '所属通知', 'noticeId', required),
  text('标题', 'title', required),
  text('填报单位', 'dept.deptName', viewOnly),
  files('收支表', 'attachList', required),
]

export const awards = records(36, 'award', (index, world) => ({
  ...submission(world, 'organisation', index),
  title: null,
  content: null,
  awardUserName: '林晓雯',
  awardName: pick(
    ['全省参政议政先进个人', '社会服务工作先进个人', '优秀调研成果一等奖', '科学技术进步奖二等奖'],
    index,
  ),
  awardLevel: 1 + (index % 4),
  awardUnit: pick(['省委会', '省人民政府', '市人民政府'], index),
  awardYear: world.now.getFullYear() - (index % 4),
  awardTime: dayFrom(world, -index * 20),
  awardNewsletter: '<p>在本职岗位和组织工作中成绩突出，受到表彰。</p>',
  certificate: file('8.png', 'picture'),
}))

/** Members, their awards and dues. */
export const members: Family = {
  resources: [
    {
      path: '/admin/qz/fendralFee/notice',
      seed: records(24, 'dues', (index, world) => {
        const year = world.now.getFullYear() - Math.floor(index / 4)
        return { ...call(world, index), year, title: `关于报送 ${year} 年第 ${4 - (index % 4)} 季度费用收支情况的通知` }
      }),
      lists: { select: published },
      view: asOfToday,
      publishedStatus: [1, 2],
    },
    {
      path: '/admin/qz/user/award',
      seed: awards,
      lists: { page: own },
      flow: { code: 'MEMBERS_AWARD_FLOW', name: '获奖信息' },
    },
  ],
  forms: {
    App_ZZJS_MYZC: member,
    App_ZZJS_MYHJ: award,
    App_ZZJS_MYHJ_CS: award,
    App_ZZJS_MFSZ_TZGL: notice,
    App_ZZJS_MFSZ: dues,
    App_ZZJS_MFSZ_CS: dues,
  },
  dictionaries: {
    QzJobType: '10401 主委, 10402 副主委, 10403 常委, 10404 委员, 10405 成员',
    AwardLevel: '1 国家级, 2 省部级, 3 市级, 4 县/区级',
  },
  withoutTodos: true,
}
