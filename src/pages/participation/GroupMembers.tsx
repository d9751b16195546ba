import type { ReactNode } from 'react'
import type { SubjectGroupMember } from '../../records/subjects'
import { ThemeButton } from '../../ui/buttons'
import { showBottomSheet } from '../../ui/dialogs'
import { DetailRow } from '../../ui/rows/DetailRow'
import { SheetPanel } from '../../ui/SheetPanel'
import styles from './GroupMembers.module.css'

/** One of those who work on a research subject, as an application holds them. */
export type GroupMember = Partial<Omit<SubjectGroupMember, 'gender'>> & { gender?: number | string | null }

/** The group of an application to read. */
export const GroupMembers = ({ members }: { members: GroupMember[] | null | undefined }) => (
  <GroupTable members={members}>
    {member => (
      <ThemeButton type="outline" onPress={() => showBottomSheet(<MemberSheet {...member} />)}>
        查看
      </ThemeButton>
    )}
  </GroupTable>
)

const MemberSheet = ({ username, gender, job, unitName, research, dept }: GroupMember) => (
  <SheetPanel title="查看成员">
    <DetailRow label="姓名" value={username} />
    <DetailRow label="性别" value={genderNames[String(gender)]} />
    <DetailRow label="职称职务" value={job} />
    <DetailRow label="工作单位" value={unitName} />
    <DetailRow label="研究方向" value={research} />
    <DetailRow label="基层组织" value={dept?.deptName} />
  </SheetPanel>
)

const genderNames: Record<string, string> = { 1: '男', 2: '女' }

interface GroupTableProps {
  members: GroupMember[] | null | undefined
  /** Stands beside the heading. */
  action?: ReactNode
  /** What can be done with a member. */
  children: (member: GroupMember, place: number) => ReactNode
}

export const GroupTable = ({ members, action, children }: GroupTableProps) => (
  <section className={styles.group}>
    <header>
      <h2>课题组成员(含组长)</h2>
      {action}
    </header>
    <div className={styles.labels}>
      <span>姓名</span>
      <span>职称职务</span>
      <span>操作</span>
    </div>
    {members?.map((member, place) => (
      <div key={place}>
        <span>{member.username}</span>
        <span>{member.job}</span>
        <span>{children(member, place)}</span>
      </div>
    ))}
  </section>
)
