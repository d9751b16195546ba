import { apiGet } from './requests'

export interface DictionaryEntry {
  code: string
  name: string
}

export interface Dictionaries {
  /** The entries of each type that was asked for. */
  dictMap: Record<string, DictionaryEntry[]>
  /** Every code's name, over all these types. */
  dictCodeNameMap: Record<string, string>
}

export async function loadDictionaries(...typeCodes: string[]): Promise<Dictionaries> {
  const reply = await apiGet(`/admin/dictionary/selectDictListMapByTypeCodes?typeCodes=${typeCodes.join()}`)
  const dictMap = reply.json<Dictionaries['dictMap']>()
  const entries = Object.values(dictMap).flat()
  return { dictMap, dictCodeNameMap: Object.fromEntries(entries.map(({ code, name }) => [code, name])) }
}

/** The entries of one type. Types that are asked for in the same moment travel in one request. */
export async function loadDictionary(typeCode: string): Promise<DictionaryEntry[]> {
  next ??= gather()
  next.typeCodes.add(typeCode)
  const { dictMap } = await next.reply
  return dictMap[typeCode] ?? []
}

let next: { typeCodes: Set<string>; reply: Promise<Dictionaries> } | undefined

function gather() {
  const typeCodes = new Set<string>()
  const reply = Promise.resolve().then(() => {
    next = undefined
    return loadDictionaries(...typeCodes)
  })
  return { typeCodes, reply }
}
