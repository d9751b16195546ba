import type { FastifyInstance } from 'fastify'
import { type Column, editor, other, required, text } from '../data/columns.ts'
import { attachments } from '../data/commonForms.ts'
import type { Family } from '../family.ts'

const opinion: Column[] = [
  text('标题', 'title', required),
  other('noticeType', '信息类别', 'type', required),
  text('撰稿人', 'writer', required),
  text('联系电话', 'telephone', { dataFormat: 'phone' }),
  text('撰稿单位', 'writerOrg'),
  text('审稿人', 'reviewer'),
  editor('正文', 'content', required),
  attachments,
]

/** Opinion reports: what people think, written down by members. */
export const opinions: Family = {
  routes: opinionRoutes,
  forms: { App_CZYZ_SQMY_BS: opinion },
}

function opinionRoutes(api: FastifyInstance) {
  api.get('/admin/scpo/news/category/select', async () => [
    { id: 'news-1', code: '15101', title: '经济类' },
    { id: 'news-2', code: '15102', title: '社会类' },
    { id: 'news-3', code: '15103', title: '教科文卫类' },
  ])
}
