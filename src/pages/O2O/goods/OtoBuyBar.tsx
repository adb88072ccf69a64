/*
 * Closes the page of a regular goods with buttons for the cart, sharing and buying, or with a
 * plain notice once it is sold out. Cart and purchase take the same path: withSpecs hands a spec
 * and a number to a callback, which does its work inside act. Adding to the cart ends in an event
 * that makes GoodsScreen load the goods again. Buying goes through sign-in to checkOut, where the
 * order gets its worker.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import type { SpecResult } from '~/component/spec/specChoice';
import { appStore } from '~/core/appStore';
import { ifSignedIn } from '~/core/ifSignedIn';
import { Toast } from '~/feedback/Toast';
import { tellOfChange } from '~/http/tellOfChange';
import { otoAddCartApi } from '~/services/otoGoodsApi';
import { type OtoGoodsDetail, OtoGoodsType } from '~/services/otoGoodsTypes';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { BuyBar, hasPointsOffer, PointsLine } from './BuyBar';
import { OtoRemindButton, OtoShareButton } from './BuyButtons';
import { regularOrder } from './orderRequest';
import { useGoodsPurchase } from './useGoodsPurchase';

interface OtoBuyBarProps {
  goods: OtoGoodsDetail;
  rebate_mode: number;
  /** Who does a service; 0: nobody is known. */
  worker_id: number | string;
  share: () => void;
}

/** Puts regular goods into the cart, shares and buys them. */
export const OtoBuyBar = observer(function OtoBuyBar({ goods, rebate_mode, worker_id, share }: OtoBuyBarProps) {
  // Stands before the sold-out return, because a reload can bring the stock to 0 while the bar is
  // mounted and the hooks must stay the same from render to render.
  const { act, withSpecs, checkOut, chooser } = useGoodsPurchase(goods);
  // Only a stock of exactly 0 counts as sold out; the notice then replaces the share button too.
  if (goods.stock === 0)
    return (
      <View style={styles.soldOut}>
        <Text style={styles.soldOutText}>已售完</Text>
      </View>
    );

  // Only the id of the chosen spec is sent, as sku_id; price, picture and SKU list are those of
  // the goods as loaded.
  const addToCart = ({ id: sku_id }: SpecResult, goods_num: number) =>
    act(async () => {
      // The request starts here and is awaited through tellOfChange, so a failure that it passes
      // on skips the message of success.
      const request = otoAddCartApi.addCart({
        goods_id: goods.id,
        goods_price: goods.sales_price,
        goods_image: goods.image_list[0],
        goods_sku: goods.sku_list,
        goods_num,
        goods_type: goods.type,
        shop_id: goods.shop_id,
        sku_id,
      });
      // The page loads its goods anew on it, and with them the cart's count.
      await tellOfChange(request, () => appEvents.emit('RefreshOtoCar'));
      Toast.show('添加成功，我在购物车等亲哦！');
    });
  // The order matters: checkOut starts only after the sign-in step has resolved. The worker is
  // spread in last, so it wins over a worker_id already in the purchase.
  const buy = (choice: SpecResult, num: number) =>
    act(async () => {
      // Signed out, the stock check leads to sign-in.
      await ifSignedIn(userStore.getSingOnInfo);
      await checkOut(choice, num, purchase => regularOrder({ ...purchase, worker_id }));
    });

  const hasPoints = hasPointsOffer(goods);
  // A service has no cart button and can only be bought directly.
  const isService = goods.type === OtoGoodsType.service;
  // Without a points line the share and buy buttons stretch over the free width; with one they get
  // no extra style and leave it room.
  const half = hasPoints ? undefined : styles.wide;
  // In an audit version a blank view takes the place of the share button, 180 design units wide
  // beside a points line and stretched otherwise, so the buy button doesn't spread into the gap.
  return (
    <BuyBar>
      {hasPoints && <PointsLine goods={goods} rebate_mode={rebate_mode} />}
      {!isService && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="加入购物车"
          onPress={() => withSpecs(addToCart)}
          containerStyle={styles.cart}
        >
          <Image source={Images.o2o_addShopping} resizeMode="contain" style={styles.cartIcon} />
        </Touchable>
      )}
      {appStore.appConfig.is_audit_version ? (
        <View style={[styles.blank, half]} />
      ) : (
        <OtoShareButton share_commission={goods.share_commission} toShare={share} shareContainer={half} />
      )}
      <OtoRemindButton self_buy_commission={goods.self_buy_commission} toBuy={() => withSpecs(buy)} selfPurchaseContainer={half} />
      {chooser}
    </BuyBar>
  );
});

const styles = StyleSheet.create({
  soldOut: { height: 48, alignItems: 'center', justifyContent: 'center', backgroundColor: '#C3C3C3' },
  soldOutText: { fontSize: 16, color: '#fff' },
  cart: { width: 48, height: 48, marginRight: 8, alignItems: 'center', justifyContent: 'center' },
  cartIcon: { width: 26, height: 26 },
  blank: { width: px2dp._px2dp(180), backgroundColor: colors.elbg },
  wide: { flex: 1 },
});
