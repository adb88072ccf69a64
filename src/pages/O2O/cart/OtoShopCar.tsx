/*
 * Shows the local-life cart with a header, one page per tab and a bar for settling or deleting.
 * otoCartStore holds the goods, ticks, sums and chosen tab, and the only state here is whether the
 * user is editing. The store is cleared on mount, then filled at each focus and on the
 * RefreshOtoCar event. CartContent picks between loading, failure, emptiness and the tabs. Each
 * CartTab flattens its groups into rows, which become either a ShopHead or an OtoCartGoodsItem.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CartBar, CartHead, EmptyCart, GoneHead, Selector } from '~/component/cart/CartParts';
import { type CartRow, cartRowKey, cartRows, cartRowType } from '~/component/cart/cartRows';
import { GoodList } from '~/component/goodsList/GoodList';
import { KitUnderlineTabBar } from '~/component/tabs/KitUnderlineTabBar';
import { type PagerTabBarProps, TabPager } from '~/component/tabs/TabPager';
import { Header } from '~/component/views/HeaderBar';
import { KeyboardRoom } from '~/component/views/KeyboardRoom';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { OtoHeadMorePopover } from '../OtoHeadMorePopover';
import { OtoCartGoodsItem } from './OtoCartGoodsItem';
import type { OtoCartGroup, OtoCartItem } from './otoCartApi';
import { otoCartStore as store } from './otoCartStore';
import { settle } from './settle';
import { useSpecSheet } from './useSpecSheet';

type Row = CartRow<OtoCartGroup, OtoCartItem>;

/**
 * Passed to settle as a function, so the waiting and reading happen when it is called, not when
 * the bar is drawn.
 */
const settlement = async () => {
  // Quantity changes are waited for before the lines are read. Read the other way round, the order
  // could carry lines from before the change.
  await store.quantities.saved();
  // selectIndex counts from 0 and category from 1, so the first tab gives 0 + 1 = 1.
  return { lines: store.getSelectAll, category: store.selectIndex + 1 };
};

/** The local-life cart, as a screen of its own or in a tab. */
export default observer(function OtoShopCar({ businessName, isTab = false }: { businessName?: string; isTab?: boolean }) {
  // Switches the header button's text and what the bar is told. It isn't kept in the store, so a
  // new mount starts outside editing.
  const [isEdit, setEdit] = useState(false);
  const screen = useScreen();
  // A layout effect runs before ordinary effects and before the first paint, so old goods are
  // neither shown nor cleared after the fetch below has begun. clearAll is passed on its own and
  // has to work without a receiver.
  useLayoutEffect(store.clearAll, []);
  // Goods are added on other screens too, which tell nobody.
  useFocusEffect(useCallback(() => void store.fetchGoods(), []));
  // What appEvents.on returns becomes the effect's cleanup, which ends the subscription on
  // unmount.
  useEffect(() => appEvents.on('RefreshOtoCar', () => void store.fetchGoods()), []);

  // Setting state while drawing makes React draw again at once. The condition is false the second
  // time, so it can't loop. Without it, goods added after the last one was deleted would appear in
  // editing mode.
  if (isEdit && store.isEmpty) setEdit(false);

  const tools = (
    <View style={styles.tools}>
      <Touchable accessibilityRole="button" onPress={() => setEdit(!isEdit)} containerStyle={styles.edit}>
        <Text style={isEdit && styles.editing}>{isEdit ? '完成' : '编辑'}</Text>
      </Touchable>
      <OtoHeadMorePopover info={{ image: Images.ziying_sangang }} style={styles.menu} pageName="goodsCar" />
    </View>
  );
  // In a tab the left side of the header is null, and on a screen of its own it is undefined, as
  // if the prop had not been given.
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <Header
        title={businessName || '购物车'}
        containerStyle={styles.header}
        leftComponent={isTab ? null : undefined}
        rightComponent={store.isEmpty ? null : tools}
      />
      <KeyboardRoom>
        <View style={styles.fill}>
          <CartContent isTab={isTab} />
        </View>
        {!store.isEmpty && (
          <CartBar
            subject="oto"
            isEdit={isEdit}
            isAll={store.isSelectAll}
            onAll={() => store.changeSelectAll(store.isSelectAll)}
            money={store.allMoney}
            settleText="提交订单"
            onSettle={() => void settle(settlement, screen.isOnTop)}
            onDelete={store.deleteByedit}
          />
        )}
      </KeyboardRoom>
    </SafeAreaView>
  );
});

/**
 * The order of the checks matters: a cart not loaded yet may also be empty, and must not be called
 * empty before the answer is there.
 */
