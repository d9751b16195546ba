/*
 * Builds the function menu as a tree of rows, three levels deep, from compact strings. Each call
 * of menu walks the constant groups, cuts a section's string into entries, drops the starred ones
 * unless forOffice is set, and hands what is left to screens, which turns each entry into a row
 * with an address and an icon. All rows go through node, so they have the same basic fields. The
 * origin is used only for the help link.
 */
import type { Row } from '../world.ts'
import { iconsFor, spareIcons } from './menuIcons.ts'

/**
 * A title, and the end of the screen's address below the section's own. What is marked by * decides about others, or
 * speaks for the organisation: only the office has it.
 */
type Entries = string
/**
 * The base is joined to an entry's end with a slash, so neither carries one at the joint. Sections
 * may share a base, as several do with /zzjs, as long as their ends differ.
 */
type Section = [title: string, icon: string, base: string, entries: Entries]

/**
 * Both entries are starred, so these two screens vanish for everybody outside the office. The
 * constants below are spliced into longer strings, so they must neither begin nor end with a
 * separator.
 */
const review = '*待办 todo, *已办 done'
/**
 * Outside the office this shrinks to two screens, 信息报送 and 信息查看.
 */
const publicitySection = `*信息管理 cslist, 信息报送 list, 信息查看 look, ${review}`
const electionSection = `信息上传 scxx, *信息管理 csgl, 信息列表 list, ${review}`
const results = `成果发布 csgl, 成果列表 list, ${review}`
/**
 * The sections that use this append one more starred entry of their own, because its address
 * differs between them.
 */
const manuscripts = `*通知管理 manage, 通知列表 list, 我的报送 my, ${review}, 信息列表 sections`
const partners = `发布列表 fblb, 报送列表 bslb, *报送管理 csgl, ${review}`

/**
 * The order here is the order on screen and also makes the ids: group, section and entry positions
 * are joined, as in menu-0-0-0. Inserting or moving something therefore renumbers what follows it.
 */
