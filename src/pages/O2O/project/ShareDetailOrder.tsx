/*
 * Shows one project order to its customer, with the actions that the order allows. A store made
 * from the route's id loads on opening and again on each RefreshOrder event, after which the order
 * list is told to refresh too. Actions either change the order on the server or open another
 * screen. The header's back button, the back key and a successful deletion all leave through
 * leaveOrder.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { FootActions } from '~/component/orders/ActionRow';
import { shown } from '~/component/orders/detailRow';
import { OrderInfoRow } from '~/component/orders/orderRows';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { useBackKey } from '~/feedback/useBackKey';
import { otoOrderService } from '~/services/otoOrderService';
import { colors } from '~/theme/colors';
import { appEvents } from '~/utils/appEvents';
import { datefmt } from '~/utils/format';
import { changeOrder } from '../orders/changeOrder';
import { leaveOrder } from '../orders/leaveOrder';
import { PayCountdown } from '../orders/PayCountdown';
import { ProjectGoodsCard } from './ProjectGoodsCard';
import { ProjectStore } from './ProjectStore';
import { type ProjectOrder, projectOrderApi } from './projectOrderApi';
import { amountDue, type CustomerAction, customerActions } from './projectRules';

type Params = { id?: number } | undefined;

/** A project's order as its customer sees it. */
export default observer(function ShareDetailOrder({ route }: ScreenProps<{ ShareDetailOrder: Params }, 'ShareDetailOrder'>) {
  const order_id = route.params?.id ?? 0;
  const screen = useScreen();
  // The initialiser runs once, so the store and the order it holds last as long as the screen. An
  // id that changed later would not reach it.
  const [store] = useState(() => new ProjectStore(() => projectOrderApi.customerProject({ order_id })));
  // A failed first load closes the screen, since there is nothing to show. A failed reload is
  // swallowed because the store keeps the order on display, and the list is refreshed either way.
  // The effect returns what appEvents.on gives back, which React runs as the cleanup.
  useEffect(() => {
    store.load().catch(() => screen.close());
    return appEvents.on('RefreshOrder', async () => {
      await store.load().catch(noop);
      appEvents.emit('RefreshOTOOrderList', {});
    });
  }, [store, screen]);

  const leave = () => leaveOrder(screen);
  // Returning true marks the press as handled, so the default back step doesn't run on top of
  // leaveOrder.
  useBackKey(() => {
    leave();
    return true;
  });
  const { order } = store;
  // The countdown needs status 1 and no payment yet, and takes its present time from the order
  // instead of the device's clock.
  return (
    <SafeAreaView>
      <Header title="订单详情" onBack={leave} containerStyle={styles.header} />
      {order ? (
        <>
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
            {order.status === 1 && !order.is_pay && <PayCountdown payable_time={order.payable_time} now={order.time} />}
            <ProjectGoodsCard order={order} side="customer" />
            <Card title="订单信息">
              <OrderInfoRow title="订单编号" des={order.order_no} copied="复制成功" desColor={colors.title} />
              {timesOf(order).map(([title, des]) => (
                <OrderInfoRow key={title} title={title} des={des} desColor={colors.title} />
              ))}
            </Card>
          </ScrollView>
          <Actions order={order} order_id={order_id} />
        </>
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
});

/**
 * Each entry starts with its condition, followed by title and text; a time of 0 means that the
 * event hasn't happened. With pay_type 2 and both bind_at and finish_at set, just the order time
 * appears. Titles double as row keys, so they must differ.
 */
const timesOf = ({ pay_type, bind_at, finish_at, cancel_at }: ProjectOrder) =>
  shown([
    [bind_at > 0, '下单时间', datefmt(bind_at)],
    // Each instalment has a time of its own.
    [pay_type === 1 && finish_at > 0, '付款时间', datefmt(finish_at)],
    [cancel_at > 0, '取消时间', datefmt(cancel_at)],
  ]);

function Actions({ order, order_id }: { order: ProjectOrder; order_id: number }) {
  const screen = useScreen();
  const runOnce = useAsyncLock();
  const params = { order_id, category: '7' };
  // The Record type demands a handler for every CustomerAction, so a new action without one
  // doesn't compile.
  const actions: Record<CustomerAction, () => unknown> = {
    // After a deletion there is no order left to reload, so the screen is left. If changeOrder
    // gives a false result, nothing more happens.
    async 删除订单() {
      const send = () => otoOrderService.deleteOrder(params);
      if (await changeOrder({ title: '是否删除订单？', send, done: '删除成功' })) leaveOrder(screen);
    },
    // A cancelled order still exists, so the event makes this very screen load it again and then
    // refresh the list.
    async 取消订单() {
      const send = () => otoOrderService.cancelOrder(params);
      if (await changeOrder({ title: '是否取消订单？', send, done: '订单取消成功' })) appEvents.emit('RefreshOrder');
    },
    // The price comes from amountDue and not from order.price, so it can differ from the order's
    // total.
    付款: () =>
      navigationService.goToRoute('PaymentShareOroject', {
        order_no: order.order_no,
        price: amountDue(order),
        order_id,
        pageType: 'detail',
      }),
    查看项目: () => navigationService.goToRoute('ProjectPushPage', { pageType: 'userView', order_id }),
  };
  return (
    <FootActions
      actions={customerActions(order)}
      isHighlighted={action => action === '查看项目'}
      onPress={action => void runOnce(actions[action])}
    />
  );
}

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg }, content: { paddingBottom: 30 } });
