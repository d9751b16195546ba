import type { ScreenTable } from '../../app/screens'

export const manuscriptsScreens = {} satisfies ScreenTable
