/** What the office asks about, and what members then write of. */
const matters: Record<string, string[]> = {
  数字经济: [
    '支持中小企业数字化转型',
    '规范公共数据授权运营',
    '保障平台从业人员权益',
    '补齐县域数字基础设施短板',
    '方便老年人线上办事',
    '治理网络消费纠纷',
    '培养数字技能人才',
  ],
  乡村振兴: [
    '完善农产品冷链物流',
    '引导山区民宿规范发展',
    '支持返乡青年创业',
    '推进农村生活污水治理',
    '稳定乡村医生队伍',
    '盘活闲置农房',
    '保护传统村落',
  ],
  生物医药产业: [
    '加快创新药临床试验',
    '推动中药材标准化种植',
    '优化医疗器械注册服务',
    '加强疫苗冷链监管',
    '培养药学研发人才',
    '共享大型科研仪器',
    '鼓励医院与药企联合攻关',
  ],
  基层治理: [
    '整治河道垃圾回流',
    '完善社区居家养老服务',
    '规范校外托管机构',
    '提升老旧小区消防安全水平',
    '加强网格员队伍建设',
    '增设医院周边停车位',
    '优化夜间公交线路',
  ],
  共同富裕: [
    '壮大山区县特色产业',
    '增加普惠托育服务',
    '加强县域医共体建设',
    '促进城乡教育均衡',
    '完善低收入家庭帮扶机制',
    '发展普惠型商业保险',
    '推广适老化改造',
  ],
  海洋经济: [
    '加强海岛医疗应急转运能力',
    '完善远洋渔业补给服务',
    '发展海上风电运维产业',
    '治理近海养殖污染',
    '规范滨海旅游安全管理',
    '培养海洋工程人才',
    '保护滨海湿地',
  ],
  青年就业: [
    '提高高校毕业生见习质量',
    '推进职业教育产教融合',
    '完善灵活就业人员社会保险',
    '缓解青年住房压力',
    '整治虚假招聘',
    '支持青年参加技能竞赛',
    '加强校园就业指导',
  ],
}

/**
 * The order of the keys counts: mattersFrom goes through the topics in it, and topicOf takes the
 * first that fits.
 */
export const topics = Object.keys(matters)

/** Everything that is written of, one topic after another, so many places further on. */
export function mattersFrom(start: number): string[] {
  // The first topic's list sets the number of rounds. Each round takes one matter from every
  // topic, so the eighth entry is the first topic's second matter. Shorter lists would leave empty
  // texts and longer ones lose their end.
  const mixed = (matters[topics[0] ?? ''] ?? []).flatMap((_, round) =>
    topics.map(topic => matters[topic]?.[round] ?? ''),
  )
  // What is skipped moves to the end: 10 starts with the eleventh matter and ends with the tenth.
  return [...mixed.slice(start), ...mixed.slice(0, start)]
}

/**
 * Undefined unless the title contains a matter word for word.
 */
export const topicOf = (title: string) => topics.find(topic => matters[topic]?.some(matter => title.includes(matter)))
