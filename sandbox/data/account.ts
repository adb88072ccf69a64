/** What a new account starts with. */
import { picture } from '../pictures/address';
import { dateText, now } from '../time';
import { finalPrice, goods } from './goods';
import { shops } from './shops';

/**
 * In seconds, the unit of all sums with `now()` below.
 */
const day = 86400;

const messages: [string, string][] = [
  ['订单已发货', '您购买的明前龙井绿茶已由顺丰速运揽收，预计后天送达。'],
  ['结算收益到账', '上月结算收益 386.40 元已转入钱包余额，快去看看吧。'],
  ['春茶节开始了', '全场茶饮领券立减 50 元，活动截止本周日 24 点。'],
  ['账号安全提醒', '您的账号在新设备上登录，如非本人操作请及时修改密码。'],
  ['新粉丝加入', '禾友 5521 通过您的邀请码加入了团队。'],
];

/**
 * Type 1 gets 26 messages, more than the default 20 of `Call.page`, so a list paged that way has a
 * second page; type 2 gets 7. A higher index means an older message, by 0.7 days a step.
 */
export const startMessages = () =>
  [1, 2].flatMap(type =>
    Array.from({ length: type === 1 ? 26 : 7 }, (_, index) => {
      // Adding the type makes the two lists start differently: index 0 takes the second text for
      // type 1 and the third for type 2. The remainder keeps the place inside the list, which is
      // what makes the cast hold as long as `messages` isn't empty.
      const [title, describe] = messages[(index + type) % messages.length] as [string, string];
      // Ids run from 100 to 125 and from 200 to 206. They stay unique only while a type has at
      // most 100 messages. The two newest of each type are unread.
      return { id: type * 100 + index, type, title, describe, created_at: now() - 1800 - index * 0.7 * day, is_show: 0, unread: index < 2 };
    }),
  );

export const fanNames = ['小满', '南风', '阿茶', '橙子', '一粒米', '山谷', '晚晚', '大熊', '青禾', '糖糖', '老周', '木木'];

/**
 * Every field follows from the index, so a fan looks the same after each start except for the join
 * date. The twelve names repeat with the index added: fan 12 is 小满12. `tag` and `direct` both test
 * `index % 3` and must keep agreeing. Sums are texts with two decimals while counts are numbers;
 * at index 9 the month's estimate is 281.7 % 260, so "21.70".
 */
export const startFans = () =>
  Array.from({ length: 37 }, (_, index) => ({
    id: 2001 + index,
    nickname: (fanNames[index % fanNames.length] ?? '') + (index < fanNames.length ? '' : String(index)),
    username: `禾友${String(5500 + index)}`,
    avatar: picture.avatar(index + 2),
    levelIcon: picture.level(index % 3),
    icon: picture.level(index % 3),
    tag: index % 3 ? '二代' : '直属',
    direct: index % 3 === 0,
    created_at: now() - 3600 - index * 2.3 * day,
    direct_fans_number: (index * 7) % 19,
    order_number: (index * 5) % 23,
    // Some let their upline see the whole number.
    mobile: index % 4 ? `138****${String(5500 + index)}` : `1380000${String(5500 + index)}`,
    wechat_nickname: index % 5 === 2 ? '' : (fanNames[(index + 3) % fanNames.length] ?? ''),
    today_estimated_commission: ((index * 1.7) % 12).toFixed(2),
    month_estimated_commission: ((index * 31.3) % 260).toFixed(2),
    last_month_settle_commission: ((index * 23.9) % 310).toFixed(2),
  }));

/**
 * Taken from the function, so a field added there is known here too.
 */
export type Fan = ReturnType<typeof startFans>[number];

export interface WalletRecord {
  follow_id: number;
  balance_type: string;
  title: string;
  describe: string;
  amount: string;
  time: string;
  category_key: number;
  category: string;
  mode: string;
  balance: string;
  /**
   * Lets each kind of record carry details of its own, such as `tax_amount` or `refund_no`. The
   * named fields above must fit this type as well, so none of them can be an object or a boolean.
   */
  [detail: string]: string | number;
}

