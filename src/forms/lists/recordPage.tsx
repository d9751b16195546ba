import { RecordDetailPage } from '../RecordDetailPage'
import type { ModuleRecords } from './moduleRecords'

type Records = Pick<ModuleRecords<never>, 'module' | 'formCode' | 'detailTitle' | 'readWith'>

/** The page that shows a module's record as it stands, for lists: `detail={recordPage(awards)}`. */
export const recordPage =
  (records: Records) =>
  ({ id }: { id: string | null }) => <RecordDetailPage {...records} title={records.detailTitle} id={id} />
