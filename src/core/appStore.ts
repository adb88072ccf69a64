import { configure, makeAutoObservable, observable, observableRef } from 'mobx';
import { guideImages } from '~/asset/guideImages';
import { recordOf } from '~/utils/replies';
import { defaultAppConfig, readAppConfig } from './appConfig';
import type {
  AppConfigAnswer,
  CityRecord,
  CreditConfig,
  HeadColor,
  LocationInfo,
  NearbyLocation,
  PageSlot,
  TabConfig,
  TabPageConfig,
} from './appTypes';
import { emptyForNextUser } from './nextUser';
import { createHydrate } from './persistence';

// Screens also set fields of the stores directly.
configure({ enforceActions: 'never' });

/** Key of the persisted state in the key-value store. */
export const StorageKey = 'LOCAL_INFO';

const pageSlots = ['page0', 'page1', 'page2', 'page3', 'page4', 'page5', 'page6', 'page7'] as const;

/** Newest first, no repeats, ten at most. */
const remember = (list: string[], word: string) => [word, ...list.filter(entry => entry !== word)].slice(0, 10);

/** The newest first; a single one gives way. */
export const recentCities = (list: readonly CityRecord[], city: CityRecord): CityRecord[] =>
  [city, ...(list.length === 1 ? [] : list)].map(entry => ({ ...entry, type: 'location' }));

/** The banner starts again with every fetch, so its slide is no part of what is compared or saved. */
const storedPage = (page?: TabPageConfig) => {
  if (!page) return undefined;
  const { colors, status_bar, headerHeight, bannerColor } = page.headColor;
  return { ...page, headColor: { colors, status_bar, headerHeight, bannerColor } };
};

/** Only the slide index of a page changes in place; the rest is replaced whole and needs no observing. */
const observePage = (page: TabPageConfig): TabPageConfig => ({
  ...page,
  headColor: observable.object<HeadColor>({ ...page.headColor, index: 0 }, {}, { deep: false }),
});

/** The app-wide state that survives restarts, with the unpersisted state of the run. */
export class AppStore {
  // Persisted, see `hydrate`.
  browseTime = 0;
  updateTime = 0;
  isShowUpdate = true;
  token = '';
  shopToken = '';
  isAutoLogin = true;
  userLocalInfo: LocationInfo = { name: '定位中', id: 0, latitude: null, longitude: null };
  hotSearchKeys: string[] = [];
  hisSearchKeys: string[] = [];
  historyRecord: string[] = [];
  hisPositionKey: CityRecord[] = [];
  zyHistoryRecord: string[] = [];
  page0: PageSlot = {};
  page1: PageSlot = {};
  page2: PageSlot = {};
  page3: PageSlot = {};
  page4: PageSlot = {};
  page5: PageSlot = {};
  page6: PageSlot = {};
  page7: PageSlot = {};
  tabs: TabConfig[] = [{ business_id: 1 }];
  appConfig = defaultAppConfig();

  /** The agreement tick of the sign-in forms. */
  isCheck = false;
  nearByLocation: NearbyLocation = {};
  isOtoShop = false;
  localchangeAlert: unknown = undefined;
  timer: ReturnType<typeof setInterval> | undefined = undefined;
  /** What the root window shows. */
  loadConf: { init: boolean; error?: boolean } = { init: false, error: false };
  headColor: Record<string, unknown> = {};
  /** One-shot flags of a run: copied text offered, update offered, notifications suggested. */
  isAlertClip = true;
  isUpdateLog = true;
  isAndroidNews = true;
  tabIndex = 0;
  /** The one-tap login screen is focused and listening. */
  isSy = false;
  /** The one-tap login screen is mounted; a 401 then leaves the navigator alone. */
  hasShowSyLogin = false;
  /** Positioning has started in this run. */
  isLocalInit = false;
  /** True until the tab frame is first built in this run. */
  isFirstRoute = true;
  rebate_mode = 1;
  creditConfig: CreditConfig = { app_config_credit: { rebate_mode: 1 } };

  // Not observed.
  startStep = 0;
  leadImgs = Object.values(guideImages);
  /** The splash ad was chosen as a route in this run. */
  isLoadAd = false;
  isConfigRefresh: boolean | undefined = undefined;

  constructor() {
    const slots = Object.fromEntries(pageSlots.map(slot => [slot, observableRef])) as Record<
      (typeof pageSlots)[number],
      typeof observableRef
    >;
    makeAutoObservable(
      this,
      {
        ...slots,
        tabs: observableRef,
        timer: false,
        startStep: false,
        leadImgs: false,
        isLoadAd: false,
        isConfigRefresh: false,
        needAd: false,
        pageAt: false,
      },
      { autoBind: true },
    );
  }

  get isLogin() {
    return this.token !== '';
  }

  get needLeadPage() {
    return this.appConfig.isFirst && this.leadImgs.length > 0;
  }

  /** Not computed by the store: `isLoadAd` is a plain field. */
  get needAd() {
    return Boolean(this.appConfig.adConf.isOn) && !this.isLoadAd;
  }

  /** The tab page stored for a tab, if any. */
  pageAt(index: number): PageSlot {
    const slot = pageSlots[index];
    return slot ? this[slot] : {};
  }

  changeLocation(position: NearbyLocation) {
    this.nearByLocation = position;
  }

  changeIsFirstRoute() {
    this.isFirstRoute = false;
  }

