import type { ScreenTable } from '../../app/screens'

export const committeesScreens = {} satisfies ScreenTable
