import type { ApprovalField } from '../data/approvalFields.ts'
import { choice, date, file as fileColumn, required, text } from '../data/columns.ts'
import { attachments } from '../data/commonForms.ts'
import { numbered, receivedDocuments, sentDocuments } from '../data/documents.ts'
import type { Family } from '../family.ts'
import { published } from '../resources.ts'
import type { Steps } from '../steps.ts'

const opinion = (name: string): ApprovalField => ({
  name,
  field: 'auditRemark',
  displayType: 'textarea',
  clazz: 'string',
})

/** What is written on the sheet that goes around with a document. The app has a form of its own for it. */
const sheet = (signature: string, ...fields: string[]): ApprovalField[] => [
  opinion('审核意见'),
  ...fields.map(field => ({ name: field, field, displayType: 'other' })),
  { name: '手写签名', field: signature, displayType: 'signature', isRequired: true },
]
const decides = ['auditStatus', 'nextTaskDefinitionKey', 'joinViews']

const waySent: Steps = [
  {
    id: 'draft',
    name: '办公室核稿',
    fields: sheet('officeSign', ...decides),
    usual: { auditRemark: '格式规范，请会签。' },
  },
  {
    id: 'countersign',
    name: '处室会签',
    category: 'CSLS',
    fields: sheet('deptSign'),
    usual: { outcome: '同意', auditRemark: '无不同意见。' },
  },
  {
    id: 'Activity_1hgv2y1',
    name: '分管领导签批',
    fields: sheet('viceChairmanSign', ...decides),
    usual: { auditRemark: '请主委审定。' },
  },
  { id: 'Activity_1lzjv6o', name: '主委签发', fields: sheet('chairmanSign', ...decides) },
]

const wayReceived: Steps = [
  {
    id: 'propose',
    name: '办公室拟办',
    fields: [{ name: '指定处室', field: 'dealDepts', displayType: 'treeDepts', isRequired: true }, opinion('拟办意见')],
    usual: {
      auditRemark: '请组织部牵头办理，并于月底前反馈。',
      dealDepts: JSON.stringify([{ deptName: '组织部' }, { deptName: '参政议政部' }]),
    },
  },
  { id: 'instruct', name: '领导批示', fields: [opinion('批示意见')], usual: { auditRemark: '同意拟办意见。' } },
  {
    id: 'handle',
    name: '处室承办',
    fields: [{ name: '阅办人员', field: 'userList', displayType: 'treePerson' }, opinion('办理情况')],
    usual: { auditRemark: '已按要求办理并反馈。' },
  },
]

/** The period by which documents are searched is that of the day on which they were sent or came. */
export const documents: Family = {
  resources: [
    {
      path: '/admin/qz/document/send',
      seed: sentDocuments,
      lists: { select: published },
      view: document => ({ ...document, startTime: document.issuanceDate, endTime: document.issuanceDate }),
      complete: document => ({ ...document, category: 1 }),
      flow: {
        code: 'QZ_DOCUMENT_SEND_FLOW',
        name: '发文',
        steps: waySent,
        decided(document, world) {
          if (document.status === 2) Object.assign(document, numbered(document, world))
          if (document.status === 4) document.status = 0 // it is a draft again
        },
      },
    },
    {
      path: '/admin/qz/document/receive',
      seed: receivedDocuments,
      view: document => ({ ...document, startTime: document.receiveDate, endTime: document.receiveDate }),
      announcement: {
        tip: '来文',
        to: ({ userList }) => userList,
        text: ({ issuanceUnit, incident }) => `<p>来文机关：${issuanceUnit}</p><p>事由：${incident ?? '无'}</p>`,
      },
      flow: {
        code: 'QZ_DOCUMENT_RECEIVE_FLOW',
        name: '来文',
        steps: wayReceived,
        // Whoever deals with a document may name those who have to read it.
        stepDone(document, [newest]) {
          const readers = newest?.result?.userList
          if (readers) document.userList = JSON.parse(String(readers))
        },
      },
    },
  ],
  forms: {
    App_ZHBG_LWGL: [
      text('来文标题', 'title', required),
      text('来文机关', 'issuanceUnit', required),
      text('来文字号', 'docNo'),
      text('来文份数', 'copies'),
      text('事由', 'incident'),
      choice('来文密级', 'secret', 'DocumentSecret'),
      date('来文日期', 'receiveDate', 'yyyy-MM-dd', required),
      fileColumn('来文文件', 'docFile', required),
      attachments,
    ],
  },
  dictionaries: { DocumentSecret: '10601 普通, 10602 秘密, 10603 机密' },
}
