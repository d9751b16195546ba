import { asSent, type Source } from '../app/useLoaded'
import type { FrameworkNode } from '../ui/pickers/organisation'

/** The departments that members can belong to. They are given without a session, too: whoever registers has none yet. */
export const publicDepartments: Source<FrameworkNode[]> = {
  path: '/api/organizeFramework/select4Dept',
  read: asSent,
}
