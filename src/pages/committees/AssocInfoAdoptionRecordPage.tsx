import { useReply } from '../../app/useLoaded'
import { RecordView } from '../../forms/RecordView'
import type { RecordValues } from '../../forms/recordText'
import { AuditRecordTimeline, type EventLog } from '../../ui/AuditRecordTimeline'
import { LoadFailure } from '../../ui/LoadFailure'
import { RowsPage } from '../../ui/RowsPage'
import { DetailRow } from '../../ui/rows/DetailRow'
import { type AssocContent, infos } from './assocInfos'

/** What has become of the news that a member reported. */
export function AssocInfoAdoptionRecordPage({ id }: Pick<AssocContent, 'id'>) {
  const record = useReply<RecordValues>(`${infos.module}?id=${id}`)
  const history = useReply<{ eventLogList: EventLog[] | null }>(`${infos.module}/task?referId=${id}&type=2`)
  return (
    <RowsPage title={infos.detailTitle}>
      <RecordView
        formCode={infos.formCode}
        record={history.state === 'loading' ? history : record}
        heading={({ status }) =>
          Number(status) > 1 && (
            <>
              <AuditRecordTimeline
                heading="采用记录"
                status={Number(status) === 5 ? 2 : Number(status)} // what was published was approved before
                eventLogList={history.value?.eventLogList}
              />
              {history.state === 'failed' && (
                <DetailRow label="采用记录" value={<LoadFailure inline onRetry={history.ready} />} />
              )}
            </>
          )
        }
      />
    </RowsPage>
  )
}
