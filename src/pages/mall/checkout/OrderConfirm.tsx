/*
 * Shows an order before it is placed and lets the buyer adjust it. The order's data sits in
 * `zyOrderConfirmStore`, while one `CheckoutFlow` per screen holds the loading state, address,
 * coupon, points and plan. The cards are observers that read from both and hand presses to the
 * flow, so they redraw when either changes. Address and instalment plan are chosen on screens of
 * their own; the latter reports back through the 'changeCurrent' event.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { KitSwitch } from '~/component/buttons/KitSwitch';
import { Image } from '~/component/image/Image';
import { AddressCard } from '~/component/orders/AddressCard';
import { OptionRow } from '~/component/orders/OptionRow';
import { OrderInfoRow } from '~/component/orders/orderRows';
import { Card } from '~/component/views/Card';
import { FormScroll } from '~/component/views/FormScroll';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { type Screen, useScreen } from '~/core/useScreen';
import { Loading } from '~/feedback/Loading';
import { LoadingView } from '~/feedback/LoadingView';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Toast } from '~/feedback/Toast';
import { makerOrderApi } from '~/services/makerOrderApi';
import type { MallCoupon, OrderPreviewShop } from '~/services/mallOrderTypes';
import { instalmentFee } from '~/stores/instalmentStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { withAsyncLock } from '~/utils/asyncLock';
import { money, roundMoney } from '~/utils/money';
import { CheckoutFlow, type CheckoutParams } from './CheckoutFlow';
import { CouponChooser } from './CouponChooser';
import { InstalmentRow } from './InstalmentRow';
import { OrderSubmitBar } from './OrderSubmitBar';
import { blockSubtotal, isBooking, isDelivered, isUpgrade, takesDiscounts } from './orderMoney';
import { RemarkImagePicker } from './RemarkImagePicker';
import { zyOrderConfirmStore } from './zyOrderConfirmStore';

/** An order of the mall before it is placed. */
export default observer(function OrderConfirm({ route }: { route: { params?: CheckoutParams } }) {
  const screen = useScreen();
  // Created once by the lazy initialiser and kept for the life of the screen, so parameters that
  // change later don't reach it.
  const [flow] = useState(() => new CheckoutFlow(route.params ?? {}, screen));
  const { orderData } = zyOrderConfirmStore;

  // Opens the order once after mounting. What `on` returns serves as the effect's cleanup, so the
  // listener goes away with the screen.
  useEffect(() => {
    void flow.open();
    return appEvents.on('changeCurrent', () => void flow.changeCurrent());
  }, [flow]);
  useFocusEffect(
    useCallback(() => {
      // Runs each time the screen gains focus, the first time included, and the returned `cover`
      // runs when it loses focus or unmounts. The `useCallback` around it matters: a new function
      // on each render would run the pair again on each render. `cover` is passed without its
      // object, so it must not depend on how it is called.
      flow.reclaim();
      return flow.cover;
    }, [flow]),
  );

  // An order that isn't delivered still shows the address card as long as there is no address.
  // Bookings get neither discounts nor instalments, and `is_stage` 2 hides the instalment card as
  // well. `submit` receives `isOnTop` as a function, not its result, so the flow can ask at the
  // moment it matters.
  return (
    <SafeAreaView>
      <Header title="确认订单" containerStyle={styles.white} />
      {flow.state === 'loading' && <LoadingView.Default />}
      {flow.state === 'failed' && <NetError hitText="订单信息加载失败，请重试" doRefresh={flow.load} />}
      {flow.state === 'ready' && (
        <>
          <FormScroll style={styles.ground}>
            {(isDelivered(orderData) || !flow.address) && <AddressBlock flow={flow} screen={screen} />}
            {orderData.list.map((shop, index) => (
              <ShopBlock key={shop.shop_id} flow={flow} shop={shop} index={index} />
            ))}
            {!isBooking(orderData) && <DiscountCard flow={flow} screen={screen} />}
            {!isBooking(orderData) && orderData.is_stage !== 2 && <InstalmentCard flow={flow} screen={screen} />}
            <View style={styles.end} />
          </FormScroll>
          <OrderSubmitBar
            total_num={Number(orderData.total_num)}
            total={flow.total}
            hasAddress={flow.address !== undefined}
            onSubmit={() => void flow.submit(screen.isOnTop)}
          />
        </>
      )}
    </SafeAreaView>
  );
});

/**
 * Reads the address in an observer of its own. The `isOnTop` check keeps a quick second tap from
 * opening the address screen again.
 */
