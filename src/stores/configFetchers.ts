import { runInAction } from 'mobx';
import { configApi, type FetchedPage } from '~/http/services/configApi';
import { searchAPI } from '~/http/services/searchAPI';
import { appStore } from './appStore';
import { buildHeadColor } from './headColor';

export const savePage = (page: FetchedPage, index: number) => appStore.savePage(index, { ...page, headColor: buildHeadColor(page) });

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
    const { tabs, pages } = await configApi.getTabsConfig();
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
