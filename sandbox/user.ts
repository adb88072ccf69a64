import {
  type LocalCoupon,
  startCoupons,
  startFans,
  startGuideOrders,
  startLocalCoupons,
  startMessages,
  startWalletRecords,
  type WalletRecord,
} from './data/account';
import { newEntry } from './data/entry';
import { startFavorites } from './data/favorites';
import { type LocalOrder, startLocalOrders } from './data/localOrders';
import { type MallOrder, startFansMallOrders, startMallOrders } from './data/mallOrders';
import { type CreditRecord, startCreditRecords } from './data/points';
import { startTakenTasks, type TakenTask } from './data/promotionTasks';
import { picture } from './pictures/address';
import { now } from './time';

export interface Address {
  address_id: number;
  name: string;
  phone: string;
  gender: number;
  tag: string[];
  is_default: number;
  province_id: number;
  city_id: number;
  district_id: number;
  street_id: number;
  detail_address: string;
}

export interface CartItem {
  id: number;
  goods_id: number;
  /** 0: goods without specs. */
  sku_id: number;
  num: number;
}

/** Where a balance is paid out to, with what was signed with. */
export interface Payout {
  /** 1 Alipay, 2 vezediri, 3 company, 5 qiying, 6 salary help. */
  withdraw_type: number;
  /** Of the kinds 2 and 5. */
  sign_status?: number;
  fail_reason?: string;
  salary_account?: string;
  sign_name?: string;
  identity_num?: string;
  sign_mobile?: string;
  bank_name?: string;
  company_name?: string;
}

export interface LocalCartItem extends CartItem {
  shop_id: number;
}

const sampleAddresses = (mobile: string): Address[] => [
  {
    address_id: 1,
    name: '李青禾',
    phone: mobile,
    gender: 2,
    tag: ['家'],
    is_default: 1,
    province_id: 430000,
    city_id: 430100,
    district_id: 430102,
    street_id: 430102001,
    detail_address: '文艺路 88 号 3 栋 1204',
  },
  {
    address_id: 2,
    name: '李青禾',
    phone: mobile,
    gender: 2,
    tag: ['公司'],
    is_default: 0,
    province_id: 430000,
    city_id: 430100,
    district_id: 430104,
    street_id: 430104003,
    detail_address: '麓谷大道 658 号软件园 2 号楼',
  },
  // From before the house number was asked for.
  {
    address_id: 3,
    name: '李大伯',
    phone: '13900000003',
    gender: 1,
    tag: [],
    is_default: 0,
    province_id: 430000,
    city_id: 430100,
    district_id: 430102,
    street_id: 430102001,
    detail_address: '',
  },
  // Local shops don't deliver to another city.
  {
    address_id: 4,
    name: '李建国',
    phone: '13900000004',
    gender: 1,
    tag: ['父母家'],
    is_default: 0,
    province_id: 430000,
    city_id: 430200,
    district_id: 430211,
    street_id: 430211001,
    detail_address: '泰山路 16 号 2 栋 301',
  },
];

/** Three shops, and two lines that can't be bought any more: one goods is sold out, one off the shelf. */
const sampleCart = (): CartItem[] =>
  [
    [1001, 11, 1],
    [1002, 0, 2],
    [1010, 22, 1],
    [1013, 0, 3],
    [1014, 0, 1],
    [1016, 0, 1],
  ].map(([goods_id = 0, sku_id = 0, num = 0], index) => ({ id: 5001 + index, goods_id, sku_id, num }));

/**
 * Goods of two shops for each tab of the local cart. In each one line's spec is gone and one line is sold out; the line
 * of noodles had a spec while the goods still had some.
 */
