/** Part by part as numbers: 1.10 is later than 1.9, and 2.0 is the same as 2. */
export function compareVersions(one: string, other: string): number {
  const [left, right] = [partsOf(one), partsOf(other)]
  for (let index = 0; index < Math.max(left.length, right.length); index++) {
    const difference = (left[index] ?? 0) - (right[index] ?? 0)
    if (difference !== 0) return difference
  }
  return 0
}

function partsOf(version: string): number[] {
  if (!/^\d+(\.\d+)*$/.test(version)) throw new Error(`${version} is no version`)
  return version.split('.').map(Number)
}
