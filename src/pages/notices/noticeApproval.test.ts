import { expect, test } from 'vitest'
import { withNextStep } from './noticeApproval'

const office = { nextTaskDefinitionKey: 'office', nextTaskDefinitionKeyTitle: '办公室审批' }
const end = { nextTaskDefinitionKey: 'EndEvent', nextTaskDefinitionKeyTitle: null }
const nobody = { nextTaskDefinitionKey: null, nextTaskDefinitionKeyTitle: null }

test.each([
  ['approved by whom was chosen', { isAudit: true, workFlowInfo: office }, office],
  ['for nobody yet', { isAudit: true }, nobody],
  ['that once needed no approval', { isAudit: true, workFlowInfo: end }, nobody],
  ['without approval', { isAudit: false }, end],
  ['whose approver was chosen in vain', { isAudit: false, workFlowInfo: { id: '7', ...office } }, { id: '7', ...end }],
  ['that nobody decided on', { workFlowInfo: office }, office],
])('a notice %s goes where its form says', (_, notice, step) => {
  expect(withNextStep(notice).workFlowInfo).toEqual(step)
})