/** What a record tells of beside its sum: a sample of each kind that the app knows, and a second kind of withdrawal. */
const recordKinds: Omit<Partial<WalletRecord>, 'follow_id'>[] = [
  { category_key: 7, title: '结算收益', describe: '订单佣金结算', amount: '+18.40', status: '已结算', category: '自动结算' },
  { category_key: 8, title: '付款金额', describe: '商城订单支付', amount: '-39.80', status: '支付成功', mode: '余额支付' },
  {
    category_key: 2,
    title: '提现金额',
    describe: '提现',
    amount: '-200.00',
    category: '提现成功',
    mode: '支付宝',
    account: '138****0000',
    tax_amount: 2,
    payment_type: 1,
  },
  {
    category_key: 2,
    title: '提现金额',
    describe: '提现',
    amount: '-120.00',
    category: '提现失败',
    audit_fail_reason: '收款账户与实名信息不一致，请核对后重新提交',
    mode: '银行卡',
    account: '6222 **** 0018',
    tax_amount: 7.2,
    payment_type: 3,
  },
  { category_key: 3, title: '收益扣除', describe: '订单退款扣除', amount: '-3.20', mode: '导购订单' },
  {
    category_key: 11,
    title: '退款金额',
    describe: '订单退款',
    amount: '+68.00',
    status: '已退款',
    category: '退回余额',
    mode: '商城订单',
    refund_no: 'R20240018',
  },
  { category_key: 4, title: '付款成功', describe: '商家入驻', amount: '-365.00', status: '支付成功', mode: '余额支付' },
  { category_key: 100, title: '余额变动', describe: '平台调整', amount: '+5.00', mode: '平台发放' },
  {
    category_key: 22,
    title: '推广红包',
    describe: '推广任务结算',
    amount: '+12.50',
    status: '已结算',
    method: '自动结算',
    source: '限时推广任务',
    publish_grade: 2,
  },
  { category_key: 23, title: '金额冻结', describe: '冻结', amount: '-36.50', reason: '订单处于售后期，金额暂时冻结' },
  {
    category_key: 24,
    title: '活动扣款',
    describe: '幸运拼团',
    amount: '-9.90',
    status: '已扣除',
    mode: '余额扣除',
    active_name: '周末幸运拼团',
  },
  {
    category_key: 25,
    title: '拼团奖励',
    describe: '幸运拼团',
    amount: '+1.20',
    status: '未中奖',
    mode: '红包奖励',
    active_name: '周末幸运拼团',
  },
  { category_key: 26, title: '其他收益', describe: '活动奖励', amount: '+8.80', status: '已结算', category: '活动奖励' },
  { category_key: 27, title: '购物返现', describe: '积分返现', amount: '+6.00', status: '已返现', mode: '积分兑换', credit_num: 600 },
  { category_key: 30, title: '订单付款', describe: '余额支付', amount: '-58.00', status: '支付成功' },
  {
    balance_type: 'task',
    category_key: 29,
    title: '任务奖励',
    describe: '需求任务收入',
    amount: '+16.00',
    mode: '湘味小馆（文艺路店）',
    task_title: '到店拍摄三张菜品照片',
  },
];

/**
 * Sixteen kinds over 48 records show each kind three times, newest first and 1.6 days apart.
 */
export const startWalletRecords = (): WalletRecord[] =>
  Array.from({ length: 48 }, (_, index) => {
    // The steps of 1.6 days can leave fractions, so the moment is rounded once; `created_at` and
    // the texts made from it then agree.
    const seconds = Math.round(now() - 3600 - index * 1.6 * day);
    const time = dateText(seconds);
    // The kind is spread last so that its values replace the blanks, as 'R20240018' replaces the 0
    // of `refund_no`. Fields that a kind leaves out keep their blank, which fills the required
    // ones. `follow_id` can't be replaced, since the type of `recordKinds` omits it. The balance
    // drops by 9 with each older record (1288.60, 1279.60, ...) and isn't a running sum of the
    // amounts.
    return {
      follow_id: 9001 + index,
      balance_type: 'user',
      title: '',
      describe: '',
      amount: '',
      category_key: 0,
      category: '',
      mode: '',
      time,
      apply_time: dateText(seconds - day),
      reflect_time: time,
      finish_time: time,
      created_at: seconds,
      order_sn: `2024${String(100000 + index)}`,
      refund_no: 0,
      shop_name: shops[index % shops.length]?.name ?? '',
      balance: (1288.6 - index * 9).toFixed(2),
      ...recordKinds[index % recordKinds.length],
    };
  });

const orderStates = ['2', '3', '4', '100'];

/**
 * One order for each of the first 24 goods, fewer if there are fewer goods. The commission is 8
 * percent of the final price, taken before the price is rounded: 50 gives "4.00". The four states
 * take turns, so 24 orders show each six times.
 */
