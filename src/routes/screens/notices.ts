import type { ScreenTable } from '../../app/screens'

export const noticesScreens = {} satisfies ScreenTable
