import { adoptTagRow } from '../../forms/AdoptTagDialog'
import { DecidedRecordPage } from '../../forms/approval/WorkflowTaskPage'
import { pinRowWithTrue, publishedUntilWithdrawn } from '../../forms/lists/moduleActions'
import { author, createdAt, type ModuleRecords } from '../../forms/lists/moduleRecords'
import { PublisherListPage } from '../../forms/lists/PublisherListPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { adoptionTag, awaitsPublishing, publishFilter } from '../../forms/lists/statuses'
import { DoneListPage, TodoListPage } from '../../forms/lists/TaskListPages'
import { formOf } from '../../forms/openForm'
import { RecordFormPage } from '../../forms/RecordFormPage'
import { SortOrderField } from '../../forms/SortOrderField'
import { modules } from '../../records/codes'
import type { Unread } from '../../records/record'
import { Achievement, achievementTypeNames } from './achievements'

const typeName = ({ type }: Unread<Achievement>) => achievementTypeNames[type ?? '']

const achievements = {
  module: modules.achievements,
  formCode: 'App_CZYZ_CGGL_BS',
  detailTitle: '成果详情',
  lines: { 成果类型: typeName, 创建时间: createdAt },
} satisfies ModuleRecords<Unread<Achievement>>

/** What a member or a unit has achieved. The office's part of the menu has a title of its own for it. */
export const AchievementManageListPage = ({ byOffice }: { byOffice?: boolean }) => (
  <SubmitterListPage
    {...achievements}
    title={byOffice ? '成果管理' : '成果列表'}
    record={Achievement}
    searchKey="title"
    swipe={[]}
    form={id => <RecordFormPage {...achievements} title={id ? '编辑成果' : '添加成果'} id={id} submittedStatus={1} />}
    detail={achievementPage}
    endMark="always"
  />
)

const achievementPage = ({ id }: Achievement) => (
  <DecidedRecordPage {...achievements} title={achievements.detailTitle} task={{ referId: String(id) }} />
)

export const AchievementTodoListPage = () => <TodoListPage {...tasks} title="报送待办" approvalTitle="成果审核" />

export const AchievementDoneListPage = () => <DoneListPage {...tasks} title="成果已办列表" />

const tasks = {
  ...achievements,
  searchKey: 'referName',
  askedWith: { approval: { type: 2 } },
} satisfies ModuleRecords<Unread<Achievement>>

/** Everyone's achievements, for those who publish them. */
export const AchievementListPage = ({ menuPath }: { menuPath: string }) => (
  <PublisherListPage
    {...achievements}
    title="成果列表"
    path="all/page"
    menuPath={menuPath}
    record={Achievement}
    searchKey="title"
    lines={{ '报送人/单位': author, ...achievements.lines }}
    filters={[publishFilter]}
    tag={adoptionTag}
    swipe={[{ ...adoptTagRow(achievements.module, 'survey'), offered: isAdoptable }]}
    pin={pinRowWithTrue(achievements.module)}
    publish={publishedUntilWithdrawn(achievements.module)}
    form={correction}
    detail={item =>
      awaitsPublishing(item)
        ? formOf(correction(String(item.id)), { item, editable: awaitsPublishing, record: Achievement })
        : achievementPage(item)
    }
    endMark="always"
  />
)

/** Open to everybody who sees the list. */
const correction = (id: string) => (
  <RecordFormPage {...achievements} title="编辑成果" id={id} extraFields={<SortOrderField required />} singleSubmit />
)

/** Only research can be taken up by others. */
const isAdoptable = ({ status, type }: Achievement) => status === 2 && type === '2'
