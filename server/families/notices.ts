import { type Column, date, editor, formOnly, orgUsers, other, required, text, viewOnly } from '../data/columns.ts'
import { attachments } from '../data/commonForms.ts'
import { members, person } from '../data/people.ts'
import { file, grantedIfOld, records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { isAmong, published } from '../resources.ts'
import { pick, pickMixed, type Row, type World } from '../world.ts'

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
        const title = pickMixed(isOffice ? noticeTitles : committeeTitles, place)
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
          taskAssignee: status === 1 ? person(world, 2).realname : null,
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
        taskAssignee: row.status === 1 ? person(world, 2).realname : null,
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
  '关于召开全省组织工作会议的通知',
  '关于开展年度优秀调研成果评选的通知',
  '关于做好节假日值班工作的通知',
  '关于报送季度工作小结的通知',
  '关于组织参观红色教育基地的通知',
  '关于更新成员信息的通知',
]

const committeeTitles = [
  '关于召开科技工作委员会全体会议的通知',
  '关于征集民生实事调研选题的通知',
  '关于组织医疗专家赴山区义诊的通知',
  '关于开展乡村教师培训志愿服务的通知',
]

const noticeText = (title: string) =>
  `<p>各市委会、省直工作委员会：</p><p>${title.replace('关于', '现就').replace('的通知', '有关事项通知如下')}。</p>
<ol><li>请高度重视，按要求认真组织。</li><li>请于本月底前反馈参加人员名单。</li><li>联系人：周敏，电话：0300-00000000。</li></ol>`
