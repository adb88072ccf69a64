/*
 * Shows a shop's goods in two columns, with its categories at the side and a paged list of goods
 * next to them. A single ShopMarketStore, made when the screen mounts, feeds both columns and the
 * cart badge, and the side items get the whole store to work on. After mounting, getBusinessMarket
 * starts the load; until shopCategory is there the body is a loading view, or an error view with a
 * retry once isFailed is set. A 'RefreshOtoCar' event makes the store reload for as long as the
 * screen is mounted.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { PagedList } from '~/component/lists/PagedList';
import { CountBadge, countText } from '~/component/views/CountBadge';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { ifSignedIn } from '~/core/ifSignedIn';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { LoadingView } from '~/feedback/LoadingView';
import { type OtoShopGoods, OtoSourceType } from '~/services/otoGoodsTypes';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { OtoCategorySideItem } from './CategorySideItem';
import { RegularGoodsCell } from './RegularGoodsCell';
import { ShopMarketStore } from './shopMarketStore';
import { TimedGoodsCell } from './TimedGoodsCell';

interface MarketParams {
  shopId: number | string;
  title?: string;
  /** The category to open first. */
  defaultCategory?: number | string;
}

/**
 * Number() lets a source_type that comes as a numeric string match the enum too. Whatever isn't
 * regular is drawn as timed goods. The function lives outside the component, so the list gets the
 * same renderItem on each render.
 */
const renderGoods = ({ item }: { item: OtoShopGoods }) => (
  <View style={styles.row}>
    {Number(item.source_type) === OtoSourceType.regular ? (
      <RegularGoodsCell data={item} place="market" />
    ) : (
      <TimedGoodsCell data={item} inMarket />
    )}
  </View>
);

/** All goods of a local shop by category. */
export default observer(function MarketScreen({ route }: ScreenProps<{ BusinessMarket: MarketParams }, 'BusinessMarket'>) {
  const { shopId, title, defaultCategory } = route.params;
  // The initializer runs once per mount, so the store keeps the shopId of the first render, and a
  // rerender doesn't throw away the goods already loaded.
  const [store] = useState(() => new ShopMarketStore(shopId));
  // A changed defaultCategory loads the market again in the same store.
  useEffect(() => {
    void store.getBusinessMarket(defaultCategory);
  }, [store, defaultCategory]);
  // The user centre is fetched for signed-in users alone, and a failure is swallowed, so the goods
  // show without it. What appEvents.on returns goes back to React as the cleanup and ends the
  // subscription. store.reload is passed as a bare function, so it can't count on being called as
  // a method of the store.
  useEffect(() => {
    ifSignedIn(() => userStore.getUserCenter()).catch(noop);
    return appEvents.on('RefreshOtoCar', store.reload);
  }, [store]);

  // An empty shopCategory array is still truthy: it gives the two columns with the "no goods" view
  // on the right, and the cart button too. Just a missing value leads to the loading or error
  // view.
  const { shopCategory, cart_num } = store;
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header
        title={title}
        containerStyle={styles.header}
        rightComponent={
          shopCategory && (
            <Touchable accessibilityRole="button" accessibilityLabel="购物车" onPress={() => navigationService.goToRoute('OtoShopCar')}>
              <View style={styles.cart}>
                <Image source={Images.o2o_shopping} style={styles.cartIcon} />
                <CountBadge text={countText(cart_num)} isShow={cart_num > 0} isAtEdge />
              </View>
            </Touchable>
          )
        }
      />
      {shopCategory ? (
        <View style={styles.columns}>
          <ScrollView style={styles.side} showsVerticalScrollIndicator={false}>
            {shopCategory.map(category => (
              <OtoCategorySideItem key={category.id} data={category} allData={store} />
            ))}
          </ScrollView>
          {shopCategory.length > 0 ? (
            <PagedList<OtoShopGoods>
              store={store.goods}
              keyExtractor={({ id }, index) => `${index}-${id}`}
              renderItem={renderGoods}
              empty={noGoods}
              end={null}
              style={styles.goods}
            />
          ) : (
            noGoods
          )}
        </View>
      ) : store.isFailed ? (
        <NetError doRefresh={() => store.getBusinessMarket(defaultCategory)} style={styles.failed} />
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
});

/**
 * Serves two cases, a shop without categories and a category without goods. It may stand below the
 * component because it is first read at render time, when the module has been evaluated.
 */
const noGoods = <EmptyView flex hitText="暂无商品" imgStyle={{ width: 190, height: 170 }} />;

/**
 * A ScrollView grows to fill its parent by default; flexGrow 0 holds the side column to its own
 * width and leaves the rest of the row to the goods.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  cart: { marginRight: 14 },
  cartIcon: { width: 22, height: 22 },
  columns: { flex: 1, flexDirection: 'row' },
  side: { flexGrow: 0, width: px2dp._px2dp(75, 375), backgroundColor: colors.minebg },
  goods: { backgroundColor: colors.elbg },
  row: { borderBottomWidth: 1, borderBottomColor: colors.divider },
  failed: { flex: 1 },
});
