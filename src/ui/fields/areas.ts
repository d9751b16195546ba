import type { Option } from './options'

/** A province, city or district in the server's tree. */
export interface Area {
  areaName: string
  subs?: Area[] | null
}

/** Province, city and district. Some branches of the tree end before the district. */
export type Region = [province: string | null, city: string | null, district: string | null]

export function areaOptions(areas: Area[]): Option[] {
  return areas.map(({ areaName, subs }) => ({ name: areaName, value: areaName, children: subs && areaOptions(subs) }))
}

/** The places of a region's names in the tree; what isn't there counts as the first of its level. */
export function findRegionPath(options: Option[], [name, ...below]: (string | null)[]): number[] {
  if (name === undefined) return []
  const index = Math.max(
    0,
    options.findIndex(option => option.name === name),
  )
  return [index, ...findRegionPath(options[index]?.children ?? [], below)]
}

/** "澄原省云汀市鹤洲区", and "天枢市东枢区" for a city that is a province. */
export function regionName(region: Region | null | undefined): string {
  const [province, city, district] = region ?? []
  return [province, city === province ? null : city, district].join('')
}