const groups: Record<string, Section[]> = {
  综合办公: [
    ['通知公告', 'megaphone', '/zhbg/tzgg', `*通知管理 tzgl, 通知列表 list, ${review}`],
    [
      '公文管理',
      'official',
      '/zhbg/gwgl',
      '*发文管理 fwgl, *发文待办 fwTodo, *发文已办 fwDone, *发文列表 fwList, *处室发文 fwAuth, *模板管理 mbgl, ' +
        '*来文管理 lwgl, *来文待办 lwTodo, *来文已办 lwDone, *来文列表 lwList, *接收来文 jslw',
    ],
    [
      '会议管理',
      'meeting',
      '/zhbg/hygl',
      '我的会议 wdhy, *创建会议 cjhy, 会议请假 hyqj, *请假待办 qjTodo, *请假已办 qjDone',
    ],
    ['工作任务', 'to_do', '/zhbg/gzrw', '*工作部署 gzbs, 部署列表 gzbsList, 工作总结 gzzj, *总结列表 gzzjList'],
    [
      '员工请假',
      'qingjia',
      '/zhbg/ygqj',
      `请假申请 qjsq, ${review}, *请假记录 qjjl/ld, *处室请假 qjjl/cs, *节假日设置 jjr, *工作时间 gzsj`,
    ],
    ['用车管理', 'van', '/zhbg/pcgl', `用车申请 pcsq, ${review}, *用车列表 pclb, *处室用车 auth`],
    ['用餐管理', 'store', '/zhbg/ycgl', `用餐申请 ycsq, ${review}, *用餐列表 yclb, *处室用餐 auth`],
    ['用章管理', 'approve', '/zhbg/yzgl', `用章申请 yzsq, ${review}, *用章列表 yzlb, *处室用章 auth`],
    ['机关展示', 'panel', '/zhbg', '*成果展示 cgzs, *机关建设 jgjs'],
  ],
  参政议政: [
    ['直通车', 'transmit', '/czyz/ztc', `${manuscripts}, *报送管理 sections/csgl`],
    ['政治协商', 'speech', '/czyz/zzxs', `${manuscripts}, *报送管理 sections/csgl`],
    ['论坛研讨', 'portfolio', '/czyz/lttl', `${manuscripts}, *报送管理 tascsb/csgl`],
    ['提案素材', 'pen', '/czyz/tasc', `素材上报 tascsb, *上报管理 tascsb/csgl, 素材列表 list, ${review}`],
    [
      '社情民意',
      'survey',
      '/czyz/sqmy',
      '通知列表 tzlb, *信息列表 xxlb, 报送列表 bslb, *信息公开 xxgk, 信息报送 xxbs, *信息录入 xxlr, *统计管理 tjgl, ' +
        '*信息类别 xxlbgl, *采用单位 cydwgl, *回收站 hsz',
    ],
    ['课题管理', 'book', '/czyz/ktgl', `*通知管理 manage, 通知列表 list, 我的申请 my, ${review}`],
    ['成果管理', 'trophy', '/czyz/cggl', `成果报送 list, 成果列表 cglb, *成果管理 csgl, ${review}`],
    ['活动审核', 'calendar_check', '/czyz/hdsh', `活动申请 csgl, 活动列表 hdlb, ${review}`],
    ['活动成果', 'gain', '/czyz/cgsh', results],
    ['问卷与约稿', 'survey', '/czyz', '*问卷管理 survey, 问卷列表 survey/receive, *定向约稿 dxyg'],
    ['表彰管理', 'crown', '/czyz/bzgl', '*表彰文件 bzwj, *表彰模板 bzmb, 表彰列表 list'],
    ['民主监督', 'penoncel', '/zxmzjd', '*成果发布 cgfb'],
  ],
  组织建设: [
    ['成员管理', 'worker', '/zzjs/mygl', '*成员列表 myzc, *注册审核 myzcAuth'],
    [
      '获奖情况',
      'trophy2',
      '/zzjs',
      '*获奖管理 hjgl, *获奖列表 hjlb, *全部获奖 hjlb/list, *获奖待办 hjlb/todo, *获奖已办 hjlb/done',
    ],
    ['五星支部', 'star', '/zzjs/wxzbfc', `风采列表 list, ${review}`],
    ['经验交流', 'exchange', '/zzjs/xjjy', `经验列表 list, ${review}`],
    ['风采与经验报送', 'entry', '/zzjs', '风采报送 wxzbfc, *风采管理 wxzbfcCs, 经验报送 xjjy, *经验管理 xjjyCs'],
    [
      '费用收支',
      'wallet',
      '/zzjs/mfsz',
      '*通知管理 tzgl, 通知列表 tzlb, 收支上传 upload, *收支管理 uploadCs, *收支查看 look',
    ],
    ['省级组织换届', 'org', '/zzjs/sjzz', electionSection],
    ['市级组织换届', 'org', '/zzjs/city', electionSection],
    ['基层组织换届', 'org', '/zzjs/jczz', electionSection],
    ['教育培训', 'book', '/zzjs/jypx', electionSection],
    ['内部监督', 'penoncel', '/zzjs/nbjd', electionSection],
    ['活动审核', 'calendar_check', '/zzjs/hdsh', `活动申请 csgl, 活动列表 list, ${review}`],
    ['活动成果', 'gain', '/zzjs/cgsh', results],
  ],
  思想宣传: [
    ['理论学习', 'book', '/sxxc/llxx', publicitySection],
    ['主题教育', 'speech', '/sxxc/ztjy', publicitySection],
    ['放歌Umbrith', 'play', '/sxxc/fgzy', publicitySection],
    ['墨韵Umbrith', 'pen', '/sxxc/myzy', publicitySection],
    ['话剧《Velmora》', 'camera', '/sxxc/hvqtz', publicitySection],
    ['理论研究', 'folder', '/sxxc/llyj', publicitySection],
    ['发布展示', 'fabu', '/sxxc/fbzs', publicitySection],
    ['Drux讯', 'megaphone2', '/sxxc/mx', '*Drux讯管理 cslist'],
    ['Drux员风采', 'my', '/sxxc/myfc', `风采报送 list, *风采管理 csgl, 风采查看 look, ${review}`],
    [
      'Drux员之家',
      'home',
      '/sxxc/myzj',
      `我的创建 list, 全部列表 list/all, ${review}, 成果上传 cgsc, 成果列表 cglb, *成果管理 cglb/csgl, *成果待办 cgTodo, *成果已办 cgDone`,
    ],
    [
      '传统教育基地',
      'archive',
      '/sxxc/ctjy',
      `基地列表 list, ${review}, 成果上传 cgsc, 成果列表 cglb, *成果管理 cglb/csgl, *成果待办 cgTodo, *成果已办 cgDone`,
    ],
    ['活动审核', 'calendar_check', '/sxxc/hdsh', `活动申请 csgl, 活动列表 list, ${review}`],
    ['活动成果', 'gain', '/sxxc/cgsh', results],
  ],
  社会服务: [
    ['活动申请', 'casket', '/shfw', '活动申请 hdsq, *申请管理 hdsq/csgl, 成果发布 cgfb, *成果管理 cgfb/csgl'],
    ['活动审核', 'calendar_check', '/shfw/hdsh', `活动列表 list, ${review}`],
    ['活动成果', 'gain', '/shfw/cgsh', `成果列表 list, ${review}`],
  ],
  党Drux合作: [
    ['参政议政基地', 'shake', '/wuvo/czyz', partners],
    ['传统教育基地', 'archive', '/wuvo/ctjyjd', partners],
    ['助力乡村振兴', 'succour', '/wuvo/xczx', partners],
    ['党Drux合作展览馆', 'panel', '/wuvo/zlg', partners],
    ['项目审批', 'approve', '/wuvo/xmsp', `项目列表 xmlb, 项目报送 bslb, ${review}`],
  ],
  专门委员会: [
    [
      '通知与工作',
      'bell',
      '/zmgzwyh',
      '*发送通知 notice/send, 接收通知 notice/receive, *工作部署 work/assignment, 工作总结 work/sum',
    ],
    [
      '活动与成果',
      'gain',
      '/zmgzwyh',
      '活动申请 activity, 成果发布 show, *成果待办 show/todo, *成果已办 show/done, 活动查看 show/inbox',
    ],
    [
      '企业家联谊会',
      'company',
      '/zmgzwyh',
      '*企业家注册 qyj, *黑名单 qyjhmd, *创建活动 hddk/create, 活动打卡 hddk, 积分排名 integral',
    ],
    ['信息发布', 'fabu', '/zmgzwyh/xxfbgl', `信息管理 issue, 接收信息 accept, ${review}, *全部信息 succ`],
    ['问卷管理', 'survey', '/zmgzwyh/dygl', '*问卷管理 wjgl, 接收列表 jslb'],
  ],
  综合考评: [
    ['考评通知', 'bell', '/zhkp', '*考评通知 kptz, 通知列表 kptzlb'],
    ['考核办法', 'masterplate', '/zhkp', '*办法管理 khbfgl, 办法列表 khbflb, *考核模板 khmb'],
    ['考核制度', 'folder_o', '/zhkp', '*考核制度 khzd, *制度待办 khzd/todo, *制度已办 khzd/done'],
    ['指标设置', 'bar_chart', '/zhkp', '*指标设置 zbsz, *指标待办 zbsz/todo, *指标已办 zbzs/done'],
  ],
  积分商城: [
    [
      '积分管理',
      'gold',
      '/jfsc',
      '积分排名 jfpm, 积分明细 jfszmx, *礼品管理 lpgl, *兑换订单 dhdd, *订单评价 ddpj, 积分规则 jfgz',
    ],
  ],
}

