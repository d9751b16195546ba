/** Days are dates at midnight, local time. */
export const startOfDay = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate())

export function nearestDay(date: Date, first: Date, last: Date): Date {
  const day = startOfDay(date)
  if (day < first) return first
  return day > last ? last : day
}

export function daysOfMonth(day: Date): Date[] {
  const [year, month] = [day.getFullYear(), day.getMonth()]
  const count = new Date(year, month + 1, 0).getDate()
  return Array.from({ length: count }, (_, index) => new Date(year, month, index + 1))
}

/** The first tap starts a range, the second ends it, whichever of the two days is the earlier. */
export function extendRange(range: Date[], day: Date): Date[] {
  const [start] = range
  if (!start || range.length === 2) return [day]
  return inOrder([start, day])
}

export const inOrder = (moments: Date[]) => moments.toSorted((one, other) => one.getTime() - other.getTime())

export const atTime = (day: Date, [hour, minute]: number[]) =>
  new Date(day.getFullYear(), day.getMonth(), day.getDate(), hour, minute)
