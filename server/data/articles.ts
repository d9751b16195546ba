import { dayFrom, daysFrom, pick, type World } from '../world.ts'
import { file, records, rhythm } from './records.ts'
import { stories } from './stories.ts'

const cities = ['云汀市委会', '望潮市委会', '青屿市委会', '松坞市委会', '锦川市委会']
const places = ['省委会', ...cities, '省直工作委员会', '科技工作委员会']

const longTitle =
  '关于深入学习贯彻全省高质量发展大会精神、进一步发挥界别优势和人才优势、' +
  '动员各级组织和广大成员围绕中心服务大局积极建言献策的情况报道（附各市委会工作安排与联系人名单）'

function storyOf(subject: string) {
  const story = stories[subject]
  if (!story) throw new Error(`no stories about ${subject}`)
  return story
}

/** An article of one subject; some have no picture, one has a very long title, one leads to a page of its own. */
function article(world: World, subject: string, index: number, series: number, author?: string) {
  const { titles, scene, told } = storyOf(subject)
  const written = pick(titles, index + series)
  const place = author ?? pick(written.startsWith('{市}') ? cities : places, index * 3 + series)
  const title = index === 3 && series === 0 ? longTitle : written.replace(/\{市?\}/, place)
  const isPaper = /^(关于|《)/.test(title)
  const picture = { ...file(`${scene}-${index + series * 3}.png`, 'scene'), fileName: '活动现场.png' }
  const daysAgo = index * 1.1 + series * 0.07 + rhythm(subject) * (index + 1)
  return {
    crTime: daysFrom(world, -0.32 - daysAgo),
    title,
    desc: told,
    content: `<p>${isPaper ? `${place}报送《${title.replace(/[《》]/g, '')}》` : `近日，${title}`}。</p>
<p><img src="/static/${picture.filePath}" alt="${title}"></p>
<h3>主要情况</h3>
<p>${told}</p>
<p>下一步，${place}将持续跟踪落实情况，及时总结好经验、好做法。</p>`,
    activityTime: dayFrom(world, -1 - index),
    pic: index % 4 === 2 ? null : picture,
    thumb: index % 4 === 2 ? null : picture,
    url: index === 5 ? `${world.origin}/admin/topic` : null,
    attachList: index % 3 ? [] : [file('活动方案.docx'), file('签到表.pdf')],
    publishStatus: true,
    publishTime: index === 7 ? null : daysFrom(world, -0.3 - daysAgo),
    top: index === 2 ? 1 : 0,
    status: 2,
  }
}

/** The same as a record that goes through approval: new ones in every state, older ones approved and published. */
export function submission(world: World, subject: string, index: number, series = 0, author?: string) {
  const status = [2, 2, 1, 2, 0, 2, 3, 2, 4][index] ?? 2
  const approved = status === 2
  const publishStatus = approved && index !== 1
  const { publishTime, ...rest } = article(world, subject, index, series, author)
  const auditStatus = approved ? 'succ' : null
  return { ...rest, status, auditStatus, publishStatus, publishTime: publishStatus ? publishTime : null }
}

type Special = Record<string, unknown>

/**
 * As many articles for every kind that is named; each kind is what its records say about themselves, and tells its own
 * stories where it has some.
 */
export const articles = (prefix: string, subject: string, kinds: Special[], each = 20) =>
  records(kinds.length * each, prefix, (index, world) => {
    const kind = pick(kinds, index)
    const number = Math.floor(index / kinds.length)
    const own = [`${subject}${kind.type}`, String(kind.type)].find(name => stories[name]) ?? subject
    return { ...submission(world, own, number, index % kinds.length), ...printed(world, kind, number), ...kind }
  })

/** Books and newsletters have titles and upright covers; every third comes without one. */
function printed(world: World, { type }: Special, number: number) {
  const titles: Record<string, string> = {
    17001: `《${pick(books, number)}》`,
    17009: `Drux讯 ${world.now.getFullYear()}年第${20 - (number % 20)}期`,
  }
  const title = titles[String(type)]
  return title && { title, thumb: number % 3 ? file(`${title}.png`, 'cover') : null }
}

const books = [
  '参政议政成果选编',
  '基层组织工作手册',
  '墨韵书香书画作品集',
  '理论研究文集',
  '调研报告汇编',
  '奋斗者的故事',
]

export const ofType = (...codes: string[]) => codes.map(type => ({ type }))
export const section = (category: string, ...codes: string[]) => codes.map(type => ({ category, type }))
