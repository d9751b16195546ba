import { useState } from 'react'

export interface WholeNumber {
  /** Records hold a number until somebody edits it. */
  value: string | number | null | undefined
  /** Hears null when the box is emptied, since the server takes no empty text for a number. */
  onChange: (digits: string | null) => void
}

/**
 * Makes any box one for a whole number. A point stands there until the box is left: were it gone at once, the next key
 * would make 25 of 2.5.
 */
export function useWholeNumber({ value, onChange }: WholeNumber) {
  const [typed, setTyped] = useState<string>()
  return {
    inputMode: 'numeric' as const,
    value: typed ?? value?.toString(),
    onChange(text: string) {
      const { shown, digits } = readTyped(text)
      setTyped(shown === digits ? undefined : shown) // the owner may keep less of a long number
      onChange(digits)
    },
    onBlur: () => setTyped(undefined),
  }
}

/** What follows a point doesn't count. Chinese keyboards write wide digits and points, too. */
export function readTyped(text: string) {
  const [whole = '', ...fraction] = text.normalize('NFKC').split(/[.。]/)
  const digits = whole.replace(/\D/g, '')
  return { shown: fraction.length > 0 ? `${digits}.` : digits, digits: digits || null }
}
