/*
 * Loads an order, lets the merchant enter its parcel above the order's details, and sends company
 * and number either as a shipment or as a change of express. The draft is made only when both the
 * order and the search for a scanned number's company are there, and it then outlives reloads of
 * the order. Until then the form is absent and the button disabled. Confirming asks the draft for
 * its problem first, and sends only when there is none.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { FormScroll } from '~/component/views/FormScroll';
import { ShopHeader } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { colors } from '~/theme/colors';
import { ShopBuyerInfoBlock } from '../detail/ShopBuyerInfoBlock';
import { ShopOrderGoodsBlock } from '../detail/ShopOrderGoodsBlock';
import { ShopOrderInfoBlock } from '../detail/ShopOrderInfoBlock';
import { changeOrder } from '../ordersChanged';
import type { ShopOrderRouteParams } from '../routes';
import { shopOrderService } from '../shopOrderService';
import { useFollowed } from '../useFollowed';
import { companyOf, ParcelDraft } from './ParcelDraft';
import { ShopExpressForm } from './ShopExpressForm';

/**
 * The service methods are stored here and later called without the service before the dot, so they
 * can't rely on `this`.
 */
const modes = {
  ship: { send: shopOrderService.deliveryOrder, button: '确认发货', done: '发货成功' },
  change: { send: shopOrderService.changeExpressOrder, button: '确认修改', done: '修改成功' },
};

type Props = ScreenProps<ShopOrderRouteParams, 'ShopOrderLogisticsPage'>;

/** Hands an order to an express company, or corrects its parcel. */
export default observer(function ShopOrderLogisticsPage({ route }: Props) {
  const { orderId, type, express_no = '' } = route.params;
  // Only 2 selects the change, as number or as text; a missing `type` becomes NaN and means
  // shipping.
  const { send, button, done } = Number(type) === 2 ? modes.change : modes.ship;
  const screen = useScreen();
  const answer = useAnswer();
  const ask = useCallback(() => shopOrderService.getOrderDetail({ order_id: orderId }), [orderId]);
  const { record: order, hasFailed, load } = useFollowed(ask, 'RefreshOrderDetail');

  // Holds the promise, not its result, so that the draft can wait for it. Without a scanned number
  // it is already fulfilled with undefined and holds nothing up.
  const scannedCompany = useRef<ReturnType<typeof companyOf>>(Promise.resolve(undefined));
  // Has to stand before the effect that makes the draft: effects run in their order, and that one
  // must find the search already started.
  useEffect(() => {
    if (express_no !== '') scannedCompany.current = companyOf(express_no);
  }, [express_no]);
  // `held ?? …` keeps the first draft when the order is read again. The search can't block it by
  // failing, since `companyOf` turns a failure into undefined.
  const [draft, setDraft] = useState<ParcelDraft>();
  useEffect(() => {
    // What the merchant has entered outlives a reload.
    if (order) void scannedCompany.current.then(company => setDraft(held => held ?? new ParcelDraft(order, express_no, company)));
  }, [order, express_no]);

  const confirm = () => {
    if (!draft) return;
    const { problem, company, number } = draft;
    // A draft without a company already has a problem; the second test is what lets the compiler
    // accept `company.id` below.
    if (problem || !company) {
      Toast.show(problem ?? '');
      return;
    }
    // The success text and the closing wait for the server; after a rejection the page stays with
    // the draft as entered.
    void answer(async () => {
      await changeOrder(send({ order_id: orderId, express_id: company.id, express_no: number }));
      Toast.show(done);
      screen.close();
    });
  };
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <ShopHeader title="订单详情" containerStyle={styles.header} />
      {order ? (
        <FormScroll style={styles.ground}>
          {draft && <ShopExpressForm draft={draft} />}
          <ShopOrderInfoBlock order={order} />
          <ShopBuyerInfoBlock order={order} />
          <ShopOrderGoodsBlock order={order} />
          <View style={styles.end} />
        </FormScroll>
      ) : hasFailed ? (
        <NetError doRefresh={load} />
      ) : (
        <LoadingView.Default />
      )}
      <BottomBar text={button} disabled={!draft} onPress={confirm} />
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  ground: { backgroundColor: colors.minebg },
  end: { height: 12 },
});
