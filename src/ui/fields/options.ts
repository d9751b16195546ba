import { given, type Loaded } from '../../app/loaded'
import { isMissing } from './validation'

/** One entry of a select. A tree has the entries below it in `children`. */
export interface Option<Value = string> {
  name: string
  value: Value
  children?: Option<Value>[] | null
}

/** What a select offers: known from the start, or still on its way from the server. */
export type Offered<Value = string> = Option<Value>[] | Loaded<Option<Value>[]>

export const asLoaded = <Value>(offered: Offered<Value>) => (Array.isArray(offered) ? given(offered) : offered)

/** How many wheels it takes to choose from this tree. */
function optionTreeDepth(options: Option[]): number {
  return options.reduce((depth, { children }) => Math.max(depth, children ? 1 + optionTreeDepth(children) : 1), 1)
}

/** The places that lead to a value, from the top level down. Where it occurs twice, the later one counts. */
function findOptionPath(options: Option[], value: string): number[] {
  let found: number[] = []
  for (const [index, option] of options.entries()) {
    if (option.value === value) return [index]
    const below = findOptionPath(option.children ?? [], value)
    if (below.length > 0) found = [index, ...below]
  }
  return found
}

/** Where the wheels stand when a select opens: a place for each of them. */
export function initialOptionPath(options: Option[], value: string | null | undefined): number[] {
  const path = isMissing(value) ? [] : findOptionPath(options, value)
  return [...path, ...Array(optionTreeDepth(options) - path.length).fill(0)]
}

/** What the places lead to, from the top level down. A branch may end before they do. */
export function optionsAlong(options: Option[], [index, ...below]: number[]): Option[] {
  const option = options[index ?? -1]
  return option ? [option, ...optionsAlong(option.children ?? [], below)] : []
}

/** Nothing for a value that isn't in the tree. */
export function optionDisplayName(options: Option[], value: string | null | undefined): string {
  return (!isMissing(value) && optionsAlong(options, findOptionPath(options, value)).at(-1)?.name) || ''
}

/** The years that records are filed under. */
export function yearOptions(now = new Date()): Option[] {
  return Array.from({ length: 26 }, (_, index) => String(now.getFullYear() - 5 + index)).map(year => ({
    name: year,
    value: year,
  }))
}
