import { expect, test } from 'vitest'
import { DuesExpense } from './dues'
import { AttachFile } from './files'
import { ManuscriptNotice } from './manuscripts'
import { QzUser } from './members'
import { PublicityContent } from './publicity'
import { bool, double, integer, record, skippedList, skippedMap, text } from './record'

const Member = record({
  name: text,
  age: integer,
  height: double,
  enable: bool,
  mentor: () => Member,
  friends: () => [Member],
  roles: skippedList,
  data: skippedMap,
})

const empty = { ...Member.create(), friends: [], roles: [] }

test.each([
  ['name', '王芳', '王芳'],
  ['name', 12, null],
  ['name', { first: '芳' }, null],
  ['age', 12, 12],
  ['age', ' +12 ', 12],
  ['age', '-3', -3],
  ['age', '0x1F', 31],
  ['age', '', null],
  ['age', ' ', null],
  ['height', '', null],
  ['height', 1.68, 1.68],
  ['height', 2, 2],
  ['enable', false, false],
  ['mentor', {}, empty],
  ['friends', [{ name: '王芳' }, {}], [{ ...empty, name: '王芳' }, empty]],
  ['roles', ['admin'], []],
  ['data', { a: 1 }, null],
  ['unknown', 1, undefined],
])('%s sent as %j is read as %j', (key, sent, held) => {
  expect(Member.read({ [key]: sent })).toEqual({ ...empty, [key]: held })
})

test.each([
  ['age', ['12a', '12.5', 12.5, true, [], {}]],
  ['height', ['1.68', false]],
  ['enable', [0, 1, 'true']],
  ['mentor', ['', 1, []]],
  ['friends', [{}, '', [null], ['王芳'], [[]]]],
])('%s refuses other kinds, and is named', (key, refused) => {
  for (const sent of refused) expect(() => Member.read({ [key]: sent }), JSON.stringify(sent)).toThrow(key)
})

test('what is missing reads like null', () => {
  expect(Member.read({})).toEqual(empty)
  expect(Member.read(Member.create())).toEqual(empty)
})

test('a failure deep inside fails the whole list and names the way there', () => {
  const reply = [{}, { mentor: { friends: [{}, {}, { age: 'old' }] } }]
  expect(() => Member.readList(reply)).toThrow('1.mentor.friends.2.age is not an integer')
})

test('a reply that is no record fails', () => {
  for (const reply of [null, undefined, '<html>', []]) expect(() => Member.read(reply)).toThrow(TypeError)
  expect(() => Member.readList({ list: [] })).toThrow(TypeError)
})

test('nesting is followed far, but not until the stack ends', () => {
  const nest = (depth: number) => {
    let json = {}
    for (let level = 0; level < depth; level++) json = { mentor: json }
    return json
  }
  expect(JSON.stringify(Member.write(Member.read(nest(300)))).match(/mentor/g)).toHaveLength(301)
  expect(() => Member.read(nest(100_000))).toThrow('nested too deeply')
})

test('a written record has all its keys in order and none that a screen added', () => {
  const member = Member.read({ friends: [{ age: '7' }], name: '王芳', mentor: { enable: true } })
  const json = Member.write({ ...member, chosen: true } as typeof member)
  expect(Object.keys(json)).toEqual(['name', 'age', 'height', 'enable', 'mentor', 'friends', 'roles', 'data'])
  expect(json).toEqual(member)
  expect(Member.write(Member.read(json))).toEqual(json)
})

test('what was read can be edited without touching what was sent', () => {
  const member = Member.read({ mentor: { name: '王芳' } })
  const copy = Member.read(member)
  if (copy.mentor) copy.mentor.name = '李强'
  copy.friends?.push(Member.create())
  expect(member).toEqual({ ...empty, mentor: { ...empty, name: '王芳' } })
})

test('fields that differ from their namesakes in other records', () => {
  expect(AttachFile.read({ fileSize: 1024 }).fileSize).toBeNull()
  expect(PublicityContent.read({ delete: '1' }).delete).toBe(1)
  expect(() => PublicityContent.read({ delete: false })).toThrow('delete')
  // The invited member stands one level deeper than in other records.
  expect(ManuscriptNotice.read({ user: { realname: '王芳', user: { realname: '王芳' } } }).user).toEqual({
    ...{ id: null, crUser: null, crTime: null, referId: null, userId: null, username: null },
    user: QzUser.read({ realname: '王芳' }),
  })
  expect(DuesExpense.write({ ...DuesExpense.create(), year: 2024 })).toMatchObject({ year: 2024, attachList: null })
})
