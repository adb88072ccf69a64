/*
 * Lays the cart of a single shop over that shop's page, with its goods in a panel and the checkout
 * bar below. The outer component stays mounted while hidden, because its effects keep
 * otoShopCartStore filled for this shop: on focus, on the RefreshOtoTakeoutCar event and at each
 * opening. CartContent turns the store's state into a spinner, a failure, an empty picture or the
 * groups. Rows report changes to the store by position and cart_id, and deleting asks the user
 * first.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { ConfirmDialog } from '~/component/modals/ConfirmDialog';
import { SlidingRow } from '~/component/rows/SlidingRow';
import { KeyboardRoom } from '~/component/views/KeyboardRoom';
import { NetError } from '~/component/views/NetError';
import { LoadingView } from '~/feedback/LoadingView';
import { useBackKey } from '~/feedback/useBackKey';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import type { OtoCartGroup, OtoCartItem } from '../otoCartApi';
import { otoShopCartStore as store } from '../otoShopCartStore';
import { OtoCartPopupItem } from './OtoCartPopupItem';
import { ShopCartBar } from './ShopCartBar';
import { useSpecSheet } from './useSpecSheet';

interface OtoCartPopupProps {
  shop_id: number | string;
  visible: boolean;
  /** The same one at each drawing. */
  onHide: () => void;
}

/** The shop's cart over its page. It stands with the page, and keeps the cart that of this shop. */
export function OtoCartPopup({ shop_id, visible, onHide }: OtoCartPopupProps) {
  // Both dependencies restart the load. An onHide created anew at each drawing would fetch again
  // each time, which is why it has to stay the same function.
  useFocusEffect(
    useCallback(() => {
      // An effect may return only a cleanup function, so the async work sits in a function of its
      // own.
      const load = async () => {
        await store.fetchGoods(shop_id);
        // The check for 'yes' keeps a failed load from closing the popup, so that the error and
        // its retry can be shown.
        if (store.loaded === 'yes' && store.shopList.length === 0) onHide(); // all of it has been ordered meanwhile
      };
      void load();
    }, [shop_id, onHide]),
  );
  // Subscribes again when the shop changes, so the event never loads the cart of the former shop.
  useEffect(() => appEvents.on('RefreshOtoTakeoutCar', () => void store.fetchGoods(shop_id)), [shop_id]);
  // Does nothing on a mount while hidden. Each opening fetches anew, even if the focus effect has
  // already done so.
  useEffect(() => {
    if (visible) void store.fetchGoods(shop_id);
  }, [visible, shop_id]);
  // The answer equals visible, so a hidden popup doesn't claim the key for itself.
  useBackKey(() => {
    if (visible) onHide();
    return visible;
  });
  // Comes after the hooks on purpose: they go on working while nothing is drawn.
  if (!visible) return null;
  return (
    <View style={styles.layer}>
      <KeyboardRoom>
        <Pressable accessible={false} tabIndex={-1} onPress={onHide} style={styles.dim} testID="cart-backdrop" />
        <View style={styles.panel}>
          <CartContent onHide={onHide} />
          <ShopCartBar onCart={onHide} />
        </View>
      </KeyboardRoom>
    </View>
  );
}

const CartContent = observer(function CartContent({ onHide }: { onHide: () => void }) {
  const { chooseAgain, view } = useSpecSheet();
  // A running load hides the lines as well, so they can't be changed while they are about to be
  // replaced.
  if (store.loading || store.loaded === 'not yet')
    return (
      <View style={styles.state}>
        <LoadingView.Default />
      </View>
    );
  // Only an empty list looks at the failure; lines from an earlier load stay in view.
  if (store.shopList.length === 0)
    return store.loaded === 'failed' ? (
      <NetError doRefresh={() => store.fetchGoods()} style={styles.failed} />
    ) : (
      <View style={styles.state}>
        <Image source={Images.oto_shop_carEmpty} style={styles.picture} />
        <Text style={styles.empty}>购物车内暂时没有任何商品哦~</Text>
      </View>
    );
  // A group without goods is skipped but still counts, so index keeps matching the store's list.
  // The two keys allow one group of each kind; two groups of the same kind would clash.
  return (
    <ScrollView style={styles.list} keyboardShouldPersistTaps="handled">
      {store.shopList.map(
        (group, index) =>
          group.goods.length > 0 && (
            <OtoCartPopupList key={group.timeout ? 'gone' : 'goods'} data={group} index={index} hideModal={onHide} onSpec={chooseAgain} />
          ),
      )}
      {view}
    </ScrollView>
  );
});

interface OtoCartPopupListProps {
  data: OtoCartGroup;
  /** Its position in the cart. */
  index: number;
  hideModal: () => void;
  onSpec: (line: OtoCartItem) => void;
}

const OtoCartPopupList = observer(function OtoCartPopupList({ data, index, hideModal, onSpec }: OtoCartPopupListProps) {
  // hideModal goes along to the store instead of being called here, so closing is left to
  // deleteAllShops.
  const clear = () => ConfirmDialog.open({ title: '确认清空当前购物车？', confirmfn: () => void store.deleteAllShops(hideModal) });
  const askToDelete = ({ cart_id }: OtoCartItem) =>
    ConfirmDialog.open({ title: '确认删除宝贝？', confirmfn: () => void store.deleteShop(cart_id) });
  // The gone group gets a plain heading. The button that clears the whole cart stands over the
  // goods that can still be bought.
  return (
    <View>
      {data.timeout ? (
        <Text style={styles.gone}>已失效</Text>
      ) : (
        <Touchable accessibilityRole="button" onPress={clear} containerStyle={styles.clear}>
          <Text style={styles.clearText}>清空当前购物车</Text>
        </Touchable>
      )}
      {data.goods.map((line, at) => (
        <SlidingRow
          key={line.cart_id}
          buttonWidth={px2dp._px2dp(60, 375)}
          button={<Text style={styles.delete}>删除</Text>}
          onPress={() => askToDelete(line)}
        >
          <OtoCartPopupItem data={line} groupIndex={index} lineIndex={at} hideLine={at === data.goods.length - 1} onSpec={onSpec} />
        </SlidingRow>
      ))}
    </View>
  );
});

/**
 * The list grows with its lines up to the smaller of 500 design units and 70% of the window
 * height, then scrolls. A height of 700 gives 490 for the second bound. It is worked out once,
 * when the module loads.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 10 },
  dim: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(37,37,37,0.8)' },
  ...px2dp(
    {
      panel: {
        flexShrink: 1,
        marginTop: 'auto',
        borderTopLeftRadius: 12,
        borderTopRightRadius: 12,
        overflow: 'hidden',
        backgroundColor: colors.elbg,
      },
      state: { height: 260, alignItems: 'center', justifyContent: 'center' },
      picture: { width: 160, height: 140 },
      clear: { alignSelf: 'flex-end', padding: 15 },
      gone: { padding: 15, fontSize: 15, fontWeight: 'bold' },
      list: { flexGrow: 0, maxHeight: dp(Math.min(px2dp._px2dp(500, 375), Diment.size.height * 0.7)) },
    },
    { uiWidthPx: 375 },
  ),
  failed: { flexGrow: 0, flexBasis: 'auto', paddingVertical: 24 },
  empty: { marginTop: 16, color: colors.content },
  clearText: { fontSize: 13, color: colors.theme },
  delete: { color: '#fff' },
});
