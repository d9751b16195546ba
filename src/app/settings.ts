import { platform } from '../platform/platform'

/** A preference that outlives the app's run. Callers needn't wait for it. */
export async function saveSetting(key: string, value: unknown) {
  const storable = Number.isInteger(value) || typeof value === 'string' || typeof value === 'boolean'
  if (!storable) throw new Error('cannt found data type')
  await platform.settings.write(key, value)
}