const AddressBlock = observer(({ flow, screen }: CardProps) => (
  <AddressCard address={flow.address} onPress={() => screen.isOnTop() && navigationService.goToRoute('ShoppingAddress')} />
));

/**
 * Longest remark, counted as `length` does, so an emoji takes two or more.
 */
const mostLetters = 50;

/**
 * `index` is the shop's position in `orderData.list`. Remarks and pictures are filed under it, so
 * it must follow the order of that list.
 */
const ShopBlock = observer(function ShopBlock({ flow, shop, index }: { flow: CheckoutFlow; shop: OrderPreviewShop; index: number }) {
  const { orderData, addRemark } = zyOrderConfirmStore;
  const hasPostage = isDelivered(orderData);
  // Text over the limit is cut and the buyer is told: pasting 53 characters shows the toast and
  // stores the first 50. A `maxLength` on the field would cut without a word.
  const write = (text: string) => {
    if (text.length > mostLetters) Toast.show('输入的内容已超出字数限制');
    addRemark({ remark: text.slice(0, mostLetters), index });
  };
  // Lines are keyed by goods and sku together, as the same goods may be ordered in two variants.
  // The instalment note appears only when the order has more than one line, be it in one shop or
  // across several. `hasPostage` steers both the postage row and the subtotal, so the two agree.
  return (
    <Card>
      <Text style={styles.shop}>{shop.shop_name}</Text>
      {shop.goods_list.map(line => (
        <InstalmentRow
          key={`${line.goods_id}-${line.sku_id}`}
          model={{ ...line, num: flow.numOf(line) }}
          isShowInstalment={orderData.list.length > 1 || shop.goods_list.length > 1}
          changeNum={({ changeNum }) => void flow.changeNum(line, changeNum)}
        />
      ))}
      {hasPostage && <OrderInfoRow title="快递费用" des={roundMoney(shop.post_fee)} desColor={colors.font} />}
      {takesDiscounts(orderData) && <OrderInfoRow title="预估收益" des={roundMoney(shop.deduct)} desColor={colors.theme} />}
      <View style={styles.remark}>
        <Text style={styles.label}>订单备注</Text>
        <TextInput
          aria-label="订单备注"
          value={shop.remark}
          onChangeText={write}
          placeholder="选填，请先与商家协商一致！！"
          placeholderTextColor={colors.content}
          allowFontScaling={false}
          style={styles.field}
        />
      </View>
      <RemarkImagePicker images={shop.images} index={index} />
      <Text style={styles.subtotal}>
        {`共${shop.total_num}件 小计：`}
        <Text style={styles.money}>{`¥${blockSubtotal(shop, hasPostage)}`}</Text>
      </Text>
    </Card>
  );
});

interface CardProps {
  flow: CheckoutFlow;
  screen: Screen;
}

const DiscountCard = observer(function DiscountCard({ flow, screen }: CardProps) {
  const { orderData } = zyOrderConfirmStore;
  const { total_deduction, can_credit, rebate_mode } = orderData;
  // Doubles as the sheet's visibility: `undefined` is closed, while an empty list is open and says
  // that there are no coupons.
  const [coupons, setCoupons] = useState<readonly MallCoupon[]>();
  const close = () => setCoupons(undefined);

  // Wrapped once and kept in state, because a wrapper made on each render would bring a fresh lock
  // and let a second tap start another request.
  const [ask] = useState(() =>
    withAsyncLock(async () => {
      // Read from the store at the time of the tap. This function is from the first render, so the
      // `orderData` outside it would be the one from back then.
      const { shop_price_list, good_price_list, total_price } = zyOrderConfirmStore.orderData;
      const inspect_term = JSON.stringify({ shop_ids: shop_price_list, goods_ids: good_price_list, pay_money: total_price });
      Loading.show();
      // The `catch` absorbs a failure, so `Loading.hide` is reached either way; without a list the
      // sheet opens empty.
      const list = await makerOrderApi.fetchOrderCoupon({ status: '0', type: '0', inspect_term }).catch(Toast.errorHandle);
      Loading.hide();
      // The buyer may have left while the request ran; the sheet then stays closed.
      if (screen.isOnTop()) setCoupons(list ?? []);
    }),
  );

  // The amount is compared as money, so '0.00' hides the row just as '0' does. The switch within
  // the row depends on `flow.hasPoints` too, so the text can stand there without it.
  const hasPointsRow = Boolean(can_credit) && !isUpgrade(orderData) && money(total_deduction).gt(0);
  const hasCouponRow = !isUpgrade(orderData) && !flow.isGroupBuy;
  // The bracket opened here is closed in `points`: mode 1 with a deduction of 5 ends in 抵扣(可抵扣5元).
  const way = rebate_mode === 1 ? '抵扣(可抵扣' : '返现(可返现';
  const points = `${appStore.appConfig.credit_name}${way}${total_deduction}元)`;
  return (
    <>
      {hasPointsRow && (
        <Card style={styles.choice}>
          <Text style={[styles.fill, styles.label]}>{points}</Text>
          {flow.hasPoints && <KitSwitch label={points} value={flow.usesPoints} onChange={flow.togglePoints} />}
        </Card>
      )}
      {hasCouponRow && (
        <OptionRow title="活动优惠" height={48} moreStr={flow.coupon.coupon_name || '请选择'} itemClick={() => void ask()} />
      )}
      <ModalLayer visible={coupons !== undefined} align="bottom" onBackdrop={close} onBack={close}>
        <ChosenCoupons flow={flow} list={coupons ?? []} onClose={close} />
      </ModalLayer>
    </>
  );
});

