import { Dialog } from 'antd-mobile/2x'
import { useLayer } from '../../app/stack'
import { useOneAtATime } from '../../ui/buttons'

/** Asks an invited member for the answer to a meeting. Closes with true for whoever wants to be excused. */
export function MeetingReplyDialog({ onConfirm }: { onConfirm: () => Promise<void> }) {
  const { visible, close, afterClose } = useLayer<boolean>()
  const [confirm, sending] = useOneAtATime(() => onConfirm().then(() => close()))
  return (
    <Dialog
      visible={visible}
      afterClose={afterClose}
      getContainer={null}
      title="会议回复"
      actions={[
        [
          { key: 'cancel', text: '取消', style: { color: '#999' }, disabled: sending, onClick: () => close() },
          { key: 'confirm', text: '确认参会', disabled: sending, onClick: confirm },
          { key: 'excuse', text: '请假', disabled: sending, onClick: () => close(true) },
        ],
      ]}
    />
  )
}
