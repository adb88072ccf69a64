import { alipayText } from '~/http/alipayText';
import { apiClient } from '~/http/apiClient';
import type { CallHeaders } from '~/http/types';
import { recordOf } from '~/utils/replies';
import type { EnterOrder, EnterPackage, MakerEntry, OtoAuditLog, OtoEntry, OtoPackage, PaymentAnswer, PlacePayment } from './enterTypes';

const payment = (path: string, params: object, headers: CallHeaders = { needDecrypt: true }) => {
  const answer = apiClient.post<PaymentAnswer>(path, params, {}, headers);
  return headers.needDecrypt ? answer : answer.then(alipayText);
};

/** Entry of a self-run mall shop. */
export const makerEnterApi = {
  fetchMain: () =>
    apiClient.post('/maker/shop/main').then(answer => recordOf<MakerEntry>(answer, { admin_account: {}, examine_step: [], data: {} })),
  /** Answers a record without `type` when the kind isn't offered. */
  enterIndex: (params: { type?: 1 | 2 } = {}) => apiClient.post('/maker/enter/index', params).then(recordOf<Partial<EnterPackage>>),
  enterPay: (params: { goods_id?: number | string } = {}) => apiClient.post<EnterOrder>('/maker/enter/pay', params),
  /** With `needDecrypt` false the answer is the order text for Alipay. */
  payPlace: (params: Partial<PlacePayment> = {}, headers?: CallHeaders) => payment('/maker/enter/place', params, headers),
  /** `order` is 1 when an entry order exists. */
  seeOrder: () => apiClient.post<{ order: number }>('/maker/enter/see-order'),
  submitPer: (params = {}) => apiClient.post('/maker/shop/submit-personal', params),
  submitCom: (params = {}) => apiClient.post('/maker/shop/submit-enterprice', params),
  /** The applicant has seen the result and the first back-office password. */
  seeResult: () => apiClient.post('/maker/shop/see-examine-result'),
  /** Answers the stored picture's address. */
  uploadImage: (form: FormData) => apiClient.postfile<string>('/maker/upload/image', form),
};

/** Entry of a local-life shop. */
export const otoEnterApi = {
  fetchOtoData: () => apiClient.get<OtoPackage>('/o2o/apply-package/index'),
  fetchAgreement: () => apiClient.get('/o2o/shop/agreement').then(answer => recordOf(answer, { data: '' })),
  fetchPaymethod: () => apiClient.get<{ balance: { user_balance: number | string } }>('/o2o/apply-order/pay-method'),
  /** `order` is 1 when an entry order waits for payment. */
  seeEnterOrder: () => apiClient.post<{ order: number }>('/o2o/apply-order/see-order'),
  /** `pay_method`: 3 balance, 1 Alipay, 2 WeChat Pay, 0 free. */
  orderCreat: (params: { goods?: { id: number | string; goods_num: number }[]; pay_method?: number } = {}) =>
    apiClient.post<{ id: number | string }>('/o2o/apply-order/create', params),
  /** With `needDecrypt` false the answer is the order text for Alipay. */
  orderPay: (params: { id?: number | string; password?: string } = {}, headers?: CallHeaders) =>
    payment('/o2o/apply-order/pay', params, headers),
  appleInfo: () => apiClient.get('/o2o/shop/apply-info').then(answer => recordOf<OtoEntry>(answer, { admin_account: {} })),
  auditData: (params: { shop_id?: number | string } = {}) =>
    apiClient
      .get('/o2o/shop/audit-log', params)
      .then(answer => recordOf<OtoAuditLog>(answer, { page: { shop_shield_status: 0 }, data: [] })),
  fetchCategory: (params: { page?: number; page_size?: number } = {}) =>
    apiClient
      .get('/o2o/shop/category', params)
      .then(answer =>
        recordOf<{ data: { id: number; title: string }[]; page: { count: number } }>(answer, { data: [], page: { count: 0 } }),
      ),
  uploadData: (params = {}) => apiClient.post('/o2o/shop/add', params),
  /** Whether the user owns a local-life shop. */
  isOtoShop: () => apiClient.get<boolean>('/o2o/shop/is-shop'),
  /** `status` is 0 while onboarding is closed. */
  otoEnterOpen: () => apiClient.post<{ status: number }>('/o2o/shop/index'),
  fetchOtoShopData: () => apiClient.get<Record<string, unknown>>('/o2o/shop/shop-center'),
};
