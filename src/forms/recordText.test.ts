import { expect, test } from 'vitest'
import { dateText, fieldValueText, periodTexts } from './recordText'

test.each([
  [['title'], { title: '调研' }, '调研'],
  [['title'], { title: null }, ''],
  [['days', 'hours'], { days: 2, hours: 4 }, '共计2天4小时'],
  [['province', 'city'], { province: '浙江省', city: '杭州市' }, '浙江省杭州市'],
  [['user.dept.deptName'], { user: { dept: { deptName: '西湖支部' } } }, '西湖支部'],
  [['user.dept.deptName'], { user: { dept: null } }, ''],
  [['user'], { user: { id: '1' } }, ''],
])('%j of %j reads "%s"', (keys, record, text) => {
  expect(fieldValueText(record, keys)).toBe(text)
})

test.each([
  ['2024-05-01 08:30:00', 'yyyy-MM-dd HH:mm', '2024-05-01 08:30'],
  ['2024-05-01 08:30', 'yyyy-MM-dd', '2024-05-01'],
  ['2024-05-01', 'yyyy-MM-dd HH:mm', '2024-05-01 00:00'],
  ['09:05:00', 'HH:mm', '09:05'],
  [2024, 'yyyy', '2024'],
  [new Date(2024, 0, 1).getTime(), 'yyyy-MM-dd', '2024-01-01'],
  ['五月初', 'yyyy-MM-dd', '五月初'],
  [null, 'yyyy-MM-dd', ''],
])('%s as %s reads "%s"', (value, pattern, text) => {
  expect(dateText(value, pattern)).toBe(text)
})

test.each([
  [true, '2024-05-01 08:00:00', '2024-05-03 18:00', ['2024-05-01 08:00', '2024-05-03 18:00']],
  [false, '2024-05-01 08:00:00', '2024-05-03 18:00:00', ['2024/05/01', '2024/05/03']],
  [false, '2024-05-01', '2024-05-03', ['2024-05-01', '2024-05-03']],
  [true, '2024-05-01 08:00:00', null, ['2024-05-01 08:00', '']],
])('a period with times (%s) from %s to %s', (withTimes, start, end, texts) => {
  expect(periodTexts([start, end], withTimes)).toEqual(texts)
})
