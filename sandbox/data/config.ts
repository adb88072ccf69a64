import { picture } from '../pictures/address';
import { registrationAgreement } from './agreement';

/** The answer of /config/index. One-tap login is off, so that a sign-in lands on the phone form. */
export const appConfig = {
  login: { shanyan: false },
  loading: {
    screen_image: 1,
    tk_barrage: false,
    ad: { screen_advert: 0, display_time: 3, advert_img: '{origin}/storage/poster/1.svg', app_function: {} },
  },
  map: { amap_ios_app_key: '', amap_android_app_key: '' },
  search: { tk_search_show_mode: '1', tk_search_range: '1' },
  payment: { alipay_payment: 'true', balance_payment: 'true', wechat_payment: 'true', goods_unit_conversion: '0' },
  business: [1, 2, 3],
  main_page: 1,
  register_invitation_type: 1,
  registration_agreement_content: registrationAgreement,
  service: { rong_token: '', nickname: '客服', avatar: '{origin}/storage/avatar/4.svg' },
  is_audit_version: false,
  app_market_icon: { android: picture.share('appIcon'), ios: picture.share('appIcon') },
  mini_app: 'gh_sandbox',
  credit_name: '禾珠',
  myConfig: { fans_order_privacy_mode: 0 },
  watermark_name: '水印',
  project_order_switch: 'true',
  commission_name: {
    discount_self_buy_commission_name: '自购省',
    discount_share_commission: '分享赚',
    return_money_self_buy_commission_name: '自购返',
    return_money_share_commission_name: '分享返',
  },
  business_name: { union_order_name: '导购订单', o2o_order_name: '本地订单', mall_order_name: '商城订单' },
};
