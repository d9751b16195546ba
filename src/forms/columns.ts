import { isMissing } from '../ui/fields/validation'

/** How the server defines one field of a form; the same definitions lay out its record view. */
export interface ColumnDefinition {
  /** The label. */
  name: string
  /** The record's key, or several joined by ",", see `keysOf`. */
  field: string | null
  displayType: string
  /** Whether the field can be entered, and whether the record view shows it. */
  isEdit?: boolean
  display?: boolean
  /** True: `selectTypeValue` is the type code of a dictionary. Else it holds the options as JSON, or a date's format. */
  selectType?: boolean
  selectTypeValue?: string | null
  required?: boolean
  /** Other fields, joined by ",": once one of them is filled in, this one needn't be. */
  requiredMutex?: string | null
  dataFormat?: string | null
  regExp?: string | null
  regTip?: string | null
  /** Which quick groups of people are offered. */
  className?: string | null
}

/** The record's keys that a field reads and writes, in the order in which the server joins them. */
export const keysOf = ({ field }: ColumnDefinition): string[] => field?.split(',') ?? []

/** Options that a definition holds as JSON; none where it holds something else. */
export function optionsIn<Option>(json: string | null | undefined): Option[] {
  try {
    const options = JSON.parse(json ?? '')
    return Array.isArray(options) ? options : []
  } catch {
    return []
  }
}

/** False once another field is filled in that excuses this one. */
export function isRequired({ required, requiredMutex }: ColumnDefinition, values: Record<string, unknown>): boolean {
  const excuses = requiredMutex?.split(',') ?? []
  return required === true && excuses.every(key => isMissing(values[key]))
}
