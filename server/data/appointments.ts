import { dayFrom, hourFrom, type World } from '../world.ts'

interface Appointment {
  index: number
  /** How many the list has. */
  count: number
  /** The place of the one that is on. */
  on: number
  begin: string
  end: string
}

/** When the records of a list take place: as they were written, one after another, some still to come, most over. */
export function appointment(world: World, { index, count, on, begin, end }: Appointment) {
  if (index === on) return { status: 3, startTime: hourFrom(world, 0), endTime: hourFrom(world, 3) }
  const day = dayFrom(world, ((on - index) * 100) / count)
  return { status: index < on ? 2 : 4, startTime: `${day} ${begin}:00`, endTime: `${day} ${end}:00` }
}
