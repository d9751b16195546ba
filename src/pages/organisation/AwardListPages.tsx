import { deleteRow, pinRowWithTrue } from '../../forms/lists/moduleActions'
import { deptName } from '../../forms/lists/moduleRecords'
import { PublisherListPage, type PublisherListPageProps } from '../../forms/lists/PublisherListPage'
import { ownRecordPage } from '../../forms/lists/recordPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import {
  auditStatuses,
  isApproved,
  isDraftOrReturned,
  officeStatuses,
  pinnedMark,
  publishFilter,
  publishingTag,
} from '../../forms/lists/statuses'
import { byStatus } from '../../forms/lists/statusTabs'
import { DoneListPage, TodoListPage } from '../../forms/lists/TaskListPages'
import { MemberAward } from '../../records/members'
import { deptFilter } from '../../ui/lists/filters'
import type { StatusTable } from '../../ui/TagChip'
import { AwardFormPage } from './AwardFormPage'
import { awards } from './awards'
import { exportList } from './exportList'

/** The awards that whoever is signed in reports. The office's own need no approval. */
export function AwardManageListPage({ byOffice }: { byOffice?: boolean }) {
  return (
    <SubmitterListPage
      {...awards}
      title="获奖管理"
      record={MemberAward}
      lines={reported}
      {...(byOffice ? byStatus(officeStatuses, [0, 2]) : byStatus(auditStatuses, [0, 1, 2, 3, 4]))}
      editLabel="编辑"
      swipe={[deleteRow<MemberAward>(awards.module, isDraftOrReturned)]}
      form={id => <AwardFormPage id={id} byOffice={byOffice} />}
      detail={ownRecordPage(awards)}
      endMark="always"
    />
  )
}

const reported = { Drux员名称: ({ awardUserName }: MemberAward) => awardUserName, 所属组织: deptName }

interface PublisherListProps {
  menuPath: string
}

/** The awards that the signed-in officer looks after. */
export const AwardListPage = ({ menuPath }: PublisherListProps) => (
  <PublisherListPage
    {...forPublishers}
    menuPath={menuPath}
    path="auth/page"
    mark={() => null}
    tag={publishingTag(reviewed, { true: ['已发布', 'blue'], false: ['待发布', 'orange'] })}
  />
)

/** Everyone's. */
export const AwardAllListPage = ({ menuPath }: PublisherListProps) => (
  <PublisherListPage
    {...forPublishers}
    menuPath={menuPath}
    path="all/page"
    lines={{ ...awards.lines, ...reported }}
    mark={pinnedMark}
    tag={publishingTag(reviewed)}
    secondAction={exportList(awards.module, 'Pc_Award_List')}
  />
)

export const AwardTodoListPage = () => (
  <TodoListPage {...awards} title="待审核" approvalTitle="获奖审核" searchKey="title" counted="个待审核" />
)

export const AwardDoneListPage = () => <DoneListPage {...awards} title="已审核" searchKey="title" counted="个已审核" />

const reviewed: StatusTable = { ...auditStatuses, 4: ['退回', 'blue'], 5: ['已发布', 'blue'] }

const forPublishers = {
  ...awards,
  record: MemberAward,
  title: '获奖列表',
  filters: [
    { label: '年度', name: 'awardYear', dataType: 'year' },
    {
      label: '获奖等级',
      name: 'awardLevel',
      dataType: 'radio',
      options: [
        { name: '国家级', value: '1' },
        { name: '省部级', value: '2' },
        { name: '市级', value: '3' },
        { name: '县/区级', value: '4' },
      ],
    },
    deptFilter('基层组织'),
    publishFilter,
  ],
  pin: pinRowWithTrue(awards.module),
  /** Whoever sees the list may publish. */
  publish: { offered: isApproved },
  form: (id: string) => <AwardFormPage id={id} byPublisher />,
} satisfies Partial<PublisherListPageProps<MemberAward>>
