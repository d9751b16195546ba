import type { ScreenTable } from '../../app/screens'

export const documentsScreens = {} satisfies ScreenTable
