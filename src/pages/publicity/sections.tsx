import { derived, isEmpty } from '../../app/answers'
import { useDictionary } from '../../app/dictionaries'
import type { ModuleRecords } from '../../forms/lists/moduleRecords'
import { contentSections } from '../../records/contentSections'
import type { PublicityContent } from '../../records/publicity'
import { FormSelect } from '../../ui/fields/FormSelect'
import { FormField } from '../../ui/fields/form'
import { validateNotNull } from '../../ui/fields/validation'
import { OutlinedTag } from '../../ui/TagChip'

/** A section of the organisation's articles, or all of them, as the menu and the to-do list name it. */
export interface Section {
  type: string
  title: string
}

/** The code that stands for all sections. */
export const everySection = contentSections.everySection.type

/** Theory and theme education are approved and published apart from the others. */
export const standsApart = (type: string) => type === '17007' || type === '17008'

const codes = ['17001', '17003', '17004', '17005', '17006', '17007', '17008', '17009']
export const sectionsTogether = codes.filter(code => !standsApart(code)).join()

/** How the server calls the forms that lay articles out. */
export const articleForm = 'App_SXXC_LLXX'
export const bookForm = 'App_SXXC_MX'
const filmForm = 'App_SXXC_VIDEO'

/** What those see who write for a section, who manage it, and who publish. Sections that aren't named hold articles. */
const forms: Record<string, Record<Reader, string>> = {
  17001: { writer: bookForm, manager: bookForm, publisher: bookForm },
  17003: { writer: filmForm, manager: filmForm, publisher: articleForm },
  17009: { writer: bookForm, manager: bookForm, publisher: bookForm },
  17010: { writer: articleForm, manager: bookForm, publisher: bookForm },
}
type Reader = 'writer' | 'manager' | 'publisher'

export const formCodeFor =
  (reader: Reader) =>
  ({ type }: { type?: unknown }) =>
    forms[String(type)]?.[reader] ?? articleForm

/** Sections to choose from: those named by their codes, or all that the dictionary has. */
export interface SectionChoice {
  dictionary: string
  offered?: string[]
}

/** What is written from a section's list belongs to it; from the list of all, its form asks where it belongs. */
export const filedIn = (type: string): { type?: string; sections?: SectionChoice } =>
  type === everySection ? { sections: { dictionary: 'ReleaseDisplaySection', offered: codes } } : { type }

/** Where there are no sections, an article does without. */
export function SectionField({ dictionary, offered }: SectionChoice) {
  const { options } = useDictionary(dictionary)
  const sections = derived(options, all => all.filter(({ value }) => offered?.includes(value) ?? true))
  return (
    <FormField name="type" validate={isEmpty(sections) ? undefined : validateNotNull}>
      {field => <FormSelect label="板块" required options={sections} {...field} />}
    </FormField>
  )
}

/** Names an article's section on the cards of a list that has several. */
export const sectionLine = (dictionary = 'ReleaseDisplaySection'): ModuleRecords<PublicityContent>['lines'] => ({
  板块: ({ type }) => <SectionTag dictionary={dictionary} type={type} />,
})

function SectionTag({ dictionary, type }: { dictionary: string; type: string | null }) {
  const name = useDictionary(dictionary).nameOf(type)
  return name && <OutlinedTag>{name}</OutlinedTag>
}
