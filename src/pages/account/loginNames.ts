import { platform } from '../../platform/platform'

const key = 'LoginUserNameList'

/** The account names that were typed on this phone, in the order of their first use. Signing out keeps them. */
export async function loadLoginUserNames(): Promise<string[]> {
  const names = await platform.settings.read(key)
  return Array.isArray(names) ? names.map(String) : []
}

export async function rememberLoginUserName(name: string) {
  const names = await loadLoginUserNames()
  if (!names.includes(name)) await platform.settings.write(key, [...names, name])
}

export async function forgetLoginUserName(name: string) {
  const names = await loadLoginUserNames()
  if (names.includes(name))
    await platform.settings.write(
      key,
      names.filter(each => each !== name),
    )
}
