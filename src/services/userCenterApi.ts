import type { BalanceType } from '~/core/walletKind';
import { apiClient } from '~/http/apiClient';
import type {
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

const loading = { loading: true };
const fans = (params: FansQuery = {}) => apiClient.get<FansSummary>('/tbk/fans/my', params, loading);

/** The signed-in user's own data. */
export const userCenterApi = {
  getUserCenter: (showLoading?: unknown) => apiClient.get<UserInfo>('/ucenter', {}, { loading: showLoading }),
  getUserInfo: () => apiClient.post<{ wechat: UserInfo['wechat'] }>('/user/profile'),
  updateUserName: (nickname: string) => apiClient.post('/user/nickname', { nickname }),
  updateUserAvatar: (form: FormData) => apiClient.postfile<{ avatar_url: string } | null>('/user/avatar', form),
  updateSex: (params: { sex: string }) => apiClient.post('/user/sex', params),
  logout: () => apiClient.get('/auth/logout'),
  checkLogin: () => apiClient.get<boolean>('/auth/check-token'),
  unbindWechat: () => apiClient.post('/weixin/unbind'),
  smssend: (params: { category: string; mobile: string }) => apiClient.post('/sms/send', params),
  /** The server takes the password from the query. */
  setPayPassword: (params: { mobile: string; sms_code: string; pay_password: string }) => apiClient.get('/user/set-pay-password', params),
  privacy: () => apiClient.post<PrivacySwitches>('/setup/privacy'),
  privacyedit: (params: Partial<PrivacySwitches>) => apiClient.post('/setup/privacy-edit', params),

  getHelper: (params: { type: number | string }) => apiClient.get<HelpRecord[]>('/helper/index', params),
  getInvitation: () => apiClient.get<Invitation>('/invitation/poster'),

  getDirectFans: fans,
  getAllFans: fans,
  getFans: fans,
  getSearchFans: (params: Paging & { searchKey: string }) => apiClient.get<FansSummary>('/tbk/fans/search', params, loading),
  getRecommend: () => apiClient.get<FanRecord>('/tbk/fans/referrer'),
  getFansDetail: (params: { fan_user_id: number }) => apiClient.get<FanRecord>('/tbk/fans/detail', params),
  getFansFollower: (params: Paging & { fan_user_id: number }) =>
    apiClient.get<{ data: FanRecord[]; page: { count: number } }>('/tbk/fans/follower', params),

  getProfit: () => apiClient.get<ProfitSummary>('/report/basic'),
  getProfitDetail: (params: ProfitQuery) => apiClient.get<PeriodProfit>('/report/detail', params),
  getOrderList: (params: TbkOrderQuery) => apiClient.get<{ list: TbkOrder[]; page_count: number }>('/tbk/order/list', params),
  getOrderIcon: (params: object = {}) => apiClient.get<OrderCounts>('/user/order-num', params),

  getWalletData: () => apiClient.get<WalletSummary>('/ucenter/wallet'),
  getWalletDetailed: (params: Paging & { balance_type: BalanceType }) =>
    apiClient.post<{ list: WalletRecord[]; page_count: number }>('/wallet/detailed', params),
  getWalletDetails: (params: { follow_id: number | string }) => apiClient.post<WalletRecord>('/wallet/details', params),
  /** Type 1: the withdrawal data; 2: the bound Alipay account in full. */
  reflectindex: (params: { type?: 1 | 2 } = {}) => apiClient.post<Record<string, unknown>>('/reflect/index', params),
  reflectadd: (params: object) => apiClient.post('/reflect/add', params),
  reflectalipay: (params: { salary_account: string; real_name: string; mobile: string; code: string }) =>
    apiClient.post('/reflect/alipay-add', params),

  getFavoritelist: (params: object = {}) => apiClient.get('/favorite/list', params),
  favoriteDelete: (params: { type?: string; item_id: number | string }) => apiClient.post('/favorite/delete', params),
  upgrade: (params: Paging = {}) => apiClient.post<UpgradeInfo>('/personal/upgrade', params),

  rechargeIndex: () => apiClient.post<{ charge_describe: string; credit_describe: string }>('/recharge/index'),
  rechargeDetailed: (params: Paging & { type?: number | string; time?: string }) =>
    apiClient.post<{ detailed: PointsRecord[]; page_count: number }>('/recharge/detailed', params),
  rechargeContent: (params: { id?: number | string }) => apiClient.post<PointsRecordDetail>('/recharge/content', params),
  rechargeCredit: (params: { serial_number: string; password: string }) => apiClient.post('/recharge/credit', params),

  getSingOnInfo: () => apiClient.post<SignInInfo | null>('/signin/main'),
  doSignOn: () => apiClient.post<{ user_continue_days: number; reward_amount: Amount; jifen_name: string }>('/signin/receive'),
  taskList: () => apiClient.post<PointsTaskList>('/task/list'),
  doGetReward: (params: { task_id: number }) => apiClient.post('/task/receive', params),
  taskHandle: (params: TaskActionReport) => apiClient.post('/task/handle', params),
  getTask: (params: object = {}) => apiClient.post<{ list: PromoteTaskItem[]; page_count?: number }>('/o2o/task/day-task', params),

  messageCount: () => apiClient.get<{ un_read_count?: number } | null>('/tbk/notice/message-count'),
  fileGetUrl: () => apiClient.get<{ url: string }>('/config/file/get-url'),
  getRongyunToken: () => apiClient.post('/user/rong'),
  getRongGetcompany: () => apiClient.post('/rong/get-company'),
  userHasPower: (_params?: unknown) => apiClient.post('/business-college/has-power'),
  sendErrorLog: (params: object = {}) => apiClient.get('/app-error-log/add', params),
};
