import { RecordFormPage } from '../../forms/RecordFormPage'
import { SortOrderField } from '../../forms/SortOrderField'
import { module, sectionOf } from './fiveStarSections'

interface FiveStarFormPageProps {
  type: string | null
  /** The report to edit; a new one without it. */
  id?: string | null
  /** Puts an approved report right before it is published. */
  approved?: boolean
}

export const FiveStarFormPage = ({ type, id, approved }: FiveStarFormPageProps) => (
  <RecordFormPage
    title={sectionOf({ type }).name}
    formCode={sectionOf({ type }).formCode}
    module={module}
    id={id}
    initialValues={{ type }}
    singleSubmit={approved}
    extraFields={approved && <SortOrderField />}
  />
)
