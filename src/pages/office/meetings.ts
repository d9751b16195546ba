import type { Meeting } from '../../records/meetings'
import { formatDateTimeMinutes } from '../../ui/dates'
import type { FilterDefinition } from '../../ui/lists/filters'

export const meetingPeriod = ({ startTime, endTime }: Meeting) =>
  [startTime, endTime].map(formatDateTimeMinutes).filter(Boolean).join(' ~ ')

export const meetingFilters: FilterDefinition[] = [
  { label: '会议时间', name: 'startTime', name1: 'endTime', dataType: 'dataRanger', hasTime: true },
]
