/*
 * Lists a shop's goods beside its categories and lets the user put them into the cart from the
 * list. Two stores meet here: a ShopMarketStore made for this mount holds categories and goods,
 * and the shared otoShopCartStore knows how many of each goods lie in the cart. CartControl joins
 * them by goods id and shows either a stepper or a button to add. Goods with specs go through the
 * spec sheet or the cart popup, the others change the cart directly.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { EmptyView } from '~/component/views/EmptyView';
import { NetError } from '~/component/views/NetError';
import { noop } from '~/config/constants';
import { ifSignedIn } from '~/core/ifSignedIn';
import { LoadingView } from '~/feedback/LoadingView';
import type { OtoShopGoods } from '~/services/otoGoodsTypes';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { OtoCategorySideItem } from '../../shop/CategorySideItem';
import { RegularGoodsCell } from '../../shop/RegularGoodsCell';
import { ShopMarketStore } from '../../shop/shopMarketStore';
import { storedPicture } from '../../storedPictures';
import { otoShopCartStore as cart } from '../otoShopCartStore';
import { MiniStepper } from './MiniStepper';
import { useSpecSheet } from './useSpecSheet';

interface OtoShopGoodsTabProps {
  shopId: number | string;
  /** Opens the shop's cart. */
  showModal: () => void;
}

/** What the shop delivers, to put into its cart. */
export const OtoShopGoodsTab = observer(function OtoShopGoodsTab({ shopId, showModal }: OtoShopGoodsTabProps) {
  // The initializer runs on the first drawing only, so the store stays with the first shopId.
  // Another shop needs a new mount, for instance through a different key.
  const [store] = useState(() => new ShopMarketStore(shopId, true));
  const { addGoods, view } = useSpecSheet();
  // The store never changes during a mount, so this runs once. The returned function ends the
  // subscription on unmount.
  useEffect(() => {
    void store.getBusinessMarket();
    // A failure here is swallowed, so the goods can be shown without the user's data.
    ifSignedIn(() => userStore.getUserCenter()).catch(noop);
    return appEvents.on('RefreshOtoCar', store.reload);
  }, [store]);

  // A missing list means not loaded or failed, an empty one means loaded without categories. The
  // two checks below must stay apart for that reason.
  const { shopCategory } = store;
  if (!shopCategory)
    return store.isFailed ? (
      <NetError doRefresh={() => store.getBusinessMarket()} style={styles.state} />
    ) : (
      <View style={styles.loading}>
        <LoadingView.Default />
      </View>
    );
  if (shopCategory.length === 0)
    return <EmptyView imgSource={storedPicture('icon_shop_empty')} hitText="商品正在持续更新中！敬请期待！" style={styles.state} />;
  // Both columns scroll inside a panel of fixed height. nestedScrollEnabled lets them do so within
  // a scrolling page on Android.
  return (
    <View style={styles.panel}>
      <ScrollView nestedScrollEnabled showsVerticalScrollIndicator={false} style={styles.side}>
        {shopCategory.map(category => (
          <OtoCategorySideItem key={category.id} data={category} allData={store} />
        ))}
        <View style={styles.sideEnd} />
      </ScrollView>
      <PagedList<OtoShopGoods>
        store={store.goods}
        nestedScrollEnabled
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <OtoShopGoodsList data={item} onSpec={addGoods} showModal={showModal} />}
        empty={noGoods}
        end={null}
        style={styles.goods}
      />
      {view}
    </View>
  );
});

/**
 * Built once at module level, so the list gets the same element at each drawing.
 */
const noGoods = <EmptyView flex hitText="暂无商品" imgStyle={{ width: 190, height: 170 }} />;

interface GoodsRowProps {
  data: OtoShopGoods;
  /** Lets the user choose the specs of another piece. */
  onSpec: (goods: OtoShopGoods) => void;
  showModal: () => void;
}

/**
 * Not an observer itself: only CartControl reads the cart, so a changed count doesn't redraw the
 * cell through this row.
 */
const OtoShopGoodsList = ({ data, ...actions }: GoodsRowProps) => (
  <View style={styles.row}>
    <RegularGoodsCell data={data} place="market" />
    <CartControl data={data} {...actions} />
  </View>
);

/** Puts the goods into the cart, and shows how many lie there. Of goods with specs only the cart tells which to take out. */
const CartControl = observer(function CartControl({ data, onSpec, showModal }: GoodsRowProps) {
  const { spec_list } = data;
  // The specs come as JSON text, so a list without entries is the string "[]", which is truthy and
  // needs its own test.
  const hasSpecs = Boolean(spec_list) && spec_list !== '[]';
  // The map has text keys, so an id of 12 is looked up as "12". Goods without an entry get the
  // number 0, which skips the stepper, and the empty cart_id is then never used.
  const { number = 0, cart_id = '' } = cart.goods_id_map.get(String(data.id)) ?? {};
  // With specs, plus opens the sheet because the new piece may differ, and minus opens the cart.
  // Without specs both hand the cart the present number. Typing is off, so the stepper needs no
  // onChangeNumber.
  if (number > 0)
    return (
      <View style={styles.tools}>
        <MiniStepper
          number={number}
          editable={false}
          addMent={() => (hasSpecs ? onSpec(data) : void cart.increaseNumber_list(cart_id, number))}
          deMent={() => (hasSpecs ? showModal() : void cart.decreaseNumber_list(cart_id, number))}
        />
      </View>
    );
  // A lone plus sign says little when read aloud, so it gets a label with the title. The spec
  // button has readable text and goes without.
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={hasSpecs ? undefined : `加入购物车 ${data.title}`}
      onPress={() => (hasSpecs ? onSpec(data) : void cart.addshopCart(data))}
      containerStyle={[styles.tools, hasSpecs ? styles.specs : styles.plus]}
    >
      <Text style={styles.label}>{hasSpecs ? '选规格' : '＋'}</Text>
    </Touchable>
  );
});

/**
 * The control is placed in the lower right corner of the row, over the cell, so switching between
 * button and stepper doesn't move the layout.
 */
const styles = StyleSheet.create({
  ...px2dp(
    {
      panel: { height: 650, borderRadius: 8, overflow: 'hidden', flexDirection: 'row', backgroundColor: colors.elbg },
      side: { flexGrow: 0, width: 75, backgroundColor: colors.minebg },
      sideEnd: { height: 40 },
      loading: { height: 260 },
      tools: { position: 'absolute', right: 10, bottom: 10 },
      specs: { paddingHorizontal: 10, paddingVertical: 5, borderRadius: 13, backgroundColor: colors.theme },
      plus: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.theme },
    },
    { uiWidthPx: 375 },
  ),
  goods: { backgroundColor: colors.elbg },
  row: { borderBottomWidth: 1, borderBottomColor: colors.divider },
  state: { flexGrow: 0, flexBasis: 'auto', paddingVertical: 40 },
  label: { fontSize: 12, color: '#fff' },
});
