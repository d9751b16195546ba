import type { ScreenTable } from '../../app/screens'

export const participationScreens = {} satisfies ScreenTable
