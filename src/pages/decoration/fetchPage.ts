import { runInAction } from 'mobx';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { IsTabPage } from '~/core/routeChoice';
import { signInWatch } from '~/core/signInWatch';
import { tabRouteName, tabState } from '~/core/tabState';
import { configApi, type UpdateAnswer } from '~/services/configApi';
import { getTabs, savePage } from '~/stores/configFetchers';
import { offerUpdate, updatePause } from './updateOffer';

/**
 * Pull-down refresh of a tab page, given the tab's index or nothing. "Mine" is the personal centre, whichever tab it is: the
 * rebuilt tabs open on the current one by themselves.
 */
export async function fetchPage(tab?: number | 'Mine') {
  appStore.saveCreditConfig(await configApi.IntegralConfig());
  try {
    const { tabs, pages } = await getTabs();
    const config = await configApi.getAppConfig();
    // New tabs build the navigator anew: the screen that the user has opened meanwhile would be lost.
    if (!IsTabPage() || signInWatch.isOpen()) return;
    tabState.refreshStatus = 'pagePullDownRefresh';
    // In one step, or the navigator is built again for each page.
    runInAction(() => {
      appStore.changeTabsAndConfig(tabs, config);
      pages.forEach(savePage);
    });
    if (tab === 'Mine') return;
    if (typeof tab === 'number' && tab < pages.length) navigationService.goToRoute(tabRouteName(tab, pages.length));
    const update: Partial<UpdateAnswer> = (await configApi.checkUpdate()) ?? {};
    const refusedLongAgo = appStore.updateTime > 0 && Date.now() - appStore.updateTime > updatePause;
    if (Number(update.is_enable) === 1 || refusedLongAgo) offerUpdate(update);
  } catch {
    throw { stepCode: 4 };
  }
}

/** Refreshes one tab page. Never fails. */
export async function changeCity(tab: number) {
  try {
    const { pages } = await getTabs();
    const page = pages[tab];
    if (page) savePage(page, tab);
  } catch {
    // The page stays as it was.
  }
}
