/** A record as it travels: texts, numbers, truth values, and records inside it. */
export interface Row {
  id: string
  [key: string]: unknown
}

/**
 * All that the server knows. Each piece of data is named by the function that makes it, comes into being when it is
 * first asked for, and stays as the requests leave it until the world starts anew.
 */
export class World {
  now = new Date()
  people = 200
  /** Where the server is reached, as its newest caller knows it. */
  origin = ''
  private made = new Map<unknown, unknown>()
  private count = 0

  of<T>(make: (world: World) => T): T {
    if (!this.made.has(make)) this.made.set(make, make(this))
    return this.made.get(make) as T
  }

  newId(): string {
    this.count += 1
    return `n${this.count}`
  }

  reset() {
    this.now = new Date()
    this.people = 200
    this.count = 0
    this.made.clear()
  }
}

const twoDigits = (value: number) => String(value).padStart(2, '0')

const chinaAhead = 8 * 3600_000

/** The format of all times in the replies: 2024-05-06 07:08:09, as clocks in China show it. */
export function timeText(time: Date): string {
  const local = new Date(time.getTime() + chinaAhead)
  const date = [local.getUTCFullYear(), twoDigits(local.getUTCMonth() + 1), twoDigits(local.getUTCDate())].join('-')
  return `${date} ${[local.getUTCHours(), local.getUTCMinutes(), local.getUTCSeconds()].map(twoDigits).join(':')}`
}

/** The moment that a time in that format stands for, also without its seconds. */
export const timeOf = (text: string) => Date.parse(`${text.replace(' ', 'T')}+08:00`)

/** The time so many minutes after one in that format. */
export const minutesAfter = (time: string, minutes: number) => timeText(new Date(timeOf(time) + minutes * 60_000))

const dayLength = 86400_000
const [opening, workday] = [8.5 * 3600_000, 9 * 3600_000]

/**
 * The time so many working days (parts of a day, too) after the world's beginning; before it, when negative. Things
 * happen while people are at work, whenever the server was started.
 */
export const daysFrom = (world: World, days: number) => workTime(world.now.getTime(), days)

/** `daysFrom` without the time. */
export const dayFrom = (world: World, days: number) => daysFrom(world, days).slice(0, 10)

/** `daysFrom`, counted from a time in the format of the replies. */
export const daysAfter = (time: string, days: number) => workTime(timeOf(time), days)

function workTime(start: number, days: number): string {
  const weeks = Math.trunc(days / 5)
  const local = start + chinaAhead
  // At night it is still the end of the day before: nothing has happened yet that will.
  const sinceOpening = (local % dayLength) - opening
  const clock = sinceOpening < 0 ? workday - 60_000 : Math.min(sinceOpening, workday - 60_000)
  let day = Math.floor(local / dayLength) + weeks * 7 - (sinceOpening < 0 ? 1 : 0)
  let time = clock + (days - weeks * 5) * workday
  const step = days > 0 ? 1 : -1
  while (isWeekend(day) || time < 0 || time >= workday) {
    if (!isWeekend(day)) time -= step * workday
    day += step
  }
  return timeText(new Date(day * dayLength + opening + time - chinaAhead))
}

/** Counted in days since 1970, which began on a Thursday. */
const isWeekend = (day: number) => (day + 4) % 7 === 0 || (day + 4) % 7 === 6

/** The full hour so many hours after the world's beginning, at night as well. */
export const hourFrom = (world: World, hours: number) =>
  `${timeText(new Date(world.now.getTime() + hours * 3600_000)).slice(0, 13)}:00:00`

/** What was called for a time, as it stands now: still to come, on, or over. */
export function asOfNow<T extends Row>(row: T): T {
  if (![2, 3, 4].includes(Number(row.status))) return row
  const now = timeText(new Date())
  return { ...row, status: String(row.endTime) < now ? 4 : String(row.startTime) <= now ? 3 : 2 }
}

/** The year and quarter of a time, or so many quarters later. */
export function quarterOf(time: string, later = 0) {
  const quarters = Number(time.slice(0, 4)) * 4 + Math.floor((Number(time.slice(5, 7)) - 1) / 3) + later
  return { year: Math.floor(quarters / 4), quarter: 1 + (quarters % 4) }
}

/** How many days of its year have begun at a time. */
export const dayOfYear = (time: string) =>
  1 + (Date.parse(time.slice(0, 10)) - Date.parse(`${time.slice(0, 4)}-01-01`)) / dayLength

/** An entry for any number: after the last comes the first again. */
export const pick = <T>(list: readonly T[], index: number) => list[index % list.length] as T

/** The same, out of step with other lists of this length: else all records of one state would have one title. */
export const pickMixed = <T>(list: readonly T[], index: number) => pick(list, index + Math.floor(index / list.length))

/** "第{三 二}次会议": what comes again has the next word each time. */
export const varied = (text: string, round: number) =>
  text.replace(/\{(.+?)\}/g, (_, words: string) => pick(words.split(' '), round))

/** A text from each pattern with each word, where their numbers have no common divisor. */
export const composed = (patterns: string[], words: string[], index: number) =>
  pick(patterns, index).replace('{}', pick(words, index))