const CartContent = observer(function CartContent({ isTab }: { isTab: boolean }) {
  // The hook stands before the early returns because React needs the same hooks at each drawing.
  // The sheet itself is drawn only beside the tabs.
  const { open, sheet } = useSpecSheet();
  // Serves twice: for a cart without any goods, and inside a tab that has none while another tab
  // does.
  const empty = <EmptyCart subject="oto" picture={Images.oto_shop_carEmpty} text="购物车内暂时没有任何商品哦~" leadsHome={!isTab} />;
  if (store.loaded === 'not yet') return <LoadingView.Default />;
  // A failed load counts only when there is nothing to show. Goods that are already there stay on
  // screen.
  if (store.isEmpty)
    return store.loaded === 'failed' ? <NetError doRefresh={store.fetchGoods} /> : <View style={styles.empty}>{empty}</View>;
  return (
    <>
      <TabPager
        tabs={store.shopList.map(({ label }) => label)}
        page={store.selectIndex}
        onPage={store.changeTabbar}
        swipeEnabled={false}
        renderTabBar={tabBar}
        renderPage={tab => <CartTab tab={tab} empty={empty} onSpec={open} />}
      />
      {sheet}
    </>
  );
});

/**
 * Defined outside the component, so the pager gets the same function at each drawing.
 */
const tabBar = (props: PagerTabBarProps) => (
  <KitUnderlineTabBar {...props} backgroundColor={colors.elbg} underlineColor={colors.theme} underlineStyle={styles.underline} />
);

interface CartTabProps {
  tab: number;
  empty: React.ReactElement;
  onSpec: (line: OtoCartItem) => void;
}

const CartTab = observer(function CartTab({ tab, empty, onSpec }: CartTabProps) {
  // Keeps its identity while onSpec does, so a redraw of the tab alone doesn't hand the list a new
  // row renderer.
  const renderRow = useMemo(
    () =>
      ({ item }: { item: Row }) => {
        if (item.type === 'shop') return <ShopHead group={item.shop} shopIndex={item.shopIndex} />;
        // React doesn't take key from a spread, so it is split off and passed by itself. type only
        // tells the row kinds apart; the rest are the props of the goods item.
        const { key, type: _, ...line } = item;
        return <OtoCartGoodsItem key={key} {...line} onSpec={onSpec} />;
      },
    [onSpec],
  );
  // The rows are built again at each drawing. A tab without an entry in shopList falls back to an
  // empty list, which brings up the empty picture.
  return (
    <GoodList<Row>
      data={cartRows(
        store.shopList[tab]?.list ?? [],
        ({ goods }) => goods,
        ({ cart_id }) => cart_id,
      )}
      renderItem={renderRow}
      keyExtractor={cartRowKey}
      getItemType={cartRowType}
      ListEmptyComponent={empty}
      ListHeaderComponent={<View style={styles.gap} />}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
    />
  );
});

const ShopHead = observer(function ShopHead({ group, shopIndex }: { group: OtoCartGroup; shopIndex: number }) {
  const { shop_id, shop_name, goods, timeout } = group;
  // Goods that can't be bought have nothing to tick and no shop page to open, so their head offers
  // only to clear them all.
  if (timeout) return <GoneHead name={shop_name} onClear={() => void store.deleteTimeout()} />;
  // Invalid goods don't hold back the tick: one selected line and one invalid unselected line give
  // true. The first test is needed because every() is true for an empty list, and would also be
  // true where all lines are invalid and none is selected.
  const isTicked = goods.some(({ select }) => select) && goods.every(({ select, is_valid }) => select || !is_valid);
  // The selector passes on the present tick along with the shopType of the first goods, which is
  // undefined for a group without goods.
  return (
    <CartHead
      selector={
        <Selector
          subject="oto"
          label={`选择${shop_name}`}
          isOn={isTicked}
          onPress={() => store.changeShopItem(shopIndex, isTicked, goods[0]?.shopType)}
        />
      }
      name={shop_name}
      onOpen={() => navigationService.openScreen('BusinessDetails', { shop_id }, 'shop_id')}
    />
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { backgroundColor: colors.elbg },
  tools: { flexDirection: 'row', alignItems: 'center' },
  edit: { padding: 8 },
  editing: { color: colors.theme },
  menu: { width: 22, height: 18, marginLeft: 4 },
  underline: { height: 3 },
  empty: { flex: 1, backgroundColor: colors.elbg },
  list: { backgroundColor: colors.minebg },
  ...px2dp({ gap: { height: 20 } }),
});
