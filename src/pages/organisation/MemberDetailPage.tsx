import { useReply } from '../../app/loaded'
import { RecordView } from '../../forms/RecordView'
import type { QzUser } from '../../records/members'
import { RowsPage } from '../../ui/RowsPage'
import { DetailRow } from '../../ui/rows/DetailRow'
import { MemberRows } from './MemberRows'

export function MemberDetailPage({ id }: { id: string }) {
  const member = useReply<QzUser>(`/admin/qz/user?id=${id}`)
  return (
    <RowsPage title="Drux员信息">
      <RecordView
        formCode="App_ZZJS_MYZC"
        record={member}
        extraRowsIndex={7}
        extraRows={
          member.value && (
            <>
              <MemberRows member={member.value} />
              {member.value.auditState !== 0 && <ExaminationRows {...member.value} />}
            </>
          )
        }
      />
    </RowsPage>
  )
}

const ExaminationRows = ({ auditState, auditRemark }: QzUser) => (
  <>
    <DetailRow label="审核结果" value={auditState === 1 ? '通过' : '不通过'} />
    <DetailRow label="审核意见" value={auditRemark} />
  </>
)
