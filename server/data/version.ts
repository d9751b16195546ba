import type { Row } from '../world.ts'

/** Nothing newer than what is installed, until a test offers an update. */
export const currentVersion = (): Row => ({ id: 'version-1', name: '正式版', title: '版本更新', version: '1.0.0' })

export const newerVersion = (origin: string): Row => ({
  ...currentVersion(),
  id: 'version-2',
  content: '1. 待办事项打开更快\n2. 会议签到更稳定\n3. 修复若干问题',
  url: `${origin}/static/app/drux-2.0.0.apk`,
  fileName: 'drux-2.0.0.apk',
  version: '2.0.0',
  must: false,
  withoutLength: false,
})
