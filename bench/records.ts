import { QzUser } from '../src/records/members'

const member = (id: number, depth: number): object => ({
  id: String(id),
  realname: '林晓雯',
  phone: '15400000000',
  gender: '2',
  enable: true,
  unitName: '省立医院心血管内科',
  dept: { id: 'd1', deptName: '省直第一支部', sortOrder: 3, user: { id: 'u1', username: 'member' } },
  deptList: [{ id: '1', deptName: '省直第一支部', qzJob: '1' }],
  orgUserList: depth > 0 ? [{ id: 'o1', organizeName: '支部', qzUser: member(id, depth - 1) }] : [],
  awardList: [{ id: 'a1', awardName: '优秀Drux员', awardYear: 2025 }],
})

// The server sends every key, also those without a value.
const members = Array.from({ length: 1000 }, (_, id) => QzUser.write(QzUser.read(member(id, 1))))
const text = JSON.stringify(members)

function medianTime(work: () => unknown): number {
  const times = Array.from({ length: 15 }, () => {
    const start = performance.now()
    work()
    return performance.now() - start
  })
  return times.sort((one, other) => one - other)[7] ?? 0
}

/** How many times as long it takes to read members as to parse their text. */
const ratio = medianTime(() => QzUser.readList(members)) / medianTime(() => JSON.parse(text))
document.body.append(ratio.toFixed(2))
