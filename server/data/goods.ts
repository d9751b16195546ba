/*
 * Holds the shop's goods as short text lines and turns them into product records, banners and
 * pictures. The lines are parsed once into a flat list, and a product's place in that list becomes
 * part of its id, its code and the names of its picture files. goodsPicture goes the other way,
 * from such a name back to the place, and has the picture drawn. Inserting or moving a line
 * therefore shifts the ids and pictures of the goods after it.
 */
import { daysFrom, type Row, type World } from '../world.ts'
import { drawGoods, drawOffer } from './goodsPictures.ts'
import { file } from './records.ts'

/** By category: name; what its picture shows, in which colour and with which words on it; points; what is said of it. */
const goods: Record<string, string[]> = {
  CBTS: [
    '《会史讲堂》精装纪念版; book #a33a35 会史讲堂; 680; 布面精装，附大事年表与人物小传',
    '《水乡园林手记》图文本; book #2f7f5f 园林; 920; 一百二十幅实测图，走进十二座名园',
    '《茶经》手绘本; book #8a6d3b 茶经; 460; 逐句注释，配手绘茶器图',
    '《宋词三百首》插图珍藏本; book #35658f 宋词; 580; 大字疏朗，适合诵读',
    '《星空笔记》天文入门; book #3d3f78 星空; 750; 随书附四季星图与观测记录页',
    '《小城大医》纪实文学; book #2d6fb3 大医; 390; 三十年基层行医手记',
    '《山河有桥》摄影画册; book #5d6b78 山河桥; 2380; 八开画册，锁线装订可平摊',
  ],
  SPZQ: [
    '名家书法课 二十讲; film #7a3b3b 书法课; 1200; 从握笔到创作，随时回看',
    '电影票兑换券 双人; film #c8322b 电影票; 980; 全省合作影院通用，有效期一年',
    '古琴入门视频课; film #5d4a9c 古琴课; 1680; 十六讲配琴谱，零基础可学',
    '纪录片会员 半年卡; film #2f6f6a 纪录片; 3200; 高清无广告，手机电视都能看',
    '家庭急救视频课; film #2f9e77 急救课; 260; 急诊医生讲解，三小时学会六项技能',
  ],
  SHFW: [
    '316不锈钢保温杯 480ml; cup #2d6fb3 一路同行; 880; 保温十二小时，一键开盖',
    '全自动晴雨伞; umbrella #c8433a; 1080; 十骨加固，晴雨两用',
    '护眼台灯 三档调光; lamp #e08e2b; 4680; 无可视频闪，夜读不累眼',
    '长绒棉毛巾 三条装; towels #9cc3e6; 560; A类标准，柔软吸水',
    '轻便双肩包 20升; bag #35658f; 2680; 防泼水面料，可放15寸电脑',
    '头戴式降噪耳机; headphones #4a5568; 12800; 主动降噪，续航四十小时',
    '家政保洁服务 三小时; box #2f9e77 家政; 3600; 线上预约，专业保洁上门',
    '健康体检套餐; box #5d8fd1 体检; 21800; 三甲医院四十二项检查，家人可用',
    '智能按摩仪; box #6b5b95 按摩仪; 8600; 热敷揉捏，肩颈一次放松',
  ],
  BHSX: [
    '湖田稻香大米 5kg; sack #2f7f5f 稻香; 1180; 当季新米，真空锁鲜',
    '明前毛尖 特级 100g; tin #4d7c3a 毛尖; 5800; 高山茶园手工炒制',
    '向阳坡蜜橘 5斤装; fruit #f39a2d 蜜橘; 420; 皮薄无渣，现摘现发',
    '林场椴树蜜 500g; jar #f0b040 椴树蜜; 660; 成熟原蜜，不添加糖浆',
    '低温压榨山茶油 1L; bottle #d8a83a 山茶油; 1560; 高山茶籽，烟点高',
    '高原红苹果 8斤装; fruit #d6453d 苹果; 520; 脆甜多汁，单果八十毫米以上',
    '高山白茶 礼盒 200g; tin #7aa05a 白茶; 3980; 氨基酸含量高，鲜爽回甘',
    '陈年火腿 切片礼盒; box #a33a35 火腿; 6800; 两年窖藏，开袋即煮',
    '坚果礼盒 每日一包 30日; box #b8622f 坚果; 1980; 六种坚果果干，独立小包',
  ],
}

