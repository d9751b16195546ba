import type { RecordValues } from '../../forms/recordText'
import { artCodes } from '../../records/codes'
import type { PublicityContentType } from '../../records/publicity'

/** Results of some kinds also stand in the section of publicity that has their code, and leave it with their kind. */
export function inItsSection(achievement: RecordValues): RecordValues {
  const [kind] = (achievement.types ?? []) as (PublicityContentType | null)[]
  if (kind && !kind.typeCode) return achievement // it doesn't say which kind it is
  const code = kind?.typeCode ?? ''
  if (artCodes.includes(code)) return { ...achievement, type: code }
  return artCodes.includes(String(achievement.type)) ? { ...achievement, type: null } : achievement
}
