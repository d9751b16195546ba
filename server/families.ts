import { account } from './families/account.ts'
import { achievements } from './families/achievements.ts'
import { association } from './families/association.ts'
import { memberAwards } from './families/awards.ts'
import { committees } from './families/committees.ts'
import { cooperation } from './families/cooperation.ts'
import { documents } from './families/documents.ts'
import { dues } from './families/dues.ts'
import { evaluation } from './families/evaluation.ts'
import { everyKind } from './families/everyKind.ts'
import { uploads } from './families/files.ts'
import { fiveStar } from './families/fiveStar.ts'
import { leave } from './families/leave.ts'
import { manuscripts } from './families/manuscripts.ts'
import { meetings } from './families/meetings.ts'
import { membership } from './families/members.ts'
import { notices } from './families/notices.ts'
import { office } from './families/office.ts'
import { opinions } from './families/opinions.ts'
import { organisation } from './families/organisation.ts'
import { publicity } from './families/publicity.ts'
import { surveys } from './families/questionnaires.ts'
import { shop } from './families/shop.ts'
import { sites } from './families/sites.ts'
import { subjects } from './families/subjects.ts'
import { work } from './families/work.ts'
import type { Family } from './family.ts'

/** Everything that the server knows, feature by feature. */
export const families: Family[] = [
  account,
  organisation,
  uploads,
  office,
  leave,
  meetings,
  documents,
  notices,
  work,
  evaluation,
  manuscripts,
  subjects,
  achievements,
  opinions,
  surveys,
  publicity,
  sites,
  membership,
  fiveStar,
  memberAwards,
  dues,
  committees,
  cooperation,
  association,
  shop,
  everyKind,
]
