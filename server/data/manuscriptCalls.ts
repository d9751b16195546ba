/*
 * Builds 125 calls by running through callKinds once for each topic number, and lets another
 * record find its call by referId.
 */
import { pick, type Row, varied, type World } from '../world.ts'
import { call } from './calls.ts'
import { records } from './records.ts'
import { topics } from './topics.ts'

/**
 * Two kinds share this type, and 16701 also occurs twice as manuscriptType, so it takes both codes
 * to tell a kind.
 */
const directed = '16801'

/** What is called for, with the type of the call. */
export const callKinds = [
  { type: '16802', manuscriptType: '16701', name: '直通车' },
  { type: '16803', manuscriptType: '16702', name: '政治协商' },
  { type: '16806', manuscriptType: '16705', name: '论坛研讨' },
  { type: directed, manuscriptType: '16703', name: '社情民意' },
  { type: directed, manuscriptType: '16701', name: '直通车定向' },
]

/** The office's calls for manuscripts and opinion reports. */
export const manuscriptCalls = records(125, 'manuscript', (index, world, head) => {
  const { name, ...codes } = pick(callKinds, index)
  // Five neighbouring records share one number and so one topic: index 7 gives 1, index 124 gives
  // 24.
  const number = Math.floor(index / callKinds.length)
  const batch = varied('{四 三 二 一}', Math.floor(number / topics.length))
  return {
    ...call(world, head, number),
    ...codes,
    title: `关于征集“${pick(topics, number)}”${name}稿件的通知（第${batch}批）`,
  }
})

export const manuscriptCallOf = ({ referId }: Row, world: World) =>
  world.of(manuscriptCalls).find(({ id }) => id === referId) ?? null
