import { apiClient } from '~/http/apiClient';
import { listOf, recordOf } from '~/utils/replies';

type Id = number | string;

/** A project that a shop has set up for one customer. */
export interface ProjectOrder {
  id: number;
  order_no: string;
  /** 1 to pay, 2 done, 3 lapsed. */
  status: Id;
  shop: { name: string };
  price: Id;
  /** What is due now. */
  current_price: Id;
  /** 1 one sum, 2 instalments. */
  pay_type?: Id;
  is_pay?: unknown;
  final_pay?: unknown;
  [field: string]: unknown;
}

/** What a payment app is handed, and the number to ask about it. */
export interface ProjectPayment {
  /** The order text for Alipay, or the request for WeChat as JSON text. */
  str?: string;
  tr_no: string;
}

type ShopOrder = { id?: Id; shop_id?: Id };

const readProject = (project: unknown) => recordOf<ProjectOrder>(project, { shop: { name: '' } });

/** Orders of shared projects, for the customer who pays them and for the shop. */
export const projectOrderApi = {
  /** `pay_method`: 4 balance, 1 Alipay, 2 WeChat Pay. The balance has no answer. */
  projectToPay: (params: { order_no?: string; password?: string; pay_method?: number } = {}) =>
    apiClient.post('/o2o/project/prepare-pay', params).then(answer => recordOf<ProjectPayment>(answer, { tr_no: '' })),

  /** The number 2: paid. */
  projectOrderStatus: (params: { tr_no?: string } = {}) => apiClient.post<unknown>('/o2o/project/query-order-status', params),

  async getProjectList(params: { status?: Id; page?: number; page_size?: number; shop_id?: Id } = {}) {
    const answer = await apiClient.get('/o2oadmin/api/project-order/list', params);
    const { list, total_count } = recordOf<{ list: unknown; total_count: Id }>(answer, { list: [], total_count: 0 });
    return { list: listOf(list).map(readProject), total_count };
  },

  getProjectdetail: (params: ShopOrder = {}) => apiClient.get('/o2oadmin/api/project-order/detail', params).then(readProject),
  confirmComplete: (params: ShopOrder = {}) => apiClient.post('/o2oadmin/api/project-order/confirm-complete', params),
  projectcancel: (params: ShopOrder = {}) => apiClient.post('/o2oadmin/api/project-order/cancel', params),
  earlyFinish: (params: ShopOrder = {}) => apiClient.post('/o2oadmin/api/project-order/early-finish', params),
  /** `amount`: yuan, as typed. */
  changeFinalPayment: (params: ShopOrder & { amount?: string } = {}) =>
    apiClient.post('/o2oadmin/api/project-order/change-final-payment', params),
};
