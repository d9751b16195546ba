/**
 * Filter values as query text, without the leading "?". The server reads texts as they are: only the characters that
 * would end a value, or be read as another one, are escaped.
 */
export function encodeQuery(value: unknown): string {
  return pairs(value, '').join('&')
}

function pairs(value: unknown, name: string): string[] {
  if (value === null || value === undefined || value === '') return []
  if (Array.isArray(value)) return value.flatMap((item, index) => pairs(item, `${name}[${index}]`))
  if (typeof value === 'object')
    return Object.entries(value).flatMap(([key, item]) => pairs(item, name ? `${name}.${key}` : key))
  return [`${name.replaceAll('+', '%2B')}=${String(value).replace(/[%&#+]/g, encodeURIComponent)}`]
}
