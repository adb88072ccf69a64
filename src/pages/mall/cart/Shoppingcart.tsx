import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { GoodList } from '~/component/goodsList/GoodList';
import { Image } from '~/component/image/Image';
import { goHome } from '~/component/PopoverMenu';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { hostApp } from '~/host/app';
import { Diment } from '~/host/metrics';
import type { CartShop } from '~/services/cartApi';
import { makerOrderApi } from '~/services/makerOrderApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { subjectTheme } from '~/theme/subjectTheme';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { ZyPopoverMenu } from '../ZyPopoverMenu';
import { CartBottomBar } from './CartBottomBar';
import { CartGoodsRow, Selector } from './CartGoodsRow';
import { type CartRow, cartRows } from './cartRows';
import { cartStore } from './cartStore';

/** Asks the server whether the ticked goods can be ordered, as the user sees them. */
async function settle(isHere: () => boolean) {
  await cartStore.saved();
  if (cartStore.getSelectAll.length === 0) return Toast.show('没选商品');
  try {
    await makerOrderApi.fetchOrderConfirm({ goods_list: JSON.stringify(cartStore.getSelect), address_id: 0 });
  } catch (error) {
    return Toast.errorHandle(error);
  }
  if (isHere()) navigationService.goToRoute('OrderOKPages', { tag: 2 });
}

/** The mall's cart, as a screen of its own or in a tab. */
export default observer(function Shoppingcart({ businessName, isTab = false }: { businessName?: string; isTab?: boolean }) {
  const [isEdit, setEdit] = useState(false);
  const screen = useScreen();
  const runOnce = useAsyncLock();
  useEffect(() => {
    void cartStore.fetchCartlist();
    return appEvents.on('RefreshZYshopcar', () => void cartStore.fetchCartlist());
  }, []);

  const tools = (
    <View style={styles.tools}>
      <Touchable accessibilityRole="button" onPress={() => setEdit(!isEdit)} containerStyle={styles.edit}>
        <Text style={isEdit && styles.editing}>{isEdit ? '完成' : '管理'}</Text>
      </Touchable>
      <ZyPopoverMenu info={{ image: Images.ziying_sangang }} style={styles.menu} pageName="goodsCar" />
    </View>
  );
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <Header
        title={businessName || '购物车'}
        containerStyle={styles.header}
        leftComponent={isTab ? null : undefined}
        rightComponent={tools}
      />
      <KeyboardAvoidingView behavior="padding" enabled={hostApp.os === 'ios'} style={styles.fill}>
        <View style={styles.fill}>{!cartStore.loading && <CartShopList isTab={isTab} />}</View>
        {cartStore.shopList.length > 0 && <CartBottomBar isEdit={isEdit} onSettle={() => runOnce(() => settle(screen.isOnTop))} />}
      </KeyboardAvoidingView>
    </SafeAreaView>
  );
});

const rowKey = ({ key }: CartRow) => key;
const rowType = ({ type }: CartRow) => type;

const renderRow = ({ item }: { item: CartRow }) => {
  if (item.type === 'shop') return <ShopHead shop={item.shop} shopIndex={item.shopIndex} />;
  const { key, type: _, ...line } = item;
  return <CartGoodsRow key={key} {...line} />;
};

const CartShopList = observer(function CartShopList({ isTab }: { isTab: boolean }) {
  return (
    <GoodList<CartRow>
      data={cartRows(cartStore.shopList)}
      renderItem={renderRow}
      keyExtractor={rowKey}
      getItemType={rowType}
      needFixedBtn={Diment.size.height / 2}
      needFooter={false}
      ListEmptyComponent={<EmptyCart isTab={isTab} />}
      ListHeaderComponent={<View style={styles.gap} />}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
    />
  );
});

const ShopHead = observer(function ShopHead({ shop, shopIndex }: { shop: CartShop; shopIndex: number }) {
  const { shop_id, shop_name, product, timeout } = shop;
  if (timeout) {
    return (
      <View style={[styles.shop, styles.gone]}>
        <Text style={styles.goneName}>{shop_name}</Text>
        <Touchable accessibilityRole="button" onPress={() => void cartStore.deleteTimeout()}>
          <Text style={styles.clear}>删除所有失效商品</Text>
        </Touchable>
      </View>
    );
  }
  const isTicked = product.every(({ select }) => select);
  return (
    <View style={styles.shop}>
      <Selector label={`选择${shop_name}`} isOn={isTicked} onPress={() => cartStore.changeShopItem(shopIndex, isTicked)} />
      <Touchable
        accessibilityRole="button"
        onPress={() => navigationService.openScreen('ShopIndex', { shop_id }, 'shop_id')}
        containerStyle={styles.name}
      >
        <Text numberOfLines={1} style={styles.nameText}>
          {shop_name}
        </Text>
        <Image source={Images.ZY_Goods_1} style={styles.arrow} />
      </Touchable>
      <Touchable
        accessibilityRole="button"
        onPress={() => navigationService.goToRoute('Pickupcoupons', { shop_id })}
        containerStyle={styles.coupons}
      >
        <Text style={styles.couponsText}>领券</Text>
      </Touchable>
    </View>
  );
});

const EmptyCart = ({ isTab }: { isTab: boolean }) => (
  <View style={styles.empty}>
    <Image source={Images.ziying_shopempty} style={styles.emptyPicture} />
    <Text style={styles.emptyText}>您的购物车内没有宝贝哦~</Text>
    {!isTab && (
      <Touchable accessibilityRole="button" onPress={goHome} containerStyle={styles.home}>
        <Text style={styles.editing}>去逛逛</Text>
      </Touchable>
    )}
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { backgroundColor: colors.elbg },
  tools: { flexDirection: 'row', alignItems: 'center' },
  edit: { padding: 8 },
  editing: { color: subjectTheme.zyColor },
  menu: { width: 22, height: 18, marginLeft: 4 },
  list: { backgroundColor: colors.minebg },
  nameText: { flexShrink: 1, fontSize: 14, fontWeight: 'bold' },
  couponsText: { fontSize: 12, color: colors.theme },
  goneName: { flex: 1, fontSize: 14, fontWeight: 'bold' },
  clear: { fontSize: 12, color: colors.content },
  ...px2dp({
    gap: { height: 20 },
    shop: {
      height: 88,
      marginHorizontal: 20,
      borderTopLeftRadius: 16,
      borderTopRightRadius: 16,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.elbg,
    },
    gone: { paddingHorizontal: 24 },
    name: { flex: 1, height: 88, flexDirection: 'row', alignItems: 'center' },
    arrow: { width: 24, height: 24, marginLeft: 6 },
    coupons: { height: 88, paddingHorizontal: 24, justifyContent: 'center' },
    empty: { paddingTop: 200, alignItems: 'center' },
    emptyPicture: { width: 290, height: 260 },
    emptyText: { marginVertical: 30, fontSize: 14, color: colors.content },
    home: { paddingHorizontal: 50, paddingVertical: 16, borderRadius: 40, borderWidth: 1, borderColor: subjectTheme.zyColor },
  }),
});
