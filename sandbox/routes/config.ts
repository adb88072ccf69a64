import type { Routes } from '../call';
import { overlay } from '../control';
import { appConfig } from '../data/config';
import { customPage, tabs } from '../data/tabs';
import { picture } from '../pictures/address';
import type { ProductSymbol } from '../pictures/symbols';

const homeServices: [name: string, introduction: string, symbol: ProductSymbol, price: number, unit: string][] = [
  ['日常保洁', '两小时起约，自带工具', 'towel', 78, '次'],
  ['家电清洗', '深度拆洗，当天上门', 'kettle', 99, '台'],
  ['灯具安装', '持证师傅，保修一年', 'lamp', 45, '盏'],
  ['上门做饭', '四菜一汤，食材自备', 'pot', 128, '餐'],
  ['衣物洗护', '免费取送，48 小时送回', 'shirt', 19.9, '件'],
  ['绿植养护', '修剪换盆，每月上门', 'plant', 36, '次'],
  ['上门理发', '老人小孩在家就能剪', 'scissors', 58, '人'],
];

const homeCategories = homeServices.map(([name, introduction, symbol, price, unit], index) => ({
  id: 71 + index,
  name,
  introduction,
  cover: picture.goods(symbol, index + 1),
  category_spec: { price: price.toFixed(2), unit },
}));

export const configRoutes: Routes = {
  open: {
    'GET /config/index': call => overlay(appConfig, call.state.config),
    'GET /config/o2o-config/integral': () => ({ app_config_credit: { rebate_mode: 1 } }),
    'GET /config/taoke/search': call => overlay(appConfig, call.state.config).search,
    'GET /config/file/get-url': () => ({ url: { app_domain: '{origin}/agreement' } }),
    'GET /template/detail': call => call.state.tabs ?? tabs,
    'GET /customize-page/detail': call => customPage(call.text('page_id')),
    'GET /version/check': () => ({ is_enable: 0, is_force: 0, version: '', update_content: '', update_url: '' }),
    'GET /statistic/bottom-click': () => null,
    'GET /o2o/home-category/list': call => ({ list: call.page(homeCategories), total_count: homeCategories.length }),
    'GET /app-error-log/add': () => null,
    'POST /test/verify': () => null,
  },
  signedIn: {
    'GET /poster/invite-code': call => ({
      code:
        call.params.category === undefined
          ? call.user.inviteCode
          : `{origin}/partner/phone-card?category=${encodeURIComponent(call.text('category'))}`,
    }),
    'GET /oss/sts-token': () => ({
      SecurityToken: 'sandbox',
      AccessKeyId: 'sandbox',
      AccessKeySecret: 'sandbox',
      Region: 'sandbox',
      Bucket: 'sandbox',
      Path: 'uploads/',
    }),
    'POST /user/call': () => null,
  },
};