/**
 * The defaults describe a mere container: no address, no icon, not an app. Since more is spread
 * last, it overrides them, which is how groups and sections get their subs and screens their
 * address.
 */
const node = (id: string, title: string | null, more: Record<string, unknown> = {}): Row => ({
  id,
  title,
  code: title,
  app: false,
  appIcon: null,
  appUrl: null,
  url: null,
  subs: [],
  ...more,
})

/** The function menu: groups, sections, screens. The first entry belongs to the office's computers and isn't shown. */
export const menu = (origin: string, forOffice: boolean): Row[] => [
  node('home', '首页', { app: true, appUrl: '/index' }),
  ...Object.entries(groups).map(([title, sections], group) =>
    node(`menu-${group}`, title, {
      subs: sections.flatMap(([name, icon, base, entries], place) => {
        // The place is counted before anything is filtered, so a section has the same id for both
        // audiences. Screens are numbered after filtering: 通知列表 is menu-0-0-1 for the office and
        // menu-0-0-0 for the others.
        const id = `menu-${group}-${place}`
        // The separator is a comma with one space. Without that space two entries would stay glued
        // together and be kept or dropped as one.
        const granted = entries.split(', ').filter(entry => forOffice || !entry.startsWith('*'))
        // An empty array makes flatMap leave the section out. 机关展示 has only starred entries, so it
        // disappears outside the office instead of opening onto nothing.
        return granted.length > 0 ? [node(id, name, { subs: screens(id, icon, base, granted) })] : []
      }),
    }),
  ),
  node('help', '使用帮助', { app: true, url: `${origin}/admin/help` }),
]

/** A section's first function has the section's icon, each other one an icon for what it does. */
function screens(id: string, sectionIcon: string, base: string, entries: Entries[]): Row[] {
  // Starts empty for each section, so an icon is kept from repeating within a section but may
  // return in another.
  const shown = new Set<string>()
  return entries.map((entry, index) => {
    // The star has done its work in the filter and must not reach the title. Neither title nor end
    // may contain a space, as a third piece would be lost.
    const [title = '', end] = entry.replace('*', '').split(' ')
    // Candidates in order of preference. Index 0 is the first entry that was granted, so whoever
    // can't see a starred first entry finds the section's icon on the next one.
    const fitting = [...(index ? [] : [sectionIcon]), ...iconsFor(title), ...spareIcons]
    // When all candidates are taken, the section's icon is used again, so a screen is never
    // without one.
    const appIcon = fitting.find(icon => !shown.has(icon)) ?? sectionIcon
    shown.add(appIcon)
    // An end may have several steps: base /zhbg/ygqj with end qjjl/ld gives /zhbg/ygqj/qjjl/ld.
    return node(`${id}-${index}`, title, { app: true, appIcon, appUrl: `${base}/${end}` })
  })
}
