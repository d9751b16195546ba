import { RecordFormPage } from '../../forms/RecordFormPage'
import type { RecordValues } from '../../forms/recordText'
import { MeetingNoticeFields } from './MeetingNoticeFields'
import { withReplyRequest } from './smsTemplate'

/** Prepares a meeting, and calls it once everything is settled. */
export const MeetingFormPage = ({ id }: { id?: string }) => (
  <RecordFormPage
    title="新增会议"
    module="/admin/meeting"
    formCode="App_ZHBG_CJHY"
    id={id}
    extraFields={<MeetingNoticeFields />}
    extraFieldsIndex={11}
    submittedStatus={2}
    complete={completeMeeting}
  />
)

function completeMeeting(entered: RecordValues): RecordValues {
  const meeting: RecordValues = { ...withoutNotice, ...entered }
  if (meeting.smsNotice) meeting.smsContent = withReplyRequest(String(meeting.smsContent ?? ''))
  return meeting
}

/** The server is told of these keys whether they were entered or not. */
const withoutNotice = { noticeCycle: null, smsTemplateId: null, smsTemplateContent: null, smsContent: null }
