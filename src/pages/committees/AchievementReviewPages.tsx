import { pinRowWithTrue } from '../../forms/lists/moduleActions'
import { submittedAt } from '../../forms/lists/moduleRecords'
import { PublisherListPage } from '../../forms/lists/PublisherListPage'
import { auditStatuses, publishFilter, publishingTag } from '../../forms/lists/statuses'
import { DoneListPage, type TaskListPageProps, TodoListPage } from '../../forms/lists/TaskListPages'
import { SortOrderField } from '../../forms/SortOrderField'
import { modules } from '../../records/codes'
import { PublicityContent } from '../../records/publicity'
import { deptFilter } from '../../ui/lists/filters'
import { PeriodText } from '../../ui/texts'
import { AchievementFormPage, achievements, ofCommittees } from './achievements'
import { type OfLine, timeFilter } from './linesOfWork'

/** All that a line of work has reported, for those who publish it. */
export const ActivityAchievementListPage = ({ activityType, menuPath }: Required<OfLine> & { menuPath: string }) => (
  <PublisherListPage
    {...achievements}
    title="成果列表"
    record={PublicityContent}
    path="all/page"
    menuPath={menuPath}
    fixed={{ activityType }}
    filters={[publishFilter, timeFilter]}
    lines={{ ...achievements.lines, 提交时间: submittedAt }}
    tag={achievementTag}
    pin={pinRowWithTrue(modules.articles)} // with all other content, not below their own address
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

const achievementTag = publishingTag({ ...auditStatuses, 4: ['退回', 'red'] })

export const CommitteeAchievementTodoListPage = () => (
  <TodoListPage {...ofCommittees} {...tasks} title="待办列表" approvalTitle="成果审核" lines={committeeTaskLines} />
)

export const CommitteeAchievementDoneListPage = () => (
  <DoneListPage {...achievements} {...tasks} title="已办列表" lines={committeeTaskLines} />
)

export const ActivityAchievementTodoListPage = ({ activityType }: OfLine) => (
  <TodoListPage
    {...achievements}
    {...tasks}
    title="待办列表"
    approvalTitle="成果审核"
    fixed={{ activityType }}
    filters={[deptFilter('所属组织')]}
    endMark="long"
  />
)

export const ActivityAchievementDoneListPage = ({ activityType }: OfLine) => (
  <DoneListPage
    {...achievements}
    {...tasks}
    title="已办列表"
    fixed={{ activityType }}
    filters={[deptFilter('所属组织')]}
    endMark="long"
  />
)

const tasks = {
  showResult: false,
  lines: { ...achievements.lines, 提交时间: submittedAt },
} satisfies Partial<TaskListPageProps<PublicityContent>>

const committeeTaskLines = {
  活动类型: achievements.lines.活动类型,
  活动时间: ({ startTime, endTime }) => <PeriodText start={startTime} end={endTime} />,
  提交时间: submittedAt,
} satisfies TaskListPageProps<PublicityContent>['lines']
