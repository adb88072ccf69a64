/*
 * Gathers the requests about the signed-in user: profile, fans, income, orders, wallet, points and
 * tasks. A method typically sends one request through `apiClient` and shapes the answer with
 * `recordOf`, `listOf` or a helper from the top of the module, so that screens can read nested
 * fields without checking each step. Methods without such a step pass on what the client gives.
 * The module holds no changing state, but its default objects are shared between calls and must be
 * left unaltered.
 */
import type { BalanceType } from '~/core/walletKind';
import { apiClient } from '~/http/apiClient';
import { isRecord } from '~/utils/checks';
import { listOf, recordOf } from '~/utils/replies';
import type {
  AlipaySummary,
  Amount,
  FanRecord,
  FansQuery,
  FansSummary,
  HelpRecord,
  Invitation,
  OrderCounts,
  Paging,
  PeriodProfit,
  PointsRecord,
  PointsRecordDetail,
  PointsTaskList,
  PrivacySwitches,
  ProfitQuery,
  ProfitSummary,
  PromoteTaskItem,
  SignInInfo,
  TaskActionReport,
  TbkOrder,
  TbkOrderQuery,
  UpgradeInfo,
  UserInfo,
  WalletRecord,
  WalletSummary,
} from './userCenterTypes';

/** The record of somebody who isn't signed in, and what stands in an incomplete one. */
export const noUser: UserInfo = {
  nickname: '',
  avatar: '',
  mobile: '',
  invite_code: '',
  taobao_bind: false,
  wechat: {},
  user: { mobile: '' },
  credit: { is_show: '' },
  myConfig: {},
  business_name: { union_order_name: '', o2o_order_name: '', mall_order_name: '' },
  demand_task: { is_shop: false, is_master: false },
  has_pay_password: false,
};

/**
 * The counts are text, and '0' is truthy, so a test for waiting orders has to convert or compare
 * them.
 */
export const noOrders: OrderCounts = {
  maker: { pay: '0', deliver: '0', receive: '0', evaluate: '0' },
  o2o: { pay: '0', use: '0', deliver: '0', receive: '0' },
};

/**
 * The three cells are empty objects, not left out, so reading `walletStatic1.title` gives
 * undefined instead of throwing.
 */
export const emptyWallet: WalletSummary = {
  taskBalanceAmount: 0,
  balanceAmount: 0,
  walletStatic1: {},
  walletStatic2: {},
  walletStatic3: {},
};

/**
 * The literal names let `user[name]` be typed as a menu block. A new block in `UserInfo` has to be
 * added here too, or its menus reach the screens unshaped.
 */
const blocks = ['order', 'o2oOrder', 'mallOrder', 'agent', 'balance', 'tool'] as const;

/** A block that the user doesn't have comes as an empty list, or not at all. */
function userOf(answer: unknown) {
  const user = recordOf<UserInfo>(answer, noUser);
  for (const name of blocks) {
    // Deleting the key, rather than setting an empty block, lets readers take its presence as a
    // sign that the user has the block. A block that stays is copied with its `subMenus` rebuilt.
    if (!isRecord(user[name])) delete user[name];
    else user[name] = { ...user[name], subMenus: listOf(user[name].subMenus).map(entry => recordOf(entry)) };
  }
  return user;
}

/** Numbers are no names, and a mobile number may come as one. */
function fanOf(answer: unknown): FanRecord {
  // Defaults go in before the conversion below, because `String(undefined)` would show the word
  // "undefined" as a name. A nickname sent as 12345 becomes "12345".
  const fan = recordOf<FanRecord>(answer, { nickname: '', avatar: '', mobile: '', tag: '' });
  const { nickname, avatar, mobile, tag } = fan;
  return { ...fan, nickname: String(nickname), avatar: String(avatar), mobile: String(mobile), tag: String(tag) };
}

function fansOf(answer: unknown) {
  const summary = recordOf<FansSummary>(answer, { data: [], page: { totalCount: 0 } });
  return { ...summary, data: summary.data.map(fanOf) };
}
/**
 * Serves `getDirectFans`, `getAllFans` and `getFans` alike, so which fans come back depends on the
 * `type` that the caller passes, not on the method chosen.
 */
