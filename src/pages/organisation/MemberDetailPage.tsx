import { RecordDetailPage } from '../../forms/RecordDetailPage'
import type { QzUser } from '../../records/members'
import { DetailRow } from '../../ui/rows/DetailRow'
import { MemberRows } from './MemberRows'

export const MemberDetailPage = ({ id }: { id: string }) => (
  <RecordDetailPage<QzUser>
    title="Drux员信息"
    module="/admin/qz/user"
    formCode="App_ZZJS_MYZC"
    id={id}
    extraRowsIndex={7}
    extraRows={member => (
      <>
        <MemberRows member={member} />
        {Number(member.auditState) !== 0 && <ExaminationRows {...member} />}
      </>
    )}
  />
)

const ExaminationRows = ({ auditState, auditRemark }: QzUser) => (
  <>
    <DetailRow label="审核结果" value={Number(auditState) === 1 ? '通过' : '不通过'} />
    <DetailRow label="审核意见" value={auditRemark} />
  </>
)
