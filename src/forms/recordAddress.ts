import { encodeQuery } from '../app/query'

export interface RecordAddress {
  /** The module's path on the server. */
  module: string
  id?: string | null
  /** What else the server wants to be told when it is asked for one record. */
  readWith?: Record<string, unknown>
}

export const recordAddress = ({ module, id, readWith }: RecordAddress) =>
  `${module}?${encodeQuery({ ...readWith, id })}`