/**
 * Reads the chosen id in its own observer, so the tick follows the flow while the sheet is open.
 * It also translates the names: `name` becomes `coupon_name` and `coupon_money` becomes
 * `couponMoney`. Taking a coupon back goes the same way, with the id '0'.
 */
const ChosenCoupons = observer(({ flow, ...sheet }: { flow: CheckoutFlow; list: readonly MallCoupon[]; onClose: () => void }) => (
  <CouponChooser
    {...sheet}
    chosen={flow.coupon.coupon_id}
    onChoose={({ coupon_id, name, coupon_money }) => flow.chooseCoupon({ coupon_id, coupon_name: name, couponMoney: coupon_money })}
  />
));

/**
 * The first line shows a tick box if `is_stage` is 1 and a grey dot otherwise, but a press reaches
 * `toggleInstalments` in both cases, so the flow has to decide what it does. The second line
 * exists only while a plan is set.
 */
const InstalmentCard = observer(function InstalmentCard({ flow, screen }: CardProps) {
  const { plan, total } = flow;
  const isOffered = zyOrderConfirmStore.orderData.is_stage === 1;
  // Hands over the total as it stands at the press, for display there. The chosen plan doesn't
  // come back through navigation but through `instalmentStore` and the event.
  const choosePlan = () => screen.isOnTop() && navigationService.goToRoute('InstalmentChoose', { price: total });
  return (
    <Card style={styles.noPadding}>
      <Line onPress={flow.toggleInstalments}>
        <Text style={[styles.fill, styles.label]}>花呗分期</Text>
        {isOffered ? (
          <Image source={plan ? Images.ziying_chosen : Images.ziying_unselected} style={styles.mark} />
        ) : (
          <View style={[styles.mark, styles.off]} />
        )}
      </Line>
      {plan && (
        <Line onPress={choosePlan}>
          <View style={styles.fill}>
            <Text style={styles.label}>花呗分期</Text>
            <Text style={styles.hint}>{`分期总额￥${total}`}</Text>
          </View>
          <Text style={styles.hint}>{`手续费￥${instalmentFee(plan)}`}</Text>
          <Image source={Images.left_Arrow} style={styles.arrow} />
        </Line>
      )}
    </Card>
  );
});

const Line = ({ onPress, children }: { onPress: () => void; children: ReactNode }) => (
  <Touchable accessibilityRole="button" onPress={onPress} containerStyle={styles.choice}>
    {children}
  </Touchable>
);

const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    ground: { backgroundColor: colors.bodybg },
    fill: { flex: 1 },
    end: { height: 40 },
    arrow: { width: 28, height: 28, marginLeft: 8 },
    shop: { fontSize: 15, fontWeight: 'bold' },
    remark: { marginTop: 16, flexDirection: 'row', alignItems: 'center' },
    label: { fontSize: 14, lineHeight: 20 },
    field: { flex: 1, minWidth: 0, height: 64, marginLeft: 24, padding: 0, fontSize: 13, color: colors.font },
    subtotal: { marginTop: 24, fontSize: 13, textAlign: 'right' },
    money: { fontSize: 16, fontWeight: 'bold', color: colors.theme },
    noPadding: { padding: 0 },
    choice: { minHeight: px2dp._px2dp(96), paddingVertical: 16, paddingHorizontal: 24, flexDirection: 'row', alignItems: 'center' },
    hint: { fontSize: 12, lineHeight: 18, color: colors.content },
    mark: { width: 36, height: 36 },
    off: { borderRadius: 18, backgroundColor: '#dcdcdc' },
  }),
);
