import { alipayText } from '~/http/alipayText';
import { apiClient } from '~/http/apiClient';
import type { CallHeaders } from '~/http/types';
import { isRecord } from '~/utils/checks';
import { recordOf, typed, withCodes } from '~/utils/replies';
import type {
  AuditStep,
  EnterOrder,
  EnterPackage,
  MakerApplication,
  MakerEntry,
  OtoApplication,
  OtoAuditLog,
  OtoEntry,
  OtoPackage,
  OtoShopCenter,
  PaymentAnswer,
  PlacePayment,
} from './enterTypes';

const payment = (path: string, params: object, headers: CallHeaders = { needDecrypt: true }) => {
  const answer = apiClient.post<PaymentAnswer>(path, params, {}, headers);
  return headers.needDecrypt ? answer : answer.then(alipayText);
};

function makerEntryOf(answer: unknown): MakerEntry {
  const entry = withCodes(recordOf<MakerEntry>(answer, { admin_account: {}, examine_step: [], data: {} }), ['step', 'type']);
  return {
    ...entry,
    examine_step: entry.examine_step.filter(isRecord).map(line => withCodes(line as unknown as AuditStep, ['status'])),
    info: isRecord(entry.info) ? withCodes<MakerApplication>(entry.info, ['is_see_examine_result']) : undefined,
  };
}

function otoEntryOf(answer: unknown): OtoEntry {
  const entry = withCodes(recordOf<OtoEntry>(answer, { admin_account: {} }), ['step']);
  return { ...entry, info: isRecord(entry.info) ? withCodes<OtoApplication>(entry.info, ['certificate_type']) : undefined };
}

function auditLogOf(answer: unknown): OtoAuditLog {
  const { page, data } = recordOf<OtoAuditLog>(answer, { page: { shop_shield_status: 0 }, data: [] });
  return { page: withCodes(page, ['shop_shield_status']), data: data.filter(isRecord).map(line => typed(line, { audit_status: 'code' })) };
}

/** Whether an entry order of the user waits for its payment. */
const hasOrder = (path: string) =>
  apiClient.post(path).then(answer => withCodes(recordOf<{ order: number }>(answer, { order: 0 }), ['order']));

/** Entry of a self-run mall shop. */
export const makerEnterApi = {
  fetchMain: () => apiClient.post('/maker/shop/main').then(makerEntryOf),
  /** Answers a record without `type` when the kind isn't offered. */
  enterIndex: (params: { type?: 1 | 2 } = {}) =>
    apiClient.post('/maker/enter/index', params).then(answer => withCodes(recordOf<Partial<EnterPackage>>(answer), ['type'])),
  enterPay: (params: { goods_id?: number | string } = {}) => apiClient.post('/maker/enter/pay', params).then(recordOf<EnterOrder>),
  /** With `needDecrypt` false the answer is the order text for Alipay. */
  payPlace: (params: Partial<PlacePayment> = {}, headers?: CallHeaders) => payment('/maker/enter/place', params, headers),
  /** `order` is 1 when an entry order exists. */
  seeOrder: () => hasOrder('/maker/enter/see-order'),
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
  seeEnterOrder: () => hasOrder('/o2o/apply-order/see-order'),
  /** `pay_method`: 3 balance, 1 Alipay, 2 WeChat Pay, 0 free. */
  orderCreat: (params: { goods?: { id: number | string; goods_num: number }[]; pay_method?: number } = {}) =>
    apiClient.post<{ id: number | string }>('/o2o/apply-order/create', params),
  /** With `needDecrypt` false the answer is the order text for Alipay. */
  orderPay: (params: { id?: number | string; password?: string } = {}, headers?: CallHeaders) =>
    payment('/o2o/apply-order/pay', params, headers),
  appleInfo: () => apiClient.get('/o2o/shop/apply-info').then(otoEntryOf),
  auditData: (params: { shop_id?: number | string } = {}) => apiClient.get('/o2o/shop/audit-log', params).then(auditLogOf),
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
  fetchOtoShopData: () => apiClient.get('/o2o/shop/shop-center').then(recordOf<OtoShopCenter>),
};
