import { startCommunity } from './data/community';
import { startCustomerOrders } from './data/customerOrders';
import { startDemandTasks } from './data/demandTasks';
import type { EntryRule } from './data/entry';
import { changedGoods } from './data/localGoods';
import { startProjects } from './data/projects';
import { startPromotionTasks } from './data/promotionTasks';
import type { ShopReview } from './data/shopPages';
import { openedShops } from './data/shops';
import { startVoucherUses } from './data/voucherUses';
import { type MerchantShop, newMerchantShop } from './merchantShop';
import { clock, now } from './time';
import { newUser, type User } from './user';

export interface Failure {
  path: string;
  status?: number;
  code?: number;
  message?: string | Record<string, string>;
  drop?: boolean;
  /** The call is carried out, only its answer is lost. */
  isDone?: boolean;
  times: number;
}

/** All rights; a few; and money without orders. */
export type MerchantRole = 'owner' | 'staff' | 'finance';

export interface MerchantSession {
  mobile: string;
  shop_id: number;
  role: MerchantRole;
}

export const testMobile = '13800000000';
const secondMobile = '13800000001';

/** A user who signs in by any way: password, text message, WeChat and one tap. */
function secondUser() {
  const user = newUser(2, secondMobile);
  const wechat = { nickname: '小禾', is_bind: true, union_id: 'wx-1' };
  return Object.assign(user, { nickname: '小禾', inviteCode: 'A1B2C3', password: 'abc123', wechat });
}

/** Buys in a shop of the test user, who handles these orders as its merchant. */
const customerMobile = '13700000009';
const customer = () => Object.assign(newUser(3, customerMobile), { nickname: '周小满', localOrders: startCustomerOrders() });

/** All that the servers remember while they run. */
export class State {
  /** Sales begin and end so many seconds after this. */
  since = now();
  users = new Map<string, User>([
    [testMobile, newUser(1, testMobile)],
    [secondMobile, secondUser()],
    [customerMobile, customer()],
  ]);
  /** Mobile number by session token. The development tokens are always valid. */
  sessions = new Map<string, string>([
    ['sandbox-token', testMobile],
    ['sandbox-token-2', secondMobile],
    ['sandbox-token-3', customerMobile],
  ]);
  merchantSessions = new Map<string, MerchantSession>([
    ['sandbox-shop-token', { mobile: testMobile, shop_id: 501, role: 'owner' }],
    ['sandbox-shop-token-2', { mobile: secondMobile, shop_id: 503, role: 'owner' }],
  ]);
  merchantShops = new Map<number, MerchantShop>();
  uploads: { type: string; bytes: Uint8Array<ArrayBuffer> }[] = [];
  /** What the app has put into the object storage, by its path. */
  stored = new Map<string, { type: string; bytes: Uint8Array<ArrayBuffer> }>();

  /** Reviews of local shops by shop, newest first; filled at the first look. */
  shopReviews = new Map<number, ShopReview[]>();
  /** What local shops looked for and somebody does now. */
  takenShopTasks = new Set<number>();
  /** Plays of the business school's contents since the start. */
  schoolPlays = new Map<number, number>();
  community = startCommunity(this.since);
  promotionTasks = startPromotionTasks();
  /** Newest first. */
  projects = startProjects(testMobile, customerMobile, '13600000006');
  /** Newest first. */
  demandTasks = startDemandTasks(this.since, testMobile, secondMobile);
  /** What shops have written off, newest first. */
  voucherUses = startVoucherUses();

  /** Through whom earnings are paid out: vezediri, alipay, qiying or salary_help. */
  payoutChannel = 'alipay';

  /** Overrides for opening a shop of the mall ("zy") or of local life ("oto"). */
  entryRules: Record<'zy' | 'oto', EntryRule> = { zy: {}, oto: {} };

  encrypt = false;
  /** What users pay in another app reaches the server. */
  paymentsArrive = true;
  failures: Failure[] = [];
  /** Laid over the answer of /config/index. */
  config: Record<string, unknown> = {};
  /** Laid over the answer of /version/check. */
  newVersion: Record<string, unknown> = {};
  /** Takes the place of the answer of /template/detail. */
  tabs: unknown[] | undefined;

  reset() {
    clock.ahead = 0;
    changedGoods.clear();
    openedShops.clear();
    Object.assign(this, new State());
  }

  userOf(token: string): User | undefined {
    return this.users.get(this.sessions.get(token) ?? '');
  }

  /** What a shop's merchant sees and changes, made at the first look. */
  merchantShop(id: number): MerchantShop {
    const shop = this.merchantShops.get(id) ?? newMerchantShop(id, this.since);
    this.merchantShops.set(id, shop);
    return shop;
  }

  addUser(mobile: string): User {
    const user = newUser(this.users.size + 1, mobile);
    this.users.set(mobile, user);
    return user;
  }

  takeFailure(path: string): Failure | undefined {
    const failure = this.failures.find(item => item.path === path && item.times > 0);
    if (failure) failure.times -= 1;
    return failure;
  }
}
