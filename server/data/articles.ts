import { dayFrom, daysFrom, pick, type World } from '../world.ts'
import { file, records } from './records.ts'

const places = [
  '省委会',
  '杭州市委会',
  '宁波市委会',
  '温州市委会',
  '绍兴市委会',
  '金华市委会',
  '省直工作委员会',
  '科技工作委员会',
]

/** What the organisation writes about, by field of work. */
const subjects: Record<string, string[]> = {
  politics: [
    '赴县域开展中小企业数字化转型调研',
    '召开民营经济高质量发展专题协商会',
    '关于完善社区居家养老服务体系的建议',
    '围绕水环境综合治理开展民主监督',
    '参政议政成果转化座谈会在杭举行',
    '关于推进职业教育产教融合的调研报告',
  ],
  organisation: [
    '顺利完成领导班子换届',
    '举办新成员培训班',
    '召开基层组织建设工作推进会',
    '开展“五星支部”创建活动',
    '内部监督委员会听取工作汇报',
    '组织骨干成员赴外地学习交流',
  ],
  service: [
    '开展“健康进乡村”义诊活动',
    '向山区小学捐赠图书和文体用品',
    '组织农业专家深入田间指导春耕',
    '举办公益法律咨询活动',
    '社会服务基地揭牌仪式举行',
    '为留守儿童送去冬日温暖',
  ],
  publicity: [
    '组织学习全国两会精神',
    '主题教育专题学习会召开',
    '举办“墨韵书香”书画作品展',
    '合唱团参加省直机关歌咏比赛',
    '理论研究文集正式出版',
    '青年成员讲述奋斗故事',
  ],
}
export type Field = 'politics' | 'organisation' | 'service' | 'publicity'

const longTitle =
  '关于深入学习贯彻全省高质量发展大会精神、进一步发挥界别优势和人才优势、' +
  '动员各级组织和广大成员围绕中心服务大局积极建言献策的情况报道（附各市委会工作安排与联系人名单）'

const body = (title: string, index: number) =>
  `<p>近日，${title}。与会人员围绕当前重点工作进行了深入交流，并就下一步安排提出意见建议。</p>
<p><img src="/static/admin/picture/${index}.png" alt="活动现场"></p>
<h3>主要情况</h3>
<p>活动得到了各级组织的大力支持。大家一致认为，要立足自身特色，把调查研究做深做实，让建议更有针对性和可操作性。</p>
<table border="1"><tr><th>单位</th><th>参加人数</th></tr><tr><td>杭州市委会</td><td>${12 + index}</td></tr>
<tr><td>宁波市委会</td><td>${8 + index}</td></tr></table>
<p>下一步，将持续跟踪落实情况，推动成果转化。</p>`

/**
 * An article of one field; some have no picture, one has a very long title, one leads to a page of its own. Series of
 * one field tell of other things in other places, so that no two lists look alike.
 */
function article(world: World, field: Field, index: number, series: number) {
  const subject = pick(subjects[field] ?? [], index + series + Math.floor(index / 8))
  const title = index === 3 && series === 0 ? longTitle : pick(places, index + series * 3) + subject
  const view = ((index + series * 7) % 12) + 1
  const picture = { ...file(`${view}.png`, 'picture'), fileName: '活动现场.png' }
  return {
    crTime: daysFrom(world, -0.32 - index * 1.1),
    title,
    desc: '围绕中心工作，凝聚智慧力量，展现时代风采。',
    content: body(title, view),
    activityTime: dayFrom(world, -3 - index),
    pic: index % 4 === 2 ? null : picture,
    thumb: index % 4 === 2 ? null : picture,
    url: index === 5 ? `${world.origin}/admin/topic` : null,
    attachList: index % 3 ? [] : [file('活动方案.docx'), file('签到表.pdf')],
    publishStatus: true,
    publishTime: index === 7 ? null : daysFrom(world, -0.3 - index * 1.1),
    top: index === 2 ? 1 : 0,
    status: 2,
  }
}

/** The same as a record that goes through approval: new ones in every state, older ones approved and published. */
export function submission(world: World, field: Field, index: number, series = 0) {
  const status = [2, 2, 1, 2, 0, 2, 3, 2, 4][index] ?? 2
  const approved = status === 2
  const publishStatus = approved && index !== 1
  const { publishTime, ...rest } = article(world, field, index, series)
  return { ...rest, status, publishStatus, publishTime: publishStatus ? publishTime : null }
}

type Special = Record<string, unknown>

/**
 * As many articles for every kind that is named; each kind is what its records say about themselves. The kinds may
 * belong to different fields.
 */
export const articles = (prefix: string, field: Field | Field[], kinds: Special[], each = 20) =>
  records(kinds.length * each, prefix, (index, world) => {
    const kind = pick(kinds, index)
    const number = Math.floor(index / kinds.length)
    const ownField = fieldOfCategory[String(kind.category)] ?? pick([field].flat(), index)
    return { ...submission(world, ownField, number, index % kinds.length), ...printed(world, kind, number), ...kind }
  })

/** Books and newsletters have titles and upright covers; every third comes without one. */
function printed(world: World, { type }: Special, number: number) {
  const titles: Record<string, string> = {
    17001: `《${pick(books, number)}》`,
    17009: `Drux讯 ${world.now.getFullYear()}年第${20 - (number % 20)}期`,
  }
  const title = titles[String(type)]
  return title && { title, thumb: number % 3 ? file(`${number}.png`, 'cover') : null }
}

const books = [
  '参政议政成果选编',
  '基层组织工作手册',
  '墨韵书香书画作品集',
  '理论研究文集',
  '调研报告汇编',
  '奋斗者的故事',
]

const fieldOfCategory: Record<string, Field> = {
  4: 'politics',
  5: 'organisation',
  6: 'organisation',
  7: 'organisation',
}

export const ofType = (...codes: string[]) => codes.map(type => ({ type }))
export const section = (category: string, ...codes: string[]) => codes.map(type => ({ category, type }))
