/*
 * Makes up the office's outgoing and incoming documents from templates, numbers the approved
 * outgoing ones and lays a document out as printed lines. Outgoing records come from two
 * generators that sentDocuments joins, numbers in order of creation and returns newest first. The
 * same numbering serves numbered(), which works out the fields for a document approved later. The
 * number, its year and its source travel on the record, and printed() reads them back to choose
 * between a document number and a draft mark.
 */
import { dayOfYear, pick, pickMixed, type Row, timeText, varied, type World } from '../world.ts'
import { officeStaff, person } from './people.ts'
import { file, grantedIfOld, records } from './records.ts'

/** Whoever in the office wrote or registered a document. */
function clerk(world: World, index: number) {
  const { id, realname, deptId, dept } = pick(world.of(officeStaff), index)
  return { crUser: realname, userId: id, user: { id, realname }, deptId, dept }
}

/** The office's series of documents. */
const series = 'Drux澄发'

const everyBranch = '各市委会、省直工作委员会'
/**
 * Wording in braces lists alternatives separated by spaces, so a single alternative can't contain
 * a space. The generator below passes these texts through varied().
 */
const letters: [subject: string, mainSend: string, content: string][] = [
  [
    '关于表彰{先进基层组织 优秀调研成果 社会服务先进集体 优秀组织工作者 宣传先进集体 优秀提案 信息先进单位 优秀支部案例}的决定',
    everyBranch,
    '一年来，各组织围绕中心、服务大局，涌现出一批先进典型。\n经常委会研究，决定予以表彰。\n希望受表彰者珍惜荣誉，再接再厉。',
  ],
  [
    '关于印发{年度工作要点 基层组织工作规则 调研工作计划 教育培训计划 社会服务工作方案 信息报送办法 活动经费管理办法 民主监督工作方案}的通知',
    everyBranch,
    '现将有关文件印发给你们，请结合实际认真贯彻执行。\n执行中的情况和问题，请及时报告省委会办公室。',
  ],
  [
    '关于{增补委员 成立新支部 调整支部设置 增补副主委 召开换届大会 变更支部名称 设立专门委员会 调整委员分工}的批复',
    '{望潮 青屿 松坞 锦川 云汀}市委会',
    '你会的请示收悉。\n经研究，原则同意。请按照章程和有关规定办理。',
  ],
  [
    '关于开展{基层组织换届 成员信息核对 优秀成果评选 社会服务月 会史学习 档案整理 安全检查 年度考核}工作的通知',
    everyBranch,
    '现就有关工作通知如下。\n一、提高认识，加强组织领导。\n二、严格程序，按时报送材料。\n三、严肃纪律，确保取得实效。',
  ],
  [
    '关于报送{集体提案 大会发言材料 协商议题建议 调研报告 视察建议 委员履职情况 界别活动计划}的函',
    '省政协办公厅',
    '现将有关材料随函送上，请予审阅。',
  ],
  [
    '关于成立课题调研组并赴锦川、松坞、青屿三地开展{山区海岛县公共卫生服务能力 山区海岛县教育均衡发展 农村养老服务体系 中小企业融资服务 农产品冷链物流 乡村旅游基础设施 基层法律服务供给}专题调研的通知',
    '各专门委员会',
    '调研时间为下月上旬，请通知调研组成员安排好工作，准时参加。',
  ],
]

const officialDocuments = records(46, 'document', (index, world, { crTime }) => {
  // The three texts get the same round number, which goes up once the whole list has been used:
  // with six letters, indexes 0 to 5 give 0 and 6 to 11 give 1.
  const [subject, mainSend, content] = pick(letters, index).map(text =>
    varied(text, Math.floor(index / letters.length)),
  )
  // Status 2 is what sentDocuments takes as approved, so this cycle of seven decides which records
  // can receive a number.
  const status = grantedIfOld(pick([2, 1, 2, 0, 2, 1, 3], index), crTime, world)
  return {
    ...clerk(world, index),
    subject,
    mainSend,
    content,
    category: 1,
    issuanceUnit: '省委会',
    issuanceDate: crTime.slice(0, 10),
    status,
    passedSteps: Math.floor(index / 2) % 4,
  }
})

