const units = ['B', 'KB', 'MB', 'GB', 'TB']
const oneDecimal = new Intl.NumberFormat('en', { maximumFractionDigits: 1 })

export function formatFileSize(bytes: number): string {
  let size = bytes
  let unit = 0
  for (; size >= 1024 && unit < units.length - 1; unit++) size /= 1024
  return `${oneDecimal.format(size)} ${units[unit]}`
}
