/*
 * Holds one order's data and the steps that its buttons set off, so that the screen only has to
 * draw them. All loading goes through `load`, which lets just the newest request write to the
 * state. Cancelling, deleting and receiving send their request first, and only on success correct
 * the tab lists, announce the change and close the screen. Changing the address takes a detour:
 * the button notes a count, another screen makes the choice, and an event brings it back here.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { navigationService } from '~/core/navigationService';
import type { RouteName } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { failureTeller } from '~/feedback/failureTeller';
import { systemAlert } from '~/feedback/overlay/systemAlert';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { tellOfChange } from '~/http/tellOfChange';
import { makerOrderApi } from '~/services/makerOrderApi';
import type { MallOrderDetail } from '~/services/mallOrderTypes';
import { zyOrderService } from '~/services/zyOrderService';
import { addressStore } from '~/stores/addressStore';
import { orderTabStore } from '~/stores/orderTabStore';
import { appEvents } from '~/utils/appEvents';
import { newest } from '~/utils/newest';
import { type OrderRecord, zyOrderConfirmStore } from '../checkout/zyOrderConfirmStore';
import { afterSaleNotice, isInAfterSale, type OrderAction } from './orderActions';
import { payOrder } from './payOrder';
import { zyOrderStore } from './zyOrderStore';

/** What opens an order's own screen: all that the opener knows of the order. */
export interface OrderParams extends OrderRecord {
  /** The order's state as the opener named it. */
  des?: string;
  /** The back arrow only closes the screen; else it leads to the order list. */
  canGoback?: boolean;
}

/**
 * An order on its own screen: loaded whenever the screen comes to the front or something has changed the order. `act`
 * does what the order's buttons say, one at a time. `goods_type` is "ZYLUCK" for a lucky group-buy.
 */
