import type { ScreenTable } from '../../app/screens'

export const publicityScreens = {} satisfies ScreenTable
