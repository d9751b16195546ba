import type { ReactElement, ReactNode } from 'react'
import type { RecordType } from '../../records/record'
import { formatDateTimeMinutes, formatRelativeDateTime } from '../../ui/dates'
import type { FilterDefinition } from '../../ui/lists/filters'
import type { PagedListViewProps } from '../../ui/lists/PagedListView'
import type { Fixed } from '../../ui/lists/usePagedList'
import type { FormCode } from '../RecordView'
import type { RecordAddress } from '../recordAddress'

/**
 * What the lists over one module's records have in common, whoever they are for. A module says it once:
 *
 *     const notices = { module: '/admin/notice', formCode: 'App_ZHBG_NOTICE', detailTitle: '通知公告详情',
 *       searchKey: 'title', lines: { 提交人: author, 所属组织: deptName } } satisfies ModuleRecords<Unread<Notice>>
 *
 * Without that ending a misspelt option goes unnoticed. To-do and done lists have their records `Unread`.
 */
export interface ModuleRecords<Item> extends Omit<RecordAddress, 'id'> {
  formCode: FormCode
  /** Reads them; to-do and done lists take them as they come. */
  record?: RecordType<Item>
  detailTitle: string
  /** What a card says, by label; one line may go without. A line that reads false is left out. */
  lines: Record<string, (item: Item) => ReactNode>
  /** Heads the cards in place of the record's title. */
  cardTitle?: (item: Item) => ReactNode
  /** Where those titles come from another list of the server. */
  names?: PagedListViewProps<Item>['names']
  /** Stands before the title, such as `pinnedMark`, which `PublisherListPage` has where records can be pinned. */
  mark?: (item: Item) => ReactNode
  /** The page that reads a record, where it isn't the list's usual one. */
  detail?: (item: Item) => ReactElement
  /** What the lists always ask for, such as the section that they show. */
  fixed?: Fixed
  /** Without it the lists have no search. */
  searchKey?: string
  searchHint?: string
  filters?: FilterDefinition[]
  /** To-do and done lists say how many there are, unless this is empty; other lists say it with this alone. */
  counted?: PagedListViewProps<Item>['counted']
  endMark?: PagedListViewProps<Item>['endMark']
  /** How many records the server is asked for at a time, where it isn't 10. */
  pageSize?: number
}

/** Nearly every record tells where it comes from. */
interface Sent {
  crUser?: string | null
  crTime?: string | null
  upTime?: string | null
  publishTime?: string | null
  dept?: { deptName?: string | null } | null
}

export const author = ({ crUser }: Sent) => crUser
export const deptName = ({ dept }: Sent) => dept?.deptName
export const createdAt = ({ crTime }: Sent) => formatDateTimeMinutes(crTime)
export const appliedAt = ({ upTime, crTime }: Sent) => formatDateTimeMinutes(upTime ?? crTime)
export const submittedAt = ({ publishTime, upTime, crTime }: Sent) =>
  formatDateTimeMinutes(publishTime ?? upTime ?? crTime)
export const lastChange = ({ publishTime, upTime, crTime }: Sent) =>
  formatRelativeDateTime(publishTime ?? upTime ?? crTime)
