import { TagChip, type TagColor } from '../../ui/TagChip'

/** An approval's outcome in its own words; the first line below that holds its state or those words colours them. */
export function workflowStatusTag(state: string | null | undefined, outcome: string | null | undefined) {
  const [color] = workflowColors.find(([, words]) => words.some(word => word === state || word === outcome)) ?? []
  return color && outcome ? <TagChip color={color}>{outcome}</TagChip> : undefined
}

const workflowColors: [TagColor, string[]][] = [
  ['red', ['init']],
  ['orange', ['processing']],
  ['green', ['succ', '上报审核']],
  ['gray', ['不通过']],
  ['red', ['完善待报', '退回']],
  ['black', ['fail']],
]