const honoured = ['先进集体', '先进个人', '优秀成果', '优秀组织者', '突出贡献者']
const fields = ['参政议政', '社会服务', '组织建设', '思想宣传', '社情民意信息', '内部监督']

const commendations = records(24, 'commendation', (index, world, { crTime }) => {
  const honour = pick(fields, index) + pick(honoured, index)
  // The decision looks back on the year before its creation: a record created in 2024 commends
  // 2023. Subject and content must name the same honour, which is why it is built once above.
  return {
    ...clerk(world, index),
    subject: `关于表彰${Number(crTime.slice(0, 4)) - 1}年度${honour}的决定`,
    mainSend: everyBranch,
    content: `经常委会研究，决定对${honour}予以表彰。\n希望受表彰者珍惜荣誉，再接再厉。`,
    category: 2,
    issuanceUnit: '省委会',
    issuanceDate: crTime.slice(0, 10),
    status: 2,
  }
})

/** The newest first. What was approved has its place in the series of its year. */
export function sentDocuments(world: World): Row[] {
  const all = [...officialDocuments(world), ...commendations(world)]
  const approved: Row[] = []
  // Sorting works in place and puts the oldest first, so numbers rise with creation time; the
  // reverse at the end depends on that same order.
  for (const document of all.sort(byTime)) {
    if (document.status !== 2) continue
    // The number is written onto the record before it joins the approved list, because nextNumber
    // reads year and docNo from there. Two approved in 2023 get 1 and 2, and the first of 2024
    // starts again at 1.
    Object.assign(document, nextNumber(approved, String(document.issuanceDate).slice(0, 4)))
    approved.push(document)
  }
  return all.reverse()
}
/**
 * Comparing as text gives the order of time because crTime starts with the year, as the slices
 * above rely on.
 */
const byTime = (one: Row, other: Row) => String(one.crTime).localeCompare(String(other.crTime))

function nextNumber(documents: Row[], year: string) {
  // A docNo that is missing or not numeric counts as 0. The years are compared strictly, so both
  // must be text.
  const numbers = documents.filter(document => document.year === year).map(({ docNo }) => Number(docNo) || 0)
  // The 0 covers a year without documents, which then begins at 1. The highest number counts
  // rather than how many there are: after 1, 2 and 5 comes 6.
  return { source: series, year, docNo: Math.max(0, ...numbers) + 1 }
}

const arrivals: [title: string, issuanceUnit: string, docNo: string, incident: string, docFile: string | null][] = [
  [
    '关于征求{民营经济促进 养老服务 数据发展 湿地保护 职业教育 食品安全 志愿服务 河道管理}条例意见的函',
    '省人大常委会办公厅',
    '澄人大办函',
    '征求立法意见',
    '条例征求意见稿.docx',
  ],
  [
    '关于召开{民营经济 乡村振兴 科技创新 养老服务 职业教育 海洋经济 基层治理 营商环境}专题协商会的通知',
    '省政协办公厅',
    '澄政协办发',
    '参加会议',
    '会议通知.pdf',
  ],
  [
    '关于做好{安全生产 网络安全 消防安全 值班值守 食品安全 道路安全 用电安全 保密检查}工作的紧急通知',
    '省政府办公厅',
    '澄政办发明电',
    '值班与安全检查',
    '传真件.png',
  ],
  [
    '关于推荐{特约监督员 行风监督员 营商环境监督员 食品安全监督员 特约研究员 政策宣讲员 项目评审专家}人选的函',
    '省监察委员会',
    '澄监函',
    '推荐人选',
    '推荐函.pdf',
  ],
  [
    '关于报送{成员构成 社会服务 调研成果 会员企业 培训情况 志愿服务 公益捐赠 基层组织}统计数据的通知',
    '省统计局',
    '澄统函',
    '报送数据',
    '统计报表.zip',
  ],
  [
    '关于联合开展{送医下乡 科技下乡 送法下乡 文化惠民 助学帮困 农产品推介 急救培训 视力筛查}活动的邀请函',
    '云坪县人民政府',
    '云政函',
    '合作开展活动',
    null,
  ],
]

