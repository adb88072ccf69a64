/*
 * Fetches the server's configuration and page templates, and reshapes the template answers into
 * the structures the app works with. For the tabs, the app channel is asked from the host first
 * where Android needs it; then each template record is read twice, once for its tab and once for
 * its page. A custom page goes through the same page reader, so both kinds of page come out with
 * the same component structure. The remaining calls mostly pass parameters on and supply fallbacks
 * for incomplete answers.
 */
import type { AppConfigAnswer, CreditConfig, DecorationComponent, DecorationProp, TabConfig, TabPageConfig } from '~/core/appTypes';
import { hostApp } from '~/host/app';
import { Diment } from '~/host/metrics';
import { nativeMethod } from '~/host/nativeMethod';
import { apiClient } from '~/http/apiClient';
import { isRecord } from '~/utils/checks';
import { recordOf } from '~/utils/replies';

/** A tab page before the fetchers give it its header colours. */
export type FetchedPage = Omit<TabPageConfig, 'headColor'>;

interface TemplateComponent {
  id: string | number;
  config_list: DecorationProp[];
}

/**
 * Fallback for `pages` without components. Both lists must be there, since `readPage` hands them
 * to `components`, which maps over them. One object serves all calls, so treat it as read-only.
 */
const noPage: { head: TemplateComponent[]; body: TemplateComponent[] } = { head: [], body: [] };

interface TemplateTab {
  key?: string;
  config: { active_icon?: string; unactive_icon?: string; business_id: number; business_alias?: string };
  /** The components of a decorated page, or the name of a function page. */
  pages: string | Partial<typeof noPage>;
}

export interface UpdateAnswer {
  is_enable: number;
  is_force: number;
  update_content: string;
  update_url: string;
  version: string;
}

const noUpdate: UpdateAnswer = { is_enable: 0, is_force: 0, update_content: '', update_url: '', version: '' };

/** Temporary credentials of the object storage. */
export interface OssToken {
  SecurityToken: string;
  AccessKeyId: string;
  AccessKeySecret: string;
  Region: string;
  Bucket: string;
  Path: string;
}

/** A category of home services with its lowest price. */
export interface OtoServiceCategoryItem {
  id: number;
  cover?: string;
  name: string;
  introduction: string;
  category_spec: { price: number | string; unit: string };
}

export interface HomeCategoryQuery {
  page_size?: number;
  page?: number;
  shop_id?: number | string;
}

/**
 * `config_list` is mapped right after the record is read, hence its empty-list fallback; each prop
 * likewise gets an empty `config`.
 */
const components = (list: TemplateComponent[]): DecorationComponent[] =>
  list.map(component => {
    const { id, config_list } = recordOf<TemplateComponent>(component, { config_list: [] });
    return { componentId: id, componentProps: config_list.map(prop => recordOf<DecorationProp>(prop, { config: {} })) };
  });

function readTab({ config }: TemplateTab): TabConfig {
  const { active_icon, unactive_icon, business_id, business_alias } = config;
  return { activeIcon: active_icon, inactiveIcon: unactive_icon, business_id, business_alias };
}

/**
 * A text in `pages` names a function page and becomes `page_name`, while a decorated page is
 * called "Template" and brings its component lists.
 */
function readPage({ key, config, pages }: TemplateTab): FetchedPage {
  const { head, body } = recordOf(pages, noPage);
  return {
    headComponent: components(head),
    bodyComponent: components(body),
    business_id: config.business_id,
    business_alias: config.business_alias,
    key,
    page_name: typeof pages === 'string' ? pages : 'Template',
  };
}

/**
 * Turns the host's callback into a promise. An empty channel rejects, so `getTabsConfig` then
 * fails before it sends a request.
 */
const appChannel = () =>
  new Promise<string>((resolve, reject) => {
    nativeMethod.getAppChannel(channel => (channel ? resolve(channel) : reject(new Error('the host reports no app channel'))));
  });

async function getTabsConfig() {
  const params = hostApp.os === 'android' ? { channel: await appChannel() } : {};
  const tabs = await apiClient.get<TemplateTab[]>('/template/detail', params);
  // Both lists are mapped from the same answer in the same order, so the tab at an index belongs
  // to the page at that index. There is no fallback: an answer that isn't a list rejects.
  return { tabs: tabs.map(readTab), pages: tabs.map(readPage) };
}

/** The server's configuration and templates. */
export const configApi = {
  getTabsConfig,

  // `ad_rate` is height divided by width, rounded to two decimals: 800 by 360 gives 2.22.
  // `toFixed` returns text, so `Number` turns it back.
  getAppConfig: () =>
    apiClient.get<AppConfigAnswer>('/config/index', { ad_rate: Number((Diment.size.height / Diment.size.width).toFixed(2)) }),

  /** Nothing when the server has nothing to say of this app's version. */
  checkUpdate: () =>
    apiClient
      .get('/version/check', { plantform: hostApp.os, version: hostApp.version })
      .then(answer => (isRecord(answer) ? recordOf(answer, noUpdate) : undefined)),

  IntegralConfig: () =>
    apiClient.get('/config/o2o-config/integral').then(answer => recordOf<CreditConfig>(answer, { app_config_credit: { rebate_mode: 1 } })),

  /** Sign-in asks for an invite code unless `require_invite_code` is 1. */
  neeedInviteCode: () => apiClient.get<{ require_invite_code: number }>('/user/config'),

  posterInviteCode: (params: { mobile?: string; category?: number | string; addPhone?: unknown } = {}) =>
    apiClient.get<{ code: string }>('/poster/invite-code', params),

  ossStsToken: () => apiClient.get<OssToken>('/oss/sts-token'),

  /** Asks customer service to call back. */
  userCall: () => apiClient.post('/user/call'),

  async getCategoryList(params: HomeCategoryQuery = {}) {
    const answer = await apiClient.get('/o2o/home-category/list', params);
    const { list, total_count } = recordOf<{ list: unknown[]; total_count: number }>(answer, { list: [], total_count: 0 });
    // Each category gets a fallback price of 0 and an empty unit, as `category_spec` is declared
    // as present.
    return { list: list.map(item => recordOf<OtoServiceCategoryItem>(item, { category_spec: { price: 0, unit: '' } })), total_count };
  },

  TestVerify: (params: object = {}) => apiClient.post('/test/verify', params),

  async getCustomPage(params: { page_id?: number | string } = {}) {
    const answer = await apiClient.get<TemplateTab | TemplateTab[]>('/customize-page/detail', params);
    // The answer may be one page or a list of them. Of a list only the first entry counts, and an
    // empty list leaves nothing, which rejects below.
    const page = Array.isArray(answer) ? answer[0] : answer;
    // Rejects with a plain object, not an `Error`, so `instanceof Error` doesn't recognise it.
    if (!page) throw { message: '' };
    const { key, business_id, headComponent, bodyComponent } = readPage(page);
    // The caller's parameters come first, so `page_id` stays in the result and the page's own
    // fields win over equal names.
    return { ...params, key, business_id, headComponent, bodyComponent };
  },

  /** Counts a press for the statistics. */
  statistic_bottom_click: (params: { business_id?: number; shop_id?: number | string } = {}) =>
    apiClient.get('/statistic/bottom-click', params),
};
