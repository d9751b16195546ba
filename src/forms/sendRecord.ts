import { apiPost } from '../app/requests'

/** Saves a record, or submits it. A draft that the server has already is only written over, however often it is sent. */
export const sendRecord = (module: string, record: Record<string, unknown>, commit: boolean) =>
  apiPost(`${module}?commit=${commit}`, record, {
    repeatable: !commit && Boolean(record.id),
    takesBack: !commit,
  })
