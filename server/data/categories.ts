import type { Row } from '../world.ts'

export interface Category extends Row {
  code: string
  name: string
}

/** A tree of names: "code name", and what stands below it. */
interface Names {
  [codeAndName: string]: Names
}
export const leaf: Names = {}

/** Flat, as the server sends it; the first level hangs below "-1". */
export function categoryTree(categoryKey: string, names: Names, parentId = '-1'): Category[] {
  return Object.entries(names).flatMap(([codeAndName, below], index) => {
    const [code = '', name = ''] = codeAndName.split(' ')
    const id = `type-${code}`
    const node = { id, parentId, code, name, categoryKey, sortOrder: index + 1, enable: true }
    return [node, ...categoryTree(categoryKey, below, id)]
  })
}
