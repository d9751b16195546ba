import type { ReactNode } from 'react'
import { useLoaded } from '../app/useLoaded'
import { RowsPage } from '../ui/RowsPage'
import { WhenLoaded } from '../ui/WhenLoaded'

interface LoadedPageProps<Value> {
  title: string
  /** Must be the same function each time. */
  load: (id: string) => Promise<Value>
  id: string
  children: (value: Value) => ReactNode
}

/** The page around a record that is laid out by hand. */
export function LoadedPage<Value>({ title, load, id, children }: LoadedPageProps<Value>) {
  return (
    <RowsPage title={title}>
      <WhenLoaded of={useLoaded(load, id)}>{children}</WhenLoaded>
    </RowsPage>
  )
}