const entries = Object.entries(goods).flatMap(([category, lines]) =>
  lines.map(entry => {
    // The second part stays whole here and is split at its spaces when the picture is drawn, so a
    // label can't contain a space. The umbrella has none, and its label ends up empty.
    const [name = '', picture = '', points, desc = ''] = entry.split('; ')
    return { category, name, picture, points: Number(points), desc }
  }),
)

/** `goods/12-1.png` is the second view of the thirteenth. */
export function goodsPicture(name: string): string | undefined {
  // The name must come without folder and extension, since Number('1.png') is NaN. '12-1' gives
  // place 12, which is the thermos cup after seven books and five films, in view 1.
  const [place = 0, view = 0] = name.split('-').map(Number)
  const [kind = '', colour = '', label = ''] = entries[place]?.picture.split(' ') ?? []
  // For an unknown place kind is empty, and the result is then an empty string, not undefined.
  return kind && drawGoods(kind, colour, label, view)
}

/**
 * Five parts separated by spaces: kind, colour, label, title and words. None of them may contain a
 * space.
 */
const offers = ['tin #3f7d3a 毛尖 春茶上新 明前毛尖，手工炒制', 'book #a33a35 好书 读书月 出版图书低至390分']

export function offerPicture(name: string): string | undefined {
  const [kind = '', colour = '', label = '', title = '', words = ''] = offers[Number(name)]?.split(' ') ?? []
  return kind && drawOffer(kind, colour, label, title, words)
}

/** The first one has no picture of its own. */
export const banners = [{ smallPic: null }, ...offers.map((_, place) => ({ smallPic: file(`${place}.png`, 'offer') }))]

/** What the shop offers, a category's things between those of the others. */
export const products = (world: World): Row[] =>
  entries
    .map(({ category, name, points, desc }, place): Row => {
      const [thumb, ...closer] = [0, 1, 2].map(view => file(`${place}-${view}.png`, 'goods'))
      // Stepping by 11 through 30 goods reaches each remainder once, which mixes the categories
      // and keeps the times distinct. Place 1 lies 12.77 days back and place 3 only 4.21. The
      // number of goods must not become a multiple of 11.
      const crTime = daysFrom(world, -1 - 1.07 * ((place * 11) % entries.length))
      return {
        id: `product-${place + 1}`,
        crTime,
        code: `SP${String(20230 + place * 7).padStart(8, '0')}`,
        name,
        desc,
        category,
        exchangePoint: points,
        thumb,
        thumbId: thumb?.id,
        picList: [thumb, ...closer],
        content: detailsOf(name, desc, closer[1]?.filePath),
        price: points / 10,
        stock: place % 9 === 4 ? 0 : 120 - place,
        sales: place * 13,
        specList: [],
        publishStatus: true,
        publishTime: crTime,
      }
    })
    .sort((one, other) => String(other.publishTime).localeCompare(String(one.publishTime)))

const detailsOf = (name: string, desc: string, picture = '') => `<p><strong>${name}</strong></p><p>${desc}。</p>
<p><img src="/static/${picture}" alt="${name}"></p>
<table><tr><td>发货地</td><td>澄原云汀</td></tr><tr><td>发货时间</td><td>兑换后三个工作日内</td></tr>
<tr><td>配送</td><td>快递包邮，偏远地区除外</td></tr></table>
<p>积分兑换商品非质量问题不支持退换，请在签收时当面检查。</p>`
