/*
 * Builds the page of one shop: tabs that stick to the top, three panels under them, and the cart.
 * `ShopScreen` owns a `ShopStore`, opens it on mount, ends it on unmount, and renders the content
 * once `detail` is there. `ShopContent` holds the chosen tab and the cart's visibility as state,
 * but the scroll measures in refs. The layout and scroll handlers fill those refs, and `choose`
 * and `showHotZone` read them to move the page.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { EmptyView } from '~/component/views/EmptyView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import type { OtoShopDetail } from '~/services/otoShopApi';
import { OtoCartPopup } from '../cart/inShop/OtoCartPopup';
import { OtoShopGoodsTab } from '../cart/inShop/OtoShopGoodsTab';
import { ShopCartBar } from '../cart/inShop/ShopCartBar';
import { storedPicture } from '../storedPictures';
import { OtoShopCouponBlock } from './CouponBlock';
import { OtoShopMediaStrip } from './MediaStrip';
import { ShopFrame } from './ShopFrame';
import { OtoShopHeader } from './ShopHeader';
import { OtoShopRecommend } from './ShopRecommend';
import { OtoShopReviewBlock } from './ShopReviewBlock';
import { ShopStore } from './ShopStore';
import { ShopTabs } from './ShopTabs';
import { shopMedia } from './shopRecord';
import { OtoHotZone, OtoLuckyZone } from './Zones';

/**
 * The place in this array is the tab's number. The numbers are written out again in the `shownIn`
 * calls, in the test for the cart bar and in `showHotZone`, so a new order has to be made in all
 * of them.
 */
const tabs = ['活动优惠', '到家商品', '评价'];

/** The page of a local shop. */
export default observer(function ShopScreen({ route }: ScreenProps<{ BusinessDetails: { shop_id: number | string } }, 'BusinessDetails'>) {
  const { shop_id } = route.params;
  const screen = useScreen();
  // Passed as a function so that one store is built per mounted screen and not one per render.
  const [store] = useState(() => new ShopStore(shop_id, screen, true));
  // `open` returns its own clean-up, which the effect hands to React.
  useEffect(() => store.open(), [store]);
  const { detail } = store;
  return <ShopFrame shop_id={shop_id}>{detail && <ShopContent shop_id={shop_id} store={store} detail={detail} />}</ShopFrame>;
});

interface ContentProps {
  shop_id: number | string;
  store: ShopStore;
  detail: OtoShopDetail;
}

/**
 * An observer of its own, because it reads `coupons` and `reviews` from the store while rendering;
 * the observer around `ShopScreen` does not track reads made in here.
 */
const ShopContent = observer(function ShopContent({ shop_id, store, detail }: ContentProps) {
  const { shop_info, has_category, has_bill, has_lucky, has_popular } = detail;
  const { coupons, reviews } = store;
  const [tab, setTab] = useState(0);
  // The goods tab and the cart bar both open the same popup. It stays mounted and is told only
  // whether to be visible.
  const [isCartOpen, setCartOpen] = useState(false);
  const hideCart = useCallback(() => setCartOpen(false), []);
  const showCart = () => setCartOpen(true);
  const scroller = useRef<ScrollView>(null);
  // A ref and not state: scroll events come in quick succession, and a state change would render
  // the whole page for each.
  const offset = useRef(0);
  /** Where the tabs lie in the page. */
  const tabsTop = useRef(0);
  // Stays null while `has_popular` is unset, which is why its reader falls back to 0.
  const hotZone = useRef<View>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const choose = (index: number) => {
    // With the tabs at 600, a page scrolled to 900 goes back to 600, while one at 250 stays where
    // it is, as the tabs do not stick yet.
    setTab(index);
    // The chosen tab begins right below the tabs that stick to the top.
    if (offset.current > tabsTop.current) scroller.current?.scrollTo({ y: tabsTop.current, animated: false });
  };
  const showHotZone = () => {
    // With the tabs at 600 and the zone 120 down in its panel, the target is 720. The height of
    // the tabs is left out on purpose: they cover the top of the view, and the zone comes to rest
    // right below them.
    scroller.current?.scrollTo({ y: tabsTop.current + (hotZone.current?.offsetTop ?? 0), animated: true });
    // `setTab` and not `choose`, which would scroll back to the start of the panel. The timer is
    // kept in a ref so that unmounting can cancel it.
    timer.current = setTimeout(() => setTab(0), 400);
  };
  // All tabs stay built, so that their lists load at once and keep what they have loaded.
  const shownIn = (index: number) => tab !== index && styles.hidden;
  const media = shopMedia(shop_info);
  // The order of the children matters. `stickyHeaderIndices` names the second one, the view around
  // the tabs, so a child put in before it would stick in its place.
  return (
    <>
      <ScrollView
        ref={scroller}
        style={styles.scroller}
        stickyHeaderIndices={[1]}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
        }}
      >
        <View
          onLayout={({ nativeEvent }) => {
            // The first child begins at 0, so its height is also where the tabs begin. It is
            // measured again with each layout, as when coupons arrive late and push the tabs down.
            tabsTop.current = nativeEvent.layout.height;
          }}
        >
          {media.length > 0 && <OtoShopMediaStrip banner={media} style={styles.media} />}
          <OtoShopHeader shopDetailData={detail} />
          <OtoShopCouponBlock shopDetailData={detail} couponListData={coupons} received={store.loadCoupons} />
        </View>
        <View>
          <ShopTabs tabs={tabs} current={tab} onTab={choose} />
        </View>
        <View style={shownIn(0)}>
          {Boolean(has_lucky) && <OtoLuckyZone shop_id={shop_id} shopDetailData={detail} />}
          {Boolean(has_popular) && (
            <View ref={hotZone}>
              <OtoHotZone shop_id={shop_id} toTop={showHotZone} />
            </View>
          )}
          <OtoShopRecommend shop_id={shop_id} shopDetailData={detail} />
          {!has_category && (
            <EmptyView imgSource={storedPicture('empty_shop')} hitText="商品正在持续更新中！敬请期待！" style={styles.empty} />
          )}
        </View>
        <View style={shownIn(1)}>
          <OtoShopGoodsTab shopId={shop_id} showModal={showCart} />
        </View>
        <View style={shownIn(2)}>
          <OtoShopReviewBlock
            goodsList={reviews}
            showEmpty={!has_category && !has_bill && !has_lucky && !has_popular && coupons.length === 0}
            shop_id={shop_id}
            name={shop_info.name}
          />
        </View>
        <View style={styles.end} />
      </ScrollView>
      {tab === 1 && <ShopCartBar onCart={showCart} />}
      <OtoCartPopup shop_id={shop_id} visible={isCartOpen} onHide={hideCart} />
    </>
  );
});

const styles = StyleSheet.create({
  media: { marginTop: 10 },
  // A browser would keep a later part of the page in place, and with it jump to the end of a chosen tab.
  scroller: { overflowAnchor: 'none' } as object,
  hidden: { display: 'none' },
  empty: { paddingVertical: 40 },
  end: { height: 20 },
});
