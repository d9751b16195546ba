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

/** The format of all times in the replies: 2024-05-06 07:08:09, as clocks in China show it. */
export function timeText(time: Date): string {
  const local = new Date(time.getTime() + 8 * 3600_000)
  const date = [local.getUTCFullYear(), twoDigits(local.getUTCMonth() + 1), twoDigits(local.getUTCDate())].join('-')
  return `${date} ${[local.getUTCHours(), local.getUTCMinutes(), local.getUTCSeconds()].map(twoDigits).join(':')}`
}

const [opening, closing] = [8.5 * 60, 17.5 * 60]

/**
 * The time so many working days (parts of a day, too) after the world's beginning; before it, when negative. Things
 * happen while people are at work, whenever the server was started.
 */
export function daysFrom(world: World, days: number): string {
  const time = new Date(world.now)
  const clock = ((time.getTime() / 60_000 + 8 * 60) % 1440) - opening
  let minutes = Math.min(Math.max(clock, 0), closing - opening) + days * (closing - opening)
  const step = days > 0 ? 1 : -1
  while (isWeekend(time) || minutes < 0 || minutes > closing - opening) {
    if (!isWeekend(time)) minutes -= step * (closing - opening)
    time.setTime(time.getTime() + step * 86400_000)
  }
  const midnight = Math.floor((time.getTime() + 8 * 3600_000) / 86400_000) * 86400_000 - 8 * 3600_000
  return timeText(new Date(midnight + (opening + minutes) * 60_000))
}

const isWeekend = (time: Date) => new Date(time.getTime() + 8 * 3600_000).getUTCDay() % 6 === 0

/** The same without the time. */
export const dayFrom = (world: World, days: number) => daysFrom(world, days).slice(0, 10)

/** An entry for any number: after the last comes the first again. */
export const pick = <T>(list: readonly T[], index: number) => list[index % list.length] as T
