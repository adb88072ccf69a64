import type { Routes } from '../call';
import { overlay } from '../control';
import { appConfig } from '../data/config';
import { tabs } from '../data/tabs';

export const configRoutes: Routes = {
  open: {
    'GET /config/index': call => overlay(appConfig, call.state.config),
    'GET /config/o2o-config/integral': () => ({ app_config_credit: { rebate_mode: 1 } }),
    'GET /template/detail': call => call.state.tabs ?? tabs,
    'GET /customize-page/detail': call => ({ ...tabs[0], key: `custom-${call.text('page_id')}` }),
    'GET /version/check': () => ({ is_enable: 0, is_force: 0, version: '', update_content: '', update_url: '' }),
    'GET /statistic/bottom-click': () => null,
  },
};
