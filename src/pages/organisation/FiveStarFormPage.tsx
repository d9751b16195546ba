import { RecordFormPage } from '../../forms/RecordFormPage'
import { SortOrderField } from '../../forms/SortOrderField'
import { module, sectionOf } from './fiveStarSections'

interface FiveStarFormPageProps {
  type: string | null
  /** The report to edit; a new one without it. */
  id?: string | null
  /** Managers put right what was approved, and say where it stands among the others. */
  byManager?: boolean
}

export const FiveStarFormPage = ({ type, id, byManager }: FiveStarFormPageProps) => (
  <RecordFormPage
    title={sectionOf({ type }).name}
    formCode={sectionOf({ type }).formCode}
    module={module}
    id={id}
    initialValues={{ type }}
    singleSubmit={byManager}
    extraFields={byManager && <SortOrderField />}
  />
)
