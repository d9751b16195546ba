import type { Loaded } from '../../app/loaded'
import type { QzUser } from '../../records/members'
import { AwardMemberPickerPage } from '../pickers/AwardMemberPickerPage'
import type { SelectionNode } from '../pickers/selectionTree'
import { choose } from './choose'
import type { FieldProps } from './FieldRow'
import { PickerField } from './PickerField'

interface AwardMembersFieldProps extends Pick<FieldProps<Partial<QzUser>>, 'value' | 'onChange'> {
  tree: Loaded<SelectionNode[]>
}

/** The one member who won an award. Without one the record is empty. */
export function AwardMembersField({ value, onChange, tree }: AwardMembersFieldProps) {
  const open = () => choose(tree, known => <AwardMemberPickerPage tree={known} chosen={value ?? {}} />, onChange)
  return <PickerField label="获奖Drux员" text={value?.realname} onOpen={open} />
}
