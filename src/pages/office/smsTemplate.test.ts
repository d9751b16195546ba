import { expect, test } from 'vitest'
import { fillSmsTemplate } from './smsTemplate'

const request = '请回复【参加】或【请假】'
const values = {
  title: '常委会',
  startTime: '2024-05-01 09:00',
  endTime: '2024-05-01 11:30:00',
  address: '$& 号楼 $1',
  content: `见\${title}`,
  userCount: 12,
  remark: null,
  users: [{ id: 'u1' }],
}

test.each([
  [`会议\${title}于\${startTime}召开`, `会议常委会于2024-05-01 09:00召开${request}`],
  [`\${startTime}至\${endTime}`, `2024-05-01 09:00至2024-05-01 11:30${request}`],
  [`\${title}、\${title}`, `常委会、常委会${request}`],
  [`在\${address}，共\${userCount}人`, `在$& 号楼 $1，共12人${request}`],
  [`\${content}\${title}`, `见\${title}常委会${request}`],
  [`\${remark}\${users}\${missing}`, ''],
  [`\${title}，${request}，谢谢`, `常委会，${request}，谢谢`],
  [`票价 $5 \${未完`, `票价 $5 \${未完${request}`],
  ['', ''],
])('%s', (template, text) => {
  expect(fillSmsTemplate(template, values)).toBe(text)
})
