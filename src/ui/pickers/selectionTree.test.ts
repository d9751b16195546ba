import { expect, test } from 'vitest'
import { type ChosenUser, entriesOf, people, rowsToChooseFrom } from './choices'
import { buildTreeNodes, type SelectionNode, type TreeRow, ticksOf, toggle } from './selectionTree'

const dept = (value: string, parent: string): SelectionNode => ({ value, parent, name: value, canSelect: false })
const person = (userId: string, parent: string): SelectionNode => ({
  value: `${userId}@${parent}`,
  parent,
  name: userId,
  userId,
  canSelect: true,
})

/** 李 works in two departments, and nobody in 档案室. */
const tree = buildTreeNodes(
  [
    dept('机关', '1'),
    dept('办公室', '机关'),
    dept('宣传部', '机关'),
    dept('档案室', '机关'),
    person('王', '办公室'),
    person('李', '办公室'),
    person('李', '宣传部'),
    person('赵', '宣传部'),
  ],
  '1',
)
const rows = rowsToChooseFrom(tree, [], people)
const rowOf = (value: string) => rows.find(({ node }) => node.value === value) as TreeRow

const boxes = { true: '✓', mixed: '-', false: ' ', undefined: 'x' }

test.each([
  // chosen, tap, chosen afterwards, boxes of 机关, 办公室, 宣传部, 档案室
  ['', '李@宣传部', '李', '---x'],
  ['', '办公室', '王李', '-✓-x'],
  ['王李', '赵@宣传部', '王李赵', '✓✓✓x'],
  ['王李赵', '李@办公室', '王赵', '---x'],
  ['李', '宣传部', '李赵', '--✓x'],
  ['王李赵', '宣传部', '王', '-- x'],
  ['王李赵', '机关', '', '   x'],
  ['王', '档案室', '王', '-- x'],
])('with "%s" chosen, a tap on %s leaves "%s" and the boxes "%s"', (chosen, tapped, left, shown) => {
  const after = toggle(rows, new Set(chosen), rowOf(tapped))
  const tickOf = ticksOf(rows, after)
  expect([...after].join('')).toBe(left)
  expect(['机关', '办公室', '宣传部', '档案室'].map(name => boxes[`${tickOf(rowOf(name))}`]).join('')).toBe(shown)
})

test('who is chosen but not in the tree stands first and stays; the others are stored once, in the order of the tree', () => {
  const retired: ChosenUser = { userId: '钱', user: { realname: '钱' } }
  const working: ChosenUser = { userId: '赵', user: { realname: '赵' } }
  const stored = [working, retired]
  const offered = rowsToChooseFrom(tree, stored, people)
  expect(offered[0]?.node.name).toBe('钱')
  expect(entriesOf(offered, new Set('赵钱李'), stored, people)).toEqual([
    retired,
    { userId: '李', username: '李' },
    working,
  ])
  expect(entriesOf(offered, new Set('赵'), stored, people)).toEqual([working])
})

test('a list without parents is a tree already, and what hangs nowhere is left out', () => {
  const flat = [{ value: 'a', parent: null }, { value: 'b' }]
  expect(buildTreeNodes(flat, '1')).toBe(flat)
  const [a, b, lost] = [
    { value: 'a', parent: '1' },
    { value: 'b', parent: 'a' },
    { value: 'c', parent: 'x' },
  ]
  expect(buildTreeNodes([b, lost, a], '1')).toEqual([{ ...a, children: [b] }])
})

test('whoever stands below themselves ends the tree there', () => {
  const own = { value: '1', parent: '1' }
  const [a, b] = [
    { value: 'a', parent: '1' },
    { value: '1', parent: 'a' },
  ]
  expect(buildTreeNodes([own, a, b], '1')).toEqual([own, { ...a, children: [b] }])
})