const sampleLocalCart = (): LocalCartItem[] =>
  [
    [2004, 0, 1, 501],
    [2013, 20131, 1, 502],
    [2003, 0, 2, 502],
    [2009, 20091, 1, 510],
    [2014, 0, 1, 512],
    [2006, 20061, 1, 503],
    [2006, 20069, 1, 503],
    [2007, 20071, 2, 505],
    [2006, 20063, 1, 503],
  ].map(([goods_id = 0, sku_id = 0, num = 0, shop_id = 0], index) => ({ id: 6001 + index, goods_id, sku_id, num, shop_id }));

/** An account with all that its owner can change. The first one, of the development token, has a history. */
export function newUser(id: number, mobile: string) {
  const known = id === 1;
  return {
    id,
    mobile,
    nickname: known ? '测试用户' : `禾友${mobile.slice(-4)}`,
    avatar: picture.avatar(id * 2),
    sex: '1',
    /** Of the member level, in Unix seconds; 0 for never. */
    levelEnds: known ? now() + 40 * 24 * 3600 : 0,
    inviteCode: `TEST${String(id).padStart(2, '0')}`,
    /** Mobile number of the user by whose invite code this one came. */
    inviter: '',
    password: 'a123456',
    payPassword: known ? '123456' : '',
    wechat: { nickname: '', is_bind: false, union_id: '' },
    /** The Taobao account is bound. */
    hasTaobao: known,
    privacy: { mobile_superior_visible: 1, wechat_superior_visible: 1 },

    balance: { user: known ? 1288.6 : 0, task: known ? 66 : 0 } as Record<'user' | 'task', number>,
    walletRecords: known ? startWalletRecords() : ([] as WalletRecord[]),
    payouts: (known
      ? {
          task: {
            withdraw_type: 6,
            sign_name: '李青禾',
            identity_num: '430102199001011234',
            salary_account: '6222020200112233',
            bank_name: '中国工商银行',
          },
        }
      : {}) as Partial<Record<'user' | 'task', Payout>>,

    credit: known ? 520 : 0,
    creditRecords: known ? startCreditRecords() : ([] as CreditRecord[]),
    signedDays: 3,
    signedToday: false,
    collectedTasks: [] as number[],
    /** Promotion tasks, newest first. */
    takenTasks: known ? startTakenTasks() : ([] as TakenTask[]),

    messages: startMessages(),
    fans: known ? startFans() : [],
    guideOrders: known ? startGuideOrders() : [],
    favorites: known ? startFavorites(id) : ([] as Record<string, unknown>[]),
    /** Newest first. */
    mallSearchWords: [] as string[],
    cart: known ? sampleCart() : ([] as CartItem[]),
    coupons: startCoupons(),
    localCoupons: known ? startLocalCoupons() : ([] as LocalCoupon[]),
    addresses: known ? sampleAddresses(mobile) : ([] as Address[]),
    /** Newest first. All that places an order in local life puts it here. */
    localOrders: known ? startLocalOrders() : ([] as LocalOrder[]),
    /** Hot goods waited for: the orders come about when it is the user's turn. */
    queue: [] as { id: number; orders: LocalOrder[]; polls: number; isCancelled: boolean; isServed?: boolean }[],
    /** Newest first. */
    localCart: known ? sampleLocalCart() : ([] as LocalCartItem[]),
    /** Hot goods and lucky group-buys of whose start the user is told. */
    saleReminders: [] as number[],
    /** Newest first. All that places an order in the mall puts it here. */
    mallOrders: known ? startMallOrders() : ([] as MallOrder[]),
    fansMallOrders: known ? startFansMallOrders() : ([] as MallOrder[]),
    /** Periods of lucky group-buys of whose start the user is told. */
    luckyReminders: [] as number[],
    entry: newEntry(),
    /** How the user's shop publishes tasks: "2" through the platform, which takes `rate` percent. */
    demand: { isMaster: id <= 2, mode: id === 2 ? '2' : '1', rate: 6 } as { isMaster: boolean; mode: '1' | '2'; rate: number },
  };
}

export type User = ReturnType<typeof newUser>;
