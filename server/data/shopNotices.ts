/*
 * Makes 23 shop notices out of five texts; records adds what every row begins with.
 */
import { pick, type World } from '../world.ts'
import { records } from './records.ts'

const notices = [
  ['春茶上新：明前毛尖限量兑换', '今年的明前毛尖已经到仓，每位成员限兑两份，兑完即止。'],
  [
    '关于调整部分商品兑换分值的公告',
    '因采购价格变化，自下月一日起，粮油类商品的兑换分值将作小幅调整，已提交的订单不受影响。',
  ],
  ['节假日期间发货安排', '放假期间暂停发货，节后第一个工作日起按下单顺序依次寄出，敬请谅解。'],
  ['读书月活动：出版图书低至三百九十分', '读书月期间，出版图书专区多款图书下调兑换分值，欢迎选购。'],
  ['关于核对收货地址的提醒', '近期有少量包裹因地址不详被退回，请在“我的账户—地址管理”中核对收件信息。'],
]

/** Their publisher is the office, whoever wrote them. */
export const shopNotices = (world: World) =>
  records(23, 'shopNotice', (index, _world, { crTime }) => {
    const [title = '', told = ''] = pick(notices, index)
    // From the sixth notice on the title carries an issue number: index 12 gives round 2, shown as
    // 第3期.
    const round = Math.floor(index / notices.length)
    // There is no publishStatus here, so dated keeps this publishTime and uses it as upTime too.
    return {
      title: round ? `${title}（第${round + 1}期）` : title,
      publishTime: crTime,
      content: `<p>各位成员：</p><p>${told}</p><p>如有疑问，请联系积分商城客服，服务时间为工作日九点至十七点。</p>`,
      dept: { deptName: '办公室' },
    }
  })(world)
