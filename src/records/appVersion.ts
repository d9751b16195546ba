import { bool, header, type RecordOf, record, text } from './record'

export const AppVersion = record({
  ...header,
  name: text,
  code: text,
  platform: text,
  title: text,
  content: text,
  url: text,
  fileName: text,
  version: text,
  must: bool,
})
export type AppVersion = RecordOf<typeof AppVersion>
