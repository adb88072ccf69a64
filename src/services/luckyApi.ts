import { apiClient } from '~/http/apiClient';
import { isRecord } from '~/utils/checks';
import { foundOr, fromJson, listOf, recordOf, withCodes } from '~/utils/replies';
import type { GroupBuyState } from './mallOrderTypes';
import type { Amount } from './userCenterTypes';

type Id = number | string;

/** States of a period. */
export const LuckyCycleStatus = {
  waiting: 1,
  running: 2,
  revealing: 3,
  revealed: 4,
  /** Too few buyers: all get their money back. */
  invalid: 5,
} as const;

/** A lucky group-buy sells one goods in numbered periods; only some of a period's buyers get it. Times in Unix seconds. */
export interface LuckyCycle {
  id: Id;
  /** All its periods share it. */
  activity_id: Id;
  cycle_num: number;
  /** One of `LuckyCycleStatus`. */
  status: number;
  start_time: number;
  stop_time: number;
  title: string;
  description: string;
  price: Amount;
  /** The goods' specs, in words. */
  sku: string;
  goods_images: string[];
  /** HTML. */
  goods_body: string;
  /** Buyers that it needs. */
  group_num_total: number;
  /** Buyers so far. */
  total_join_num: number;
  /** How many of them get the goods. */
  buy_num: number;
  /** For each of the others. */
  reward_amount: Amount;
  /** What the user earns by sharing it. */
  share_income: Amount;
  /** 1: the user has joined. */
  is_participate: number;
  /** The user is told of its start. */
  isBooking: boolean;
  /** 1: there were periods before. */
  has_history: number;
  /** How joining by itself went. */
  auto_payment_status: number;
  newest_cycle?: NewestCycle;
}

export interface NewestCycle {
  id: Id;
  cycle_num: number;
  start_time: number;
  stop_time: number;
}

export interface LuckyUser {
  avatar: string;
  nickname: string;
}

export interface LuckyHistoryItem {
  img: string;
  cycle_num: number;
  /** Buyers, and those of them who got the goods. */
  group_num: number;
  group_num_actual: number;
  status: number;
  start_time: number;
  announced_time: number;
  cancel_time: number;
}

export interface LuckyOrderRequest {
  cycle_id: Id;
  /** Absent without an address. */
  address_id?: Id;
  /** 1: use points. */
  is_deduction: 0 | 1;
}

export interface LuckyOrderPreview {
  active_cycle_num: number;
  active_need_num: number;
  active_reward_amount: Amount;
  goods_list: { logo: string; title: string; spec?: string; price: Amount; post_fee?: Amount }[];
  total_price: Amount;
  total_post_fee: Amount;
  total_deduction: Amount;
  /** 1: points may be used. */
  can_credit: number;
}

/** How the draw stands for an order. */
export interface LuckyOrderState extends GroupBuyState {
  cycle_id?: Id;
  cycle_num?: number;
  /** Periods of the activity. */
  total_cycle?: number;
  /** The period's, of `LuckyCycleStatus`. Beside it `status` tells of the buyer: 2 lost, 3 won. */
  active_status?: number;
  /** 1: the period was full already. */
  fail_fully?: number;
  reward_amount?: Amount;
  /** 1: the user joins the next periods by itself. */
  join_switch?: number;
  /** 1: the winner may still cancel. */
  is_after_sale?: number;
  cancel_time?: number;
  /** In local life, in place of `need_num`. */
  group_num_total?: number;
}

/** Texts come as they are; records hold a text for each spec. */
const specText = (sku: unknown) =>
  typeof sku === 'string'
    ? sku
    : listOf(sku)
        .flatMap(record => (isRecord(record) ? Object.values(record) : [record]))
        .map(value => `${value}; `)
        .join('');

interface CycleReply extends LuckyCycle {
  group_num_actual: number | string;
  /** Added by the server. */
  group_num_virtual: number | string;
}

