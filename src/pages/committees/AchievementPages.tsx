import type { ComponentProps } from 'react'
import { ManagerListPage } from '../../forms/lists/ManagerListPage'
import { type ModuleRecords, submittedAt } from '../../forms/lists/moduleRecords'
import { publishFilter, publishingTag } from '../../forms/lists/publishing'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { DoneListPage, TodoListPage } from '../../forms/lists/TaskListPages'
import { RecordDetailPage } from '../../forms/RecordDetailPage'
import { RecordFormPage } from '../../forms/RecordFormPage'
import type { RecordValues } from '../../forms/recordText'
import { SortOrderField } from '../../forms/SortOrderField'
import { PublicityContent, type PublicityContentType } from '../../records/publicity'
import { formatDateSlashes } from '../../ui/dates'
import { daysFilter } from '../../ui/lists/filters'
import type { ListTab } from '../../ui/lists/ListPageScaffold'
import { pinsWithTrue } from '../../ui/lists/moduleActions'
import { statusTabs } from '../../ui/lists/statusTabs'
import { auditStatuses } from '../../ui/TagChip'
import { PeriodText } from '../../ui/texts'
import { ActivityTypes, deptFilter, kindFilter, lineFilter, type OfLine } from './linesOfWork'

// What came of the activities: the committees report it in a form of their own, the lines of work share one.

const achievements = {
  module: '/admin/publicity/content/special',
  formCode: 'App_SHFW_CGFB',
  detailTitle: '成果详情',
  searchKey: 'title',
  lines: {
    活动类型: ({ activityType, types }: PublicityContent) => <ActivityTypes line={activityType} types={types} />,
  },
}
const ofCommittees = { ...achievements, formCode: 'App_ZMGZWYH_HDCG' }

const held = daysFilter('活动时间')

/** Where the committees report. */
export const CommitteeAchievementListPage = () => (
  <OwnListPage
    {...ofCommittees}
    title="活动成果"
    filters={[lineFilter('activityType'), held, kindFilter('具体类型')]}
    lines={{
      ...achievements.lines,
      活动时间: ({ startTime, endTime }) => (
        <PeriodText start={formatDateSlashes(startTime)} end={formatDateSlashes(endTime)} />
      ),
    }}
  />
)

/** Where a line of work reports. */
export const ActivityAchievementPublishListPage = ({ activityType }: OfLine) => (
  <OwnListPage
    {...achievements}
    title="成果发布"
    activityType={activityType}
    filters={[held, kindFilter()]}
    tabs={statusTabs(auditStatuses, [0, 1, 2, 3])}
  />
)

interface OwnListProps extends ModuleRecords<PublicityContent>, OfLine {
  title: string
  formCode: string
  tabs?: ListTab[]
}

const OwnListPage = ({ activityType, ...page }: OwnListProps) => (
  <SubmitterListPage
    {...page}
    record={PublicityContent}
    editLabel="发布"
    form={id => <AchievementFormPage formCode={page.formCode} id={id} fixedActivityType={activityType} />}
    detail={({ id }) => <RecordDetailPage {...page} title={page.detailTitle} id={id} />}
  />
)

const AchievementFormPage = (form: Omit<ComponentProps<typeof RecordFormPage>, 'title' | 'module'>) => (
  <RecordFormPage title="成果发布" module={achievements.module} complete={inItsSection} {...form} />
)

/** Results of these kinds also stand in the section of publicity that has their code. */
const sections = ['17003', '17004', '17005']

function inItsSection(achievement: RecordValues): RecordValues {
  const [first] = (achievement.types ?? []) as (PublicityContentType | null)[]
  const code = first?.typeCode ?? ''
  return sections.includes(code) ? { ...achievement, type: code } : achievement
}

/** All that a line of work has reported, for those who publish it. */
export const ActivityAchievementListPage = ({ activityType, menuPath }: Required<OfLine> & { menuPath: string }) => (
  <ManagerListPage
    {...achievements}
    title="成果列表"
    record={PublicityContent}
    path="all/page"
    menuPath={menuPath}
    fixed={{ activityType }}
    filters={[publishFilter, held]}
    lines={{ ...achievements.lines, 提交时间: submittedAt }}
    tag={managedTag}
    pin={pinsWithTrue('/admin/publicity/content')} // with all other content, not below their own address
    form={id => (
      <AchievementFormPage
        formCode={achievements.formCode}
        id={id}
        fixedActivityType={activityType}
        extraFields={<SortOrderField required />}
        singleSubmit
      />
    )}
  />
)

const managedTag = publishingTag({ ...auditStatuses, 4: ['退回', 'red'] })

export const CommitteeAchievementTodoListPage = () => (
  <TodoListPage {...ofCommittees} {...tasks} title="待办列表" lines={committeeTaskLines} />
)

export const CommitteeAchievementDoneListPage = () => (
  <DoneListPage {...achievements} {...tasks} title="已办列表" lines={committeeTaskLines} />
)

export const ActivityAchievementTodoListPage = ({ activityType }: OfLine) => (
  <TodoListPage
    {...achievements}
    {...tasks}
    title="待办列表"
    fixed={{ activityType }}
    filters={[deptFilter('所属组织')]}
  />
)

export const ActivityAchievementDoneListPage = ({ activityType }: OfLine) => (
  <DoneListPage
    {...achievements}
    {...tasks}
    title="已办列表"
    fixed={{ activityType }}
    filters={[deptFilter('所属组织')]}
  />
)

const tasks = {
  approvalTitle: '成果审核',
  showResult: false,
  lines: { ...achievements.lines, 提交时间: submittedAt },
}

const committeeTaskLines = {
  活动类型: achievements.lines.活动类型,
  活动时间: ({ startTime, endTime }: PublicityContent) => <PeriodText start={startTime} end={endTime} />,
  提交时间: submittedAt,
}