  changeAutoLogin() {
    this.isAutoLogin = !this.isAutoLogin;
  }

  saveShopToken(token: string) {
    this.shopToken = token;
  }

  deleteShopToken() {
    this.shopToken = '';
  }

  changeSy(flag: boolean) {
    this.isSy = flag;
  }

  changeTab(index: number) {
    this.tabIndex = index;
  }

  changeUserLocalInfo(info: LocationInfo) {
    this.userLocalInfo = info;
  }

  changeLoadConf(conf: { init: boolean; error?: boolean }) {
    this.loadConf = conf;
  }

  clearBrowseTime() {
    this.browseTime = 0;
  }

  setShowUpdate(flag: boolean) {
    this.isShowUpdate = flag;
  }

  saveUpDateTime() {
    this.updateTime = Date.now();
  }

  /** Counts the seconds of browsing. */
  startTime() {
    this.stopTime();
    this.timer = setInterval(() => {
      this.browseTime += 1;
    }, 1000);
  }

  stopTime() {
    clearInterval(this.timer);
    this.timer = undefined;
  }

  /** Somebody signs in. */
  saveToken(token: string) {
    emptyForNextUser();
    this.token = token;
  }

  /** Signs the user out on this phone. */
  clearLocal() {
    this.token = '';
  }

  changeSYLoginStatus(flag: boolean) {
    this.hasShowSyLogin = flag;
  }

  selectCity(city: CityRecord) {
    this.hisPositionKey = recentCities(this.hisPositionKey, city);
  }

  saveHotSearchKeys(list: string[]) {
    this.hotSearchKeys = list;
  }

  addSearchRecord(word: string) {
    this.hisSearchKeys = remember(this.hisSearchKeys, word);
  }

  clearHistory() {
    this.hisSearchKeys = [];
  }

  appendHistory(word: string) {
    this.historyRecord = remember(this.historyRecord, word);
  }

  clearOTOSearchHistory() {
    this.historyRecord = [];
  }

  addZySearchRecord(word: string) {
    this.zyHistoryRecord = remember(this.zyHistoryRecord, word);
  }

  clearZySearchHistory() {
    this.zyHistoryRecord = [];
  }

  saveTabs(list: TabConfig[]) {
    if (list.length > 0) this.tabs = list;
  }

  /** Notes which banner slide a tab page shows. */
  changeTopColor(tabIndex: number, slide: number) {
    const { page } = this.pageAt(tabIndex);
    if (page) page.headColor.index = slide;
  }

  /** An unchanged page keeps its `time`, so it isn't built again. */
  savePage(index: number, page: TabPageConfig) {
    const slot = pageSlots[index];
    if (!slot) throw new Error(`no slot for tab page ${index}`);
    if (JSON.stringify(storedPage(page)) === JSON.stringify(storedPage(this[slot].page))) this.changeTopColor(index, 0);
    else this[slot] = { page: observePage(page), time: Date.now() };
  }

  saveCreditConfig(config: CreditConfig) {
    this.rebate_mode = config.app_config_credit.rebate_mode;
    this.creditConfig = config;
  }

  saveConfig(answer: AppConfigAnswer) {
    this.appConfig = { ...this.appConfig, ...readAppConfig(answer) };
  }

  /** For a pull-down refresh; the commission labels stay as they were at start-up. */
  changeTabsAndConfig(tabs: TabConfig[], answer: AppConfigAnswer) {
    this.isConfigRefresh = true;
    if (tabs.length === 0) return;
    // First, for it fails on an incomplete answer: new tabs must not stand before old pages.
    const config = readAppConfig(answer);
    this.tabs = tabs;
    this.appConfig = { ...this.appConfig, ...config, commission_name: this.appConfig.commission_name };
  }

  /** The first run is over: guide pages and consent are no longer due. */
  firstDone() {
    if (this.appConfig.isFirst) this.appConfig = { ...this.appConfig, isFirst: false };
  }

  doLoadAd() {
    this.isLoadAd = true;
  }
}

export const appStore = new AppStore();
export default appStore;

const hydrateState = createHydrate<AppStore>({
  plain: [
    'updateTime',
    'isShowUpdate',
    'isAutoLogin',
    'userLocalInfo',
    'hotSearchKeys',
    'hisSearchKeys',
    'historyRecord',
    'hisPositionKey',
    'zyHistoryRecord',
    'tabs',
  ],
  // The chat token is fetched again at every start.
  converted: {
    appConfig: {
      save: config => ({ ...config, service: { ...config.service, rong_token: undefined } }),
      // A field that an earlier version didn't know keeps its default.
      restore: config => recordOf(config, defaultAppConfig()),
    },
    ...Object.fromEntries(
      pageSlots.map(slot => [
        slot,
        {
          save: ({ page, time }: PageSlot) => ({ page: storedPage(page), time }),
          restore: ({ page, time }: PageSlot): PageSlot => (page?.headColor ? { page: observePage(page), time } : {}),
        },
      ]),
    ),
  },
  secrets: ['token', 'shopToken'],
});

/** It changes every second, and would have the rest written with it. */
const hydrateBrowseTime = createHydrate<AppStore>({ plain: ['browseTime'], converted: {}, secrets: [] });

/** Restores a store and from then on saves it. Never fails: unreadable state counts as none. */
export async function hydrate(key: string, store: AppStore) {
  await Promise.all([hydrateState(key, store), hydrateBrowseTime(`${key}.browseTime`, store)]);
}
