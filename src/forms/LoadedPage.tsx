import type { ReactNode } from 'react'
import { useLoaded } from '../app/loaded'
import { useLayer } from '../app/stack'
import { LoadFailure } from '../ui/LoadFailure'
import { Loading } from '../ui/Loading'
import { RowsPage } from '../ui/RowsPage'

interface LoadedPageProps<Value> {
  title: string
  /** Must be the same function each time. */
  load: (id: string) => Promise<Value>
  id: string
  children: (value: Value) => ReactNode
}

/** The page around a record that is laid out by hand. */
export function LoadedPage<Value>({ title, load, id, children }: LoadedPageProps<Value>) {
  const { restart } = useLayer()
  const value = useLoaded(load, id)
  return (
    <RowsPage title={title}>
      {value === undefined && <Loading />}
      {value === null && <LoadFailure onRetry={restart} />}
      {value && children(value)}
    </RowsPage>
  )
}
