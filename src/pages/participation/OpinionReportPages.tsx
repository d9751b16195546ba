import { derived } from '../../app/loaded'
import { useSource } from '../../app/useLoaded'
import { recordPage } from '../../forms/lists/recordPage'
import { adoptionStatuses, isDraft } from '../../forms/lists/statuses'
import { opinionCategories } from '../../forms/serverLists'
import type { OpinionCategory } from '../../records/manuscripts'
import type { FilterDefinition } from '../../ui/lists/filters'
import { statusTags, TypeBadge } from '../../ui/TagChip'
import { OpinionFormPage } from './OpinionFormPage'
import { OpinionListPage } from './OpinionListPage'
import { opinions } from './opinions'

/** What a member hears from people, and how it fared. */
export const OpinionReportListPage = () => (
  <OpinionListPage
    title="报送列表"
    path="user/page"
    filters={derived(useSource(opinionCategories), filtersBy).value}
    form={id => <OpinionReportFormPage id={id} />}
    detail={recordPage(opinions)}
    tag={({ status }) => statusTag(status)}
    corner={report => isDraft(report) && <TypeBadge>提交</TypeBadge>}
  />
)

/** Enters a member's own report. What others told the office is entered by `OpinionReportInputPage`. */
export const OpinionReportFormPage = ({ id }: { id?: string }) => (
  <OpinionFormPage id={id} list="OpinionReportListPage" submittedStatus={1} />
)

const filtersBy = (categories: OpinionCategory[]): FilterDefinition[] => [
  { label: '报送单位', name: 'reportDeptId', dataType: 'org' },
  {
    label: '信息分类',
    name: 'type',
    dataType: 'radio',
    options: categories.map(({ title, code }) => ({ name: title ?? '', value: code ?? '' })),
  },
]

const statusTag = statusTags(adoptionStatuses)
