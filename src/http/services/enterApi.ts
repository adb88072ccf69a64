import { alipayText } from '../alipayText';
import { apiClient } from '../apiClient';
import type { CallHeaders } from '../types';

/** One entry package, as the self-run shop's server sends it and as the store builds it for local life. */
export interface EnterPackage {
  /** 1 enterprise, 2 personal; only for self-run shops. */
  type?: number;
  title?: string;
  goods_id: number | string;
  /** In yuan. */
  price: number | string;
  origin_price: number | string;
  /** Picture addresses joined by ",". */
  images: string;
  primary_image?: string;
  /** HTML. */
  content: string;
  description: string;
  synopsis: string;
  /** HTML. */
  agreement: string;
}

export interface EnterOrder {
  goods?: { price: number | string; origin_price?: number | string; images?: string; description?: string; [field: string]: unknown };
  /** The user's balance in yuan. */
  balance?: number | string;
}

/** One line of the audit log. */
export interface AuditStep {
  /** 1 passed, 2 rejected, 3 waiting. */
  status: number;
  /** hh:mm:ss */
  time: string;
  /** yyyy-MM-dd */
  date: string;
  title: string;
  fail_msg: string;
}

export interface AdminAccount {
  url?: string;
  account?: string;
  pwd?: string;
}

/** The saved application of a self-run shop. */
export interface MakerApplication {
  is_see_examine_result?: number;
  company_name?: string;
  credit_code?: string;
  business_license?: string;
  contact_name?: string;
  id_card?: string;
  id_card_img1?: string;
  id_card_img2?: string;
  province_id?: number | string;
  province_name?: string;
  city_id?: number | string;
  city_name?: string;
  district_id?: number | string;
  district_name?: string;
  detail_address?: string;
}

/** The saved application of a local-life shop, with the shop's figures. */
export interface OtoApplication {
  id?: number | string;
  name?: string;
  company_name?: string;
  uniform_code?: string;
  business_license?: string;
  legal_person?: string;
  id_card_num?: string;
  id_card_positive?: string;
  id_card_reverse?: string;
  id_card_hold?: string;
  auth_photo?: string;
  address?: string;
  parent_category_id?: number | string;
  parent_cate_name?: string;
  category_id?: number | string;
  cate_name?: string;
  longitude_address?: string;
  longitude?: number | string;
  latitude?: number | string;
  province_id?: number | string;
  city_id?: number | string;
  district_id?: number | string;
  street_id?: number | string;
  certificate_type?: number;
  related_license?: string[];
  image?: string;
  pass_time?: string;
  balanceAmount?: number | string;
  writeOffAmount?: number | string;
  todayOrderNum?: number | string;
  withdrawableAmount?: number | string;
}

/** Figures of the merchant overview; those of the two subjects differ. */
export interface EnterMerchantInfo {
  name?: string;
  url?: string;
  logo?: string;
  shop_id?: number | string;
  create_date?: string;
  wallet_money?: number | string;
  can_cash_money?: number | string;
  today_income_money?: number | string;
  today_order_count?: number | string;
  today_uv?: number | string;
  id?: number | string;
  image?: string;
  pass_time?: string;
  balanceAmount?: number | string;
  writeOffAmount?: number | string;
  todayOrderNum?: number | string;
  withdrawableAmount?: number | string;
}

export interface MakerEntry {
  /** The applied kind: 1 enterprise, 2 personal. */
  type?: number;
  step: number;
  admin_account: AdminAccount;
  examine_step: AuditStep[];
  data: EnterMerchantInfo;
  info?: MakerApplication | null;
}

export interface OtoEntry {
  info?: OtoApplication | null;
  step: number;
  admin_account: AdminAccount;
  /** The region's names joined by "-". */
  address?: string;
}

export interface OtoAuditLog {
  page: { shop_shield_status: number };
  data: {
    /** "0" while it waits. */
    audit_status: string;
    /** Unix seconds. */
    created_at: number;
    audit_info: string;
  }[];
}

export interface OtoPackage {
  id: number | string;
  /** List price. */
  price: number | string;
  /** Price to pay. */
  real_price: number | string;
  title: string;
  sub_title: string;
  content: string;
  cover_image: string;
  primary_image: string;
}

export interface PlacePayment {
  goods_id?: number | string;
  type: number;
  method: number;
  amount: number | string;
  deduction_amount: number;
  pay_type: number | string;
  password?: string;
  order_id?: number | string;
}

/** An order just placed, or what the chosen payment service needs. */
export type PaymentAnswer = string | { order_id?: number | string; order_sn_id?: number | string; [field: string]: unknown };

const payment = (path: string, params: object, headers: CallHeaders = { needDecrypt: true }) => {
  const answer = apiClient.post<PaymentAnswer>(path, params, {}, headers);
  return headers.needDecrypt ? answer : answer.then(alipayText);
};

/** Entry of a self-run mall shop. */
export const makerEnterApi = {
  fetchMain: () => apiClient.post<MakerEntry>('/maker/shop/main'),
  /** Answers a record without `type` when the kind isn't offered. */
  enterIndex: (params: { type?: 1 | 2 } = {}) => apiClient.post<Partial<EnterPackage>>('/maker/enter/index', params),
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
  fetchAgreement: () => apiClient.get<{ data: string }>('/o2o/shop/agreement'),
  fetchPaymethod: () => apiClient.get<{ balance: { user_balance: number | string } }>('/o2o/apply-order/pay-method'),
  /** `order` is 1 when an entry order waits for payment. */
  seeEnterOrder: () => apiClient.post<{ order: number }>('/o2o/apply-order/see-order'),
  /** `pay_method`: 3 balance, 1 Alipay, 2 WeChat Pay, 0 free. */
  orderCreat: (params: { goods?: { id: number | string; goods_num: number }[]; pay_method?: number } = {}) =>
    apiClient.post<{ id: number | string }>('/o2o/apply-order/create', params),
  /** With `needDecrypt` false the answer is the order text for Alipay. */
  orderPay: (params: { id?: number | string; password?: string } = {}, headers?: CallHeaders) =>
    payment('/o2o/apply-order/pay', params, headers),
  appleInfo: () => apiClient.get<OtoEntry>('/o2o/shop/apply-info'),
  auditData: (params: { shop_id?: number | string } = {}) => apiClient.get<OtoAuditLog>('/o2o/shop/audit-log', params),
  fetchCategory: (params: { page?: number; page_size?: number } = {}) =>
    apiClient.get<{ data: { id: number; title: string }[]; page: { count: number } }>('/o2o/shop/category', params),
  uploadData: (params = {}) => apiClient.post('/o2o/shop/add', params),
  /** Whether the user owns a local-life shop. */
  isOtoShop: () => apiClient.get<boolean>('/o2o/shop/is-shop'),
  /** `status` is 0 while onboarding is closed. */
  otoEnterOpen: () => apiClient.post<{ status: number }>('/o2o/shop/index'),
  fetchOtoShopData: () => apiClient.get<Record<string, unknown>>('/o2o/shop/shop-center'),
};
