import { useDictionary } from '../../app/dictionaries'
import { derived, isEmpty } from '../../app/loaded'
import type { ModuleRecords } from '../../forms/lists/moduleRecords'
import { contentSections } from '../../records/codes'
import type { PublicityContent } from '../../records/publicity'
import { FormSelect } from '../../ui/fields/FormSelect'
import { FormField } from '../../ui/fields/form'
import { requireNonEmpty } from '../../ui/fields/validation'
import { OutlinedTag } from '../../ui/TagChip'

/** A section of the organisation's articles, or all of them, as the menu and the to-do list name it. */
export interface Section {
  type: string
  title: string
}

/** How the server calls the forms that lay articles out. */
export const articleForm = 'App_SXXC_LLXX'
export const bookForm = 'App_SXXC_MX'
const filmForm = 'App_SXXC_VIDEO'

/** What is special about a section, by its code. */
const sections: Record<string, SectionRules> = {
  [contentSections.books.type]: { writer: bookForm, manager: bookForm, publisher: bookForm },
  [contentSections.drama.type]: { writer: filmForm, manager: filmForm },
  [contentSections.calligraphy.type]: {},
  [contentSections.songs.type]: {},
  [contentSections.research.type]: {},
  [contentSections.theory.type]: { standsApart: true },
  [contentSections.themeEducation.type]: { standsApart: true },
  [contentSections.newsletter.type]: { writer: bookForm, manager: bookForm, publisher: bookForm },
  [contentSections.films.type]: { manager: bookForm, publisher: bookForm, byOffice: true },
}

interface SectionRules {
  /** The form in which each of them sees its articles, where it isn't the usual one. */
  writer?: string
  manager?: string
  publisher?: string
  /** It is approved and published apart from the others. */
  standsApart?: true
  /** Members don't write for it. */
  byOffice?: true
}

export const formCodeFor =
  (reader: 'writer' | 'manager' | 'publisher') =>
  ({ type }: { type?: unknown }) =>
    sections[String(type)]?.[reader] ?? articleForm

export const standsApart = (type: string) => sections[type]?.standsApart === true

const codes = Object.keys(sections).filter(code => !sections[code]?.byOffice)
export const sectionsTogether = codes.filter(code => !standsApart(code)).join()

/** The code that stands for all sections. */
export const everySection = contentSections.everySection.type

/** Sections to choose from: those named by their codes, or all that the dictionary has. */
export interface SectionChoice {
  dictionary: string
  offered?: string[]
  /**
   * A new article belongs to the first of them until its author says otherwise. Its form waits for them: a draft that
   * belongs to none would be in no list.
   */
  preset?: true
}

/** What is written from a section's list belongs to it; from the list of all, its form asks where it belongs. */
export const filedIn = (type: string): { type?: string; sections?: SectionChoice } =>
  type === everySection ? { sections: { dictionary: 'ReleaseDisplaySection', offered: codes } } : { type }

/** Where there are no sections, an article does without. */
export function SectionField({ dictionary, offered }: SectionChoice) {
  const { options } = useDictionary(dictionary)
  const choice = derived(options, all => all.filter(({ value }) => offered?.includes(value) ?? true))
  return (
    <FormField name="type" validate={isEmpty(choice) ? undefined : requireNonEmpty}>
      {field => <FormSelect label="板块" required options={choice} {...field} />}
    </FormField>
  )
}

/** Names an article's section on its card. */
export const sectionLine = (dictionary: string): ModuleRecords<PublicityContent>['lines'] => ({
  板块: ({ type }) => <SectionTag dictionary={dictionary} type={type} />,
})

/** Where a list shows one section alone, its title says which. */
export const sectionLineIn = (type: string) => (type === everySection ? sectionLine('ReleaseDisplaySection') : {})

function SectionTag({ dictionary, type }: { dictionary: string; type: string | null }) {
  const name = useDictionary(dictionary).nameOf(type)
  return name && <OutlinedTag>{name}</OutlinedTag>
}
