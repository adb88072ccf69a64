/*
 * Shows the mall cart as one flat list of shop heads and goods lines, with a bar below for
 * settling or deleting. `cartStore` holds the lines and their ticks; the screen itself keeps only
 * the edit mode. The cart is loaded on mount and again on each `RefreshZYshopcar` event, and a
 * load that succeeds clears the ticks. Settling waits for quantity changes, has the server check
 * the order, and only then opens the order page.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CartBar, CartHead, EmptyCart, GoneHead, Selector } from '~/component/cart/CartParts';
import { type CartRow, cartRowKey, cartRows, cartRowType } from '~/component/cart/cartRows';
import { GoodList } from '~/component/goodsList/GoodList';
import { Header } from '~/component/views/HeaderBar';
import { KeyboardRoom } from '~/component/views/KeyboardRoom';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { Diment } from '~/host/metrics';
import type { CartLine, CartShop } from '~/services/cartApi';
import { makerOrderApi } from '~/services/makerOrderApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { subjectTheme } from '~/theme/subjectTheme';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { cutMoney } from '~/utils/money';
import { ZyPopoverMenu } from '../ZyPopoverMenu';
import { CartGoodsRow } from './CartGoodsRow';
import { cartStore } from './cartStore';

type Row = CartRow<CartShop, CartLine>;

/** Asks the server whether the ticked goods can be ordered, as the user sees them. */
async function settle(isHere: () => boolean) {
  // A line's `num` lags behind its field until the server has taken the change: after two presses
  // on plus from 2 the field shows 4 while `num` is still 2. Without this wait the order could go
  // out with the old number.
  await cartStore.quantities.saved();
  // Tested after the wait, because a reload in the meantime takes the ticks away.
  if (cartStore.getSelectAll.length === 0) return Toast.show('没选商品');
  try {
    // The ticked lines of all shops go in one JSON list. The answer is not kept: what counts is
    // whether the call throws.
    await makerOrderApi.fetchOrderConfirm({ goods_list: JSON.stringify(cartStore.getSelect), address_id: 0 });
  } catch (error) {
    return Toast.errorHandle(error);
  }
  // Asked only now, after both waits, so that a user who has moved on meanwhile is not pulled to
  // the order page.
  if (isHere()) navigationService.goToRoute('OrderOKPages', { tag: 2 });
}

/** The mall's cart, as a screen of its own or in a tab. */
export default observer(function Shoppingcart({ businessName, isTab = false }: { businessName?: string; isTab?: boolean }) {
  const [isEdit, setEdit] = useState(false);
  const screen = useScreen();
  const runOnce = useAsyncLock();
  // The empty dependency list ties this to mounting. What `appEvents.on` returns is handed to
  // React as the cleanup for unmounting.
  useEffect(() => {
    // `fetchCartlist` reports a failed request itself and resolves to false, so nothing needs to
    // be caught here.
    void cartStore.fetchCartlist();
    return appEvents.on('RefreshZYshopcar', () => void cartStore.fetchCartlist());
  }, []);

  // Setting state while rendering makes React render again at once; the `isEdit` test ends that
  // after one pass. Without the reset, a cart emptied in edit mode would come back in edit mode
  // when it fills again.
  if (isEdit && cartStore.shopList.length === 0) setEdit(false);

  const tools = (
    <View style={styles.tools}>
      <Touchable accessibilityRole="button" onPress={() => setEdit(!isEdit)} containerStyle={styles.edit}>
        <Text style={isEdit && styles.editing}>{isEdit ? '完成' : '管理'}</Text>
      </Touchable>
      <ZyPopoverMenu info={{ image: Images.ziying_sangang }} style={styles.menu} pageName="goodsCar" />
    </View>
  );
  // Nothing is listed while `loading` holds, so a cart that has not been answered yet does not
  // look empty. The bar needs at least one group in `shopList`, and the group of expired goods
  // counts as one.
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <Header
        title={businessName || '购物车'}
        containerStyle={styles.header}
        leftComponent={isTab ? null : undefined}
        rightComponent={tools}
      />
      <KeyboardRoom>
        <View style={styles.fill}>{!cartStore.loading && <CartShopList isTab={isTab} />}</View>
        {cartStore.shopList.length > 0 && <BottomBar isEdit={isEdit} onSettle={() => runOnce(() => settle(screen.isOnTop))} />}
      </KeyboardRoom>
    </SafeAreaView>
  );
});

