import { daysFrom, pick, type Row, type World } from '../world.ts'
import { person } from './people.ts'

/** What every record begins with. Half of them belong to the first account, and each other account has its share. */
function head(world: World, prefix: string, index: number) {
  const user = person(world, pick([0, index + 3, 0, 1, 0, 2], index))
  const crTime = daysFrom(world, -0.03 * prefix.length - index * 0.83 - rhythm(prefix) * (index + 1))
  return {
    id: `${prefix}-${index + 1}`,
    crUser: user.realname,
    crTime,
    upTime: index % 5 === 4 ? null : crTime,
    userId: user.id,
    user,
    deptId: user.deptId,
    dept: user.dept,
  }
}

/** So many records of one kind; `make` says what is special about each, and knows whose it is. */
export const records =
  (count: number, prefix: string, make: (index: number, world: World, author: unknown) => Record<string, unknown>) =>
  (world: World): Row[] =>
    Array.from({ length: count }, (_, index) => {
      const common = head(world, prefix, index)
      return { ...common, ...make(index, world, common.crUser) }
    })

/** Each kind of record has its own, or a member's to-dos would all have come in the same minute. */
export const rhythm = (name: string) => ([...name].reduce((sum, letter) => sum + letter.charCodeAt(0), 0) % 20) * 0.0015

/** A file as other records carry it. Whatever its ending promises is drawn or written when it is asked for. */
export function file(fileName: string, folder = 'file') {
  const ext = fileName.split('.').at(-1) ?? ''
  const id = `${folder}-${fileName}`
  return { id, fileName, ext, fileSize: '182044', filePath: `admin/${folder}/${fileName}`, isDelete: false }
}
