import { useDictionary } from '../../app/dictionaries'
import { InvitationInboxPage } from '../../forms/lists/InvitationListPages'
import { ManuscriptNotice } from '../../records/manuscripts'
import { periodOf } from '../../ui/texts'
import { opinions } from './opinions'

/** What the office wants to hear opinions about. */
export function OpinionNoticeInboxPage() {
  const { options, nameOf } = useDictionary('InviteNoticeType')
  return (
    <InvitationInboxPage
      module="/admin/invite/manuscript"
      formCode="App_CZYZ_ZTC_TZLB_XQ"
      fixed={{ manuscriptType: opinions.manuscriptType }}
      record={ManuscriptNotice}
      names={options}
      lines={{ 通知类型: ({ type }) => nameOf(type), 征集时间: periodOf }}
      corner={() => null}
      states={{ 1: ['未开始', 'red'], 2: ['正在征集', 'orange'], 3: ['已结束', 'green'] }}
    />
  )
}
