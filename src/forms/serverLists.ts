import { apiGet } from '../app/requests'
import { asSent, type Source } from '../app/useLoaded'
import { DuesNotice } from '../records/dues'
import { ManuscriptNotice, OpinionCategory } from '../records/manuscripts'
import { Meeting } from '../records/meetings'
import type { QzUser } from '../records/members'
import { SubjectNotice } from '../records/subjects'
import type { Area } from '../ui/fields/areas'
import type { Option } from '../ui/fields/options'
import { deptTree, type FrameworkNode, peopleTree, type QuickGroup } from '../ui/pickers/organisation'
import type { SelectionNode } from '../ui/pickers/selectionTree'
import type { ColumnDefinition } from './columns'

/** How the office lays a form out. */
export async function loadColumns(formCode: string) {
  const reply = await apiGet(`/admin/columnDefine/custom?tableCode=${formCode}`)
  const [form] = reply.json<[{ fields: ColumnDefinition[] }]>()
  return form.fields
}

// What fields choose from, for `useSource`.

/** Everyone in the organisation, below their departments. */
export const people: Source<SelectionNode[]> = { path: '/admin/sa/organizeFramework/list', read: peopleTree }

/** The departments that a record can be addressed to. */
export const depts: Source<SelectionNode[]> = { path: '/admin/qz/organize/select4User', read: deptTree }

/** The departments that members can belong to. */
export const departmentList: Source<FrameworkNode[]> = {
  path: '/admin/sa/organizeFramework/select4Dept',
  read: asSent,
}

/** Members of the entrepreneurs' association. */
export const entrepreneurs: Source<QzUser[]> = {
  path: '/admin/qz/user/list?deptCode=QYJLYH&black=false&enable=true',
  read: asSent,
}

/** The member's own groups of people, for one purpose. */
export const quickGroups = (type: string | null | undefined): Source<QuickGroup[]> => ({
  path: `/admin/quick/user/group/list?type=${type ?? 'common'}`,
  read: asSent,
})

export const areas: Source<Area[]> = { path: '/admin/sysArea/list', read: asSent }

export const sentDocuments: Source<Option[]> = { path: '/admin/qz/document/send/select', read: documentOptions }

function documentOptions(documents: { id: string; subject: string }[]): Option[] {
  return documents.map(({ id, subject }) => ({ name: subject, value: id }))
}

export const meetings: Source<Meeting[]> = { path: '/admin/meeting/my/list', read: Meeting.readList }

export const opinionCategories: Source<OpinionCategory[]> = {
  path: '/admin/scpo/news/category/select',
  read: OpinionCategory.readList,
}

export const duesNotices: Source<DuesNotice[]> = {
  path: '/admin/qz/fendralFee/notice/select',
  read: DuesNotice.readList,
}

export const subjectNotices: Source<SubjectNotice[]> = {
  path: '/admin/invite/subject/select',
  read: SubjectNotice.readList,
}

export const manuscriptNotices = (manuscriptType: string | undefined): Source<ManuscriptNotice[]> => ({
  path: `/admin/invite/manuscript/select?manuscriptType=${manuscriptType ?? ''}`,
  read: ManuscriptNotice.readList,
})
