import { RecordFormPage } from '../../forms/RecordFormPage'
import type { RecordValues } from '../../forms/recordText'
import { SortOrderField } from '../../forms/SortOrderField'
import type { PublicityModule } from './modules'

interface ModuleFormPageProps<Item> {
  of: PublicityModule<Item>
  id?: string
  type?: string
  /** Publishers put right what was reviewed, and say where it stands among the others. */
  byPublisher?: boolean
}

export function ModuleFormPage<Item>({ of, id, type, byPublisher }: ModuleFormPageProps<Item>) {
  const { name, module, formCode, initialValues, submittedStatus } = of
  return (
    <RecordFormPage
      title={`${id ? '编辑' : '添加'}${name}`}
      module={module}
      formCode={formCode}
      id={id}
      initialValues={{ ...initialValues, type }}
      submittedStatus={byPublisher ? undefined : submittedStatus}
      singleSubmit={byPublisher}
      complete={byPublisher ? corrected : undefined}
      extraFields={byPublisher && <SortOrderField />}
    />
  )
}

/** What was approved stays so; what was refused is reviewed again. */
const corrected = (detail: RecordValues) => (Number(detail.status) === 3 ? { ...detail, status: 1 } : detail)