function cycleOf(answer: unknown): LuckyCycle {
  const defaults = { title: '', description: '', goods_body: '', price: 0, group_num_actual: 0, group_num_virtual: 0, buy_num: 0 };
  const cycle = withCodes(recordOf<CycleReply>(answer, defaults), [
    'status',
    'start_time',
    'stop_time',
    'group_num_total',
    'is_participate',
    'has_history',
    'auto_payment_status',
  ]);
  return {
    ...cycle,
    sku: specText(cycle.sku),
    goods_images: listOf<string>(fromJson(cycle.goods_images)),
    total_join_num: Number(cycle.group_num_actual) + Number(cycle.group_num_virtual),
    isBooking: Boolean(Number(cycle.isBooking)),
    newest_cycle: isRecord(cycle.newest_cycle) ? withCodes(cycle.newest_cycle, ['start_time', 'stop_time']) : undefined,
  };
}

const orderStateFields = [
  'cycle_num',
  'total_cycle',
  'active_status',
  'fail_fully',
  'join_switch',
  'is_after_sale',
  'time',
  'cancel_time',
] as const;

/** The group-buy of a lucky order, as the order's detail holds it. */
export const luckyStateOf = (group?: GroupBuyState): LuckyOrderState | undefined =>
  group && withCodes(group as LuckyOrderState, orderStateFields);

/** The mall's lucky group-buys. */
export const luckyApi = {
  /** `type` 2: the id of an operator's link, whose period the answer names. */
  FetchGoodsDetail: (params: { cycle_id: Id; type: number | string }) =>
    apiClient.post('/maker/lucky/detail', params).then(foundOr('活动不存在')).then(cycleOf),

  /** `type` 1: tell the user of the period's start; 2: no longer. */
  BookingAct: (params: { cycle_id: Id; type: 1 | 2 }) => apiClient.post('/maker/lucky/booking', params),

  /** Who takes part; with `is_win` 1, who got the goods. */
  async FetchUsers(params: { cycle_id: Id; page: number; page_size: number; is_win?: 1 }) {
    const answer = recordOf<{ list: LuckyUser[]; total: number }>(await apiClient.get('/maker/lucky/detail-users', params), {
      list: [],
      total: 0,
    });
    return { list: answer.list, total: Number(answer.total) };
  },

  CheckBooking: (params: object = {}) => apiClient.get('/lucky/is-booking', params),

  async FetchHistory(params: { active_id: Id; page: number; page_size: number }) {
    const defaults = { list: [], total_count: 0 };
    const answer = recordOf<{ list: LuckyHistoryItem[]; total_count: number }>(
      await apiClient.post('/maker/lucky/history', params),
      defaults,
    );
    return { list: answer.list.map(item => withCodes(item, ['status'])), total_count: Number(answer.total_count) };
  },

  FetchSharParams: (params: object = {}) => apiClient.post('/maker/share/lucky', params),

  CheckAutoJoin: (params: { order_id: Id }) => apiClient.post<{ join_switch: number }>('/maker/lucky/is-auto-join', params),

  /** `status` 1: join the next periods by itself; 2: no longer. */
  ChangeAutoJoin: (params: { order_id: Id; status: 1 | 2 }) => apiClient.post('/maker/lucky/auto-join', params),

  OrderConfirm: (params: LuckyOrderRequest) =>
    apiClient.post('/maker/lucky/order-confirm', params).then(answer =>
      withCodes(
        recordOf<LuckyOrderPreview>(answer, {
          active_cycle_num: 0,
          active_need_num: 0,
          active_reward_amount: 0,
          goods_list: [],
          total_price: 0,
          total_post_fee: 0,
          total_deduction: 0,
          can_credit: 0,
        }),
        ['can_credit'],
      ),
    ),

  /** What the order is paid by. */
  CreatOrder: (params: LuckyOrderRequest) =>
    apiClient.post<{ order_id: number; order_no: string; order_type: number }>('/maker/lucky/order-create', params),

  /** HTML. */
  GetActRules: () => apiClient.get('/maker/lucky/detail-rules').then(answer => (typeof answer === 'string' ? answer : '')),
};
