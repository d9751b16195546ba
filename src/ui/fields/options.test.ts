import { expect, test } from 'vitest'
import { areaOptions, findRegionPath, type Region, regionName } from './areas'
import { initialOptionPath, type Option, optionDisplayName, optionsAlong } from './options'

const entry = (value: string, children?: Option[]): Option => ({ name: `名${value}`, value, children })
const tree = [
  entry('1', [entry('11'), entry('12', [entry('121'), entry('2')])]),
  entry('2', [entry('21')]),
  entry('3', []),
]

test.each([
  ['its first entry', '1', [0, 0, 0]],
  ['an entry below it', '11', [0, 0, 0]],
  ['the lowest level', '121', [0, 1, 0]],
  ['the later of two places', '2', [1, 0, 0]],
  ['an entry with nothing below it', '3', [2, 0, 0]],
])('a select opens at %s and names it', (_, value, path) => {
  expect(initialOptionPath(tree, value)).toEqual(path)
  expect(optionDisplayName(tree, value)).toBe(`名${value}`)
})

test.each([null, '', '9'])('a select opens at the start for %j, which has no name', value => {
  expect(initialOptionPath(tree, value)).toEqual([0, 0, 0])
  expect(optionDisplayName(tree, value)).toBe('')
})

test.each([
  [
    [0, 1, 1],
    ['1', '12', '2'],
  ],
  [
    [0, 0, 5],
    ['1', '11'],
  ],
  [[2, 0, 0], ['3']],
  [[7, 0, 0], []],
])('the wheels at %j choose %j', (path, values) => {
  expect(optionsAlong(tree, path).map(option => option.value)).toEqual(values)
})

const areas = areaOptions([
  {
    areaName: '天枢市',
    subs: [{ areaName: '天枢市', subs: [{ areaName: '东枢区' }, { areaName: '西枢区', subs: null }] }],
  },
  { areaName: '星川省', subs: [{ areaName: '星川市', subs: [] }, { areaName: '苇川市' }] },
])

test.each<[Region, number[], string]>([
  [['天枢市', '天枢市', '西枢区'], [0, 0, 1], '天枢市西枢区'],
  [['星川省', '苇川市', null], [1, 1, 0], '星川省苇川市'],
  [['星川省', null, null], [1, 0, 0], '星川省'],
  [['星川省', '从前市', '旧区'], [1, 0, 0], '星川省从前市旧区'],
])('%j opens at %j and reads %s', (region, path, name) => {
  expect(findRegionPath(areas, region)).toEqual(path)
  expect(regionName(region)).toBe(name)
})
