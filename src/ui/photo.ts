import { resolveFileUrl } from '../app/server'
import type { AttachFile } from '../records/files'

/** The address of a member's photo, or of the picture that stands for a missing one. */
export const photoUrl = (photo: Pick<AttachFile, 'filePath'> | null | undefined) =>
  resolveFileUrl(photo?.filePath) || '/assets/img/avatar.jpg'
