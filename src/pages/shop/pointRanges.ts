export interface PointRange {
  pointStart: number | null
  /** Missing where there is no limit. */
  pointEnd: number | null
}

const borders = [0, 1000, 2000, 3000, 5000, 10000, 20000]

/** What the shop's goods may cost, from "0-1000" to "20000以上". */
export const pointRanges = borders.map((pointStart, place) => {
  const pointEnd = borders[place + 1] ?? null
  return { name: pointEnd ? `${pointStart}-${pointEnd}` : `${pointStart}以上`, pointStart, pointEnd }
})
