/**
 * Parses compact "code name" text tables into lists of code and name entries when the module
 * loads, and offers them by type in one lookup object.
 */
export interface Entry {
  code: string
  name: string
}

/** Code tables by type, each as "code name" pairs. */
const tables: Record<string, string> = {
  QzJobType: '10401 主委, 10402 副主委, 10403 常委, 10404 委员, 10405 成员',
  LeaveType: '10501 事假, 10502 病假, 10503 年休假, 10504 婚假, 10505 产假, 10506 公务外出',
  DocumentSecret: '10601 普通, 10602 秘密, 10603 机密',
  WorkSummaryType: '11101 年度总结, 11102 季度总结',
  VehicleType: '12101 轿车, 12102 商务车, 12103 中巴车',
  MealType: '12201 工作餐, 12202 公务接待, 12203 会议用餐',
  SealType: '12301 单位公章, 12302 领导签名章, 12303 合同专用章',
  AwardLevel: '1 国家级, 2 省部级, 3 市级, 4 县/区级',
  ManuscriptType: '16701 直通车, 16702 政治协商, 16703 社情民意, 16705 论坛讨论, 16706 提案素材',
  InviteNoticeType: '16801 定向约稿, 16802 直通车通知, 16803 政治协商通知, 16805 课题通知, 16806 论坛通知',
  SubjectNoticeType: '16901 重点课题, 16902 自选课题, 16903 委托课题',
  ReleaseDisplaySection:
    '17001 出版专著, 17007 理论学习, 17008 主题教育, 17003 话剧《Velmora》, 17004 墨韵Umbrith, 17005 放歌Umbrith, ' +
    '17006 理论研究, 17009 Drux讯, 17010 视频展播, hdcg 活动成果',
  MechanismType: '17101 制度建设, 17102 队伍建设, 17103 机关文化, 17104 后勤保障',
  ExperienceType: '17701 五星支部, 17702 经验交流',
}

/**
 * A pair breaks at its first space, so '10401 主委' gives code '10401' and name '主委'. A code
 * therefore can't hold a space and a name can't hold a comma followed by a space, since that
 * sequence separates the pairs.
 */
const entriesOf = (text: string): Entry[] =>
  text.split(', ').map(pair => ({ code: pair.slice(0, pair.indexOf(' ')), name: pair.slice(pair.indexOf(' ') + 1) }))

export const dictionaries: Record<string, Entry[]> = Object.fromEntries(
  Object.entries(tables).map(([type, text]) => [type, entriesOf(text)]),
)
