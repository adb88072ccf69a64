import { BottomTabView } from '@react-navigation/bottom-tabs';
import { BaseNavigationContainer, NavigationContainer, StackRouter, TabRouter, useNavigationBuilder } from '@react-navigation/native';
import { NativeStackView } from '@react-navigation/native-stack';
import { FlashList } from '@shopify/flash-list';
import { TabView } from 'react-native-tab-view';
import { BannerCarousel } from '~/component/BannerCarousel';
import { GoodItem } from '~/component/goodsList/GoodItem';
import { GoodList } from '~/component/goodsList/GoodList';
import { Image } from '~/component/image/Image';
import { PagedList } from '~/component/lists/PagedList';
import { ScrollTabBar } from '~/component/tabs/ScrollTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { blockTable } from '~/pages/decoration/blocks/blockTable';
import { GoodsPage } from '~/pages/decoration/GoodsPage';
import { PageFrame } from '~/pages/decoration/PageFrame';
import { TabPage } from '~/pages/decoration/TabPage';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { AppRoute } from './AppRoute';
import { AppTabs } from './AppTabs';
import { TabBar } from './TabBar';

/** What a module needs while it draws is not evaluated with it: the inner parts stand here too. */
const parts = [
  () => AppRoute,
  () => [NavigationContainer, BaseNavigationContainer],
  () => [useNavigationBuilder, StackRouter, TabRouter],
  () => NativeStackView,
  () => [AppTabs, BottomTabView, TabBar],
  () => [TabPage, PageFrame, GoodsPage],
  () => [PagedList, GoodList],
  () => FlashList,
  () => blockTable,
  () => [TabPager, TabView, ScrollTabBar],
  () => [Text, Touchable, Image],
  () => BannerCarousel,
  () => GoodItem,
];

/**
 * Modules are evaluated at their first use. Those of the first tab page are used here, while the server's answers are
 * on their way; an answer that comes meanwhile waits for one part only. Returns what stops it.
 */
export function prepareFirstPage() {
  let timer: ReturnType<typeof setTimeout>;
  const prepare = (index: number) => {
    timer = setTimeout(() => {
      parts[index]?.();
      if (index + 1 < parts.length) prepare(index + 1);
    });
  };
  prepare(0);
  return () => clearTimeout(timer);
}
