import type { FastifyInstance } from 'fastify'
import type { Category } from './data/categories.ts'
import type { Column } from './data/columns.ts'
import type { Letter } from './letters.ts'
import type { Resource } from './resources.ts'
import type { Row, World } from './world.ts'

/** What one feature adds to the server, all from its own file. */
export interface Family {
  /** Its records. */
  resources?: Resource[]
  /** Addresses that are more than records. */
  routes?: (api: FastifyInstance, world: World) => void
  /** Form code to columns. */
  forms?: Record<string, Column[]>
  /** Code tables by type, each as "code name, code name". */
  dictionaries?: Record<string, string>
  /** Trees of types by their key. */
  categories?: Record<string, Category[]>
  /** What waits for a member besides approvals, as the to-do list shows it. */
  todos?: (member: Row, world: World) => Row[]
  /** What members are told besides announcements and the results of approvals. */
  letters?: (world: World) => Letter[]
  /** Its records are there to be tried: nobody finds them among the messages and to-dos. */
  untold?: true
}

/** All that the families say under one heading. */
export const gathered = <Key extends 'forms' | 'dictionaries' | 'categories'>(families: Family[], key: Key) =>
  Object.assign({}, ...families.map(family => family[key])) as NonNullable<Family[Key]>