export const receivedDocuments = records(44, 'received', (index, world, { crTime }) => {
  const [name, issuanceUnit, docNo, incident, docFile] = pickMixed(arrivals, index)
  const year = crTime.slice(0, 4)
  const own = person(world, 2)
  // At indexes 6, 13, 20 and so on docNo is null. Otherwise it follows the date: a dayOfYear of
  // 100 gives Math.ceil(100 / 3), which is 34. Where the template has no docFile, null is passed
  // on and no file is made.
  return {
    ...clerk(world, index),
    title: varied(name, Math.floor(index / arrivals.length)),
    issuanceUnit,
    incident,
    year,
    docNo: index % 7 === 6 ? null : `${docNo}〔${year}〕${Math.ceil(dayOfYear(crTime) / 3)}号`,
    copies: String(1 + (index % 3)),
    secret: pick(['10601', '10601', null, '10602'], index),
    receiveDate: crTime.slice(0, 10),
    docFile: docFile && file(docFile),
    docFileId: docFile && file(docFile).id,
    attachList: index % 2 ? [] : [file('背景材料.docx'), file('现场照片.jpg'), file('名单.xlsx')],
    userList: [{ userId: person(world, 3).id, username: person(world, 3).realname }],
    deptList: [{ id: `received-${index}-dept`, deptId: own.deptId, deptName: own.organizeName, dept: own.dept }],
    status: grantedIfOld(pick([1, 2, 0, 2, 1, 2], index), crTime, world),
    passedSteps: Math.floor(index / 2) % 3,
  }
})

/** What approval adds to a document: its place in the year's series. */
export function numbered(document: Row, world: World) {
  // Nothing is written to the document here; the caller gets the fields to add. An issuance date
  // already present is kept, and today fills in only for null or undefined.
  const today = timeText(new Date()).slice(0, 10)
  return {
    ...nextNumber(world.of(sentDocuments), today.slice(0, 4)),
    issuanceDate: document.issuanceDate ?? today,
  }
}

/** The lines of a document as it is printed: its heading first. */
export function printed({
  subject,
  source,
  year,
  docNo,
  mainSend,
  content,
  issuanceUnit,
  issuanceDate,
}: Row): string[] {
  // A subject of 50 characters gives lines of 22, 22 and 6. An empty one gives no lines, hence the
  // default heading, so the first printed line is there in either case.
  const [heading = '', ...rest] = linesOf(String(subject), 22)
  const number = source ? `${source}〔${year}〕${docNo}号` : '（送审稿）'
  // The two wide spaces of the indent count towards the 34, which leaves 32 characters of text on
  // a paragraph's first line.
  const paragraphs = String(content ?? '')
    .split('\n')
    .flatMap(paragraph => linesOf(`　　${paragraph}`, 34))
  const end = [issuanceUnit ?? '省委会', issuanceDate].map(line => `${'　'.repeat(22)}${line}`)
  return [heading, ...rest, number, '', `${mainSend || '各有关单位'}：`, ...paragraphs, '', ...end]
}

/**
 * With the u flag a character outside the basic plane counts as one and is not cut in half. The
 * dot doesn't match a line break, so one would end a line and vanish. Empty text matches nothing,
 * and null becomes an empty list.
 */
const linesOf = (text: string, length: number) => text.match(new RegExp(`.{1,${length}}`, 'gu')) ?? []
