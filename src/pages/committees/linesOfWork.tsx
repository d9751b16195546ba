import { linesOfWork } from '../../records/codes'
import { daysFilter, type FilterDefinition } from '../../ui/lists/filters'
import { OutlinedTag } from '../../ui/TagChip'

const lines = [
  { name: '社会服务', value: linesOfWork.service },
  { name: '参政议政', value: linesOfWork.politics },
  { name: '组织建设', value: linesOfWork.organisation },
  { name: '思想宣传', value: linesOfWork.publicity },
]

/** Screens without a line belong to the committees, which work for all of them. */
export interface OfLine {
  activityType?: string
}

interface ActivityTypesProps {
  line: string | null | undefined
  /** What a to-do brings may have none. */
  types: { typeName?: string | null }[] | null | undefined
}

/** Whose activity it is, and of which kinds. */
export const ActivityTypes = ({ line, types }: ActivityTypesProps) => (
  <>
    {lines.find(({ value }) => value === line)?.name}
    {types?.map(({ typeName }) => typeName && <OutlinedTag key={typeName}>{typeName}</OutlinedTag>)}
  </>
)

export const lineFilter = (name: string): FilterDefinition => ({
  label: '活动类型',
  name,
  dataType: 'radio',
  options: lines,
})

export const kindFilter = (label = '活动类型'): FilterDefinition => ({
  label,
  name: 'typeInfo',
  dataType: 'activityType',
})

export const timeFilter = daysFilter('活动时间')
