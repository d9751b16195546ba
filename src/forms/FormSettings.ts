import { createContext, useContext } from 'react'
import { useFormValue } from '../ui/fields/form'
import type { RecordValues } from './recordText'

/** What an owner says about single fields of its form. It holds from the form's opening on. */
export interface FormSettings {
  /** The texts and selects that can't be changed as long as the form has these values. */
  disabledFields?: (values: RecordValues) => string[]
  /** The type of every activity entered here; only its subtypes can be chosen. */
  fixedActivityType?: string
  /** Only notices of this type are offered. */
  manuscriptType?: string
  /** The first day that a range of dates may start with. */
  earliestRangeDate?: Date
}

export const FormSettingsContext = createContext<FormSettings>({})

export const useFormSettings = () => useContext(FormSettingsContext)

export function useEnabled(name: string | null): boolean {
  const { disabledFields } = useFormSettings()
  return useFormValue(values => !disabledFields?.(values).includes(name ?? ''))
}
