/** The parts of an address, or nothing for a text that is none. */
export function readAddress(text: string, base?: string): URL | undefined {
  try {
    return new URL(text, base)
  } catch {
    return undefined // URL.canParse would ask for a newer web view than many phones have
  }
}
