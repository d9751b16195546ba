import type { ScreenTable } from '../../app/screens'

export const organisationScreens = {} satisfies ScreenTable
