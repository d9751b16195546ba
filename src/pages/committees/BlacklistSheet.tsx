import { apiPost } from '../../app/requests'
import { useLayer } from '../../app/stack'
import { type QzUser, UserBlack } from '../../records/members'
import { FormInput } from '../../ui/fields/FormInput'
import { SheetPanel } from '../../ui/SheetPanel'
import { useUnsavedState } from '../../ui/unsaved'

export const blacklist = '/admin/qz/user/black'

/** Asks why an entrepreneur is to be barred. Closes with "yes" when that is done. */
export function BlacklistSheet({ member }: { member: QzUser }) {
  const { close } = useLayer<'yes'>()
  const [blackCause, setCause] = useUnsavedState<string | null>(null)
  const send = async () => {
    await apiPost(blacklist, { ...UserBlack.create(), id: member.id, blackCause })
    close('yes')
  }
  return (
    <SheetPanel title="加入黑名单" height={400} saveLabel="确定" onSave={send}>
      <FormInput label="原因" value={blackCause} onChange={setCause} maxLines={8} />
    </SheetPanel>
  )
}
