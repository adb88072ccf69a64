import type { Routes } from '../call';
import { overlay } from '../control';
import { appConfig } from '../data/config';
import { customPage, tabs } from '../data/tabs';

export const configRoutes: Routes = {
  open: {
    'GET /config/index': call => overlay(appConfig, call.state.config),
    'GET /config/o2o-config/integral': call => ({ app_config_credit: { rebate_mode: call.state.config.rebate_mode ?? 1 } }),
    'GET /config/taoke/search': call => overlay(appConfig, call.state.config).search,
    'GET /config/file/get-url': () => ({ url: { app_domain: '{origin}/agreement' } }),
    'GET /template/detail': call => call.state.tabs ?? tabs,
    'GET /customize-page/detail': call => customPage(call.text('page_id')),
    'GET /version/check': () => ({ is_enable: 0, is_force: 0, version: '', update_content: '', update_url: '' }),
    'GET /statistic/bottom-click': () => null,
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
      Path: 'uploads',
    }),
    'POST /user/call': () => null,
  },
};
