import type { ComponentProps } from 'react'
import { loadRecord } from '../../app/useLoaded'
import type { RecordFormPage } from '../../forms/RecordFormPage'
import { manuscriptTypes } from '../../records/codes'
import { OpinionReport } from '../../records/manuscripts'

/** What all pages of opinion reports have in common. */
export const opinions = {
  module: '/admin/scpo/news',
  formCode: 'App_CZYZ_SQMY_BS',
  /** What the server calls them among the manuscripts. */
  manuscriptType: manuscriptTypes.opinion,
} satisfies Partial<ComponentProps<typeof RecordFormPage>>

export const loadReport = (id: string | null, giveUp?: AbortSignal) =>
  loadRecord(OpinionReport, `${opinions.module}?id=${id}`, giveUp)
