import type { RecordValues } from '../../forms/recordText'
import type { PublicityContentType } from '../../records/publicity'

/** Results of these kinds also stand in the section of publicity that has their code. */
const sections = ['17003', '17004', '17005']

export function inItsSection(achievement: RecordValues): RecordValues {
  const [first] = (achievement.types ?? []) as (PublicityContentType | null)[]
  const code = first?.typeCode ?? ''
  return sections.includes(code) ? { ...achievement, type: code } : achievement
}
