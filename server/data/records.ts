import { daysFrom, minutesAfter, pick, type Row, type World } from '../world.ts'
import { person } from './people.ts'

/** Those without an account who write records, by their place among the members. */
const others = [4, 10, 16, 22, 28, 34, 40, 46]
export const writers = [0, 1, 2, ...others]

/** What every record begins with. Half of them belong to the first account, and each other account has its share. */
function head(world: World, prefix: string, index: number, count: number) {
  const user = person(world, pick([0, pick(others, Math.floor(index / 6)), 0, 1, 0, 2], index))
  return {
    id: `${prefix}-${index + 1}`,
    crUser: user.realname,
    // The records of every list spread over the same five months.
    crTime: daysFrom(world, -0.2 - 0.03 * prefix.length - (index * 100) / count - rhythm(prefix) * (index + 1)),
    userId: user.id,
    user,
    deptId: user.deptId,
    dept: user.dept,
  }
}
export type Head = ReturnType<typeof head>

/** So many records of one kind, the newest first; `make` says what is special about each, and knows how it begins. */
export const records =
  (count: number, prefix: string, make: (index: number, world: World, head: Head) => Record<string, unknown>) =>
  (world: World): Row[] =>
    Array.from({ length: count }, (_, index) => {
      const common = head(world, prefix, index, count)
      return dated({ ...common, ...make(index, world, common) })
    })

/**
 * A record with the times at which it was sent in or decided, and published: so soon one after another that every list
 * is in order, whichever of them it shows. Drafts have none.
 */
export function dated<T extends Row>(row: T): T {
  const { status, publishStatus } = row
  const after = (minutes: number) => minutesAfter(String(row.crTime), minutes)
  return {
    ...row,
    upTime: status === 0 ? null : (row.publishTime ?? after(status === 1 ? 0 : 80)),
    ...(publishStatus !== undefined && { publishTime: publishStatus ? after(95) : null }),
  }
}

/** The state of a request. Nobody waits longer than three weeks for a decision: what is older was granted. */
export const grantedIfOld = (status: number, crTime: string, world: World) =>
  status === 1 && crTime < daysFrom(world, -15) ? 2 : status

/** Each kind of record has its own, or a member's to-dos would all have come in the same minute. */
const rhythm = (name: string) =>
  ([...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 20) * 0.0013 + 0.0007

/** A file as other records carry it. Whatever its ending promises is drawn or written when it is asked for. */
export function file(fileName: string, folder = 'file') {
  const ext = fileName.split('.').at(-1) ?? ''
  const id = `${folder}-${fileName}`
  return { id, fileName, ext, fileSize: '182044', filePath: `admin/${folder}/${fileName}`, isDelete: false }
}
