import type { ComponentProps } from 'react'
import type { RecordFormPage } from '../../forms/RecordFormPage'
import { manuscriptTypes } from '../../records/codes'

/** What all pages of opinion reports have in common. */
export const opinions = {
  module: '/admin/scpo/news',
  formCode: 'App_CZYZ_SQMY_BS',
  /** What the server calls them among the manuscripts. */
  manuscriptType: manuscriptTypes.opinion,
} satisfies Partial<ComponentProps<typeof RecordFormPage>>
