import { RecordFormPage } from '../../forms/RecordFormPage'
import { SortOrderField } from '../../forms/SortOrderField'
import { module, sectionOf } from './fiveStarSections'

interface FiveStarFormPageProps {
  type: string | null
  /** The report to edit; a new one without it. */
  id?: string | null
  /** Publishers put right what was approved, and say where it stands among the others. */
  byPublisher?: boolean
}

export const FiveStarFormPage = ({ type, id, byPublisher }: FiveStarFormPageProps) => (
  <RecordFormPage
    title={sectionOf({ type }).name}
    formCode={sectionOf({ type }).formCode}
    module={module}
    id={id}
    initialValues={{ type }}
    singleSubmit={byPublisher}
    extraFields={byPublisher && <SortOrderField />}
  />
)
