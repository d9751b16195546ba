import { asSent, type Source } from '../../app/useLoaded'
import type { Area } from './areas'

/** To be had without a session, too: whoever registers has none yet. */
export const publicAreas: Source<Area[]> = { path: '/api/sysArea/list', read: asSent }
