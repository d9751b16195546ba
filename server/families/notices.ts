import { fullApprovalFields } from '../data/approvalFields.ts'
import { notice } from '../data/commonForms.ts'
import { person } from '../data/people.ts'
import { file, records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { daysFrom, pick } from '../world.ts'

export const notices: Family = {
  resources: [
    {
      path: '/admin/notice',
      seed: records(42, 'notice', (index, world) => {
        const status = pick([2, 1, 4, 0, 4, 3], index)
        const title = pick(noticeTitles, index)
        return {
          title,
          content: noticeText(title),
          startTime: daysFrom(world, -index),
          endTime: daysFrom(world, 14 - index),
          attachList: index % 2 ? [] : [file('通知正文.pdf')],
          users: [0, 1, 2].map(each => ({ userId: person(world, each).id, username: person(world, each).realname })),
          status,
          publishStatus: status === 4,
          publishTime: status === 4 ? daysFrom(world, -index) : null,
        }
      }),
      publishedStatus: [2, 4],
      flow: { code: 'QZ_NOTICE_FLOW', name: '通知公告', fields: fullApprovalFields },
    },
  ],
  forms: {
    App_ZHBG_NOTICE: notice,
    App_ZHBG_NOTICE_LOOK: notice,
    App_ZMGZWYH_TZGG: notice,
    App_ZMGZWYH_TZGG_RECEIVE: notice,
  },
  withoutTodos: true,
}

export const noticeTitles = [
  '关于召开全省组织工作会议的通知',
  '关于开展年度优秀调研成果评选的通知',
  '关于做好节假日值班工作的通知',
  '关于报送季度工作小结的通知',
  '关于组织参观红色教育基地的通知',
  '关于更新成员信息的通知',
]

export const noticeText = (title: string) =>
  `<p>各市委会、省直工作委员会：</p><p>${title.replace('关于', '现就').replace('的通知', '有关事项通知如下')}。</p>
<ol><li>请高度重视，按要求认真组织。</li><li>请于本月底前反馈参加人员名单。</li><li>联系人：周敏，电话：0571-00000000。</li></ol>`