export const startGuideOrders = () =>
  goods.slice(0, 24).map((item, index) => ({
    user_type: index % 3 === 2 ? 2 : 1,
    trade_id: `19${String(87654321000 + index * 137)}`,
    item_id: String(item.id),
    title: item.title,
    pict_url: item.image,
    alipay_total_price: finalPrice(item).toFixed(2),
    share_commission: (finalPrice(item) * 0.08).toFixed(2),
    tk_create_time: now() - index * 1.2 * day,
    tk_common_status: orderStates[index % orderStates.length] ?? '2',
    order_type: index % 2 ? 'TB' : 'TM',
  }));

const hour = 3600;

/**
 * The first four are held, and end sooner and sooner. Of those to take, some open later, and one asks for a higher level.
 * The last two were used and have expired.
 */
const couponCases: { ends?: number; expire_type?: number; opens?: number; closes?: number; level?: string; status?: number }[] = [
  {},
  { ends: 2 * day + hour },
  { ends: day },
  { expire_type: 2 },
  { expire_type: 2 },
  { opens: 1.5 * hour },
  { opens: 2 * day + 5 * hour },
  { level: '金牌会员' },
  {},
  {},
  {},
  {},
  { status: 1 },
  { status: 2, ends: -day },
];

/** Only the coupon centre has these. The first opens soon, the second asks for a level, the third can be taken for some hours only. */
const centreCases: typeof couponCases = [
  { opens: hour / 2 },
  { level: '金牌会员' },
  { closes: 3 * hour },
  {},
  ...Array.from({ length: 9 }, () => ({})),
];
/**
 * Here 701 + 14 = 715. `startCoupons` numbers both lists in one run from 701, so this holds only
 * while `couponCases` comes first there and both places start from the same number.
 */
export const firstCentreCoupon = 701 + couponCases.length;

/**
 * A case names only what differs from the defaults: already open for five days, open for 30 more,
 * and ending in 20 days less one for each place. The second coupon thus has id 702, takes 10 off
 * from 99 and ends in two days and an hour by its case. Name and type share a cycle of three, sum
 * and condition one of four, so these pairs must keep their order. Used and expired coupons
 * stopped being handed out a day ago.
 */
export const startCoupons = () =>
  [...couponCases, ...centreCases].map(({ ends, expire_type = 1, opens, closes = 30 * day, level, status }, index) => ({
    id: 701 + index,
    name: ['全场通用券', '指定店铺券', '新人专享券'][index % 3] ?? '',
    type: (index % 3) + 1,
    money: String([5, 10, 20, 50][index % 4]),
    condition_money: [0, 99, 199, 399][index % 4] ?? 0,
    expire_type,
    end_time: Math.round(now() + (ends ?? (20 - index) * day)),
    receive_start_time: Math.round(now() + (opens ?? -5 * day)),
    receive_end_time: now() + (status ? -day : closes),
    received: index < 4 || status ? 1 : 0,
    /** Whom it is for; empty for all. */
    level: level ?? '',
    /** 0 usable, 1 used, 2 expired. */
    status: status ?? (index < 4 ? 0 : 1),
  }));

/** The first shop's coupons cover all states; a few other shops have one each. */
export const startLocalCoupons = () =>
  [0, 0, 0, 0, 1, 2, 3].map((place, index) => {
    // The cast relies on at least four shops; with fewer, reading `shop.id` would throw.
    const shop = shops[place] as (typeof shops)[number];
    // The fourth began 60 days ago and ran for 30, so it ended 30 days ago, in line with its
    // status 2. The others still have 25 days.
    const start = now() - (index === 3 ? 60 : 5) * day;
    return {
      coupon_id: 8001 + index,
      coupon_amount: ([5, 15, 30, 8][index % 4] ?? 5).toFixed(2),
      coupon_condition_money: ([0, 100, 200, 50][index % 4] ?? 0).toFixed(2),
      shop_id: shop.id,
      shop_name: shop.name,
      coupon_start_time: start,
      coupon_end_time: start + 30 * day,
      /** 0 usable, 1 used, 2 expired. */
      status: index === 2 ? 1 : index === 3 ? 2 : 0,
    };
  });

/**
 * Follows the fields that `startLocalCoupons` returns.
 */
export type LocalCoupon = ReturnType<typeof startLocalCoupons>[number];
