import { lastChange } from '../../forms/lists/moduleRecords'
import { RecordListPage } from '../../forms/lists/RecordListPage'
import { ownRecordPage } from '../../forms/lists/recordPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { auditStatuses, isDraftOrReturned } from '../../forms/lists/statuses'
import { byStatus } from '../../forms/lists/statusTabs'
import { DoneListPage, TodoListPage } from '../../forms/lists/TaskListPages'
import { ThemeButton } from '../../ui/buttons'
import { TypeBadge } from '../../ui/TagChip'
import { ModuleFormPage } from './ModuleFormPage'
import { achievements, demeanour, educationBases, memberHomes, type PublicityModule, type Written } from './modules'
import { editPictures } from './PictureSheet'

export const demeanourPages = modulePages(demeanour)
export const educationBasePages = modulePages(educationBases)
export const memberHomePages = modulePages(memberHomes)
export const achievementPages = modulePages(achievements)

/** Where a module has records of several types, each list shows one of them. */
interface OfType {
  type?: string
}

/** The lists of those who write the records of a module, and of those who approve them. */
function modulePages<Item extends Written>(of: PublicityModule<Item>) {
  const { name, own, todo, done } = of
  const { 所属组织: _, ...ownLines } = of.lines // writers know where it comes from
  const tasks = { ...of, askedWith: { approval: { type: 2 } } } satisfies typeof of
  return {
    ListPage: ({ type }: OfType) => (
      <SubmitterListPage
        {...of}
        title={`${name}列表`}
        lines={ownLines}
        fixed={{ type }}
        form={id => <ModuleFormPage of={of} id={id} type={type} />}
        detail={ownRecordPage(of)}
        corner={item => ownCorner(of, item)}
        {...own}
      />
    ),
    TodoListPage: ({ type }: OfType) => (
      <TodoListPage {...tasks} title={`${name}待办`} approvalTitle={`${name}审核`} fixed={{ type }} {...todo} />
    ),
    DoneListPage: ({ type }: OfType) => <DoneListPage {...tasks} title={`${name}已办`} fixed={{ type }} {...done} />,
  }
}

/** What its writer can do with a record, else when it last changed. */
function ownCorner<Item extends Written>(of: PublicityModule<Item>, item: Item) {
  if (isDraftOrReturned(item)) return <TypeBadge>提交</TypeBadge>
  if (of.hasPictures && item.status === 2)
    return <ThemeButton onPress={() => editPictures(of, item.id)}>上传图片</ThemeButton>
  return lastChange(item)
}

/** Every member home, for everybody to read. */
export const MemberHomeAllListPage = () => (
  <RecordListPage {...memberHomes} title="Drux员之家列表" path="all/page" {...byStatus(auditStatuses, [1, 2, 3, 4])} />
)
