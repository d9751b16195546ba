import { articles, type Field, submission } from '../data/articles.ts'
import { categoryTree, leaf } from '../data/categories.ts'
import { type Column, number, other, period, required, text, textArea, viewOnly } from '../data/columns.ts'
import { article, attachments } from '../data/commonForms.ts'
import { depts } from '../data/people.ts'
import { records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { published } from '../resources.ts'
import { daysFrom, pick, type World } from '../world.ts'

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
const fieldsOfWork: Field[] = ['politics', 'service', 'publicity', 'organisation']

/** Results of activities: by line of work, by type of activity, and by committee. */
export const special = records(96, 'special', (index, world) => {
  const activityType = pick(shareOfWork, index)
  const committee = pick(committeesOf(world), Math.floor(index / 4))
  const kinds = activityTypes.filter(type => type.parentId === `type-${activityType}`)
  const kind = kinds.length > 0 ? pick(kinds, Math.floor(index / 4)) : undefined
  return {
    ...submission(world, pick(fieldsOfWork, index), Math.floor(index / 4), 4 + (index % 4)),
    activityType,
    type: activityType,
    categoryCode: kind?.code ?? activityType,
    types: kind ? [{ id: `${index}`, typeId: kind.id, typeCode: kind.code, typeName: kind.name }] : [],
    specialDeptId: committee.id,
    specialDept: { id: committee.id, deptName: committee.deptName, code: committee.code },
  }
})

const activities = records(48, 'activity', (index, world) => ({
  ...submission(world, 'service', index),
  activityType: pick(shareOfWork, index),
  startTime: daysFrom(world, 6 - index),
  endTime: daysFrom(world, 6.2 - index),
  address: pick(['文化礼堂', '社区服务中心', '理工大学体育馆'], index),
  userCount: 20 + index,
}))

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
    { path: '/admin/democratic/achievement', seed: articles('supervision', 'politics', [{}], 24) },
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
