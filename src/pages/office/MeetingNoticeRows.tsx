import type { Meeting } from '../../records/meetings'
import { isMissing } from '../../ui/fields/validation'
import { DetailRow } from '../../ui/rows/DetailRow'
import { CaptionText } from '../../ui/texts'

/** How often and in which words the invited members hear of a meeting. */
export const MeetingNoticeRows = ({ meeting: { noticeCycle, smsNotice, smsContent } }: { meeting: Meeting }) => (
  <>
    <DetailRow
      label="通知周期"
      value={
        <>
          {!isMissing(noticeCycle) && `共通知${noticeCycle}次`}
          <CaptionText>从第二次通知起仅通知未回复人员</CaptionText>
        </>
      }
    />
    {smsNotice && <DetailRow label="短信内容" value={smsContent} />}
  </>
)
