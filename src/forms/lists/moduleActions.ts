import { apiDelete, apiPost, type Reply } from '../../app/requests'
import { integer, record } from '../../records/record'
import type { RowAction } from '../../ui/lists/rowActions'
import type { Publishable } from './statuses'

// What most modules offer; `module` is the module's path on the server. One that differs overrides what differs:
// `{ ...publishRow(module, isApproved), change: publicationByReply }`

interface Identified {
  id: string | null
}

export function deleteRow<Item extends Identified>(module: string, offered: (item: Item) => boolean): RowAction<Item> {
  return {
    label: '删除',
    offered,
    question: '确定要删除吗？',
    send: item => apiDelete(`${module}?id=${item.id}`),
    done: '删除成功',
  }
}

interface Pinnable extends Identified {
  top: number | null
}

export const pinRow = (module: string): RowAction<Pinnable> => ({
  label: ({ top }) => (top === 1 ? '取消置顶' : '置顶'),
  offered: () => true,
  question: ({ top }) => (top === 1 ? '确定要取消置顶吗？' : '确定要置顶吗？'),
  send: ({ id, top }) => apiPost(`${module}/top?id=${id}&top=${other(top)}`, {}),
  change: ({ top }) => ({ top: other(top) }),
  reorders: true,
  done: ({ top }) => (top === 1 ? '置顶成功！' : '取消成功！'),
})

const other = (top: Pinnable['top']) => (top === 1 ? 0 : 1)

/** Some modules are told "true" where others are told 1. */
export const pinRowWithTrue = (module: string): RowAction<Pinnable> => ({
  ...pinRow(module),
  send: ({ id, top }) => apiPost(`${module}/top?id=${id}&top=${top !== 1}`, {}),
})

export const publishRow = <Item extends Identified & Publishable>(
  module: string,
  offered: (item: Item) => boolean,
): RowAction<Item> => ({
  ...publishing<Item>(module, isPublished),
  offered,
  change: item => ({ ...item, publishStatus: !isPublished(item) }),
})

/** Sometimes only the status says it. */
const isPublished = ({ status, publishStatus }: Publishable) => publishStatus ?? status === 5

/** The new state, for modules whose reply has it. It may leave out whether the record is published now. */
export function publicationByReply(item: Publishable, reply: Reply) {
  const { publishStatus, publishTime } = reply.json<{ publishStatus?: boolean | null; publishTime?: string | null }>()
  return { publishStatus: publishStatus ?? !isPublished(item), publishTime }
}

/** In some modules whatever was approved counts as published until somebody takes it offline. */
export const publishedUntilWithdrawn = (module: string) => ({
  ...publishing<Identified & { publishStatus: boolean | null }>(module, ({ publishStatus }) => publishStatus !== false),
  change: ({ publishStatus }: { publishStatus: boolean | null }) => ({ publishStatus: publishStatus === false }),
})

/** Some modules end these messages with another mark. */
export const publishedPlainly = {
  done: ({ publishStatus }: { publishStatus: boolean | null }) => (publishStatus ? '发布成功!' : '下线成功!'),
}

interface Stated extends Identified {
  status: number | null
}

/** For records whose status alone tells whether they wait to be published or are. */
export const publishByStatus = (module: string, [waiting, published] = [1, 2]): RowAction<Stated> => ({
  ...publishing(module, ({ status }) => status !== waiting),
  offered: ({ status }) => status === waiting || status === published,
  change: ({ status }) => ({ status: status === waiting ? published : waiting }),
})

/** The same where the server's reply has the new status. It may leave it out. */
export function publishByReply(module: string): RowAction<Stated> {
  const publish = publishByStatus(module)
  return {
    ...publish,
    change(item, reply) {
      const { status } = Published.read(reply.json())
      return status === null ? publish.change?.(item, reply) : { status }
    },
    done: ({ status }) => publishedPlainly.done({ publishStatus: status === 2 }),
  }
}

const Published = record({ status: integer })

const publishing = <Item extends Identified>(module: string, isPublished: (item: Item) => boolean) => ({
  label: (item: Item) => (isPublished(item) ? '下线' : '发布'),
  send: (item: Item) => apiPost(`${module}/publish?id=${item.id}&publishStatus=${!isPublished(item)}`, {}),
  done: (changed: Item) => (isPublished(changed) ? '发布成功！' : '下线成功！'),
})
