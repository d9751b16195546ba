import { expect, test } from 'vitest'
import { askedFields, sentValues } from './askedFields'

const nextSteps = [
  { name: '处室会签', value: 'countersign', category: 'CSLS' },
  { name: '主委签发', value: 'chairman' },
]
const step = (...keys: string[]) => ({
  entity: { fields: keys.map(field => ({ name: '', field, displayType: 'other' })) },
})
const editor = step('auditStatus', 'auditRemark', 'nextTaskDefinitionKey', 'joinViews', 'officeSign')
const depts = [{ deptId: 'd-1' }]
const handedOn = { auditStatus: 'next', nextTaskDefinitionKey: 'countersign', joinViews: depts }

test.each([
  ['before the decision', editor, {}, 'auditStatus auditRemark officeSign'],
  ['handed on', editor, { auditStatus: 'next' }, 'auditStatus auditRemark nextTaskDefinitionKey officeSign'],
  ['to be countersigned', editor, handedOn, 'auditStatus auditRemark nextTaskDefinitionKey joinViews officeSign'],
  [
    'handed on to one person',
    editor,
    { ...handedOn, nextTaskDefinitionKey: 'chairman' },
    'auditStatus auditRemark nextTaskDefinitionKey officeSign',
  ],
  [
    'with the next step cleared again',
    editor,
    { ...handedOn, nextTaskDefinitionKey: null },
    'auditStatus auditRemark nextTaskDefinitionKey officeSign',
  ],
  ['sent back after all', editor, { ...handedOn, auditStatus: 'back' }, 'auditStatus auditRemark officeSign'],
  ['without a decision to make', step('nextTaskDefinitionKey', 'joinViews', 'deptSign'), {}, 'deptSign'],
  ['with two places to sign', step('officeSign', 'deptSign'), {}, 'deptSign'],
  ['with nothing to fill in', {}, {}, 'signature'],
])('a document %s asks for what belongs there', (_, at, values, fields) => {
  expect(askedFields(at, values, nextSteps).map(({ field }) => field)).toEqual(fields.split(' '))
})

test.each([
  [editor, { ...handedOn, auditStatus: 'back', officeSign: 'a.png' }, { auditStatus: 'back', officeSign: 'a.png' }],
  [editor, { ...handedOn, officeSign: 'a.png' }, { ...handedOn, officeSign: 'a.png' }],
  [{}, { signature: 'a.png' }, {}],
])('what cannot be seen is not sent', (at, values, sent) => {
  expect(sentValues(at, askedFields(at, values, nextSteps), values)).toEqual(sent)
})
