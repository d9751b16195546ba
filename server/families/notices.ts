import { type Column, date, editor, formOnly, orgUsers, other, required, text, viewOnly } from '../data/columns.ts'
import { attachments } from '../data/commonForms.ts'
import { members, person } from '../data/people.ts'
import { file, grantedIfOld, records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { isAmong, published } from '../resources.ts'
import { pick, pickMixed, type Row, varied, type World } from '../world.ts'

/** The general office's notices have type 2, those of the committees 1. */
const officeNotice = '2'

const notice: Column[] = [
  text('标题', 'title', required),
  date('通知日期', 'noticeDate'),
  other('quickModule', '接收人员', 'users', { ...required, ...formOnly, className: 'common' }),
  orgUsers('接收人员', 'users', viewOnly),
  text('发布单位', 'dept.deptName', viewOnly),
  editor('通知内容', 'content', required),
  attachments,
]

export const notices: Family = {
  resources: [
    {
      path: '/admin/notice',
      seed: records(54, 'notice', (index, world, { crTime }) => {
        const isOffice = index % 3 < 2
        const place = isOffice ? index - Math.floor(index / 3) : Math.floor(index / 3)
        const status = grantedIfOld(pick(isOffice ? [4, 1, 2, 0, 4, 3] : [4, 2, 4, 0, 4], place), crTime, world)
        const titles = isOffice ? noticeTitles : committeeTitles
        const title = varied(pickMixed(titles, place), Math.floor(place / titles.length))
        const { id: userId, realname: crUser, deptId, dept } = person(world, isOffice ? 2 : 3 + place)
        return {
          userId,
          crUser,
          deptId,
          dept,
          title,
          type: isOffice ? officeNotice : '1',
          content: noticeText(title),
          noticeDate: crTime.slice(0, 10),
          attachList: index % 2 ? [] : [file('通知正文.pdf')],
          users: [0, 1, 2, 5 + index].map(each => receiver(person(world, each))),
          isAudit: isOffice,
          status,
          publishStatus: status === 4,
        }
      }),
      lists: {
        page: ({ type = officeNotice }, _member, query) => type === (query.type ?? officeNotice),
        'inbox/page': (row, member) => published(row, member, {}) && isAmong(row.users, member),
      },
      publishedStatus: [2, 4],
      announcement: { tip: '公告', to: ({ users }) => users },
      flow: { code: 'QZ_NOTICE_FLOW', name: '通知公告' },
      complete: (row, world) => ({
        ...row,
        publishStatus: row.publishStatus ?? false,
        users: ((row.users ?? []) as Row[]).map(each => ({ ...receiver(memberNamed(each.userId, world)), ...each })),
      }),
    },
  ],
  forms: {
    App_ZHBG_NOTICE: notice,
    App_ZHBG_NOTICE_LOOK: notice,
    App_ZMGZWYH_TZGG: notice,
    App_ZMGZWYH_TZGG_RECEIVE: notice,
  },
}

const receiver = (user: Row | undefined) => ({ userId: user?.id, username: user?.realname, user })
const memberNamed = (id: unknown, world: World) => world.of(members).find(member => member.id === id)

const noticeTitles = [
  '关于召开全省{组织 宣传 社会服务 参政议政 信息 财务}工作会议的通知',
  '关于开展年度优秀{调研成果 提案 社情民意 宣传作品 支部案例 志愿者}评选的通知',
  '关于调整{值班安排 用餐时间 停车安排 会议室使用 班车线路 文印服务}的通知',
  '关于报送{季度工作小结 下季度工作安排 培训需求 调研选题 会议计划 档案目录}的通知',
  '关于组织参观{传统教育基地 会史陈列馆 科技成果展 书画作品展 先贤故居 城市规划展}的通知',
  '关于更新{成员信息 通讯录 工作证件 办公软件 门禁权限 紧急联系人}的通知',
]

const committeeTitles = [
  '关于召开{科技 经济 教育 法制 妇女}工作委员会全体会议的通知',
  '关于征集{民生实事 营商环境 科技创新 教育公平 乡村医疗}调研选题的通知',
  '关于组织{医疗专家赴山区义诊 农业专家下乡指导 律师进社区咨询 教师送教下乡 书画家进校园}的通知',
  '关于开展{乡村教师培训 社区健康咨询 图书捐赠 法律援助 科普宣讲}志愿服务的通知',
]

const noticeText = (title: string) =>
  `<p>各市委会、省直工作委员会：</p><p>${title.replace('关于', '现就').replace('的通知', '有关事项通知如下')}。</p>
<ol><li>请高度重视，按要求认真组织。</li><li>请于本月底前反馈参加人员名单。</li><li>联系人：周敏，电话：0300-00000000。</li></ol>`
