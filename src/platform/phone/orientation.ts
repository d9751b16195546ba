import { ScreenOrientation } from '@capacitor/screen-orientation'
import type { Orientations } from '../interface'

export const allowOrientations = (allowed: Orientations) =>
  void (allowed === 'any' ? ScreenOrientation.unlock() : ScreenOrientation.lock({ orientation: allowed }))
