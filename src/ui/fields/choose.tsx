import type { ReactElement } from 'react'
import type { Loaded } from '../../app/loaded'
import { useArrival } from '../../app/useLoaded'
import { showBottomSheet } from '../dialogs'
import { WhenLoaded } from '../WhenLoaded'
import { PickerSheet } from './PickerSheet'

/** Opens a picker for a field's value. Leaving it without a confirmed choice changes nothing. */
export async function choose<Offered, Value>(
  offered: Loaded<Offered>,
  picker: (offered: Offered) => ReactElement,
  onChange: (value: Value) => void,
) {
  const answer = await showPicker<Offered, Value>(offered, picker)
  if (answer !== undefined) onChange(answer)
}

/** The sheet opens at once, though what it offers may still be on its way, or has to be asked for again. */
export const showPicker = <Offered, Value>(
  offered: Loaded<Offered>,
  picker: (offered: Offered) => ReactElement,
  look?: Parameters<typeof showBottomSheet>[1],
) => showBottomSheet<Value>(<Picker offered={offered}>{picker}</Picker>, look)

interface PickerProps<Offered> {
  offered: Loaded<Offered>
  children: (offered: Offered) => ReactElement
}

function Picker<Offered>({ offered, children }: PickerProps<Offered>) {
  const arrival = useArrival(offered)
  if (arrival.value !== undefined) return children(arrival.value)
  return (
    <PickerSheet>
      <WhenLoaded of={arrival}>{children}</WhenLoaded>
    </PickerSheet>
  )
}
