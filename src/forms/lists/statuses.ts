import { type StatusTable, statusTags } from '../../ui/TagChip'
import { statusFilter } from './statusTabs'

interface Stated {
  status: number | null
}

/** A record that was approved, and perhaps published. */
export interface Publishable extends Stated {
  publishStatus: boolean | null
}

export const isDraft = ({ status }: Stated) => status === 0
export const isDraftOrReturned = ({ status }: Stated) => status === 0 || status === 4
export const isRefused = ({ status }: Stated) => status === 3
export const isApproved = ({ status }: Stated) => status === 2 || status === 5

/** Only what nobody can see yet may still be changed. */
export const awaitsPublishing = (item: Publishable) => isApproved(item) && item.publishStatus === false

export const auditStatuses: StatusTable = {
  0: ['待提交', 'red'],
  1: ['待审核', 'orange'],
  2: ['通过', 'green'],
  3: ['不通过', 'gray'],
  4: ['完善待报', 'red'],
  5: ['发布', 'blue'],
}
export const auditStatusTag = statusTags(auditStatuses)

/** For what the office sends in itself: nobody approves it. */
export const officeStatuses: StatusTable = { ...auditStatuses, 2: ['已提交', 'green'] }

/** For what nobody approves: whoever writes it also publishes it. */
export const unapprovedStatuses: StatusTable = {
  0: ['待提交', 'red'],
  1: ['待发布', 'orange'],
  2: ['已发布', 'green'],
}

/** For what one organisation hands to another. */
export const uploadTag = statusTags({ 0: ['待提交', 'red'], 1: ['待上传', 'orange'], 2: ['已上传', 'green'] })

export const publishStatuses: StatusTable = { false: ['待发布', 'blue'], true: ['已发布', 'green'] }

const topTag = statusTags({ 1: ['置顶', 'red'] }, { plain: true })
export const pinnedMark = ({ top }: { top?: number | null }) => topTag(top)

/** What many lists of approved records can be filtered by. */
export const publishFilter = statusFilter('发布状态', 'publishStatus', publishStatuses, ['true', 'false'])

/** Tells of an approved record whether it is published, and of the others how their approval stands. */
export function publishingTag(statuses: StatusTable, published = publishStatuses) {
  const [statusTag, publishTag] = [statusTags(statuses), statusTags(published)]
  return (item: Publishable) => (isApproved(item) && publishTag(item.publishStatus)) || statusTag(item.status)
}

/** For what is adopted instead of approved. */
export const adoptionStatuses: StatusTable = {
  0: ['待提交', 'red'],
  1: ['待审核', 'orange'],
  2: ['采用', 'green'],
  3: ['不采用', 'gray'],
}
export const adoptionTag = publishingTag(adoptionStatuses)

export const contentStatusTag = publishingTag({
  1: ['待审核', 'orange'],
  3: ['不通过', 'gray'],
  4: ['完善待报', 'red'],
})
