import { expect, test } from 'vitest'
import { Loader, together } from './loaded'

/** What was asked, to be settled as the test likes: a text comes, nothing means that the network is away. */
function slowLoader() {
  const replies: ((text?: string) => Promise<void>)[] = []
  const loader = new Loader<string>(
    () =>
      new Promise((resolve, reject) =>
        replies.push(async text => {
          if (text === undefined) reject(new Error('offline'))
          else resolve(text)
          await new Promise(settled => setTimeout(settled))
        }),
      ),
  )
  return { loader, replies }
}

const look = (loader: Loader<string>) => loader.subscribe(() => {})

test('one request serves all who look; who comes later sees its reply until the new one is there', async () => {
  const { loader, replies } = slowLoader()
  const leaving = [look(loader), look(loader)]
  expect(replies).toHaveLength(1)
  await replies[0]?.('春')
  for (const leave of leaving) leave()

  look(loader)
  expect(loader.loaded.value).toBe('春')
  await replies[1]?.('夏')
  expect(loader.loaded.value).toBe('夏')
})

test('what was asked for early is not asked for again by the first who looks', async () => {
  const { loader, replies } = slowLoader()
  loader.loaded.reload()
  await replies[0]?.('春')
  look(loader)()
  expect(replies).toHaveLength(1)
  look(loader)
  expect(replies).toHaveLength(2)
})

test('the newest question wins, whichever reply comes last', async () => {
  const { loader, replies } = slowLoader()
  look(loader)
  loader.loaded.reload()
  await replies[1]?.('夏')
  await replies[0]?.('春')
  expect(loader.loaded.value).toBe('夏')
})

test('what failed is asked for again by whoever needs it, once', async () => {
  const { loader, replies } = slowLoader()
  look(loader)
  await replies[0]?.()
  expect(loader.loaded.state).toBe('failed')
  const needed = Promise.all([loader.loaded.ready(), loader.loaded.ready()])
  expect(loader.loaded.state).toBe('loading')
  await replies[1]?.('春')
  expect(await needed).toEqual(['春', '春'])
  expect(replies).toHaveLength(2)
})

test('what is there stays when it is asked for anew in vain', async () => {
  const { loader, replies } = slowLoader()
  look(loader)
  await replies[0]?.('春')
  loader.loaded.reload().catch(() => {})
  await replies[1]?.()
  expect(loader.loaded).toMatchObject({ state: 'ready', value: '春' })
})

test('of two things only the missing one is asked for again', async () => {
  const [one, other] = [slowLoader(), slowLoader()]
  for (const { loader } of [one, other]) look(loader)
  await one.replies[0]?.('春')
  await other.replies[0]?.()
  const both = together(one.loader.loaded, other.loader.loaded)
  expect(both).toMatchObject({ state: 'failed', value: undefined })
  const ready = both.ready()
  await new Promise(settled => setTimeout(settled))
  await other.replies[1]?.('夏')
  expect(await ready).toEqual(['春', '夏'])
  expect(one.replies).toHaveLength(1)
})
