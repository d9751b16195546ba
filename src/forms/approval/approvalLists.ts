import type { Source } from '../../app/useLoaded'
import type { Option } from '../../ui/fields/options'
import { type FrameworkNode, officePeopleTree } from '../../ui/pickers/organisation'
import type { SelectionNode } from '../../ui/pickers/selectionTree'

// What an approver chooses from, for `useSource`.

export interface NextStep extends Option {
  /** At a step "CSLS" the departments countersign that the approver chooses. */
  category?: string | null
}

export const nextSteps = (taskKey: string | null | undefined): Source<NextStep[]> => ({
  path: `/admin/qz/document/send/task/node/list?startTaskKey=${taskKey}`,
  read: stepOptions,
})
const stepOptions = (steps: { id: string; name: string; category?: string | null }[]) =>
  steps.map(({ id, name, category }) => ({ name, value: id, category }))

export const officePeople: Source<SelectionNode[]> = {
  path: '/admin/sa/organizeFramework/list?organizeCode=OFFICE',
  read: officePeopleTree,
}

export interface OfficeDept {
  id: string
  name: string | null | undefined
  sortOrder: number
}

export const officeDepts: Source<OfficeDept[]> = {
  path: '/admin/sa/organizeFramework/select4User',
  read: deptsOfOffice,
}

/** The departments of the office itself, without its leaders. */
function deptsOfOffice(framework: FrameworkNode[]): OfficeDept[] {
  const office = framework.find(({ organizeCode }) => organizeCode === 'OFFICE')
  return framework
    .filter(({ parentId, organizeCode }) => office && parentId === office.id && organizeCode !== 'ZHLD')
    .map(({ id, organizeName, sortOrder }) => ({ id, name: organizeName, sortOrder: sortOrder ?? 99 }))
    .sort((one, other) => one.sortOrder - other.sortOrder)
}

/** The path of the signature that the member has stored; empty when there is none. */
export const ownSignature: Source<string> = {
  path: '/admin/qz/user/signature',
  read: ({ filePath }: { filePath?: string | null }) => filePath ?? '',
}
