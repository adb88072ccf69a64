/*
 * Maps the route names of the shopping guide to their entries. Entries with `load` import their
 * screen dynamically, so its module is asked for when `load` is called and not when this table is
 * built. The others are made at once by `channelRoute` or `linkedRoute`, most of them with a fixed
 * title and a link from the settings. The `satisfies` clause checks each entry against RouteEntry
 * while the exact keys stay part of the map's type.
 */
import { channelRoute, linkedRoute } from '~/component/browser/webPageRoutes';
import { QdzPageName } from '~/config/pageNames';
import { settings } from '~/config/settings';
import type { RouteEntry } from '~/core/routeTypes';

/**
 * Read while this module is evaluated, so the links below keep the values the settings hold at
 * that moment; a later change to them would not reach this table.
 */
const { webPages } = settings;

/** The affiliate shopping guide. */
export const GuideRouteMap = {
  [QdzPageName.Search]: { load: () => import('./search/SearchScreen') },
  [QdzPageName.SuperSearch]: { load: () => import('./search/SuperSearchScreen') },
  [QdzPageName.SearchList]: { load: () => import('./search/SearchResultScreen') },
  [QdzPageName.GoodModule]: { load: () => import('./ModuleScreen') },
  [QdzPageName.RushToBuy]: { load: () => import('./channels/HotListScreen') },
  [QdzPageName.FlashSale]: { load: () => import('./channels/FlashSaleScreen') },
  [QdzPageName.FlashSaleDetail]: { load: () => import('./channels/FlashDetailScreen') },
  [QdzPageName.TikTok]: { load: () => import('./channels/VideoFeedScreen') },
  MyOrderPage: { load: () => import('./orders/MyOrderPage') },
  RetrieveOrder: { load: () => import('./orders/RetrieveOrder') },

  [QdzPageName.Channel]: channelRoute(),
  [QdzPageName.Linker]: linkedRoute(),
  [QdzPageName.appMovie]: channelRoute({ title: '会员福利', link: webPages.cinemaMember }),
  [QdzPageName.TmallGuoji]: channelRoute({ title: '天猫国际', link: webPages.tmallGlobal }),
  [QdzPageName.TmallMarket]: channelRoute({ title: '天猫超市', link: webPages.tmallMarket }),
  [QdzPageName.TmallSx]: channelRoute({ title: '天猫喵生鲜', link: webPages.tmallFresh }),
  [QdzPageName.TmallJx]: channelRoute({ title: '天猫精选', link: webPages.tmallSelected }),
  [QdzPageName.TmallYy]: channelRoute({ title: '天猫医药', link: webPages.tmallHealth }),
  [QdzPageName.JuHuaSuan]: channelRoute({ title: '聚划算', link: webPages.juhuasuan }),

  [QdzPageName.GoodDetail]: { load: () => import('./detail/TaoDetailsScreen') },
  [QdzPageName.GoodShare]: { load: () => import('./share/ShareScreen') },
  [QdzPageName.SuCai]: { load: () => import('./material/MaterialScreen') },
} satisfies Record<string, RouteEntry>;
