import { submission } from '../data/articles.ts'
import { asOfToday, call, topics } from '../data/calls.ts'
import { categoryTree, leaf } from '../data/categories.ts'
import { other, required } from '../data/columns.ts'
import { notice, report } from '../data/commonForms.ts'
import { records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { published } from '../resources.ts'
import { pick } from '../world.ts'

const manuscriptKinds = [
  { type: '16802', manuscriptType: '16701', name: '直通车' },
  { type: '16803', manuscriptType: '16702', name: '政治协商' },
  { type: '16806', manuscriptType: '16705', name: '论坛讨论' },
  { type: '16801', manuscriptType: '16703', name: '社情民意' },
]

const manuscriptNotice = other('belongNotice', '所属通知', 'referId,manuscript,type,manuscriptType', {
  ...required,
  display: false,
})

export const manuscripts: Family = {
  resources: [
    {
      path: '/admin/invite/manuscript',
      seed: records(60, 'manuscript', (index, world) => {
        const { name, ...codes } = pick(manuscriptKinds, index)
        const number = Math.floor(index / manuscriptKinds.length)
        return { ...call(world, number), ...codes, title: `关于征集“${pick(topics, number)}”${name}稿件的通知` }
      }),
      lists: { select: published },
      view: asOfToday,
      publishedStatus: [1, 2],
    },
    {
      path: '/admin/invite/manuscript/dtl',
      seed: records(72, 'report', (index, world) => {
        const manuscriptType = pick(['16701', '16702', '16705', '16706'], index)
        const notice = manuscriptKinds.find(kind => kind.manuscriptType === manuscriptType)
        return {
          ...submission(world, manuscriptType, Math.floor(index / 4), index % 4),
          manuscriptType,
          type: notice?.type ?? null,
        }
      }),
      flow: { code: 'INVITE_MANUSCRIPT_DTL_FLOW', name: '稿件' },
    },
  ],
  forms: {
    App_CZYZ_ZTC_TZGL: notice,
    App_CZYZ_ZTC_TZLB_XQ: notice,
    App_CZYZ_DXYG_FS: notice,
    App_CZYZ_ZTC_BSLB_Detail: report(manuscriptNotice),
    App_CZYZ_ZTC_WDBS: report(manuscriptNotice),
    App_CZYZ_TASC_WDBS: report(),
  },
  dictionaries: {
    ManuscriptType: '16701 直通车, 16702 政治协商, 16703 社情民意, 16705 论坛讨论, 16706 提案素材',
    InviteNoticeType: '16801 定向约稿, 16802 直通车通知, 16803 政治协商通知, 16805 课题通知, 16806 论坛通知',
  },
  categories: {
    CZYZ_ADOPT_TYPE: categoryTree('CZYZ_ADOPT_TYPE', {
      'forum 论坛研讨': { 'forum01 省级论坛录用': leaf, 'forum02 市级论坛录用': leaf },
      'consult 政治协商': { 'consult01 省委采纳': leaf, 'consult02 省政府采纳': leaf },
      'proposal 直通车': { 'proposal01 省领导批示': leaf, 'proposal02 部门采纳': leaf },
      'motion 提案素材': { 'motion01 全国提案': leaf, 'motion02 省级提案': leaf },
      'survey 调研成果': { 'survey01 获省级奖项': leaf, 'survey02 转化为提案': leaf },
    }),
  },
  withoutTodos: true,
}
