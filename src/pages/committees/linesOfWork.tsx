import { daysFilter, type FilterDefinition } from '../../ui/lists/filters'
import { OutlinedTag } from '../../ui/TagChip'

/** The organisation's lines of work, by the codes under which they hold activities. */
const linesOfWork = [
  { name: '社会服务', value: 'SHFW' },
  { name: '参政议政', value: 'CZYZ' },
  { name: '组织建设', value: 'ZZJS' },
  { name: '思想宣传', value: 'XCZS' },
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
    {linesOfWork.find(({ value }) => value === line)?.name}
    {types?.map(({ typeName }) => typeName && <OutlinedTag key={typeName}>{typeName}</OutlinedTag>)}
  </>
)

export const lineFilter = (name: string): FilterDefinition => ({
  label: '活动类型',
  name,
  dataType: 'radio',
  options: linesOfWork,
})

export const kindFilter = (label = '活动类型'): FilterDefinition => ({
  label,
  name: 'typeInfo',
  dataType: 'activityType',
})

export const timeFilter = daysFilter('活动时间')
