import { useLoaded } from './loaded'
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

export async function loadDictionaries(...typeCodes: string[]): Promise<Dictionaries> {
  const reply = await apiGet(`/admin/dictionary/selectDictListMapByTypeCodes?typeCodes=${typeCodes.join()}`)
  const dictMap = reply.json<Dictionaries['dictMap']>()
  const entries = Object.values(dictMap).flatMap(list => list ?? [])
  return { dictMap, dictCodeNameMap: Object.fromEntries(entries.map(({ code, name }) => [code, name])) }
}

/** The entries of one type. Types that are asked for in the same moment travel in one request. */
async function loadDictionary(typeCode: string): Promise<DictionaryEntry[]> {
  gathering ??= gather()
  gathering.typeCodes.add(typeCode)
  const { dictMap } = await gathering.reply
  return dictMap[typeCode] ?? []
}

/** One type, to name records by it and to let the member choose from it. Empty until it has come. */
export function useDictionary(typeCode: string | null | undefined) {
  const entries = useLoaded(loadDictionary, typeCode ?? undefined) ?? []
  return {
    options: entries.map(({ code, name }) => ({ name, value: code })),
    nameOf: (code: string | null | undefined) => entries.find(entry => entry.code === code)?.name,
  }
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
