import { expect, test } from 'vitest'
import type { Source } from '../../app/useLoaded'
import { type Category, listPath, type Section, sections } from './sections'

function categoriesOf(line: string, reply: unknown) {
  const { categories } = sections.find(section => section.line === line) as Section
  return (categories as Source<Category[]>).read(reply as never).map(each => [each.title, listPath(each)])
}

const page = 'limit=10&offset=0'

test('publicity shows the kinds that the office lists, but those with a place of their own', () => {
  const codes = ['17001', '17003', '17007', '17009', '17010', 'hdcg']
  const ReleaseDisplaySection = codes.map(code => ({ code, name: `${code}的名称` }))
  expect(categoriesOf('思想宣传', { ReleaseDisplaySection })).toEqual([
    ['17003的名称', `/admin/publicity/content/web/page?${page}&type=17003`],
    ['17007的名称', `/admin/publicity/content/web/page?${page}&category=1&type=17007`],
    ['hdcg的名称', `/admin/publicity/content/special/web/page?${page}&activityType=XCZS`],
    ['Drux员风采', `/admin/publicity/elegant/demeanour/web/page?${page}&publishStatus=true`],
    ['Drux员之家', `/admin/publicity/achievement/web/page?${page}&type=16601`],
    ['传统教育基地', `/admin/publicity/achievement/web/page?${page}&type=16602`],
  ])
  expect(categoriesOf('思想宣传', {})).toHaveLength(3)
})

test('social service shows the types of its own activities, each list whole', () => {
  const types = [
    { id: '1', parentId: '-1', code: 'SHFW', name: '社会服务' },
    { id: '2', parentId: '1', code: 'SHFW01', name: '医疗义诊' },
    { id: '3', parentId: '2', code: 'SHFW0101', name: '进乡村' },
  ]
  const query = 'activityType=SHFW&categoryKey=SOCIETY_ACTIVITY_TYPE&categoryCode=SHFW01'
  expect(categoriesOf('社会服务', types)).toEqual([['医疗义诊', `/admin/publicity/content/special/web/list?${query}`]])
  expect(categoriesOf('社会服务', types.slice(1))).toEqual([])
})

test('the committees are those below their common parent', () => {
  const organisations = [
    { id: '7', organizeCode: 'ZMGZJG', organizeName: '省委会专门工作机构' },
    { id: '8', organizeCode: 'JJ', organizeName: '经济工作委员会' },
  ]
  expect(categoriesOf('省委会专门工作机构', organisations)).toEqual([
    ['经济工作委员会', `/admin/publicity/content/special/all/page?${page}&specialDeptId=8`],
  ])
})
