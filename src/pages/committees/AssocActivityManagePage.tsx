import { showToast } from '../../app/toast'
import type { ModuleRecords } from '../../forms/lists/moduleRecords'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { isDraft } from '../../forms/lists/statuses'
import { statusTabs } from '../../forms/lists/statusTabs'
import { RecordFormPage } from '../../forms/RecordFormPage'
import type { RecordValues } from '../../forms/recordText'
import { formatRelativeDateTime } from '../../ui/dates'
import { periodFilter } from '../../ui/lists/filters'
import { TypeBadge } from '../../ui/TagChip'
import { periodOf } from '../../ui/texts'
import { AssocActivityDetailPage } from './AssocActivityDetailPage'
import { activityStatuses, activityStatusTag, hasEnded } from './activityRules'
import { AssocActivity, activityModule } from './assocActivities'

const form = { module: activityModule, formCode: 'App_QYJLYH_Cjhd' } satisfies Partial<ModuleRecords<AssocActivity>>

/** Where the association calls its activities. */
export const AssocActivityManageListPage = () => (
  <SubmitterListPage
    {...form}
    title="创建活动"
    detailTitle="活动详情"
    record={AssocActivity}
    searchKey="title"
    tabs={statusTabs(activityStatuses, [0, 1, 2, 3, 4])}
    filters={[periodFilter('活动时间')]}
    endMark="always"
    lines={{
      活动时间: periodOf,
      活动地点: ({ address }) => address,
      参与人数: ({ userCount }) => userCount,
    }}
    tag={({ status }) => status !== 5 && activityStatusTag(status)}
    corner={activity => (isDraft(activity) ? <TypeBadge>发布</TypeBadge> : formatRelativeDateTime(activity.upTime))}
    editable={isDraft}
    form={id => <RecordFormPage {...form} title="创建活动" id={id} submittedStatus={2} complete={beforeItsEnd} />}
    detail={({ id }) => <AssocActivityDetailPage id={String(id)} />}
  />
)

/** Nobody can be invited to what is over. */
function beforeItsEnd(activity: RecordValues, commit: boolean): RecordValues | undefined {
  if (!commit || !hasEnded(activity.endTime as string | null, new Date())) return activity
  showToast('活动结束时间需要在当前时间之后！')
}
