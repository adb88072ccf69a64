/** A link record as the server sends it; the dispatcher gives its fields a meaning. */
export type ServerLink = Record<string, unknown>;

/** The user's city and coordinates. */
export interface LocationInfo {
  /** City name, "定位中" while positioning starts, "定位失败" when it failed. */
  name: string;
  id: number;
  latitude: number | null;
  longitude: number | null;
}

export interface NearbyLocation {
  address?: string;
  latitude?: number;
  longitude?: number;
}

/** One bottom tab. */
export interface TabConfig {
  activeIcon?: string;
  inactiveIcon?: string;
  business_id: number;
  business_alias?: string;
}

export interface DecorationProp {
  type: string;
  businessType?: number;
  config: Record<string, unknown>;
}

export interface DecorationComponent {
  componentId: string | number;
  componentProps: DecorationProp[];
}

/** Colours of a tab page's header, one gradient per banner slide. */
export interface HeadColor {
  colors: [string, string, string][];
  /** "black" means dark status-bar content. */
  status_bar: string[];
  /** The banner slide now showing. */
  index: number;
  /** In design units. */
  headerHeight: string | number;
  /** The colours come from the main banner rather than from the head component. */
  bannerColor: boolean;
}

/** One tab page: decorated ("Template") or a function page by name. */
export interface TabPageConfig {
  headComponent: DecorationComponent[];
  bodyComponent: DecorationComponent[];
  business_id: number;
  business_alias?: string;
  key?: string;
  page_name: string;
  headColor: HeadColor;
}

/** A stored tab page; `time` is its render key. An empty slot has neither. */
export interface PageSlot {
  page?: TabPageConfig;
  time?: number;
}

export interface AdConf {
  isOn?: boolean;
  /** Milliseconds. */
  duration?: number;
  poster?: string;
  jumpConf?: ServerLink;
}

export interface PaymentSwitches {
  alipay_payment: string;
  balance_payment: string;
  wechat_payment: string;
  goods_unit_conversion?: string;
}

export interface CommissionNames {
  discount_self_buy_commission_name: string;
  discount_share_commission: string;
  return_money_self_buy_commission_name: string;
  return_money_share_commission_name: string;
}

/** The server's app configuration as the app keeps it. */
export interface AppConfig {
  /** Index of the loading animation, 0 to 2. */
  loadingAnimation: number;
  /** One-tap phone login is offered. */
  needShanyan: boolean;
  mineBusiness: number[];
  /** First run: guide pages and consent are due. Never set by the server. */
  isFirst: boolean;
  adConf: AdConf;
  needGoodReport: boolean;
  registration_agreement_content: string;
  service: { rong_token?: string; nickname?: string; avatar?: string };
  is_audit_version: boolean;
  app_market_icon: { android?: string; ios?: string };
  amap_ios_app_key: string;
  amap_android_app_key: string;
  isNeedCtrlCoupon?: string;
  /** 1-based index of the initial bottom tab. */
  main_page: number;
  payment: PaymentSwitches;
  mini_app: string;
  credit_name: string;
  myConfig: { fans_order_privacy_mode?: number };
  commission_name: CommissionNames;
  watermark_name: string;
  business_name: { union_order_name?: string; o2o_order_name?: string; mall_order_name?: string };
  project_order_switch: boolean;
  register_invitation_type: number;
  goods_unit_conversion: string;
}

/** Answer of `/config/index`. */
export interface AppConfigAnswer {
  login: { shanyan: boolean };
  loading: {
    screen_image?: number;
    tk_barrage: boolean;
    ad: { screen_advert: number; display_time: number; advert_img: string; app_function: ServerLink };
  };
  map: { amap_ios_app_key: string; amap_android_app_key: string };
  search: { tk_search_show_mode: string };
  payment: PaymentSwitches;
  business: number[];
  main_page?: number;
  register_invitation_type?: number;
  registration_agreement_content: string;
  service: AppConfig['service'];
  is_audit_version: boolean;
  app_market_icon: AppConfig['app_market_icon'];
  mini_app: string;
  credit_name: string;
  myConfig: AppConfig['myConfig'];
  watermark_name: string;
  project_order_switch: string;
  commission_name: CommissionNames;
  business_name: AppConfig['business_name'];
}

/** Answer of `/config/o2o-config/integral`. */
export interface CreditConfig {
  app_config_credit: { rebate_mode: number };
}

/** A city as the city picker remembers it. */
export interface CityRecord {
  id: number | null;
  name: string | null;
  type?: string;
}