const renderRow = ({ item }: { item: Row }) => {
  if (item.type === 'shop') return <ShopHead shop={item.shop} shopIndex={item.shopIndex} />;
  // `key` is taken out because React wants it given directly and not in spread props; `type` has
  // done its work above.
  const { key, type: _, ...line } = item;
  return <CartGoodsRow key={key} {...line} />;
};

/**
 * An observer of its own, so that a tick redraws the bar and not the whole screen, which reads
 * only `loading` and the list's length.
 */
const BottomBar = observer(function BottomBar({ isEdit, onSettle }: { isEdit: boolean; onSettle: () => void }) {
  // The length counts lines, not pieces: 2 at 9.9 and 1 at 0.01 make 19.81, shown with a count of
  // 2.
  const { isSelectAll, getSelectAllMoney, getSelectLength } = cartStore;
  return (
    <CartBar
      subject="zy"
      isEdit={isEdit}
      isAll={isSelectAll}
      onAll={() => cartStore.changeSelectAll(isSelectAll)}
      money={cutMoney(getSelectAllMoney)}
      settleText={`结算(${getSelectLength})`}
      onSettle={onSettle}
      onDelete={cartStore.deleteByedit}
    />
  );
});

/**
 * An empty list has two meanings, which `isFailed` tells apart: a failed load offers a retry, an
 * answered one says the cart is empty. A failed reload keeps the old lines in the store, so they
 * stay on screen and neither text appears.
 */
const CartShopList = observer(function CartShopList({ isTab }: { isTab: boolean }) {
  return (
    <GoodList<Row>
      data={cartRows(
        cartStore.shopList,
        ({ product }) => product,
        ({ id }) => id,
      )}
      renderItem={renderRow}
      keyExtractor={cartRowKey}
      getItemType={cartRowType}
      needFixedBtn={Diment.size.height / 2}
      ListEmptyComponent={
        cartStore.isFailed ? (
          <NetError doRefresh={cartStore.fetchCartlist} style={styles.failed} />
        ) : (
          <EmptyCart subject="zy" picture={Images.ziying_shopempty} text="您的购物车内没有宝贝哦~" leadsHome={!isTab} />
        )
      }
      ListHeaderComponent={<View style={styles.gap} />}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
    />
  );
});

const ShopHead = observer(function ShopHead({ shop, shopIndex }: { shop: CartShop; shopIndex: number }) {
  const { shop_id, shop_name, product, timeout } = shop;
  // The store gathers expired goods in a last group that has no `shop_id`, so this head leaves
  // before anything needs one. It offers clearing in place of a tick, a shop link and coupons.
  if (timeout) return <GoneHead name={shop_name} onClear={() => void cartStore.deleteTimeout()} />;
  // Handed to `changeShopItem` as the present state, which sets every line to the opposite. With
  // one of two lines ticked, a press ticks both and the next unticks both.
  const isTicked = product.every(({ select }) => select);
  return (
    <CartHead
      selector={
        <Selector subject="zy" label={`选择${shop_name}`} isOn={isTicked} onPress={() => cartStore.changeShopItem(shopIndex, isTicked)} />
      }
      name={shop_name}
      onOpen={() => navigationService.openScreen('ShopIndex', { shop_id }, 'shop_id')}
    >
      <Touchable
        accessibilityRole="button"
        onPress={() => navigationService.goToRoute('Pickupcoupons', { shop_id })}
        containerStyle={styles.coupons}
      >
        <Text style={styles.couponsText}>领券</Text>
      </Touchable>
    </CartHead>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { backgroundColor: colors.elbg },
  tools: { flexDirection: 'row', alignItems: 'center' },
  edit: { padding: 8 },
  editing: { color: subjectTheme.zyColor },
  menu: { width: 22, height: 18, marginLeft: 4 },
  list: { backgroundColor: colors.minebg },
  couponsText: { fontSize: 12, color: colors.theme },
  ...px2dp({
    gap: { height: 20 },
    coupons: { height: 88, paddingHorizontal: 24, justifyContent: 'center' },
    failed: { paddingTop: 200 },
  }),
});
