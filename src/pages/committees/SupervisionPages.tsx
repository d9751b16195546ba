import { deptName } from '../../forms/lists/moduleRecords'
import { recordPage } from '../../forms/lists/recordPage'
import { SubmitterListPage } from '../../forms/lists/SubmitterListPage'
import { RecordFormPage } from '../../forms/RecordFormPage'
import { AttachFile } from '../../records/files'
import { Dept, QzUser } from '../../records/members'
import { header, integer, type RecordOf, record, text } from '../../records/record'
import { formatRelativeDateTime } from '../../ui/dates'
import { publishByStatus } from '../../ui/lists/moduleActions'
import type { RowAction } from '../../ui/lists/rowActions'
import { statusTabs } from '../../ui/lists/statusTabs'
import { type StatusTable, statusTags } from '../../ui/TagChip'

const SupervisionAchievement = record({
  ...header,
  title: text,
  content: text,
  userId: text,
  user: () => QzUser,
  deptId: text,
  dept: () => Dept,
  crDeptId: text,
  crDept: () => Dept,
  attachList: () => [AttachFile],
  status: integer,
  publishTime: text,
})
type SupervisionAchievement = RecordOf<typeof SupervisionAchievement>

const achievements = {
  module: '/admin/democratic/achievement',
  formCode: 'App_ZXMZJD_CGFB',
  detailTitle: '成果详情',
}

/** What democratic supervision has achieved. Whoever writes it also publishes it. */
export const SupervisionAchievementListPage = () => (
  <SubmitterListPage
    {...achievements}
    title="成果列表"
    record={SupervisionAchievement}
    searchKey="title"
    tabs={statusTabs(statuses)}
    tag={({ status }) => statusTag(status)}
    lines={{ 所属组织: deptName, 创建时间: ({ crTime }) => formatRelativeDateTime(crTime) }}
    editable={isDraft}
    publish={publish}
    form={id => (
      <RecordFormPage
        {...achievements}
        title={id ? '编辑成果' : '添加成果'}
        id={id}
        complete={(detail, commit) => ({ ...detail, status: commit ? 2 : 0 })}
      />
    )}
    detail={recordPage(achievements)}
  />
)

const isDraft = ({ status }: SupervisionAchievement) => status === 0

const publish: RowAction<SupervisionAchievement> = {
  ...publishByStatus(achievements.module),
  change: (_, reply) => ({ status: reply.json<SupervisionAchievement>().status }),
  done: ({ status }) => (status === 2 ? '发布成功!' : '下线成功!'),
}

const statuses: StatusTable = {
  0: ['待提交', 'red'],
  1: ['待发布', 'orange'],
  2: ['已发布', 'green'],
}
const statusTag = statusTags(statuses)
