import { getJson, useShared } from './useLoaded'

export interface DictionaryEntry {
  code: string
  name: string
}

/** By their type codes. A type without entries may come as null. */
export type Dictionaries = Record<string, DictionaryEntry[] | null>

/** One type, for a select to choose from, and to name records by. */
export function useDictionary(typeCode: string | null | undefined) {
  const options = useShared(loadOptions, typeCode ?? undefined)
  const nameOf = (code: string | null | undefined) => options.value?.find(({ value }) => value === code)?.name
  return { options, nameOf }
}

/** Types that are asked for in the same moment travel in one request. */
async function loadOptions(typeCode: string) {
  gathering ??= gather()
  gathering.typeCodes.add(typeCode)
  const dictionaries = await gathering.reply
  return (dictionaries[typeCode] ?? []).map(({ code, name }) => ({ name, value: code }))
}

let gathering: ReturnType<typeof gather> | undefined

function gather() {
  const typeCodes = new Set<string>()
  const reply = Promise.resolve().then(async () => {
    gathering = undefined
    const path = `/admin/dictionary/selectDictListMapByTypeCodes?typeCodes=${[...typeCodes].join()}`
    return getJson<Dictionaries>(path)
  })
  return { typeCodes, reply }
}
