import type { ModuleRecords } from '../../forms/lists/moduleRecords'
import { ownRecordPage } from '../../forms/lists/recordPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { auditStatuses } from '../../forms/lists/statuses'
import { statusTabs } from '../../forms/lists/statusTabs'
import { PublicityContent } from '../../records/publicity'
import { formatDateSlashes } from '../../ui/dates'
import type { ListTab } from '../../ui/lists/ListPageScaffold'
import { PeriodText } from '../../ui/texts'
import { AchievementFormPage, achievements, ofCommittees } from './achievements'
import { kindFilter, lineFilter, type OfLine, timeFilter } from './linesOfWork'

/** Where the committees report. */
export const CommitteeAchievementListPage = () => (
  <OwnListPage
    {...ofCommittees}
    title="活动成果"
    endMark="always"
    filters={[lineFilter('activityType'), timeFilter, kindFilter('具体类型')]}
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
    filters={[timeFilter, kindFilter()]}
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
    detail={ownRecordPage(page)}
  />
)
