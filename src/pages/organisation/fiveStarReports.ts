import { AttachFile } from '../../records/files'
import { approvedHeader, QzUser, sender, WorkflowTask } from '../../records/members'
import { bool, header, integer, type RecordOf, record, shortHeader, skippedMap, text } from '../../records/record'

/** What a branch tells about itself, or about a practice that others may follow. */
export const FiveStarExperience = record({
  ...approvedHeader,
  type: text,
  title: text,
  content: text,
  desc: text,
  url: text,
  thumbId: text,
  thumb: () => AttachFile,
  ...sender,
  attachList: () => [AttachFile],
  expId: text,
  exp: () => AttachFile,
  status: integer,
  auditStatus: text,
  publishStatus: bool,
  publishTime: text,
  snapshot: () => FiveStarSnapshot,
  jointReview: bool,
  jointReviewCount: integer,
  jointReviewedCount: integer,
  reviewList: () => [JointReview],
  delete: integer,
  top: integer,
})
export type FiveStarExperience = RecordOf<typeof FiveStarExperience>

/** A report as it was sent in, which reviewers may have changed since. */
const FiveStarSnapshot = record({
  ...shortHeader,
  referId: text,
  json: text,
  fiveStarExp: skippedMap,
})

/** What one department says about a report that several review together. */
const JointReview = record({
  ...header,
  referId: text,
  userId: text,
  user: () => QzUser,
  username: text,
  reviewStatus: bool,
  taskId: text,
  outcome: text,
  remark: text,
  workFlowTask: () => WorkflowTask,
})
