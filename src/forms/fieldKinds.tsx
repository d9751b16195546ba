import type { ComponentType } from 'react'
import type { KindProps } from './ColumnField'
import { ActivityType, Address, Marks, Organisation, RadioChoice, SelectChoice } from './choiceKinds'
import { DocumentOrFile, ManyFiles, OneFile, Video } from './fileKinds'
import { Affiliations, Departments, Members, People, PeopleAndGroups } from './peopleKinds'
import { referenceKinds } from './referenceKinds'
import { Editor, Moment, Period, Text, TextArea, WholeNumber } from './textKinds'

/** What is entered in the fields of each `displayType`. */
export const fieldKinds: Record<string, ComponentType<KindProps>> = {
  text: Text,
  url: Text,
  textArea: TextArea,
  number: WholeNumber,
  editor: Editor,
  date: Moment,
  dateRanger: Period,
  radio: RadioChoice,
  select: SelectChoice,
  checkboxSingle: Marks,
  organization: Organisation,
  activityType: ActivityType,
  address: Address,
  users: Members,
  orgUsers: People,
  quickModule: PeopleAndGroups,
  orgs: Departments,
  deptList: Affiliations,
  file: OneFile,
  video: Video,
  files: ManyFiles,
  selectAndFile: DocumentOrFile,
  ...referenceKinds,
}
