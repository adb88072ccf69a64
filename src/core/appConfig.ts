/*
 * Turns the server's nested configuration answer into the flat record that the app keeps, and
 * supplies the values that stand until an answer comes. The defaults also fix the shape: the
 * mapped record is typed after them and handed to `recordOf` together with them.
 */
import { recordOf } from '~/utils/replies';
import type { AppConfig, AppConfigAnswer } from './appTypes';

/**
 * A function, so that every call builds new nested records and no two stores share one.
 */
export const defaultAppConfig = (): AppConfig => ({
  loadingAnimation: 0,
  needShanyan: true,
  mineBusiness: [1],
  isFirst: true,
  adConf: {},
  needGoodReport: false,
  registration_agreement_content: '',
  service: {},
  is_audit_version: false,
  app_market_icon: {},
  amap_ios_app_key: '',
  amap_android_app_key: '',
  isNeedCtrlCoupon: undefined,
  main_page: 0,
  payment: { alipay_payment: 'false', balance_payment: 'false', wechat_payment: 'true' },
  mini_app: '',
  credit_name: '',
  myConfig: {},
  commission_name: {
    discount_self_buy_commission_name: '',
    discount_share_commission: '',
    return_money_self_buy_commission_name: '',
    return_money_share_commission_name: '',
  },
  watermark_name: '水印',
  business_name: {},
  project_order_switch: false,
  register_invitation_type: 1,
  goods_unit_conversion: '0',
});

/** What the server decides; `isFirst` belongs to the phone. Throws when one of the five records it reads first is missing. */
export function readAppConfig(answer: AppConfigAnswer): Omit<AppConfig, 'isFirst'> {
  // Taking a missing record out passes quietly; the throw comes while `config` is built. Nothing
  // is returned then, so a caller that spreads the result keeps what it had.
  const { login, loading, map, search, payment } = answer;
  // Taken out so that spreading the result over the current configuration can't turn a finished
  // first run back on.
  const { isFirst, ...defaults } = defaultAppConfig();
  // Numbers change their base or unit here: `screen_image` 3 becomes index 2 and a missing one 0,
  // while a `display_time` of 5 becomes 5000.
  const config: typeof defaults = {
    loadingAnimation: (loading.screen_image ?? 1) - 1,
    needShanyan: login.shanyan,
    mineBusiness: answer.business,
    adConf: {
      isOn: loading.ad.screen_advert === 1,
      duration: loading.ad.display_time * 1000,
      poster: loading.ad.advert_img,
      jumpConf: loading.ad.app_function,
    },
    needGoodReport: loading.tk_barrage,
    registration_agreement_content: answer.registration_agreement_content,
    service: answer.service,
    is_audit_version: answer.is_audit_version,
    app_market_icon: answer.app_market_icon,
    amap_ios_app_key: map.amap_ios_app_key,
    amap_android_app_key: map.amap_android_app_key,
    isNeedCtrlCoupon: search.tk_search_show_mode,
    main_page: answer.main_page ?? 1,
    payment,
    mini_app: answer.mini_app,
    credit_name: answer.credit_name,
    myConfig: answer.myConfig,
    commission_name: answer.commission_name,
    watermark_name: answer.watermark_name,
    business_name: answer.business_name,
    project_order_switch: answer.project_order_switch === 'true',
    register_invitation_type: answer.register_invitation_type ?? 1,
    goods_unit_conversion: payment.goods_unit_conversion ?? '0',
  };
  return recordOf(config, defaults);
}

/** Under one scheme users register without an invite code, and so have no fans. The server also sends the number as text. */
export const hasInviteCodes = ({ register_invitation_type }: { register_invitation_type: number | string }) =>
  Number(register_invitation_type) !== 2;
