/** One column of a form or a record's view, as the office defines it. */
export interface Column {
  name: string
  field: string
  displayType: string
  isEdit: boolean
  display: boolean
  required?: boolean
  requiredMutex?: string
  selectType?: boolean
  selectTypeValue?: string
  dataFormat?: string
  regExp?: string
  regTip?: string
  className?: string
}

type More = Partial<Column>

export const required: More = { required: true }
export const viewOnly: More = { isEdit: false }
export const formOnly: More = { display: false }

const kind =
  (displayType: string) =>
  (name: string, field: string, more: More = {}): Column => ({
    name,
    field,
    displayType,
    isEdit: true,
    display: true,
    ...more,
  })

export const text = kind('text')
export const textArea = kind('textArea')
export const number = kind('number')
export const editor = kind('editor')
export const file = kind('file')
export const files = kind('files')
export const orgUsers = kind('orgUsers')
export const organization = kind('organization')
export const other = (displayType: string, name: string, field: string, more?: More) =>
  kind(displayType)(name, field, more)

/** A date in the given pattern: "yyyy-MM-dd HH:mm", "HH:mm", "yyyy" … */
export const date = (name: string, field: string, pattern = 'yyyy-MM-dd', more: More = {}) =>
  kind('date')(name, field, { selectTypeValue: pattern, ...more })

/** From one time to another, in days, or to the minute. */
export const days = (name: string, field: string, more: More = {}) =>
  kind('dateRanger')(name, field, { selectType: false, ...more })
export const period = (name: string, field: string, more: More = {}) =>
  kind('dateRanger')(name, field, { selectType: true, ...more })

/** A choice from a code table. */
export const choice = (name: string, field: string, dictionary: string, more: More = {}) =>
  kind('select')(name, field, { selectType: true, selectTypeValue: dictionary, ...more })

/** A choice from a few fixed options. */
export const oneOf = (name: string, field: string, options: Record<string, string>, more: More = {}) =>
  kind('radio')(name, field, { selectType: false, selectTypeValue: optionsOf(options), ...more })

/** Several yes-or-no marks of the record in one field. */
export const marks = (name: string, labels: Record<string, string>, more: More = {}) => {
  const options = Object.entries(labels).map(([attr, label]) => ({ name: label, value: true, attr }))
  const field = Object.keys(labels).join(',')
  return kind('checkboxSingle')(name, field, { selectType: false, selectTypeValue: JSON.stringify(options), ...more })
}

const optionsOf = (options: Record<string, string>) =>
  JSON.stringify(Object.entries(options).map(([value, name]) => ({ name, value })))
