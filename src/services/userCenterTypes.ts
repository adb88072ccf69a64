/** Money as the servers send it: yuan, as a number or a decimal text. */
export type Amount = number | string;

/** An entry of the personal centre, by the name of the route that it opens. */
export interface CentreMenuEntry {
  title?: string;
  icon?: string;
  location?: string;
  /** Yuan; of the wallet's entries. */
  value?: Amount;
}

export interface CentreMenuBlock {
  title?: string;
  more?: Pick<CentreMenuEntry, 'title' | 'location'>;
  subMenus: CentreMenuEntry[];
}

export interface UserInfo {
  nickname: string;
  avatar: string;
  mobile: string;
  invite_code: string;
  taobao_bind: boolean;
  /** A login password is set. */
  has_password?: boolean;
  /** A payment password is set. */
  has_pay_password: boolean;
  user: {
    userId?: number;
    id?: number;
    nickname?: string;
    name?: string;
    avatar?: string;
    mobile: string;
    /** "1" male, "2" female. */
    sex?: string;
    inviteCode?: string;
    level?: { name?: string; icon?: string };
    /** Brings the way to a higher level. */
    showUpgrade?: boolean | number | string;
    /** When the level ends, in Unix seconds; 0 for never. */
    expired_time?: number | string;
  };
  /** 2: the head of the personal centre has the picture on its left. */
  headStyle?: number | string;
  /** Badges of the user's shops in the mall and in local life. */
  settled?: { level_img?: string; o2o_level_img?: string };
  wechat: { nickname?: string; is_bind?: boolean };
  /** `title` is a slogan. */
  credit: {
    is_show: number | string;
    name?: string;
    value?: Amount;
    title?: string;
    show_credit_recharge?: boolean | number | string;
  };
  task?: { is_show: number | string };
  banner?: string[];
  myConfig: {
    fans_order_privacy_mode?: number;
    show_team_fans_income?: string;
    show_balance_module?: number | string;
    show_task_balance_module?: number | string;
  };
  business_name: { union_order_name: string; o2o_order_name: string; mall_order_name: string };
  /** The tasks that the user's shop publishes; `demand_task_mode` "2" through the platform, at a rate in percent. */
  demand_task: { is_shop: boolean; demand_task_mode?: number | string; is_master: boolean; task_pay_rate?: number | string };
  /** The page of the customer service for mall buyers. */
  alipay_zero_customer?: string;
  /** The businesses that the operator runs: the shopping guide, local life and the mall. */
  order?: CentreMenuBlock;
  o2oOrder?: CentreMenuBlock;
  mallOrder?: CentreMenuBlock;
  /** What the user's level opens: fans, income and the like. */
  agent?: CentreMenuBlock;
  /** The label of the withdrawal from the user's balance, which may be hidden, and further entries. */
  balance?: CentreMenuBlock & { showHeadWithdraw?: string };
  tool?: CentreMenuBlock;
  /** 2: the services stand four in a row. */
  menuStyle?: number | string;
}

/** Orders in each state, by business. */
export interface OrderCounts {
  maker: { pay: string; deliver: string; receive: string; evaluate: string };
  o2o: { pay: string; use: string; deliver: string; receive: string };
}

export interface WalletCell {
  title?: string;
  value?: Amount;
}

export interface WalletSummary {
  balanceAmount: Amount;
  taskBalanceAmount: Amount;
  frozenBalanceAmount?: Amount;
  walletStatic1: WalletCell;
  walletStatic2: WalletCell;
  walletStatic3: WalletCell;
}

/** What can be withdrawn to an Alipay account. */
export interface AlipaySummary {
  whole_money: Amount;
  /** Empty when none is bound. */
  payment: { salary_account?: string; name?: string };
  /** 1 when one is bound, 2 when not. */
  type: number;
  /** Percent. */
  withdrawal_fee: Amount;
  withdrawal_min_amount: Amount;
  /** Working days. */
  arrival_time: Amount;
}

export interface Paging {
  page?: number;
  page_size?: number;
}

export interface FansQuery extends Paging {
  type?: 'all' | 'direct';
  is_real?: number;
  sort?: string;
}

export interface FanRecord {
  id: number;
  nickname: string;
  username?: string;
  avatar: string;
  /** Level badge; lists and single records name it apart. */
  levelIcon?: string;
  icon?: string;
  tag?: string;
  /** Unix seconds. */
  created_at: number;
  direct_fans_number?: number;
  order_number?: number;
  mobile?: string;
  wechat_nickname?: string;
  today_estimated_commission?: Amount;
  month_estimated_commission?: Amount;
  last_month_settle_commission?: Amount;
}

export interface FansSummary {
  data: FanRecord[];
  page: { totalCount: number };
  totalFansNumber?: number;
  directFansNumber?: number;
  todayFansNumber?: number;
  yesterdayFansNumber?: number;
  secondlyFansNumber?: number;
  afterSecondlyFansNumber?: number;
}

