import type { ReactElement } from 'react'
import { showBottomSheet } from '../dialogs'

/** Opens a picker for a field's value. Leaving it without a confirmed choice changes nothing. */
export async function choose<Value>(picker: ReactElement, onChange: (value: Value) => void) {
  const answer = await showBottomSheet<Value>(picker)
  if (answer !== undefined) onChange(answer)
}
