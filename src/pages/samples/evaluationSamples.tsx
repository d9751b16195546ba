import { type StatusTable, statusTags, TagChip } from '../../ui/TagChip'
import { type Sample, samplePage } from './samplePage'

// How the office will keep the templates, rules, methods and indicators by which it evaluates a year's work.

export const publishStatusTag = statusTags({ 1: ['待发布', 'orange'], 2: ['已发布', 'green'] })

const toPublish = ({ status }: { status: number }) => status === 1 && <TagChip color="blue">发布</TagChip>
const toApprove = () => <TagChip color="blue">审核</TagChip>

const templates = [
  { title: '表彰模板表彰模板表彰模板表彰模板', group: '表彰模板', type: '页面' },
  { title: '通知模板通知模板通知模板通知模板', group: '通知模板', type: '页面' },
  { title: '审批组件审批组件审批组件审批组件', group: '审批组件', type: '组件' },
  { title: '请假表请假表请假表请假表请假表', group: '请假表', type: '组件' },
]

export const EvaluationTemplateListPage = samplePage({
  title: '考核模版',
  counted: '个模版',
  items: templates,
  lines: { 组名: ({ group }) => group, 类型: ({ type }) => type, 考核日期: () => '2023-04-04 16:54' },
})

const systems = {
  items: [1, 2, 2, 2].map(status => ({ title: '2022年度Drux务考核制度', status })),
  lines: { 创建日期: () => '2023-04-04 16:54' },
} satisfies Partial<Sample<{ title: string; status: number }>>

export const EvaluationSystemListPage = samplePage({
  ...systems,
  title: '考核制度',
  counted: '个制度',
  tag: ({ status }) => publishStatusTag(status),
  corner: toPublish,
  addable: true,
})

export const EvaluationSystemTodoListPage = samplePage({
  ...systems,
  title: '待办列表',
  counted: '个待办',
  corner: toApprove,
})

export const EvaluationSystemDoneListPage = samplePage({ ...systems, title: '已办列表', counted: '个已办' })

const methods = [1, 2, 2, 1].map(status => ({ title: '2022年度Drux务工作目标考核办法', status }))

export const EvaluationMethodListPage = samplePage({
  title: '考核办法',
  counted: '个办法',
  items: methods,
  lines: { 考核年度: () => '', 发布日期: () => '2023/03/23' },
})

export const EvaluationMethodManageListPage = samplePage({
  title: '考核办法管理',
  counted: '个办法',
  items: methods,
  lines: { 考核模板: () => '参政议政考核模板', 考核日期: () => '2023/03/23 ~ 2023/03/25' },
  tag: ({ status }) => publishStatusTag(status),
  corner: toPublish,
  addable: true,
})

/** How members will see what the office writes in `EvaluationNoticeManageListPage`. */
export const EvaluationNoticeListPage = samplePage({
  title: '考评通知列表',
  counted: '个通知',
  items: ['2022', '2021', '2023', '2023'].map(year => ({ title: '2022年度Drux务工作目标考核办法', year })),
  lines: { 考核年度: ({ year }) => year, 考核日期: () => '2023/03/23 ~ 2023/03/25' },
})

const indicators = {
  items: [
    { title: '基础分项', type: '基础分项', status: 1 },
    { title: '二维', type: '加分项', status: 2 },
    { title: '加分项', type: '加分项', status: 3 },
    { title: '减分项', type: '减分项', status: 4 },
  ],
  lines: { 指标类型: ({ type }) => type, 创建日期: () => '2023-03-07 10:12' },
} satisfies Partial<Sample<{ title: string; type: string; status: number }>>

const indicatorStatuses: StatusTable = {
  1: ['待提交', 'red'],
  2: ['待审核', 'orange'],
  3: ['通过', 'green'],
  4: ['不通过', 'gray'],
}
const indicatorTag = statusTags(indicatorStatuses)

export const EvaluationIndicatorListPage = samplePage({
  ...indicators,
  title: '指标设置',
  counted: '个指标',
  tag: ({ status }) => indicatorTag(status),
  corner: toPublish,
  addable: true,
})

export const EvaluationIndicatorTodoListPage = samplePage({
  ...indicators,
  title: '待办列表',
  counted: '个待办',
  corner: toApprove,
})

export const EvaluationIndicatorDoneListPage = samplePage({
  ...indicators,
  title: '已办列表',
  counted: '个已办',
  tag: ({ status }) => indicatorTag(status),
})
