import { choice, date, file as fileColumn, required, text } from '../data/columns.ts'
import { attachments } from '../data/commonForms.ts'
import { records } from '../data/records.ts'
import type { Family } from '../family.ts'
import { every } from '../resources.ts'
import { dayFrom, pick } from '../world.ts'

const subjects = ['关于表彰先进基层组织的决定', '关于印发年度工作要点的通知', '关于增补委员的批复']

export const documents: Family = {
  resources: [
    {
      path: '/admin/qz/document/send',
      seed: records(24, 'document', (index, world) => ({
        subject: pick(subjects, index),
        category: 1 + (index % 2),
        issuanceUnit: '省委会',
        issuanceDate: dayFrom(world, -index * 5),
        status: 2,
      })),
      lists: { select: every },
      flow: {
        code: 'QZ_DOCUMENT_SEND_FLOW',
        name: '发文',
        steps: [
          { id: 'draft', name: '办公室核稿' },
          { id: 'countersign', name: '处室会签', category: 'CSLS' },
          { id: 'Activity_1hgv2y1', name: '分管领导签批' },
          { id: 'Activity_1lzjv6o', name: '主委签发' },
        ],
      },
    },
  ],
  forms: {
    App_ZHBG_LWGL: [
      text('来文标题', 'title', required),
      text('来文单位', 'issuanceUnit', required),
      text('来文字号', 'docNo'),
      text('份数', 'copies'),
      choice('密级', 'secret', 'DocumentSecret'),
      date('收文日期', 'receiveDate'),
      fileColumn('来文正文', 'docFile'),
      attachments,
    ],
  },
  dictionaries: { DocumentSecret: '10601 普通, 10602 秘密, 10603 机密' },
  withoutTodos: true,
}
