import { apiClient } from '~/http/apiClient';
import type { ApiError } from '~/http/types';
import { getProjectDetail } from '~/services/otoOrderApi';
import type { Amount } from '~/services/userCenterTypes';
import { isNil, isRecord } from '~/utils/checks';
import { recordOf, typed } from '~/utils/replies';

type Id = number | string;

export interface ProjectInstalment {
  price: Amount;
  /** 0 while unpaid. */
  payed_at: number;
}

/** A project that a shop has set up for one customer. Each path sends a part of the fields. Times are in Unix seconds. */
export interface ProjectOrder {
  id: number;
  order_no: string;
  /** 1 to pay, 2 done, 3 lapsed. */
  status: number;
  /** 1 one sum, 2 instalments. */
  pay_type: number;
  price: Amount;
  period_data: ProjectInstalment[];
  payable_time: number;
  bind_at: number;
  finish_at: number;
  cancel_at: number;

  // What the shop reads.
  user: { avatar: string; nickname: string };
  /** When the shop fixed a changed last instalment. */
  confirm_at: number;
  has_confirm_complete: boolean;

  // What the customer reads.
  shop: { name: string; shop_id: Id };
  /** Something is paid. */
  is_pay: boolean;
  /** Nothing is left to pay. */
  final_pay: boolean;
  /** Due now, and its place among the instalments. */
  current_price: Amount;
  final_num: number;
  /** The server's. */
  time: number;

  // The work itself.
  name: string;
  mobile: string;
  area: unknown;
  address: string;
  start_day: number;
  construction_days: Id;
  content: string;
  warranty_months: Id;
  warranty_start_day: number;
  warranty_end_day: number;
}

export interface ProjectShareRequest {
  name: string;
  mobile: string;
  province_id: Id;
  city_id: Id;
  district_id: Id;
  address: string;
  start_day: number;
  construction_days: string;
  content: string;
  pay_type: number;
  price: string;
  /** In order; empty for one sum. */
  period_data: string[];
  warranty_months: string;
  shop_id: Id;
}

/** What the card for the customer is made of. */
export interface SharedProject {
  id: Id;
  shop_name: string;
  shop_logo: string;
}

/** What a payment app is handed, and the number to ask about it. */
export interface ProjectPayment {
  /** The order text for Alipay, or the request for WeChat as JSON text. */
  str?: string;
  tr_no: string;
}

type ShopOrder = { id?: Id; shop_id?: Id };

export function readProject(answer: unknown): ProjectOrder {
  const project = recordOf<ProjectOrder>(answer, {
    order_no: '',
    price: '',
    period_data: [],
    user: { avatar: '', nickname: '' },
    shop: { name: '', shop_id: 0 },
    current_price: 0,
    name: '',
    mobile: '',
    address: '',
    construction_days: '',
    content: '',
    warranty_months: '',
  });
  const { is_pay, final_pay } = project;
  return {
    ...typed(project, {
      order_no: 'code',
      status: 'number',
      pay_type: 'number',
      payable_time: 'number',
      bind_at: 'number',
      finish_at: 'number',
      cancel_at: 'number',
      confirm_at: 'number',
      has_confirm_complete: 'flag',
      is_pay: 'flag',
      final_pay: 'flag',
      final_num: 'number',
      time: 'number',
      mobile: 'code',
      start_day: 'number',
      warranty_start_day: 'number',
      warranty_end_day: 'number',
    }),
    // Without an answer the customer is offered nothing that may be wrong.
    ...(isNil(is_pay) && { is_pay: true }),
    ...(isNil(final_pay) && { final_pay: true }),
    period_data: project.period_data.map(entry =>
      typed(recordOf<ProjectInstalment>(entry, { price: '', payed_at: 0 }), { payed_at: 'number' }),
    ),
  };
}

/** For a screen of its own: an order of defaults would tell wrong things. */
async function oneProject(request: Promise<unknown>) {
  const answer = await request;
  if (!isRecord(answer)) throw { message: '订单不存在' } satisfies ApiError;
  return readProject(answer);
}

/** Orders of shared projects, for the customer who pays them and for the shop. */
export const projectOrderApi = {
  /** `pay_method`: 4 balance, 1 Alipay, 2 WeChat Pay. The balance has no answer. */
  projectToPay: (params: { order_no?: string; password?: string; pay_method?: number } = {}) =>
    apiClient.post('/o2o/project/prepare-pay', params).then(answer => recordOf<ProjectPayment>(answer, { tr_no: '' })),

  /** The number 2: paid. */
  projectOrderStatus: (params: { tr_no?: string } = {}) => apiClient.post<unknown>('/o2o/project/query-order-status', params),

  /** The customer's order, and the work that it is for. */
  customerProject: (params: { order_id: Id }) => oneProject(getProjectDetail(params)),
  GetUserprojectDetail: (params: { order_id?: Id } = {}) => oneProject(apiClient.get('/o2o/project/view', params)),

  async getProjectList(params: { status?: Id; page?: number; page_size?: number; shop_id?: Id } = {}) {
    const answer = await apiClient.get('/o2oadmin/api/project-order/list', params);
    const { list, total_count } = recordOf<{ list: unknown[]; total_count: Id }>(answer, { list: [], total_count: 0 });
    return { list: list.map(readProject), total_count: Number(total_count) || 0 };
  },

  pushproject: (params: ProjectShareRequest) =>
    apiClient
      .post('/o2oadmin/api/project-order/share', params)
      .then(answer => recordOf<SharedProject>(answer, { id: '', shop_name: '', shop_logo: '' })),
  getProjectdetail: (params: ShopOrder = {}) => oneProject(apiClient.get('/o2oadmin/api/project-order/detail', params)),
  confirmComplete: (params: ShopOrder = {}) => apiClient.post('/o2oadmin/api/project-order/confirm-complete', params),
  projectcancel: (params: ShopOrder = {}) => apiClient.post('/o2oadmin/api/project-order/cancel', params),
  earlyFinish: (params: ShopOrder = {}) => apiClient.post('/o2oadmin/api/project-order/early-finish', params),
  /** `amount`: yuan, as typed. */
  changeFinalPayment: (params: ShopOrder & { amount?: string } = {}) =>
    apiClient.post('/o2oadmin/api/project-order/change-final-payment', params),
};
