import type { Row } from '../world.ts'

/** A tree of names: "code name", and what stands below it. */
interface Names {
  [codeAndName: string]: Names
}
const leaf: Names = {}

const trees: Record<string, Names> = {
  SOCIETY_ACTIVITY_TYPE: {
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
  },
  CZYZ_ADOPT_TYPE: {
    'forum 论坛研讨': { 'forum01 省级论坛录用': leaf, 'forum02 市级论坛录用': leaf },
    'consult 政治协商': { 'consult01 省委采纳': leaf, 'consult02 省政府采纳': leaf },
    'proposal 直通车': { 'proposal01 省领导批示': leaf, 'proposal02 部门采纳': leaf },
    'motion 提案素材': { 'motion01 全国提案': leaf, 'motion02 省级提案': leaf },
    'survey 调研成果': { 'survey01 获省级奖项': leaf, 'survey02 转化为提案': leaf },
  },
}

/** Flat, as the server sends them; the first level hangs below "-1". */
export const categories: Record<string, Row[]> = Object.fromEntries(
  Object.entries(trees).map(([categoryKey, names]) => [categoryKey, flatten(names, '-1', categoryKey)]),
)

function flatten(names: Names, parentId: string, categoryKey: string): Row[] {
  return Object.entries(names).flatMap(([codeAndName, below], index) => {
    const [code = '', name = ''] = codeAndName.split(' ')
    const id = `type-${code}`
    const node = { id, parentId, code, name, categoryKey, sortOrder: index + 1, enable: true }
    return [node, ...flatten(below, id, categoryKey)]
  })
}
