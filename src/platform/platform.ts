import { browser } from './browser/browser'
import type { Platform } from './interface'

export const platform: Platform = browser
