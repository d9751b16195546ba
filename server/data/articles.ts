import { dayOfYear, daysAfter, pick, type World } from '../world.ts'
import { file, type Head, records } from './records.ts'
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

interface Telling {
  subject: string
  index: number
  series?: number
  /** Who did it, where that isn't left to chance. */
  host?: string
}

/** What isn't told as news, by the story's subject: "近日" wants something that happened. */
const openings: Record<string, (title: string, dept: string) => string> = {
  17001: title => `${title}已经印制完成，各组织可向宣传部领取`,
  17009: title => `${title}已经编印完成，欢迎阅读`,
  17701: title => `《${title}》记录了支部一年来的工作`,
  17702: title => `《${title}》介绍了支部的做法`,
  16705: (title, dept) => `${dept}成员撰写了论文《${title}》`,
  demeanour: title => `本期介绍的是：${title}`,
  cooperation5: title => `双方商定共同实施${title}`,
}
const asPaper = (title: string, dept: string) => `${dept}报送了《${title.replace(/[《》]/g, '')}》`
const asNews = (title: string) => `近日，${title}`

/** Books and newsletters have covers. */
const isPrinted = (subject: string) => subject === '17001' || subject === '17009'
const issueOf = (time: string) => `${time.slice(0, 4)}年第${Math.ceil(dayOfYear(time) / 7)}期`

/** An article of one subject; some have no picture, one has a very long title, one leads to a page of its own. */
function article(world: World, { crTime, user }: Head, { subject, index, series = 0, host }: Telling) {
  const { titles, scene, told } = storyOf(subject)
  const written = pick(titles, index + series)
  const place = host ?? pick(written.startsWith('{市}') ? cities : places, index * 3 + series)
  const isLong = index === 3 && series === 0 && !openings[subject]
  const title = isLong ? longTitle : written.replace(/\{市?\}/, place).replace('{期}', issueOf(crTime))
  const open = openings[subject] ?? (title.startsWith('关于') ? asPaper : asNews)
  const cover = index % 3 ? file(`${title}.png`, 'cover') : null
  const picture = { ...file(`${scene}-${index + series * 3}.png`, 'scene'), fileName: '活动现场.png' }
  return {
    title,
    desc: told,
    content: `<p>${open(title, String(user.organizeName))}。</p>
<p><img src="/static/${picture.filePath}" alt="${title}"></p>
<h3>主要情况</h3>
<p>${told}</p>
<p>下一步将持续跟踪落实情况，及时总结好经验、好做法。</p>`,
    activityTime: daysAfter(crTime, -1).slice(0, 10),
    pic: index % 4 === 2 ? null : picture,
    thumb: isPrinted(subject) ? cover : index % 4 === 2 ? null : picture,
    url: index === 5 ? `${world.origin}/admin/topic` : null,
    attachList: index % 3 ? [] : [file('活动方案.docx'), file('签到表.pdf')],
  }
}

/** An article that goes through approval: new ones in every state, older ones approved and published. */
export function submission(world: World, head: Head, telling: Telling) {
  const { index } = telling
  const status = [2, 2, 1, 2, 0, 2, 3, 2, 4][index] ?? 2
  const approved = status === 2
  return {
    ...article(world, head, telling),
    top: index ? 0 : 1,
    status,
    auditStatus: approved ? 'succ' : null,
    publishStatus: approved && index !== 1,
  }
}

type Special = Record<string, unknown>

/**
 * As many articles for every kind that is named; each kind is what its records say about themselves, and tells its own
 * stories where it has some.
 */
export const articles = (prefix: string, subject: string, kinds: Special[], each = 20) =>
  records(kinds.length * each, prefix, (place, world, head) => {
    const kind = pick(kinds, place)
    const index = Math.floor(place / kinds.length)
    const own = [`${subject}${kind.type}`, String(kind.type)].find(name => stories[name]) ?? subject
    return { ...submission(world, head, { subject: own, index, series: place % kinds.length }), ...kind }
  })

export const ofType = (...codes: string[]) => codes.map(type => ({ type }))
export const section = (category: string, ...codes: string[]) => codes.map(type => ({ category, type }))
