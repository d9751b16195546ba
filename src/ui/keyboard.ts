import type { KeyboardEvent } from 'react'

/**
 * Whether Enter only ends a word that the keyboard is composing, such as a Chinese one. `isComposing` can't tell:
 * Android's keyboards keep the last word composing until a blank follows, and their Enter is meant.
 */
export const endsWord = ({ key, keyCode }: KeyboardEvent) => key === 'Enter' && keyCode === 229

/** "完成" on a phone's keyboard only sends Enter. */
export function closeOnEnter(event: KeyboardEvent<HTMLElement>) {
  if (event.key !== 'Enter' || endsWord(event)) return
  event.preventDefault()
  event.currentTarget.blur()
}
