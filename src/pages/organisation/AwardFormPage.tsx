import { useSource } from '../../app/useLoaded'
import { RecordFormPage } from '../../forms/RecordFormPage'
import { SortOrderField } from '../../forms/SortOrderField'
import { people } from '../../forms/serverLists'
import type { QzUser } from '../../records/members'
import { AwardMembersField } from '../../ui/fields/AwardMembersField'
import { FormField, useFormState } from '../../ui/fields/form'
import { awards, settledFields, wonBy } from './awards'

interface AwardFormPageProps {
  id?: string
  /** Publishers put right what has passed, and say where it stands among the others. */
  byPublisher?: boolean
  /** The office picks the member, others write the name. */
  byOffice?: boolean
}

export const AwardFormPage = ({ id, byPublisher, byOffice }: AwardFormPageProps) => (
  <RecordFormPage
    title="添加获奖信息"
    module={awards.module}
    formCode={byOffice ? 'App_ZZJS_MYHJ_CS' : 'App_ZZJS_MYHJ'}
    id={id}
    singleSubmit={byPublisher}
    extraFields={
      <>
        {byPublisher && <SortOrderField />}
        {byOffice && <WinnerField />}
      </>
    }
    disabledFields={settledFields}
    complete={(award, commit) => ({ ...award, status: commit ? 1 : 0 })}
  />
)

function WinnerField() {
  const tree = useSource(people)
  const form = useFormState()
  return (
    <FormField<Partial<QzUser> | null> name="awardUser">
      {({ value }) => <AwardMembersField tree={tree} value={value} onChange={member => form.set(wonBy(member))} />}
    </FormField>
  )
}
