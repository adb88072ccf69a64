/*
 * Shows one of the user's orders in full and carries out what its buttons ask for. useMallOrder
 * takes the route params and gives back the order, act for the ordinary actions and perform for
 * work that is defined here. Taps on goods, shop, after-sale and buttons come up as callbacks, and
 * many end in a navigation. Those that wait for something first check afterwards that this screen
 * is still on top.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { confirmReceipt } from '~/component/modals/confirmReceipt';
import { OrderAddressBlock } from '~/component/orders/orderRows';
import { PayCountdownBar } from '~/component/orders/PayCountdownBar';
import { RefreshScrollView } from '~/component/refresh/RefreshScrollView';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { enterRouter } from '~/links/enterRouter';
import { openCustomerService } from '~/links/openCustomerService';
import { isEntryOrder } from '~/services/mallOrderTypes';
import { enterFormStore } from '~/stores/enterFormStore';
import { enterModal } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { type AfterSaleEntry, afterSaleRoute, afterSaleState } from './afterSale/afterSaleEntry';
import { OrderActionButtons } from './OrderButtons';
import { type AfterSaleTap, OrderGoodsCard } from './OrderGoodsCard';
import { type EntryAction, type OrderAction, statusText } from './orderActions';
import { type OrderParams, useMallOrder } from './useMallOrder';

const returnNotice = '商家已同意您的售后申请，请按照商家退货地址寄出商品并填写物流单号';
/**
 * Detached from its object, so goToRoute runs here without a this and must not come to rely on
 * one.
 */
const open = navigationService.goToRoute;

/**
 * 'notice' is no screen of its own: the user reads returnNotice first, and LogisticsPage opens
 * once it is confirmed. isHere is asked after the wait, because the user may have left the order
 * in the meantime and should not be pulled to another screen.
 */
async function openAfterSale(entry: AfterSaleEntry, isHere: () => boolean) {
  const route = afterSaleRoute(entry);
  if (route !== 'notice') open(route, entry);
  else if ((await confirmReceipt({ title: returnNotice, isNotice: true })) && isHere()) open('LogisticsPage', entry);
}

/** An order of merchant entry leads on to the shop that it opens. */
const entryActions: Record<EntryAction, (isHere: () => boolean) => unknown> = {
  '11': () => enterRouter('zy'),
  // The subject is switched before the fetch, and the screen opens with the fetch behind it.
  async '22'(isHere) {
    enterModal.subjectChange('zy');
    await enterModal.fetchEntering();
    if (isHere()) open('Busioverview_z');
  },
  // Old form data goes before the two requests run in turn. As both are awaited, a rejection in
  // either keeps Auditresults from opening.
  async '33'(isHere) {
    enterModal.subjectChange('zy');
    enterFormStore.clearData();
    await enterModal.enterIndex();
    await enterModal.fetchEntering();
    if (isHere()) open('Auditresults');
  },
};

/**
 * Tests against the runners and not the titles, so an action that passes has one to call.
 */
const isEntryAction = (action: OrderAction | EntryAction): action is EntryAction => action in entryActions;

/** One of the user's mall orders, and what its state allows. */
export default observer(function OrderDetail({ route }: ScreenProps<{ MyZYOrderDetail: OrderParams | undefined }, 'MyZYOrderDetail'>) {
  const { isOnTop } = useScreen();
  const { id, order, state, act, perform, goBack, ...pull } = useMallOrder(route.params);
  // By now it may be another state than the opener's.
  const des = order && statusText(order.status, 'own');
  // The tap knows its goods line; the order's id and goods list are added here. type stands after
  // the spread, so the result of afterSaleState replaces the state name that the tap carried.
  const afterSaleClick = (tapped: AfterSaleTap) => {
    const type = afterSaleState(tapped.type, order ?? {});
    return perform(() => openAfterSale({ ...tapped, type, order_id: id, good_list: order?.good_list }, isOnTop));
  };
  const btnClick = (action: OrderAction | EntryAction) => {
    if (isEntryAction(action)) void perform(() => entryActions[action](isOnTop));
    else act(action);
  };
  // An order at hand is drawn whatever state says, so the error and loading views are for the time
  // without one. The countdown needs both the state text 待付款 and a remain_time other than 0. The
  // address is left out for entry orders and for shipping_type 1.
  return (
    <SafeAreaView>
      <Header title="订单详情" containerStyle={styles.header} onBack={goBack} />
      {order ? (
        <>
          <RefreshScrollView {...pull} contentContainerStyle={styles.content}>
            {des === '待付款' && order.remain_time ? <PayCountdownBar remain_time={order.remain_time} /> : null}
            {!isEntryOrder(order) && order.shipping_type !== 1 && <OrderAddressBlock data={order} />}
            <OrderGoodsCard
              data={order}
              type={des}
              itemClick={goods => open('ZYGoodsDetail', goods)}
              shopClick={shop => navigationService.openScreen('ShopIndex', shop, 'shop_id')}
              afterSaleClick={afterSaleClick}
              chatClick={openCustomerService}
            />
          </RefreshScrollView>
          <OrderActionButtons order={order} btnClick={btnClick} />
        </>
      ) : state === 'failed' ? (
        <NetError doRefresh={pull.onRefresh} />
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  content: { paddingBottom: 20 },
});