export function useMallOrder(params: OrderParams = {}, goods_type?: string) {
  const screen = useScreen();
  // Opened without an order, the screen keeps the one that was at hand then.
  const [id] = useState(() => params.id ?? zyOrderConfirmStore.OneOrderItemData.id ?? '');
  // Undefined until the first good answer. A later failure leaves the last loaded order here,
  // beside the state "failed".
  const [order, setOrder] = useState<MallOrderDetail>();
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  // Apart from `state`, so that the pull indicator shows for a pull and not for a reload on focus
  // or by event.
  const [isPulled, setIsPulled] = useState(false);
  const [turn] = useState(newest);

  // Its dependencies keep their identity while the screen is mounted, so the effects below do not
  // run again on every render.
  const load = useCallback(async () => {
    const isNewest = turn();
    setState('loading');
    const tell = failureTeller();
    const request = makerOrderApi.fetchOrderDetail({ order_id: id });
    appEvents.emit('RefreshZYOrderList', {});
    try {
      const answer = await request;
      if (!isNewest()) return;
      // An answer without an order number counts as a failure: the throw lands in the catch below,
      // which sets the state and tells the user.
      if (!answer.order_no) throw { message: '订单不存在' };
      setOrder(answer);
      setState('ready');
    } catch (error) {
      // A request that a newer one has overtaken fails silently, since the newer one decides what
      // is shown.
      if (!isNewest()) return;
      setState('failed');
      tell(error);
    }
  }, [id, turn]);

  // `load` catches a failed request itself, so the indicator is also taken down after a failure.
  const pull = async () => {
    setIsPulled(true);
    await load();
    setIsPulled(false);
  };

  /** How often an address had been chosen when this order's own "修改地址" asked for one. */
  const picksBefore = useRef<number>(undefined);
  useFocusEffect(
    useCallback(() => {
      // Coming back to the front ends the wait for an address. Without this, a choice made later
      // for another purpose would be sent to this order. The choice therefore has to be announced
      // before this screen regains focus.
      picksBefore.current = undefined;
      void load();
    }, [load]),
  );
  useEffect(() => {
    const changeAddress = async () => {
      const address = addressStore.currentAddress;
      // The event alone is not enough, as the count must have grown too. If it was 3 when the
      // button was pressed, an event at 3 is ignored and one at 4 goes through.
      if (picksBefore.current === undefined || addressStore.picks <= picksBefore.current || !address) return;
      // Cleared before the request goes out, so that a second event cannot send the change twice.
      // After a failure the user has to press the button again.
      picksBefore.current = undefined;
      try {
        await underLoading(tellOfChange(zyOrderService.changeExpress({ order_id: id, address_id: address.address_id }), load));
      } catch (error) {
        Toast.errorHandle(error);
      }
    };
    const ends = [appEvents.on('changeCurrent', changeAddress), appEvents.on('just_refreshOrderDetail', load)];
    return () => {
      for (const end of ends) end();
    };
  }, [id, load]);

  const leaveChanged = () => {
    appEvents.emit('Refreshfromdetail', {});
    screen.close();
  };
  const receive = async () => {
    // Stops before any request is sent. With no order loaded, an empty list is checked.
    if (isInAfterSale(order?.good_list ?? [])) return Toast.show(afterSaleNotice);
    // The store has already shown the reason for a failure, so there is nothing to add here.
    if (!(await zyOrderStore.OrderReceiptClick({ order_id: id }))) return;
    Toast.ShowSH();
    orderTabStore.move(id, 'sRECEIVE', '7');
    // `params` comes first so that `id` and `status` win over it; an order opened without
    // parameters still gets its id this way.
    orderTabStore.saveCOMMENT([{ ...params, id, status: '7' }, ...orderTabStore.sCOMMENT]);
    appEvents.emit('Refresh', {});
    leaveChanged();
  };
  const open = (name: RouteName, more?: object) => navigationService.goToRoute(name, more);

  const actions: Partial<Record<OrderAction, () => unknown>> = {
    修改地址() {
      // The count must be taken before the address screen opens, or the choice made there could
      // not be told from earlier ones.
      picksBefore.current = addressStore.picks;
      open('ShoppingAddress');
    },
    async 取消订单() {
      if (!(await zyOrderStore.cancelOrder({ order_id: id }))) return;
      orderTabStore.move(id, 'sPAY', '3');
      leaveChanged();
    },
    async 删除订单() {
      if (!(await zyOrderStore.deleteOrder({ order_id: id }))) return;
      orderTabStore.move(id, 'sCOMMENT');
      leaveChanged();
    },
    付款() {
      // The order number and the way of paying come from the loaded order, so until then the
      // button does nothing.
      if (!order) return;
      const unpaid = { id, order_no: order.order_no, byInstalments: order.pay_type === '花呗支付', goods_type };
      return payOrder(unpaid, { ...params, id }, screen.isOnTop);
    },
    // The promise stays pending until a button is tapped. Confirming passes the promise of
    // `receive` to `done`, so the action lasts until the receipt is dealt with, not just until the
    // dialog closes.
    确认收货: () =>
      new Promise<void>(done =>
        systemAlert('', '确认已收到商品且无误', [
          { text: '取消', onPress: () => done() },
          { text: '确定', onPress: () => done(receive()) },
        ]),
      ),
    查看物流: () => open('LogisticsList', { id }),
    去评价: () => open('PublishEvaluate', { order_id: id, type: 'ziying' }),
    查看评价: () => open('ComDetail', { order_id: id, type: 'ziying' }),
  };
  const perform = useAsyncLock();
  // An action without an entry above is passed over quietly.
  const act = (action: OrderAction) => void perform(() => actions[action]?.());

  /** The header's back arrow. */
  const goBack = () => {
    if (params.canGoback) screen.close();
    else navigationService.openScreen('MyZYOrderPage');
  };
  // `perform` is handed out too, so that the screen's own work can share one lock with `act`.
  return { id, order, state, act, perform, goBack, refreshing: isPulled, onRefresh: pull };
}
