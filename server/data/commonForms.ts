import {
  type Column,
  date,
  editor,
  file,
  files,
  formOnly,
  orgUsers,
  other,
  period,
  required,
  text,
  textArea,
  viewOnly,
} from './columns.ts'

/** Columns that forms of several features share. */

export const attachments = files('附件', 'attachList')

/** What is written for others to read: news, showcases, results. */
export const article: Column[] = [
  text('标题', 'title', required),
  text('摘要', 'desc'),
  date('活动时间', 'activityTime'),
  text('报送人', 'user.realname', viewOnly),
  text('报送单位', 'dept.deptName', viewOnly),
  editor('正文', 'content', required),
  text('链接', 'url', { displayType: 'url' }),
  file('封面', 'cover'),
  attachments,
]

export const notice: Column[] = [
  text('标题', 'title', required),
  period('报送时间', 'startTime,endTime', required),
  other('quickModule', '接收人员', 'users', { ...required, ...formOnly, className: 'common' }),
  orgUsers('接收人员', 'users', viewOnly),
  text('发布单位', 'dept.deptName', viewOnly),
  editor('通知内容', 'content', required),
  attachments,
]

/** A manuscript that replies to a call; some are asked for more than the text. */
export const report = (...first: Column[]): Column[] => [
  ...first,
  text('标题', 'title', required),
  text('报送人', 'user.realname', viewOnly),
  text('报送单位', 'dept.deptName', viewOnly),
  textArea('摘要', 'desc'),
  editor('正文', 'content', required),
  text('链接', 'url', { displayType: 'url' }),
  textArea('备注', 'remark'),
  attachments,
]
