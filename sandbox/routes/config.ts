/*
 * Answers the app's general questions, such as settings, tabs, version, the invite poster and
 * upload tokens. The `controls` write changes into the shared state, and the open routes lay them
 * over the defaults when asked, so a change shows at the next request. `overlay` does the merging
 * for the settings.
 */
import type { Routes } from '../call';
import { appConfig } from '../data/config';
import { customPage, tabs } from '../data/tabs';
import type { State } from '../state';

/**
 * Arrays and null are no records, so `overlay` replaces them whole.
 */
const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Merges in depth: {a: {x: 1, y: 2}} with {a: {x: 5}} gives {a: {x: 5, y: 2}}.
 */
export function overlay(base: Record<string, unknown>, changes: Record<string, unknown>): Record<string, unknown> {
  // The copy is needed because `appConfig` is shared by all requests. Nested objects without
  // changes are still the same ones as in `base`, so callers mustn't write into the result.
  const merged = { ...base };
  for (const [key, value] of Object.entries(changes)) {
    const old = merged[key];
    // Where one side is no record, the new value wins, null included.
    merged[key] = isRecord(old) && isRecord(value) ? overlay(old, value) : value;
  }
  return merged;
}

export const configRoutes = {
  open: {
    'GET /config/index': call => overlay(appConfig, call.state.config),
    'GET /config/o2o-config/integral': call => ({ app_config_credit: { rebate_mode: call.state.config.rebate_mode ?? 1 } }),
    'GET /config/taoke/search': call => overlay(appConfig, call.state.config).search,
    'GET /config/file/get-url': () => ({ url: { app_domain: '{origin}/agreement' } }),
    'GET /template/detail': call => call.state.tabs ?? tabs,
    'GET /customize-page/detail': call => customPage(call.text('page_id')),
    'GET /version/check': call => ({
      is_enable: 0,
      is_force: 0,
      version: '',
      update_content: '',
      update_url: '',
      ...call.state.newVersion,
    }),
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
  controls: {
    /** Laid over the answer of /version/check, for example {"is_enable": 1, "version": "4.18.0"}. */
    version: (state: State, answer: Record<string, unknown>) => {
      // Takes the place of the earlier answer, whereas `config` below adds to what was set before.
      state.newVersion = answer;
    },
    /**
     * Laid over the answer of /config/index, for example {"loading": {"ad": {"screen_advert": 1}}}; `tabs` takes the place of
     * the answer of /template/detail.
     */
    config: (state: State, { tabs, ...config }: Record<string, unknown>) => {
      // `tabs` was split off in the parameters, so it doesn't end up among the settings.
      state.config = overlay(state.config, config);
      // Anything but an array is ignored and leaves the tabs as they were.
      if (Array.isArray(tabs)) state.tabs = tabs;
    },
  },
} satisfies Routes;
