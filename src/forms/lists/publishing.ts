import { type StatusTable, statusTags } from '../../ui/TagChip'

/** A record that was approved, and perhaps published. */
export interface Publishable {
  status: number | null
  publishStatus: boolean | null
}

export const isApproved = ({ status }: Publishable) => status === 2 || status === 5

/** Only what nobody can see yet may still be changed. */
export const awaitsPublishing = (item: Publishable) => isApproved(item) && item.publishStatus === false

export const isRefused = ({ status }: Publishable) => status === 3

export const publishStatuses: StatusTable = { false: ['待发布', 'blue'], true: ['已发布', 'green'] }

export function contentStatusTag({ status, publishStatus }: Publishable) {
  return isApproved({ status, publishStatus }) ? publishTag(publishStatus) : reviewTag(status)
}

const publishTag = statusTags(publishStatuses)
const reviewTag = statusTags({ 1: ['待审核', 'orange'], 3: ['不通过', 'gray'], 4: ['完善待报', 'red'] })
