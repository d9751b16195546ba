import { cooperationPages } from './CooperationPages'

// The kinds of cooperation work alike; each row says what is special.

export const politicsBase = cooperationPages({ type: '1', name: '参政议政基地' })
export const village = cooperationPages({ type: '2', name: '助力乡村振兴' })
export const educationBase = cooperationPages({ type: '3', name: '传统教育基地' })
export const exhibitionHall = cooperationPages({ type: '4', name: '党Drux合作展览馆' })
export const project = cooperationPages({
  type: '5',
  name: '项目审批',
  formTitle: '新增项目审批',
  ownDetailTitle: '项目审批详情',
  doneDetailTitle: '项目详情',
})
