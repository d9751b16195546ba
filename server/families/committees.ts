import { articles, submission } from '../data/articles.ts'
import { categoryTree, leaf } from '../data/categories.ts'
import { type Column, number, other, period, required, text, textArea, viewOnly } from '../data/columns.ts'
import { article, attachments } from '../data/commonForms.ts'
import { depts } from '../data/people.ts'
import { records } from '../data/records.ts'
import { stories } from '../data/stories.ts'
import type { Family } from '../family.ts'
import { published } from '../resources.ts'
import { dayFrom, pick, type World } from '../world.ts'

export const activity: Column[] = [
  text('活动名称', 'title', required),
  other('activityType', '活动类型', 'types,activityType', required),
  period('活动时间', 'startTime,endTime', required),
  text('活动地点', 'address', required),
  number('参加人数', 'userCount'),
  text('申请人', 'user.realname', viewOnly),
  text('申请单位', 'dept.deptName', viewOnly),
  textArea('活动内容', 'content', required),
  attachments,
]

const activityTypes = categoryTree('SOCIETY_ACTIVITY_TYPE', {
  'ROOT 活动类型': {
    'CZYZ 参政议政': { 'CZYZ01 专题调研': leaf, 'CZYZ02 协商座谈': leaf, 'CZYZ03 民主监督': leaf },
    'SHFW 社会服务': {
      'SHFW01 医疗义诊': { 'SHFW0101 进乡村': leaf, 'SHFW0102 进社区': leaf },
      'SHFW02 捐资助学': leaf,
      'SHFW03 科技下乡': leaf,
      'SHFW04 法律咨询': leaf,
    },
    'XCZS 思想宣传': { 'XCZS01 主题展览': leaf, 'XCZS02 理论宣讲': leaf },
    'ZZJS 组织建设': leaf,
  },
})

const committeesOf = (world: World) => world.of(depts).filter(dept => dept.parentId === 'd-ZMGZJG')
const shareOfWork = ['CZYZ', 'SHFW', 'XCZS', 'ZZJS']
/** The committee whose trade a kind of service is; any other activity may be anybody's. */
const inCharge: Record<string, string> = { SHFW01: 'YW', SHFW02: 'JY', SHFW03: 'KJ', SHFW04: 'FZ' }

/** Results of activities: by line of work, by type of activity, and by committee. */
export const special = records(96, 'special', (index, world) => {
  const activityType = pick(shareOfWork, index)
  const kinds = activityTypes.filter(type => type.parentId === `type-${activityType}`)
  const kind = kinds.length > 0 ? pick(kinds, Math.floor(index / 4)) : undefined
  const code = kind?.code ?? activityType
  const all = committeesOf(world)
  const committee = all.find(each => each.code === inCharge[code]) ?? pick(all, Math.floor(index / 4))
  return {
    ...submission(world, stories[code] ? code : activityType, Math.floor(index / 4), index % 4, committee.deptName),
    activityType,
    type: activityType,
    categoryCode: code,
    types: kind ? [{ id: `${index}`, typeId: kind.id, typeCode: kind.code, typeName: kind.name }] : [],
    specialDeptId: committee.id,
    specialDept: { id: committee.id, deptName: committee.deptName, code: committee.code },
  }
})

const activities = records(48, 'activity', (index, world) => {
  const activityType = pick(shareOfWork, index)
  const subject = activityType === 'SHFW' ? pick(Object.keys(inCharge), Math.floor(index / 4)) : activityType
  const day = dayFrom(world, 6 - index)
  return {
    ...submission(world, subject, index),
    activityType,
    type: activityType,
    startTime: `${day} 09:00:00`,
    endTime: `${day} 16:30:00`,
    address: pick(['文化礼堂', '社区服务中心', '理工大学报告厅', '高新区创业园'], index),
    userCount: 20 + index,
  }
})

/** Activities of the committees and the lines of work, with their results. */
export const committees: Family = {
  resources: [
    {
      path: '/admin/publicity/content/special',
      seed: special,
      // The home page reads this list whole.
      lists: { 'web/list': published },
      flow: { code: 'SPECIAL_CONTENT_FLOW', name: '活动成果' },
    },
    { path: '/admin/special/activity', seed: activities, flow: { code: 'SPECIAL_ACTIVITY_FLOW', name: '活动申请' } },
    { path: '/admin/democratic/achievement', seed: articles('supervision', 'supervision', [{}], 24) },
  ],
  forms: {
    App_ZMGZWYH_HDSQ: activity,
    App_ZMGZWYH_HDCG: article,
    App_SHFW_CGFB: article,
    App_ZXMZJD_CGFB: article,
  },
  categories: { SOCIETY_ACTIVITY_TYPE: activityTypes },
  withoutTodos: true,
}
