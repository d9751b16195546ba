import { FormInput } from '../ui/fields/FormInput'
import { FormField } from '../ui/fields/form'

/** Where a member works, and as what. */
export const WorkFields = () => (
  <>
    <WorkField label="工作单位" name="unitName" />
    <WorkField label="职务" name="job" />
  </>
)

const WorkField = ({ label, name }: { label: string; name: string }) => (
  <FormField name={name}>
    {field => <FormInput label={label} maxLines={2} maxLength={500} onClear={() => field.onChange(null)} {...field} />}
  </FormField>
)
