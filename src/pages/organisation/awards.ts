import { deptName, type ModuleRecords } from '../../forms/lists/moduleRecords'
import type { RecordValues } from '../../forms/recordText'
import { modules } from '../../records/codes'
import type { MemberAward, QzUser } from '../../records/members'
import type { Unread } from '../../records/record'

/** What all lists of the members' awards have in common. */
export const awards = {
  module: modules.awards,
  formCode: 'App_ZZJS_MYHJ',
  detailTitle: '获奖详情',
  searchKey: 'awardName',
  cardTitle: ({ awardName }) => awardName,
  lines: {
    Drux员名称: ({ user }) => user?.realname,
    所属组织: deptName,
    获奖时间: ({ awardTime }) => awardTime,
  },
} satisfies ModuleRecords<Unread<MemberAward>>

/** What an award keeps of its winner. */
export const wonBy = (member: Partial<QzUser>) => ({
  awardUser: member,
  awardUserId: member.id ?? null,
  awardUserName: member.realname ?? null,
  deptId: member.deptId ?? null,
  awardUserQzJob: member.qzJob ?? null,
  awardUserUnitName: member.unitName ?? null,
  awardUserJob: member.job ?? null,
})

const origin = ['deptId', 'awardUserQzJob', 'awardUserUnitName', 'awardUserJob']

/** A member's data are known. Somebody else's can be entered as soon as there is a name. */
export function settledFields({ awardUserId, awardUserName }: RecordValues): string[] {
  if (awardUserId) return ['awardUserName', ...origin]
  return awardUserName ? [] : origin
}
