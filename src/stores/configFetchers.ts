import { runInAction } from 'mobx';
import { appStore } from '~/core/appStore';
import { buildHeadColor } from '~/core/headColor';
import { configApi, type FetchedPage } from '~/services/configApi';
import { searchAPI } from '~/services/searchAPI';
import { userStore } from './userStore';

export const savePage = (page: FetchedPage, index: number) => appStore.savePage(index, { ...page, headColor: buildHeadColor(page) });

/** The tabs with their pages. A user's unread count is asked for along with them. */
export function getTabs() {
  if (appStore.token) void userStore.refreshUn_read_count();
  return configApi.getTabsConfig();
}

/** Start-up step 3: the app configuration and the points configuration. */
export async function fetchConfig() {
  try {
    const [config, creditConfig] = await Promise.all([configApi.getAppConfig(), configApi.IntegralConfig()]);
    appStore.saveConfig(config);
    appStore.saveCreditConfig(creditConfig);
  } catch {
    throw { stepCode: 3 };
  }
}

/** Start-up step 4: the bottom tabs and their pages. */
export async function fetchTabs() {
  try {
    const { tabs, pages } = await getTabs();
    runInAction(() => {
      appStore.saveTabs(tabs);
      pages.forEach(savePage);
    });
  } catch {
    throw { stepCode: 4 };
  }
}

export async function fetchHotSearchKeys() {
  appStore.saveHotSearchKeys(await searchAPI.loadHotWords());
}
