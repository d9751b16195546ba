import { FormInput } from '../ui/fields/FormInput'
import { FormField } from '../ui/fields/form'
import { validateNotNull } from '../ui/fields/validation'

/** The place of a record in its list. Forms show it to those who manage the list, as their `extraFields`. */
export const SortOrderField = () => (
  <FormField name="sortOrder" validate={validateNotNull}>
    {field => <FormInput label="序号" required inputMode="numeric" inputWidth={500} {...field} />}
  </FormField>
)
