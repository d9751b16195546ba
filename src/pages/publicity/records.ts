import { AttachFile } from '../../records/files'
import { approvedHeader, sender } from '../../records/members'
import { bool, integer, type RecordOf, record, text } from '../../records/record'

/** A portrait of a member. */
export const MemberDemeanour = record({
  ...approvedHeader,
  title: text,
  content: text,
  desc: text,
  url: text,
  thumbId: text,
  thumb: () => AttachFile,
  attachList: () => [AttachFile],
  ...sender,
  publishStatus: bool,
  publishTime: text,
  status: integer,
  auditStatus: text,
  top: integer,
})
export type MemberDemeanour = RecordOf<typeof MemberDemeanour>

/** It is only handed on, as it came: a number, or whatever somebody typed. */
const area = { decode: (sent: unknown) => sent as number | string | null, encode: (held: unknown) => held }

/** Where members meet, or learn. */
const site = <More extends object>(more: More) => ({
  ...approvedHeader,
  title: text,
  province: text,
  city: text,
  district: text,
  address: text,
  houseArea: area,
  content: text,
  ...more,
  url: text,
  publishStatus: bool,
  attachList: () => [AttachFile],
  ...sender,
  status: integer,
  auditStatus: text,
  publishTime: text,
})

export const EducationBase = record(site({}))
export type EducationBase = RecordOf<typeof EducationBase>

export const MemberHome = record(site({ desc: text }))
export type MemberHome = RecordOf<typeof MemberHome>

/** This module sends 1 and 0 where the others send true and false. */
const numbered = {
  decode: (sent: unknown) => (sent === null ? null : Number(sent) === 1),
  encode: (held: unknown) => Number(held),
}

/** What came of a member home or an education base. */
export const PublicityAchievement = record({
  ...approvedHeader,
  type: text,
  title: text,
  content: text,
  url: text,
  ...sender,
  videoId: text,
  video: () => AttachFile,
  attachList: () => [AttachFile],
  publishStatus: numbered,
  delete: integer,
  publishTime: text,
  status: integer,
  auditStatus: text,
  top: integer,
})
export type PublicityAchievement = RecordOf<typeof PublicityAchievement>
