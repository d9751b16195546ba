const formats: Record<string, RegExp> = {
  phone: /^1[3456789]\d{9}$/,
  mobilePhone: /^(((\d{3,4}-)?[0-9]{7,8})|(1(3|4|5|6|7|8|9)\d{9}))$/,
  postalCode: /[1-9]\d{5}(?!\d)/,
  idCard: /^([1-6][1-9]|50)\d{4}(18|19|20)\d{2}((0[1-9])|10|11|12)(([0-2][1-9])|10|20|30|31)\d{3}[0-9Xx]$/,
  email: /^\w+([-+.]\w+)*@\w+([-.]\w+)*\.\w+([-.]\w+)*$/,
}

export interface FieldFormat {
  /** One of the formats above, or "other" for the pattern in `regExp`. */
  dataFormat?: string | null
  regExp?: string | null
  regTip?: string | null
}

/** Whoever has emptied a text or a list has left it out, like somebody who never touched it. 0 and false are values. */
export const isMissing = (value: unknown): value is null | undefined | '' =>
  value === null || value === undefined || value === '' || (Array.isArray(value) && value.length === 0)

/** The message that stands below a field, or nothing when its value passes. */
export function validateFieldValue(value: unknown, { dataFormat, regExp, regTip }: FieldFormat = {}) {
  if (isMissing(value)) return '不能为空'
  const format = formats[dataFormat ?? '']
  if (format) return format.test(String(value)) ? undefined : '格式有误'
  if (dataFormat === 'other' && regExp && !matches(regExp, String(value))) return regTip ?? '格式有误'
}

export const validatePhone = (phone: unknown) => validateFieldValue(phone, { dataFormat: 'phone' })

export const requireNonEmpty = (value: unknown) => validateFieldValue(value)

/** A pattern that the server wrote wrongly must not lock its form. */
function matches(pattern: string, value: string): boolean {
  try {
    return new RegExp(pattern).test(value)
  } catch {
    return true
  }
}
