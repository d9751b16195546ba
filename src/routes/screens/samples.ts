import type { ScreenTable } from '../../app/screens'

export const samplesScreens = {} satisfies ScreenTable
