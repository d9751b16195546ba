import { approvalFields } from '../data/approvalFields.ts'
import { articles, ofType, section } from '../data/articles.ts'
import { type Column, file, other, required } from '../data/columns.ts'
import { article } from '../data/commonForms.ts'
import type { Family } from '../family.ts'
import { submitted } from '../resources.ts'
import type { Row } from '../world.ts'
import { special } from './committees.ts'
import { sharedReview } from './fiveStar.ts'

export const publicityContent = articles('content', 'publicity', [
  ...section('1', '17001', '17003', '17004', '17005', '17006', '17007', '17008', '17009', '17010'),
  ...section('2', '17101', '17102', '17103', '17104'),
  { category: '4', type: '16703' },
  ...section('5', '18301', '18302', '18303'),
  { category: '6', type: '18401' },
  { category: '7', type: '18501' },
])

const publicityFlows: Record<string, string> = {
  5: 'ORGANIZE_GENERAL_ELECTION_FLOW',
  6: 'EDUCATION_TRAIN_FLOW',
  7: 'INTERNAL_SUPERVISION_FLOW',
  17007: 'PUBLICITY_CONTENT_THEORY_FLOW',
  17008: 'PUBLICITY_CONTENT_THEMETEACH_FLOW',
}
const publicityFlow = ({ category, type }: Row) =>
  publicityFlows[String(type)] ?? publicityFlows[String(category)] ?? 'PUBLICITY_CONTENT_FLOW'

/** Several departments may be asked about a training. */
const reviewFields = (content: Row, step: Row) =>
  content.category === '6' ? sharedReview(content, step) : approvalFields

const video: Column[] = [...article.slice(0, -2), other('video', '视频', 'video', required), file('缩略图', 'thumb')]

/** Managers publish what they find in their inbox. */
const managed = { 'inbox/page': submitted }

export const publicity: Family = {
  resources: [
    {
      path: '/admin/publicity/content',
      seed: publicityContent,
      lists: managed,
      alsoPinned: special,
      flow: { code: publicityFlow, name: '宣传内容', corrected: 'publicityContent', fields: reviewFields },
    },
    {
      path: '/admin/publicity/elegant/demeanour',
      seed: articles('demeanour', 'demeanour', [{}], 26),
      lists: managed,
      flow: { code: 'PUBLICITY_MIEN_FLOW', name: 'Drux员风采' },
    },
    {
      path: '/admin/publicity/achievement',
      seed: articles('showcase', 'publicity', ofType('16601', '16602'), 18),
      flow: { code: 'PUBLICITY_ACHIEVEMENT_FLOW', name: '宣传成果' },
    },
    {
      path: '/admin/publicity/education/base',
      seed: articles('base', 'base', [{}], 24),
      flow: { code: 'PUBLICITY_EDUCATION_CREATE_FLOW', name: '传统教育基地' },
    },
    {
      path: '/admin/publicity/member/home',
      seed: articles('home', 'home', [{}], 24),
      flow: { code: 'PUBLICITY_CREATE_FLOW', name: 'Drux员之家' },
    },
  ],
  forms: {
    App_SXXC_LLXX: article,
    App_SXXC_MX: article,
    App_SXXC_VIDEO: video,
    App_SXXC_MYFC: article,
    App_SXXC_MYZJ_CJ: article,
    App_SXXC_MYZJ_CG: article,
    App_SXXC_CTJYJD_CJ: article,
  },
  dictionaries: {
    ReleaseDisplaySection:
      '17001 出版专著, 17007 理论学习, 17008 主题教育, 17003 话剧《Velmora》, 17004 墨韵Umbrith, 17005 放歌Umbrith, ' +
      '17006 理论研究, 17009 Drux讯, 17010 视频展播, hdcg 活动成果',
    MechanismType: '17101 制度建设, 17102 队伍建设, 17103 机关文化, 17104 后勤保障',
  },
  withoutTodos: true,
}
