import { expect, test } from 'vitest'
import { fieldValueText, periodTexts } from './recordText'

test.each([
  [['title'], { title: '调研' }, '调研'],
  [['title'], { title: null }, ''],
  [['days', 'hours'], { days: 2, hours: 4 }, '共计2天4小时'],
  [['province', 'city'], { province: '澄原省', city: '云汀市' }, '澄原省云汀市'],
  [['user.dept.deptName'], { user: { dept: { deptName: '鹤洲支部' } } }, '鹤洲支部'],
  [['user.dept.deptName'], { user: { dept: null } }, ''],
  [['user'], { user: { id: '1' } }, ''],
])('%j of %j reads "%s"', (keys, record, text) => {
  expect(fieldValueText(record, keys)).toBe(text)
})

test.each([
  [true, '2024-05-01 08:00:00', '2024-05-03 18:00', ['2024-05-01 08:00', '2024-05-03 18:00']],
  [false, '2024-05-01 08:00:00', '2024-05-03 18:00:00', ['2024/05/01', '2024/05/03']],
  [false, '2024-05-01', '2024-05-03', ['2024-05-01', '2024-05-03']],
  [true, '2024-05-01 08:00:00', null, ['2024-05-01 08:00', '']],
])('a period with times (%s) from %s to %s', (withTimes, start, end, texts) => {
  expect(periodTexts([start, end], withTimes)).toEqual(texts)
})
