/*
 * Lists previews of the goods layouts and, below them, rows that open screens or run an action.
 * Both parts come from constant tables, so a new preview or row needs just another entry. A tapped
 * row goes through `open`, which looks at the fields the row has.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { GoodItem } from '~/component/goodsList/GoodItem';
import { GoodItemType } from '~/config/goodsLayouts';
import { navigationService } from '~/core/navigationService';
import type { RouteName } from '~/core/routeTypes';
import { albcShopCar } from '~/native/nativeBridge';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * `as const` keeps the names as literal types, which lets `GoodItemType[layout]` be checked by the
 * compiler.
 */
const layouts = ['Default', 'DefaultV', 'SearchH', 'FlashSale', 'SearchV', 'Hot', 'Newer'] as const;

/**
 * A row carries a `route`, with `params` if the screen needs them, or an `action`. The type forces
 * neither, and a row with just a title would do nothing.
 */
interface Row {
  title: string;
  route?: RouteName;
  params?: object;
  action?: () => void;
}

/**
 * Titles are the React keys of the rows, so they have to stay unique even where two rows lead to
 * related pages.
 */
const rows: Row[] = [
  { title: '基础组件', route: 'baseComponent' },
  // No page bears this name.
  { title: '启达众模板页', action: () => navigationService.openLink('template') },
  { title: '商品板块', route: 'moduledetail' },
  { title: '今日疯抢榜', route: 'hotlist' },
  { title: '澜播', route: 'tikTok' },
  { title: '限时抢购', route: 'flashSale' },
  { title: '超级搜索', route: 'supersearch' },
  { title: '搜索', route: 'search' },
  { title: '搜索列表页', route: 'search_result' },
  { title: '淘宝购物车', action: () => void albcShopCar() },
  { title: '消息', route: 'messagemain' },
  { title: '商品详情', route: 'TaoDetails' },
  { title: '分享赚', route: 'share' },
  { title: '天猫国际', route: 'tMall_guoji' },
  { title: '天猫超市', route: 'tMall_market' },
  { title: '天猫喵生鲜', route: 'tMall_shengxian' },
  { title: '天猫精选', route: 'tMall_jingxuan' },
  { title: '天猫医药', route: 'tMall_yiyao' },
  { title: '聚划算', route: 'juhuasuan' },
  { title: '外链-百度', route: 'linker', params: { title: '百度', link: 'https://www.baidu.com' } },
];

/**
 * The action runs first and the route, if there is one, follows; a row with both would do both.
 * Missing `params` become an empty object, so '搜索' is opened with `{}`.
 */
function open({ route, params = {}, action }: Row) {
  action?.();
  if (route) navigationService.goToRoute(route, params);
}

export default function ComponentList() {
  return (
    <ScrollView>
      {layouts.map(layout => (
        <GoodItem key={layout} type={GoodItemType[layout]} />
      ))}
      {rows.map(row => (
        <Touchable key={row.title} containerStyle={styles.row} onPress={() => open(row)} accessibilityRole="button">
          <Text>{row.title}</Text>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 44,
    paddingHorizontal: 15,
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lineColor,
  },
});
