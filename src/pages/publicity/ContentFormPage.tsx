import { RecordFormPage } from '../../forms/RecordFormPage'
import type { RecordValues } from '../../forms/recordText'
import { SortOrderField } from '../../forms/SortOrderField'
import { modules } from '../../records/codes'
import { type SectionChoice, SectionField } from './sections'

export interface ContentFormPageProps {
  id?: string
  title: string
  formCode: string
  /** What makes it an article of its list. */
  filed: { category: string; isAudit?: false }
  initialValues?: RecordValues
  /** Where the member says to which section it belongs. */
  sections?: SectionChoice
  /** Where the member says at which place in its list it stands. */
  sorted?: boolean
  /** Publishers put right what was approved, which keeps its status. */
  byPublisher?: boolean
  /** The office finds its authors' drafts here, too: whoever saves them, their reviewers still have to agree. */
  reviewed?: boolean
}

export function ContentFormPage({
  id,
  title,
  filed,
  sections,
  sorted,
  byPublisher,
  reviewed,
  ...form
}: ContentFormPageProps) {
  return (
    <RecordFormPage
      {...form}
      title={`${id ? '编辑' : '添加'}${title}`}
      module={modules.articles}
      id={id}
      submittedStatus={byPublisher ? undefined : 1}
      singleSubmit={byPublisher}
      complete={detail => ({ ...detail, ...filed, ...(reviewed && isDraftForReview(detail) && { isAudit: true }) })}
      extraFields={
        <>
          {sorted && <SortOrderField />}
          {sections && <SectionField {...sections} />}
        </>
      }
    />
  )
}

const isDraftForReview = ({ isAudit, status }: RecordValues) => isAudit === true && Number(status) === 0
