import type { ScreenTable } from '../../app/screens'

export const shopScreens = {} satisfies ScreenTable
