import { AttachFile } from '../../records/files'
import { approvedHeader, sender } from '../../records/members'
import { integer, type RecordOf, record, text } from '../../records/record'

/** What members apply for at the office's desks. Each application begins and ends alike. */
const beginning = { ...approvedHeader, operator: text }
const end = {
  delete: integer,
  attachList: () => [AttachFile],
  ...sender,
  status: integer,
  auditStatus: text,
  deptSignContent: text,
  secSignContent: text,
}

export const VehicleApply = record({
  ...beginning,
  causes: text,
  startTime: text,
  endTime: text,
  departureAddress: text,
  arrivalAddress: text,
  passengerNumber: integer,
  vehicleType: text,
  carNumber: text,
  remark: text,
  ...end,
})
export type VehicleApply = RecordOf<typeof VehicleApply>

export const MealApply = record({
  ...beginning,
  causes: text,
  dinnerTime: text,
  dinnerAddress: text,
  dinnerNumber: integer,
  mealType: text,
  remark: text,
  ...end,
})
export type MealApply = RecordOf<typeof MealApply>

export const SealApply = record({
  ...beginning,
  type: text,
  causes: text,
  ...end,
  chairmanSignContent: text,
  taskAssignee: text,
})
export type SealApply = RecordOf<typeof SealApply>
