import { AuthPageName, FnPageName } from '~/config/pageNames';
import { appStore } from './appStore';
import { navigationRef } from './navigationRef';
import { tabState } from './tabState';

/** The splash ad is a one-time route: choosing it uses it up. */
function mainRoute() {
  if (!appStore.needAd) return 'App';
  appStore.doLoadAd();
  return FnPageName.Ad;
}

/** The sign-in route. */
export const Auth = () => (appStore.appConfig.needShanyan ? AuthPageName.SyLogin : AuthPageName.PhoneLogin);

/** First route for a user who must be signed in. */
export function InitRoute() {
  if (appStore.needLeadPage) return FnPageName.Lead;
  return appStore.isLogin ? mainRoute() : Auth();
}

/** First route without a sign-in requirement. Uses up the splash ad, so never call it in a render body. */
export function DefaultRoute() {
  return appStore.needLeadPage ? FnPageName.Lead : mainRoute();
}

/** The configured initial tab; the first one when the configuration names none. */
export function mainTabIndex() {
  const index = appStore.appConfig.main_page - 1;
  return index >= 0 && index < appStore.tabs.length ? index : 0;
}

/** Notes which bottom tab is the current one. */
export function selectTab(index: number) {
  appStore.changeTab(index);
  tabState.nowTabIndex = index;
}

/** The tab frame shows with nothing above it. */
export const IsTabPage = () => (navigationRef.current?.getRootState()?.routes.length ?? 0) <= 1;
