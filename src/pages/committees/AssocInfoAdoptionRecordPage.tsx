import { useReply } from '../../app/useLoaded'
import { type Approval, RecordWithHistory } from '../../forms/RecordWithHistory'
import type { RecordValues } from '../../forms/recordText'
import { type AssocContent, infos } from './assocInfos'

/** What has become of the news that a member reported. */
export const AssocInfoAdoptionRecordPage = ({ id }: Pick<AssocContent, 'id'>) => (
  <RecordWithHistory
    title={infos.detailTitle}
    formCode={infos.formCode}
    record={useReply<RecordValues>(`${infos.module}?id=${id}`)}
    approval={useReply<Approval>(`${infos.module}/task?referId=${id}&type=2`)}
    history={status =>
      status > 1 && {
        heading: '采用记录',
        status: status === 5 ? 2 : status, // what was published was approved before
      }
    }
  />
)
