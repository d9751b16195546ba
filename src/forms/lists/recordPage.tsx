import { RecordDetailPage, SubmittedRecordPage } from '../RecordDetailPage'
import type { ModuleRecords } from './moduleRecords'
import { isRefused } from './statuses'

type Records = Pick<ModuleRecords<never>, 'module' | 'formCode' | 'detailTitle' | 'askedWith'>

/** The page that shows a module's record as it stands, for lists: `detail={recordPage(awards)}`. */
export const recordPage =
  (records: Records) =>
  ({ id }: { id: string | null }) => <RecordDetailPage {...records} title={records.detailTitle} id={id} />

/** The same for whoever wrote the records: a refused one also tells why. */
export const ownRecordPage = (records: Records) => (item: { id: string | null; status: number | null }) =>
  isRefused(item) ? (
    <SubmittedRecordPage {...records} title={records.detailTitle} id={item.id} />
  ) : (
    recordPage(records)(item)
  )
