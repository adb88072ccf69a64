/** What a new account starts with. */
import { picture } from '../pictures/address';
import { dateText, now } from '../time';
import { finalPrice, goods } from './goods';
import { shops } from './shops';

const day = 86400;

const messages: [string, string][] = [
  ['订单已发货', '您购买的明前龙井绿茶已由顺丰速运揽收，预计后天送达。'],
  ['结算收益到账', '上月结算收益 86.40 元已转入钱包余额，快去看看吧。'],
  ['春茶节开始了', '全场茶饮领券立减 50 元，活动截止本周日 24 点。'],
  ['账号安全提醒', '您的账号在新设备上登录，如非本人操作请及时修改密码。'],
  ['新粉丝加入', '禾友 5521 通过您的邀请码加入了团队。'],
];

export const startMessages = () =>
  [1, 2].flatMap(type =>
    Array.from({ length: type === 1 ? 26 : 7 }, (_, index) => {
      const [title, describe] = messages[(index + type) % messages.length] as [string, string];
      return { id: type * 100 + index, type, title, describe, created_at: now() - 1800 - index * 0.7 * day, is_show: 0, unread: index < 2 };
    }),
  );

export const fanNames = ['小满', '南风', '阿茶', '橙子', '一粒米', '山谷', '晚晚', '大熊', '青禾', '糖糖', '老周', '木木'];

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
    mobile: `138****${String(5500 + index)}`,
    wechat_nickname: fanNames[(index + 3) % fanNames.length] ?? '',
    today_estimated_commission: ((index * 1.7) % 12).toFixed(2),
    month_estimated_commission: ((index * 31.3) % 260).toFixed(2),
    last_month_settle_commission: ((index * 23.9) % 310).toFixed(2),
  }));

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
  [detail: string]: string | number;
}

export const startWalletRecords = (): WalletRecord[] =>
  Array.from({ length: 24 }, (_, index) => {
    const income = index % 4 !== 3;
    return {
      follow_id: 9001 + index,
      balance_type: index % 6 === 5 ? 'task' : 'user',
      title: income ? '结算收益' : '余额支付',
      describe: income ? '订单佣金结算' : '商城订单支付',
      amount: income ? `+${(6.8 + index * 1.3).toFixed(2)}` : `-${(39.8 + index).toFixed(2)}`,
      time: dateText(now() - index * 1.6 * day),
      category_key: income ? 2 : 5,
      category: income ? '自动结算' : '余额支付',
      status: income ? '已结算' : '支付成功',
      mode: income ? '导购订单' : '余额支付',
      balance: (1288.6 - index * 9).toFixed(2),
      order_sn: `2024${String(100000 + index)}`,
    };
  });

const orderStates = ['2', '3', '4', '100'];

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
const couponCases: { ends?: number; expire_type?: number; opens?: number; level?: string; status?: number }[] = [
  {},
  { ends: 2 * day + hour },
  { ends: day },
  { expire_type: 2 },
  { expire_type: 2 },
  { opens: 1.5 * hour },
  { opens: 2 * day + 5 * hour },
  { level: '黄金会员' },
  {},
  {},
  {},
  {},
  { status: 1 },
  { status: 2, ends: -day },
];

export const startCoupons = () =>
  couponCases.map(({ ends, expire_type = 1, opens, level, status }, index) => ({
    id: 701 + index,
    name: ['全场通用券', '指定店铺券', '新人专享券'][index % 3] ?? '',
    type: (index % 3) + 1,
    money: String([5, 10, 20, 50][index % 4]),
    condition_money: [0, 99, 199, 399][index % 4] ?? 0,
    expire_type,
    end_time: Math.round(now() + (ends ?? (20 - index) * day)),
    receive_start_time: Math.round(now() + (opens ?? -5 * day)),
    receive_end_time: now() + (status ? -1 : 30) * day,
    received: index < 4 || status ? 1 : 0,
    /** Whom it is for; empty for all. */
    level: level ?? '',
    /** 0 usable, 1 used, 2 expired. */
    status: status ?? (index < 4 ? 0 : 1),
  }));

/** The first shop's coupons cover all states; a few other shops have one each. */
export const startLocalCoupons = () =>
  [0, 0, 0, 0, 1, 2, 3].map((place, index) => {
    const shop = shops[place] as (typeof shops)[number];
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

export type LocalCoupon = ReturnType<typeof startLocalCoupons>[number];
