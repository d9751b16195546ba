import type { StatusTable } from '../../ui/TagChip'

/** What is special about a kind of manuscripts. */
export interface ManuscriptKind {
  name: string
  manuscriptType: string
  /** The type of the notices that call for it. Nobody calls for a kind without. */
  noticeType?: string
  /** Members also write without having been called. */
  unasked?: boolean
  /** Where the server keeps the units that can adopt it. */
  adoptBranch: string
  /** How its reports are laid out, where it isn't the usual way. */
  formCode?: string
  /** The office sees when its calls were published, not when they were written. */
  datesNotices?: boolean
  /** Where its calls have states in colours of their own. */
  inviteStates?: StatusTable
  /** Titles that aren't made of its name. */
  titles?: { mine?: string; todo?: string; done?: string }
}
