import { expect, test } from 'vitest'
import { EducationBase, PublicityAchievement } from './records'

test.each([120, 85.5, '300', '约 300', null])('an area of %j goes back as it came', houseArea => {
  expect(EducationBase.write(EducationBase.read({ houseArea }))).toMatchObject({ houseArea })
})

test.each([
  [1, true],
  [0, false],
  ['1', true],
  [null, null],
])('achievements send %j where others send %j', (sent, publishStatus) => {
  const achievement = PublicityAchievement.read({ publishStatus: sent })
  expect(achievement).toMatchObject({ publishStatus })
  expect(PublicityAchievement.write(achievement)).toMatchObject({ publishStatus: sent && Number(sent) })
})
