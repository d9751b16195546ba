import { useShared, withoutGaps } from './loaded'
import { apiGet } from './requests'

export interface DictionaryEntry {
  code: string
  name: string
}

interface Dictionaries {
  /** The entries of each type that was asked for. */
  dictMap: Record<string, DictionaryEntry[]>
  /** Every code's name, over all these types. */
  dictCodeNameMap: Record<string, string>
}

async function loadDictionaries(...typeCodes: string[]): Promise<Dictionaries> {
  const reply = await apiGet(`/admin/dictionary/selectDictListMapByTypeCodes?typeCodes=${typeCodes.join()}`)
  const lists = Object.entries(reply.json<Dictionaries['dictMap']>())
  const dictMap = Object.fromEntries(lists.map(([type, list]) => [type, withoutGaps(list)]))
  const entries = Object.values(dictMap).flat()
  return { dictMap, dictCodeNameMap: Object.fromEntries(entries.map(({ code, name }) => [code, name])) }
}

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
  const { dictMap } = await gathering.reply
  return (dictMap[typeCode] ?? []).map(({ code, name }) => ({ name, value: code }))
}

let gathering: ReturnType<typeof gather> | undefined

function gather() {
  const typeCodes = new Set<string>()
  const reply = Promise.resolve().then(() => {
    gathering = undefined
    return loadDictionaries(...typeCodes)
  })
  return { typeCodes, reply }
}
