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
  /** A list or its JSON text. */
  related_license?: string[] | string;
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

/** A local-life shop at a glance, as its owner sees it. */
export interface OtoShopCenter {
  logo?: string;
  shop_name?: string;
  /** When the shop was admitted, in Unix seconds. */
  pass_time?: number | string;
  today_sales_amount?: number | string;
  today_order_num?: number | string;
  /** Earned and not settled yet. */
  prepare_income_amount?: number | string;
  balance_amount?: number | string;
  /** The picture of the shop's mini-program code. */
  mini_qrcode?: string;
}
