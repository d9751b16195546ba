import { bool, header, type RecordOf, record, text } from './record'

export const AttachFile = record({
  ...header,
  referId: text,
  userId: text,
  fileUrl: text,
  fileName: text,
  fileSize: text, // a size sent as a number reads as null
  filePath: text,
  status: text,
  ext: text,
  isDelete: bool,
})
export type AttachFile = RecordOf<typeof AttachFile>
