import { deleteRow } from '../../forms/lists/moduleActions'
import { lastChange, type ModuleRecords, submittedAt } from '../../forms/lists/moduleRecords'
import { RecordListPage, type RecordListPageProps } from '../../forms/lists/RecordListPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { auditStatuses, isDraftOrReturned } from '../../forms/lists/statuses'
import { byStatus } from '../../forms/lists/statusTabs'
import { DoneListPage, TodoListPage } from '../../forms/lists/TaskListPages'
import { RecordFormPage } from '../../forms/RecordFormPage'
import { linesOfWork } from '../../records/codes'
import type { Unread } from '../../records/record'
import { deptFilter } from '../../ui/lists/filters'
import { TypeBadge } from '../../ui/TagChip'
import { PeriodText } from '../../ui/texts'
import { ActivityTypes, kindFilter, lineFilter, type OfLine, timeFilter } from './linesOfWork'
import { SpecialActivity } from './specialActivities'

const activities = {
  module: '/admin/special/activity',
  formCode: 'App_ZMGZWYH_HDSQ',
  detailTitle: '活动详情',
  searchKey: 'title',
  lines: {
    活动类型: ({ type, types }) => <ActivityTypes line={type} types={types} />,
    活动时间: ({ startTime, endTime }) => <PeriodText start={startTime} end={endTime} />,
  },
} satisfies ModuleRecords<Unread<SpecialActivity>>

/** Where committees and lines of work apply for their activities. */
export const ActivityApplicationListPage = ({ activityType }: OfLine) => (
  <SubmitterListPage
    {...activities}
    title="活动申请"
    record={SpecialActivity}
    filters={activityType ? [timeFilter, kindFilter()] : [lineFilter('type'), timeFilter, kindFilter('具体类型')]}
    subject="提交的活动申请"
    corner={activity =>
      isDraftOrReturned(activity) ? (
        <TypeBadge>{activity.status === 0 ? '申请' : '编辑'}</TypeBadge>
      ) : (
        lastChange(activity)
      )
    }
    swipe={[deleteRow<SpecialActivity>(activities.module, isDraftOrReturned)]}
    form={id => (
      <RecordFormPage
        {...activities}
        title="活动申请"
        id={id}
        fixedActivityType={activityType}
        earliestRangeDate={new Date()}
      />
    )}
  />
)

/** All activities of a line of work. */
export const ActivityListPage = ({ activityType }: OfLine) => (
  <RecordListPage
    {...applied}
    fixed={{ type: activityType }}
    filters={activityType === linesOfWork.service ? [timeFilter, kindFilter()] : [timeFilter]}
  />
)

/** All activities, for the committees. */
export const ActivityInboxListPage = () => <RecordListPage {...applied} filters={[timeFilter, kindFilter()]} />

const applied = {
  ...activities,
  title: '活动列表',
  record: SpecialActivity,
  path: 'all/page',
  ...byStatus(auditStatuses, [1, 2, 3, 4]),
  corner: lastChange,
} satisfies Partial<RecordListPageProps<SpecialActivity>>

export const ActivityReviewTodoListPage = ({ activityType }: OfLine) => (
  <TodoListPage {...tasks} title="待办列表" approvalTitle="活动审核" fixed={{ type: activityType }} />
)

export const ActivityReviewDoneListPage = ({ activityType }: OfLine) => (
  <DoneListPage {...tasks} title="已办列表" fixed={{ type: activityType }} showResult={false} />
)

const tasks = {
  ...activities,
  filters: [deptFilter('所属组织')],
  lines: { ...activities.lines, 提交时间: submittedAt },
  endMark: 'long',
} satisfies ModuleRecords<Unread<SpecialActivity>>
