import { ThemeButton } from '../../ui/buttons'
import { statusTags, TagChip, TypeBadge } from '../../ui/TagChip'
import { publishStatusTag } from './evaluationSamples'
import { nothing, type Sample, samplePage } from './samplePage'

export const DocumentTemplateListPage = samplePage({
  title: '模板管理',
  counted: '个模板',
  items: [
    { title: '红头模板'.repeat(5), type: '通知' },
    { title: '无红头模板'.repeat(5), type: '通知' },
    { title: '公文模板'.repeat(5), type: '命令' },
  ],
  lines: { 模板类型: ({ type }) => type },
})

const commendations = {
  title: '表彰文件',
  counted: '个文件',
  items: [
    { title: '关于印发年度工作目标考核办法的通知', status: 1, date: '2023-03-27 19:22' },
    { title: '关于市委会调研成果获奖情况的函', status: 2, date: '2023-03-29 13:37' },
    { title: '表彰文件1', status: 1, date: '2023-03-31 10:05' },
  ],
  lines: { 发文日期: ({ date }) => date },
} satisfies Partial<Sample<{ title: string; status: number; date: string }>>
const templateTag = statusTags({ 1: ['已启用', 'green'], 2: ['已禁用', 'red'] })
const fileTag = statusTags({ 1: ['待提交', 'red'], 2: ['待审核', 'orange'] })

export const CommendationTemplateSamplePage = samplePage({
  ...commendations,
  tag: ({ status }) => templateTag(status),
})

/** How commendations will be written. Those that were sent: `CommendationDocumentListPage`. */
export const CommendationFileSamplePage = samplePage({ ...commendations, tag: ({ status }) => fileTag(status) })

/** Both the participation menu and the committees' have it. */
export const QuestionnaireManageSamplePage = samplePage({
  title: '问卷管理',
  items: [
    { title: '市委会工作满意度调查问卷', status: 1 },
    { title: '党Drux合作情况调查问卷', status: 2 },
    { title: '省委会成员履职情况调查问卷', status: 2 },
  ],
  lines: {
    调查时间: () => '2023-05-13 15:00 ~ 2023-05-13 15:10',
    创建时间: () => '2022/08/22 14:30',
    发布人数: ({ status }) => status,
  },
  tag: ({ status }) => publishStatusTag(status),
  corner: ({ status }) => status === 1 && <TypeBadge>发布</TypeBadge>,
})

export const AdoptingUnitSamplePage = samplePage({
  title: '采用单位管理',
  searchable: false,
  items: [
    { title: '国家级单位采用', score: '100' },
    { title: '省级领导批示', score: '50' },
    { title: '省级单位采用', score: '30' },
    { title: '市级单位采用', score: '20' },
  ],
  lines: { 联系电话: () => '0300-87050000', 采用得分: ({ score }) => score },
  tag: () => <TagChip color="blue">开启</TagChip>,
  corner: () => <TypeBadge>编辑</TypeBadge>,
})

export const OpinionRecycleBinSamplePage = samplePage({
  title: '回收站',
  searchable: false,
  items: [
    { title: '关于完善社区居家养老服务的建议', category: '民生保障' },
    { title: '小微企业融资难问题值得关注', category: '经济发展' },
    { title: '建议加强农村饮用水水源地保护', category: '生态环境' },
    { title: '中小学课后服务师资不足亟待解决', category: '教育文化' },
  ],
  lines: { 所属分类: ({ category }) => category, 报送时间: () => '2022/12/28' },
  corner: () => (
    <>
      <ThemeButton width={100} onPress={nothing}>
        还原
      </ThemeButton>
      <ThemeButton width={100} color="var(--danger-color)" onPress={nothing}>
        删除
      </ThemeButton>
    </>
  ),
})