const fans = (params: FansQuery = {}) => apiClient.get('/tbk/fans/my', params).then(fansOf);
/**
 * `self` and `team` both default to this one object, so a change made to one in place could show
 * in the other.
 */
const noIncome = { order_number: 0, pre_income_amount: 0 };

/**
 * `Row` is only a claim: the rows themselves are not checked here. A caller that needs defaults in
 * them has to map the list, as `getOrderList` does.
 */
const pageOf = <Row>(answer: unknown) => recordOf<{ list: Row[]; page_count: number }>(answer, { list: [], page_count: 0 });

/**
 * Leaves out `item_id`, `tk_create_time`, `tk_common_status` and `order_type`, which therefore
 * have no fallback although `TbkOrder` requires them.
 */
const emptyOrder: Partial<TbkOrder> = { trade_id: '', title: '', pict_url: '', alipay_total_price: 0, share_commission: 0 };

interface FollowerPage {
  data: FanRecord[];
  page: { count: number };
}

interface PointsPage {
  detailed: PointsRecord[];
  page_count: number;
}

/** The signed-in user's own data. */
export const userCenterApi = {
  // The empty object holds the place of the query; `showLoading` travels in the options instead.
  getUserCenter: (showLoading?: unknown) => apiClient.get('/ucenter', {}, { loading: showLoading }).then(userOf),
  getUserInfo: () => apiClient.post('/user/profile').then(answer => recordOf<Pick<UserInfo, 'wechat'>>(answer, { wechat: {} })),
  updateUserName: (nickname: string) => apiClient.post('/user/nickname', { nickname }),
  // The answer may be null, so check it before reading `avatar_url`.
  updateUserAvatar: (form: FormData) => apiClient.postfile<{ avatar_url: string } | null>('/user/avatar', form),
  updateSex: (params: { sex: string }) => apiClient.post('/user/sex', params),
  logout: () => apiClient.get('/auth/logout'),
  checkLogin: () => apiClient.get<boolean>('/auth/check-token'),
  unbindWechat: () => apiClient.post('/weixin/unbind'),
  smssend: (params: { category: string; mobile: string }) => apiClient.post('/sms/send', params),
  /** The server takes the password from the query. */
  setPayPassword: (params: { mobile: string; sms_code: string; pay_password: string }) => apiClient.get('/user/set-pay-password', params),
  privacy: () => apiClient.post('/setup/privacy').then(recordOf<PrivacySwitches>),
  privacyedit: (params: Partial<PrivacySwitches>) => apiClient.post('/setup/privacy-edit', params),

  getHelper: (params: { type: number | string }) => apiClient.get('/helper/index', params).then(listOf<HelpRecord>),
  getInvitation: () =>
    apiClient
      .get('/invitation/poster')
      .then(answer => recordOf<Invitation>(answer, { posters: [], wechat_share: { content: '', titile: '', image: '', url: '' } })),

  getDirectFans: fans,
  getAllFans: fans,
  getFans: fans,
  getSearchFans: (params: Paging & { searchKey: string }) => apiClient.get('/tbk/fans/search', params).then(fansOf),
  getRecommend: () => apiClient.get('/tbk/fans/referrer').then(fanOf),
  getFansDetail: (params: { fan_user_id: number | string }) => apiClient.get('/tbk/fans/detail', params).then(fanOf),
  // This address counts under `page.count`, where the other fan lists use `page.totalCount`, so
  // `fansOf` doesn't fit and only `fanOf` is shared.
  async getFansFollower(params: Paging & { fan_user_id: number | string }) {
    const followers = recordOf<FollowerPage>(await apiClient.get('/tbk/fans/follower', params), { data: [], page: { count: 0 } });
    return { ...followers, data: followers.data.map(fanOf) };
  },

  // No defaults are given, unlike in `getProfitDetail`, so an amount that isn't sent has no
  // fallback.
  getProfit: () => apiClient.get('/report/basic').then(recordOf<ProfitSummary>),
  getProfitDetail: (params: ProfitQuery) =>
    apiClient.get('/report/detail', params).then(answer => recordOf<PeriodProfit>(answer, { self: noIncome, team: noIncome })),
  async getOrderList(params: TbkOrderQuery) {
    // Without a type argument the rows are `unknown`, which makes the next line shape each order.
    const page = pageOf(await apiClient.get('/tbk/order/list', params));
    return { ...page, list: page.list.map(order => recordOf<TbkOrder>(order, emptyOrder)) };
  },
  getOrderIcon: (params: object = {}) => apiClient.get('/user/order-num', params).then(answer => recordOf<OrderCounts>(answer, noOrders)),

  getWalletData: () => apiClient.get('/ucenter/wallet').then(answer => recordOf<WalletSummary>(answer, emptyWallet)),
  getWalletDetailed: (params: Paging & { balance_type: BalanceType }) =>
    apiClient.post('/wallet/detailed', params).then(pageOf<WalletRecord>),
  getWalletDetails: (params: { follow_id: number | string }) => apiClient.post('/wallet/details', params).then(recordOf<WalletRecord>),
  // Shares its address with `reflectAccount`, which sends type 2 and reads the account itself as
  // the answer. Here the account sits under `payment`, whose empty default allows reading
  // `payment.salary_account` when none came.
  reflectindex: (params: { type?: 1 } = {}) =>
    apiClient.post('/reflect/index', params).then(answer => recordOf<Partial<AlipaySummary>>(answer, { payment: {} })),
  /** The bound Alipay account; empty when there is none. */
  reflectAccount: () => apiClient.post('/reflect/index', { type: 2 }).then(recordOf<AlipaySummary['payment']>),
  reflectadd: (params: object) => apiClient.post('/reflect/add', params),
  reflectalipay: (params: { salary_account: string; real_name: string; mobile: string; code: string }) =>
    apiClient.post('/reflect/alipay-add', params),

  getFavoritelist: (params: object = {}) => apiClient.get('/favorite/list', params),
  /** Answers a record that tells by id what was removed. */
  favoriteDelete: (params: { type?: string; item_id: number | string }) =>
    apiClient.post('/favorite/delete', params).then(recordOf<Record<string, unknown>>),
  upgrade: (params: Paging = {}) =>
    apiClient.post('/personal/upgrade', params).then(answer => recordOf<UpgradeInfo>(answer, { level_name: '', level_list: [] })),

  rechargeIndex: () => apiClient.post('/recharge/index').then(recordOf<{ charge_describe: string; credit_describe: string }>),
  rechargeDetailed: (params: Paging & { type?: number | string; time?: string }) =>
    apiClient.post('/recharge/detailed', params).then(answer => recordOf<PointsPage>(answer, { detailed: [], page_count: 0 })),
  rechargeContent: (params: { id?: number | string }) => apiClient.post('/recharge/content', params).then(recordOf<PointsRecordDetail>),
  rechargeCredit: (params: { serial_number: string; password: string }) => apiClient.post('/recharge/credit', params),

  // Only `list` has a default. A missing `today_status` is undefined, which is not the 0 of an
  // open sign-in, so compare strictly.
  getSingOnInfo: () => apiClient.post('/signin/main').then(answer => recordOf<Partial<SignInInfo>>(answer, { list: [] })),
  doSignOn: () => apiClient.post<{ user_continue_days: number; reward_amount: Amount; jifen_name: string }>('/signin/receive'),
  taskList: () => apiClient.post('/task/list').then(answer => recordOf<PointsTaskList>(answer, { list: [], unit: '', rule: [] })),
  doGetReward: (params: { task_id: number }) => apiClient.post('/task/receive', params),
  // `sucaiAPI.takeTask` takes this function when its module loads, so replacing the method here
  // later, as a spy does, leaves that one unchanged.
  taskHandle: (params: TaskActionReport) => apiClient.post('/task/handle', params),
  getTask: (params: object = {}) => apiClient.post('/o2o/task/day-task', params).then(pageOf<PromoteTaskItem>),

  // Zero stands in for a missing count, so callers can use it as a number without a check of their
  // own.
  messageCount: () => apiClient.get('/tbk/notice/message-count').then(answer => recordOf(answer, { un_read_count: 0 })),
  fileGetUrl: () => apiClient.get<{ url: string }>('/config/file/get-url'),
  getRongyunToken: () => apiClient.post('/user/rong'),
  getRongGetcompany: () => apiClient.post('/rong/get-company'),
  userHasPower: (_params?: unknown) => apiClient.post('/business-college/has-power'),
  sendErrorLog: (params: object = {}) => apiClient.get('/app-error-log/add', params),
};