export interface ProfitSummary {
  balance_amount: Amount;
  frozen_amount: Amount;
  prepare_income_amount: Amount;
  total_income_amount: Amount;
  total_withdraw_amount: Amount;
}

export interface ProfitQuery {
  /** 1 today, 2 yesterday, 3 this month, 4 last month. */
  date: number;
  type?: number;
}

export interface PeriodProfit {
  self: { order_number: number; pre_income_amount: Amount };
  team: { order_number: number; pre_income_amount: Amount };
  income_amount: Amount;
  share_amount: Amount;
  available_amount: Amount;
}

export interface TbkOrderQuery extends Paging {
  /** 1 own orders, 2 the fans'. */
  user_type: number;
  tk_common_status?: string;
}

/** An order on one of the shopping platforms. */
export interface TbkOrder {
  trade_id: string;
  item_id: string;
  title: string;
  /** Without its scheme. */
  pict_url: string;
  alipay_total_price: Amount;
  share_commission: Amount;
  /** Unix seconds. */
  tk_create_time: number;
  tk_common_status: string;
  order_type: string;
}

/** One change of a balance. The list sends the first five fields, the detail those of its category. */
export interface WalletRecord {
  title: string;
  amount: Amount;
  time?: string;
  describe?: string;
  follow_id?: number | string;
  category_key?: number;
  [field: string]: unknown;
}

export interface HelpRecord {
  title: string;
  cover_image: string;
  h5_link: string;
}

export interface Invitation {
  posters: string[];
  /** The server spells its title "titile". */
  wechat_share: { content: string; titile: string; image: string; url: string };
}

export interface SignInInfo {
  /** 1 while daily sign-in is on. */
  status: number;
  /** 0 while today's sign-in is open. */
  today_status: number;
  jifen_name: string;
  credit_amount: number;
  user_continue_days: number;
  rule_txt?: string;
  list: { date: string; status: number; reward_amount: number }[];
}

export interface PointsTask {
  task_id: number;
  title: string;
  describe: string;
  notice: string;
  icon: string;
  reward_amount: number;
  finish_amount: number;
  user_finish_amount: number;
  /** 0 to do, 2 reward to collect, 1 collected. */
  user_finish_status: number;
  button: string;
  tag: string;
}

export interface PointsTaskList {
  list: PointsTask[];
  unit: string;
  rule: string[];
}

/** One movement of points in the history. */
export interface PointsRecord {
  id: number | string;
  title: string;
  description: string;
  time: string;
  amount: Amount;
  /** "1" added, "2" deducted. */
  type: string;
}

export interface PointsRecordDetail {
  title: string;
  status: string;
  time: string;
  credit_amount: Amount;
  mode?: string;
  add?: Amount;
  order_id?: number | string;
  order_sn?: string;
  status_mode?: string;
  description?: string;
  category?: number | string;
}

export interface PromoteTaskItem {
  task_id: number;
  title: string;
  img: string;
  shop_name?: string;
  price: Amount;
  sales_price: Amount;
  share_commission: Amount;
  amount: Amount;
  status?: string;
  /** Unix seconds. */
  publish_end_at?: number;
  valid_num: number;
  invalid_num: number;
}

export interface UpgradeGoodsItem {
  id: number;
  title: string;
  price: Amount;
  img: string;
}

/** A membership level: each condition is a requirement beside the user's own figure. */
export interface MemberLevel {
  name: string;
  icon: string;
  agent_icon?: string;
  /** An empty list when the level has no upgrade goods. */
  goods: { goods_data: UpgradeGoodsItem[]; page_count: number } | never[];
  content?: string;
  fans_number?: Amount;
  fans_number_user?: Amount;
  team_fans_number?: Amount;
  team_fans_user?: Amount;
  pay_fee?: Amount;
  pay_fee_user?: Amount;
  shop_order_number?: Amount;
  shop_order_number_user?: Amount;
  mall_goods_enable?: string;
  mall_goods_count?: Amount;
  mall_goods_number?: Amount;
}

export interface UpgradeInfo {
  level_name: string;
  level_list: MemberLevel[];
  goods_data?: UpgradeGoodsItem[];
}

/** Something the user did that a points task may count. */
export interface TaskActionReport {
  /** 2 a share, 4 seconds of browsing. */
  category: 2 | 4;
  /** Of a share: 1 goods, 2 a shop or another page. */
  page_type: 0 | 1 | 2;
  /** 1 local life, 2 mall. */
  business_type: 1 | 2;
  num: number;
}

export interface PrivacySwitches {
  /** 1: the upline sees it. */
  mobile_superior_visible: number;
  wechat_superior_visible: number;
}
