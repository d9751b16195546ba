import type { ReactNode } from 'react'
import { useDictionary } from '../app/dictionaries'
import { launchExternalUrl } from '../app/links'
import { given } from '../app/loaded'
import { useSource } from '../app/useLoaded'
import { AttachFile } from '../records/files'
import { dateText } from '../ui/dates'
import type { Option } from '../ui/fields/options'
import { DepartmentListField } from '../ui/fields/peopleFields'
import { type ChosenDept, type ChosenType, type ChosenUser, nameOfDept, nameOfUser } from '../ui/pickers/choices'
import { TypeTags } from '../ui/pickers/TypeTreePage'
import { activityTypes } from '../ui/pickers/types'
import { HtmlValue } from '../ui/rows/HtmlValue'
import { PeriodText } from '../ui/texts'
import { AttachmentTile } from '../ui/viewers/AttachmentTile'
import { previewAttachment } from '../ui/viewers/previewAttachment'
import { officialDocument } from '../ui/viewers/storedFile'
import { WhenLoaded } from '../ui/WhenLoaded'
import { type ColumnDefinition, keysOf, optionsIn } from './columns'
import styles from './recordKinds.module.css'
import { fieldValueText, lookupRecordPath, periodTexts, plainText, type RecordValues } from './recordText'
import { depts, opinionCategories } from './serverLists'

export interface FieldOfRecord {
  column: ColumnDefinition
  record: RecordValues
}

type RecordKind = (field: FieldOfRecord) => ReactNode

const PlainText: RecordKind = ({ column, record }) => fieldValueText(record, keysOf(column))

const Link: RecordKind = field => <LinkText onTap={launchExternalUrl}>{plainText(firstValueOf(field))}</LinkText>

const DateText: RecordKind = field => dateText(firstValueOf(field), field.column.selectTypeValue || 'yyyy-MM-dd')

const Period: RecordKind = field => {
  const [start, end] = periodTexts(valuesOf(field), field.column.selectType === true)
  return <PeriodText start={start} end={end} />
}

const RichText: RecordKind = field => <HtmlValue>{plainText(firstValueOf(field))}</HtmlValue>

const Choice: RecordKind = field => {
  const { selectType, selectTypeValue } = field.column
  const dictionary = useDictionary(selectType ? selectTypeValue : undefined)
  const value = plainText(firstValueOf(field))
  if (!value) return '-'
  return (
    <WhenLoaded inline of={selectType ? dictionary.options : given(optionsIn<Option>(selectTypeValue))}>
      {options => options.find(option => String(option.value) === value)?.name}
    </WhenLoaded>
  )
}

/** Several marks of the record, each a value of its own. */
const Marks: RecordKind = ({ column, record }) =>
  optionsIn<{ attr: string; name: string }>(column.selectTypeValue)
    .filter(({ attr }) => record[attr] === true)
    .map(({ name }) => name)
    .join('、')

const Files: RecordKind = field => <AttachedFiles value={firstValueOf(field)} />

/** A document that the office sent, or a file in its place. */
const DocumentOrFile: RecordKind = field => {
  const [id, document, , file] = valuesOf(field)
  if (!id) return <AttachedFiles value={file} />
  const preview = () => previewAttachment(officialDocument(String(id)))
  return <LinkText onTap={preview}>{(document as { subject?: string } | null)?.subject}</LinkText>
}

const People: RecordKind = field => listOf<ChosenUser>(field).map(nameOfUser).join('、')

/** The departments that someone belongs to, with the post held in each. */
const Affiliations: RecordKind = field => {
  const { options, nameOf } = useDictionary('QzJobType')
  return listOf<ChosenDept & { qzJob?: string }>(field).map((affiliation, index) => (
    <div key={index} className={styles.affiliation}>
      <span>{nameOfDept(affiliation)}</span>
      <span>
        <WhenLoaded inline of={options}>
          {() => nameOf(affiliation.qzJob)}
        </WhenLoaded>
      </span>
    </div>
  ))
}

const ActivityType: RecordKind = field => {
  const types = useSource(activityTypes)
  const [chosen, code] = valuesOf(field)
  return (
    <div className={styles.types}>
      {code ? (
        <WhenLoaded inline of={types}>
          {all => all.find(type => type.code === code)?.name}
        </WhenLoaded>
      ) : null}
      <TypeTags types={(chosen as ChosenType[] | null) ?? []} />
    </div>
  )
}

const OpinionType: RecordKind = field => {
  const categories = useSource(opinionCategories)
  return (
    <WhenLoaded inline of={categories}>
      {all => all.find(({ code }) => code === firstValueOf(field))?.title}
    </WhenLoaded>
  )
}

const MeetingTitle: RecordKind = ({ record }) => plainText(lookupRecordPath(record, 'meeting.title'))

/** How the value of a column reads, by the column's `displayType`. Of other columns only the label is shown. */
export const recordKinds: Record<string, RecordKind> = {
  text: PlainText,
  textArea: PlainText,
  number: PlainText,
  address: PlainText,
  url: Link,
  date: DateText,
  dateRanger: Period,
  editor: RichText,
  radio: Choice,
  select: Choice,
  checkboxSingle: Marks,
  file: Files,
  files: Files,
  video: Files,
  selectAndFile: DocumentOrFile,
  users: People,
  orgUsers: People,
  deptList: Affiliations,
  activityType: ActivityType,
  noticeType: OpinionType,
  meetList: MeetingTitle,
}

/** Departments take a whole row, where each has its tile. */
export function Depts(field: FieldOfRecord) {
  const tree = useSource(depts)
  return <DepartmentListField label={field.column.name} tree={tree} value={listOf<ChosenDept>(field)} />
}

const valuesOf = ({ column, record }: FieldOfRecord) => keysOf(column).map(key => lookupRecordPath(record, key))
const firstValueOf = (field: FieldOfRecord) => valuesOf(field)[0]
const listOf = <Entry,>(field: FieldOfRecord) => (firstValueOf(field) as Entry[] | null | undefined) ?? []

/** One file or several, as the server sends them. */
export const AttachedFiles = ({ value }: { value: unknown }) =>
  value ? <AttachmentTile files={AttachFile.readList([value].flat())} /> : null

function LinkText({ onTap, children }: { onTap: (text: string) => void; children: string | undefined }) {
  if (!children) return null
  return (
    <button type="button" className={styles.link} onClick={() => onTap(children)}>
      {children}
    </button>
  )
}
