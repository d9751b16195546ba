import { dayFrom, type Row, type World } from '../world.ts'

const dayLength = 86400_000
const dayText = (day: Date) => day.toISOString().slice(0, 10)
const later = (day: Date, days: number) => new Date(day.getTime() + days * dayLength)
const weekday = (day: Date) => day.getUTCDay()

const lunarCalendar = new Intl.DateTimeFormat('en-u-ca-chinese', { month: 'numeric', day: 'numeric', timeZone: 'UTC' })

/** The day of a year on which the lunar calendar shows this month and day. */
function lunarDay(year: number, monthAndDay: string): Date {
  let day = new Date(Date.UTC(year, 0, 20))
  while (lunarCalendar.format(day) !== monthAndDay) day = later(day, 1)
  return day
}

/** The beginning of the fifth solar term; the formula holds for this century. */
const clearBright = (year: number) =>
  new Date(Date.UTC(year, 3, Math.floor((year % 100) * 0.2422 + 4.81) - Math.floor((year % 100) / 4)))

/** A feast of one day next to a weekend makes a long one: so many days before the feast it begins, and so long it is. */
const besideWeekend: Record<number, [before: number, days: number]> = { 0: [1, 3], 1: [2, 3], 5: [0, 3], 6: [0, 3] }

function feastsOf(year: number): [name: string, begin: Date, days: number][] {
  const short = (name: string, feast: Date): [string, Date, number] => {
    const [before, days] = besideWeekend[weekday(feast)] ?? [0, 1]
    return [name, later(feast, -before), days]
  }
  return [
    short('元旦', new Date(Date.UTC(year, 0, 1))),
    ['春节', later(lunarDay(year, '1/1'), -1), 8],
    short('清明节', clearBright(year)),
    ['劳动节', new Date(Date.UTC(year, 4, 1)), 5],
    short('端午节', lunarDay(year, '5/5')),
    short('中秋节', lunarDay(year, '8/15')),
    ['国庆节', new Date(Date.UTC(year, 9, 1)), 7],
  ]
}

/** The Sunday before a long holiday and the Saturday after it are worked. */
function workedWeekends(begin: Date, days: number): string[] {
  if (days < 5) return []
  const end = later(begin, days)
  return [later(begin, -(weekday(begin) || 7)), later(end, 6 - weekday(end))].map(dayText)
}

/** The holidays of three years. Those of the next one are known from November on. */
export function holidays(world: World): Row[] {
  const newest = Number(dayFrom(world, 45).slice(0, 4))
  const years = [0, 1, 2].map(back => newest - back)
  return years.flatMap(year =>
    feastsOf(year).map(([name, begin, totalDay], index) => {
      const id = `holiday-${year}-${index + 1}`
      const repair = workedWeekends(begin, totalDay)
      return {
        id,
        year,
        name,
        beginTime: dayText(begin),
        // The first day of work after it, as the app counts too.
        endTime: dayText(later(begin, totalDay)),
        totalDay,
        enable: true,
        repairDay: repair.length > 0,
        dayList: repair.map(day => ({ id: `day-${day}`, referId: id, day })),
      }
    }),
  )
}
