import type { ReactNode } from 'react'
import type { Loaded } from '../app/loaded'
import { RowsPage } from './RowsPage'
import { WhenLoaded } from './WhenLoaded'

interface PageWhenLoadedProps<Value> {
  title: string
  of: Loaded<Value>
  /** The page itself, with that title. */
  children: (value: Value) => ReactNode
}

/** For a form that can't begin without something: until that has come, an empty page waits for it. */
export function PageWhenLoaded<Value>({ title, of, children }: PageWhenLoadedProps<Value>) {
  if (of.value !== undefined) return children(of.value)
  return (
    <RowsPage title={title}>
      <WhenLoaded of={of}>{() => null}</WhenLoaded>
    </RowsPage>
  )
}
