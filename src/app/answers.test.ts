import { expect, test } from 'vitest'
import { Answer, together } from './answers'

/** What was asked, to be answered as the test likes: a text comes, nothing means that the network is away. */
function slowAnswer() {
  const replies: ((text?: string) => Promise<void>)[] = []
  const answer = new Answer<string>(
    () =>
      new Promise((resolve, reject) =>
        replies.push(async text => {
          if (text === undefined) reject(new Error('offline'))
          else resolve(text)
          await new Promise(settled => setTimeout(settled))
        }),
      ),
  )
  return { answer, replies }
}

const look = (answer: Answer<string>) => answer.subscribe(() => {})

test('one request serves all who look; who comes later sees its answer until the new one is there', async () => {
  const { answer, replies } = slowAnswer()
  const leaving = [look(answer), look(answer)]
  expect(replies).toHaveLength(1)
  await replies[0]?.('春')
  for (const leave of leaving) leave()

  look(answer)
  expect(answer.loaded.value).toBe('春')
  await replies[1]?.('夏')
  expect(answer.loaded.value).toBe('夏')
})

test('what was asked for early is not asked for again by the first who looks', async () => {
  const { answer, replies } = slowAnswer()
  answer.loaded.reload()
  await replies[0]?.('春')
  look(answer)()
  expect(replies).toHaveLength(1)
  look(answer)
  expect(replies).toHaveLength(2)
})

test('the newest question wins, whichever reply comes last', async () => {
  const { answer, replies } = slowAnswer()
  look(answer)
  answer.loaded.reload()
  await replies[1]?.('夏')
  await replies[0]?.('春')
  expect(answer.loaded.value).toBe('夏')
})

test('what failed is asked for again by whoever needs it, once', async () => {
  const { answer, replies } = slowAnswer()
  look(answer)
  await replies[0]?.()
  expect(answer.loaded.state).toBe('failed')
  const needed = Promise.all([answer.loaded.ready(), answer.loaded.ready()])
  expect(answer.loaded.state).toBe('loading')
  await replies[1]?.('春')
  expect(await needed).toEqual(['春', '春'])
  expect(replies).toHaveLength(2)
})

test('what is there stays when it is asked for anew in vain', async () => {
  const { answer, replies } = slowAnswer()
  look(answer)
  await replies[0]?.('春')
  answer.loaded.reload().catch(() => {})
  await replies[1]?.()
  expect(answer.loaded).toMatchObject({ state: 'ready', value: '春' })
})

test('of two things only the missing one is asked for again', async () => {
  const [one, other] = [slowAnswer(), slowAnswer()]
  for (const { answer } of [one, other]) look(answer)
  await one.replies[0]?.('春')
  await other.replies[0]?.()
  const both = together(one.answer.loaded, other.answer.loaded)
  expect(both).toMatchObject({ state: 'failed', value: undefined })
  const ready = both.ready()
  await new Promise(settled => setTimeout(settled))
  await other.replies[1]?.('夏')
  expect(await ready).toEqual(['春', '夏'])
  expect(one.replies).toHaveLength(1)
})
