import { useDictionary } from '../app/dictionaries'
import { derived } from '../app/loaded'
import { type Source, useSource } from '../app/useLoaded'
import { FormSelect } from '../ui/fields/FormSelect'
import { ValidatedFormField } from '../ui/fields/form'
import type { Option } from '../ui/fields/options'
import { requireNonEmpty } from '../ui/fields/validation'
import type { FrameworkNode } from '../ui/pickers/organisation'

/** One of a member's departments and the post held there. The server may keep more keys. */
export interface Affiliation {
  deptId?: string | null
  deptName?: string | null
  dept?: { id: string | null; deptName: string | null; code: string | null } | null
  qzJob?: string | null
}

export interface AffiliationFieldsProps {
  label: string
  departments: Source<FrameworkNode[]>
  /** Those of them that can be chosen here. */
  tree: (departments: FrameworkNode[]) => Option[]
  value: Affiliation
  onChange: (changes: Affiliation) => void
}

export function AffiliationFields({ label, departments, tree, value, onChange }: AffiliationFieldsProps) {
  const known = useSource(departments)
  const posts = useDictionary('QzJobType')
  const chooseDept = (deptId: string | null) => {
    const { organizeName = null, organizeCode = null } = known.value?.find(({ id }) => id === deptId) ?? {}
    onChange({ deptId, deptName: organizeName, dept: { id: deptId, deptName: organizeName, code: organizeCode } })
  }
  return (
    <>
      <ValidatedFormField value={value.deptId} validate={requireNonEmpty}>
        {error => (
          <FormSelect
            label={label}
            required
            error={error}
            options={derived(known, tree)}
            value={value.deptId}
            onChange={chooseDept}
          />
        )}
      </ValidatedFormField>
      <ValidatedFormField value={value.qzJob} validate={requireNonEmpty}>
        {error => (
          <FormSelect
            label="Drux内职务"
            required
            clearable
            error={error}
            options={posts.options}
            value={value.qzJob}
            onChange={code => onChange({ qzJob: code })}
          />
        )}
      </ValidatedFormField>
    </>
  )
}
