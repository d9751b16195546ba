import { FormField } from '../ui/fields/form'
import { requireNonEmpty } from '../ui/fields/validation'
import { WholeNumberInput } from '../ui/fields/WholeNumberInput'

/** The place of a record in its list. Forms show it to publishers, as their `extraFields`. */
export const SortOrderField = ({ required }: { required?: boolean }) => (
  <FormField name="sortOrder" validate={required ? requireNonEmpty : undefined}>
    {field => <WholeNumberInput label="序号" required={required} inputWidth={500} {...field} />}
  </FormField>
)
