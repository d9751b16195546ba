import { dayOfYear, daysAfter, pick, type World } from '../world.ts'
import { byOffice } from './people.ts'
import { file, type Head, records } from './records.ts'
import { stories, titleOf } from './stories.ts'

function storyOf(subject: string) {
  const story = stories[subject]
  if (!story) throw new Error(`no stories about ${subject}`)
  return story
}

interface Telling {
  subject: string
  /** The place in its list, which decides how far it has come. */
  index: number
  /** Which of the subject's titles it has, where that isn't its place in the list. */
  number?: number
  /** What the title tells of, where that isn't left to chance. */
  word?: string
}

const asNews = (title: string) => `近日，${title}`
const asPaper = (title: string, dept: string) => `《${title}》由${dept}成员撰写`

/** What isn't told as news, by the story's subject: "近日" wants something that happened. */
const openings: Record<string, (title: string, dept: string) => string> = {
  17001: title => `${title}已经印制完成，各组织可向宣传部领取`,
  17009: title => `${title}已经编印完成，欢迎阅读`,
  17701: title => `《${title}》记录了支部一年来的工作`,
  17702: title => `《${title}》介绍了支部的做法`,
  16705: asPaper,
  demeanour: title => `《${title}》讲述了一位成员的故事`,
  cooperation5: title => `双方拟共同实施${title}`,
}

/** Books and newsletters have covers. */
const isPrinted = (subject: string) => subject === '17001' || subject === '17009'
const issueOf = (time: string) => `${time.slice(0, 4)}年第${Math.ceil(dayOfYear(time) / 7)}期`

/** An article of one subject; some have no picture, one leads to a page of its own. */
function article(world: World, { crTime, user }: Head, { subject, index, number = index, word }: Telling) {
  const story = storyOf(subject)
  const title = titleOf(story, number, word).replace('{期}', issueOf(crTime))
  const open = openings[subject] ?? (title.startsWith('关于') ? asPaper : asNews)
  const cover = index % 3 ? file(`${title}.png`, 'cover') : null
  const picture = { ...file(`${story.scene}-${number}.png`, 'scene'), fileName: '配图.png' }
  return {
    title,
    desc: story.told,
    content: `<p>${open(title, String(user.organizeName))}。</p>
<p><img src="/static/${picture.filePath}" alt="${title}"></p>
<h3>主要情况</h3>
<p>${story.told}</p>
<p>（${user.organizeName}供稿）</p>`,
    activityTime: daysAfter(crTime, -1).slice(0, 10),
    pic: index % 4 === 2 ? null : picture,
    thumb: isPrinted(subject) ? cover : index % 4 === 2 ? null : picture,
    url: index === 5 ? `${world.origin}/admin/topic` : null,
    attachList: index % 3 ? [] : [file('正文.docx'), file('补充材料.pdf')],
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
 * stories where it has some. Kinds with the same stories take turns.
 */
export const articles = (prefix: string, subject: string, kinds: Special[], each = 20) => {
  const subjects = kinds.map(({ type }) => [`${subject}${type}`, String(type)].find(name => stories[name]) ?? subject)
  return records(kinds.length * each, prefix, (place, world, head) => {
    const [turn, index] = [place % kinds.length, Math.floor(place / kinds.length)]
    const own = pick(subjects, turn)
    const countIn = (some: string[]) => some.filter(name => name === own).length
    const number = index * countIn(subjects) + countIn(subjects.slice(0, turn))
    // What nobody approves is the office's own.
    const author = kinds[turn]?.isAudit === false ? byOffice(world) : {}
    return { ...author, ...submission(world, { ...head, ...author }, { subject: own, index, number }), ...kinds[turn] }
  })
}

export const ofType = (...codes: string[]) => codes.map(type => ({ type }))
export const section = (category: string, ...codes: string[]) => codes.map(type => ({ category, type }))
