import type { Source } from '../../app/useLoaded'
import { type FrameworkNode, rank } from '../pickers/organisation'
import { buildTreeNodes } from '../pickers/selectionTree'
import type { Option } from './options'

/** The organisation as a select offers it. */
export function frameworkTree(framework: FrameworkNode[]): Option[] {
  const options = framework.map(({ id, organizeName, parentId }) => ({
    name: organizeName ?? '',
    value: id,
    parent: parentId,
  }))
  return buildTreeNodes(options, '1')
}

const ranked = (framework: FrameworkNode[]) => framework.toSorted((one, other) => rank(one) - rank(other))

/** Where every wheel ends on an entry, a unit can only be chosen if it also stands among its branches. */
const amongItsBranches = ({ children, ...unit }: Option): Option =>
  children ? { ...unit, children: [unit, ...children.map(amongItsBranches)] } : unit

/** The organisation's units and their branches. */
export const organisations: Source<Option[]> = {
  path: '/admin/sa/organizeFramework/select4User',
  read: framework => frameworkTree(ranked(framework)).map(amongItsBranches),
}
