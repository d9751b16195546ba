import type { ComponentType } from 'react'
import { openPage } from '../../app/stack'
import { Page } from '../../ui/Page'
import { Entry } from './Entry'

/** A file named `<something>.section.tsx` in this folder shows one part of the kit in all its states. */
interface Section {
  title: string
  Section: ComponentType
}

const sections = Object.values(import.meta.glob<Section>('./*.section.tsx', { eager: true }))

export function KitPage() {
  return (
    <Page title="组件">
      {sections.map(({ title, Section }) => (
        <Entry key={title} name={title} onOpen={() => openPage(<Section />)} />
      ))}
    </Page>
  )
}
