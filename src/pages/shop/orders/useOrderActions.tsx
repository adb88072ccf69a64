/*
 * Turns a press on an order's button into a prompt, a request or another screen. `act` picks the
 * effect by the button's name; what needs consent goes through `ask` first, and `send` then runs
 * the request inside `changeOrder`. Turning an order down needs a typed reason, so `useRefusal`
 * keeps a dialog of its own but is given the same `answer` as the rest. Both dialogs are returned
 * as one element, and without it on the screen neither prompt nor refusal can appear.
 */
import { useState } from 'react';
import { usePrompt } from '~/component/forms/usePrompt';
import { noop } from '~/config/constants';
import { useAnswer } from '~/feedback/useAnswer';
import { OtoOrderCategory, OtoOrderStatus } from '~/services/otoOrderCodes';
import { waybillQuery } from '~/services/otoOrderService';
import { useStable } from '~/utils/useStable';
import { openOrderScreen } from './openOrderScreen';
import { changeOrder } from './ordersChanged';
import type { ShopOrderButton } from './ShopOrderAction';
import { shopOrderService } from './shopOrderService';
import type { ShopOrder } from './shopOrderTypes';
import { TextDialog } from './TextDialog';

/**
 * The three fields that `act` reads, so list rows and details can both be passed.
 */
type Acted = Pick<ShopOrder, 'id' | 'status' | 'category'>;

export interface OrderActionOptions {
  /** Of a timed sale: only the shop was reviewed. */
  isHot?: boolean;
}

/**
 * The fixed half of a delivery without a parcel; `as const` keeps the literal types that
 * `deliveryOrder` asks for.
 */
const byMerchant = { express_id: '0', type: '2' } as const;

/**
 * What the buttons of `ShopOrderAction` do. The screen draws `dialogs`; `run` keeps its identity. One thing happens at a
 * time, and all that shows orders learns of it, whether or not the merchant has left the screen.
 */
export function useOrderActions() {
  const answer = useAnswer();
  const { ask, prompt } = usePrompt();
  const { refuse, refusal } = useRefusal(answer);

  // `request` is a function so that nothing is sent before `answer` calls it. `goOn` is for what
  // follows the request, and does nothing unless given.
  const send = (request: () => Promise<unknown>, goOn: () => void = noop) => answer(() => changeOrder(request()), goOn);

  const act = (button: ShopOrderButton, order: Acted, { isHot = false }: OrderActionOptions = {}) => {
    const { id: orderId, status, category } = order;
    // Shared by two buttons: beginning a service and delivering by the merchant are the same
    // request, and only the second goes on to a screen.
    const deliver = () => shopOrderService.deliveryOrder({ order_id: orderId, ...byMerchant });
    const isHome = category === OtoOrderCategory.homeService;
    switch (button) {
      // The names of the buttons are values of `ShopOrderButton` and have to be matched as they
      // are spelled, "cannel" included.
      case 'cannel':
        return ask({
          title: '确认取消该订单？',
          text: '取消后用户将不可支付该笔订单',
          cannelText: '暂不',
          sureText: '确定',
          onSure: () => send(() => shopOrderService.cancelOrder({ order_id: orderId })),
        });
      case 'ksfw':
        return ask({ title: '开始服务', text: '是否确认开始服务？', sureText: '确定', onSure: () => send(deliver) });
      case 'sjps':
        return ask({
          title: '是否确认使用商家配送？',
          text: '目前暂不显示商家配送信息',
          sureText: '发货',
          onSure: () => send(deliver, () => openOrderScreen('BusinessLogisticsPage', { type: 1 })),
        });
      case 'jjjd':
        return refuse(orderId);
      case 'wlps':
        return openOrderScreen('ShopQRCodePage', { orderId });
      case 'xgwl':
        return openOrderScreen('ShopOrderLogisticsPage', { orderId, type: 2 });
      case 'ckwl':
        // The parcel may have been changed since the order was shown.
        return answer(
          () => shopOrderService.getOrderDetail({ order_id: orderId }),
          ({ express_id, express_no, receiver_address }) =>
            receiver_address &&
            openOrderScreen('BuyerLogisticsPage', { express_id, express_no: waybillQuery({ express_no, receiver_address }) }),
        );
      case 'cksj':
        // An order under way opens the page with type 1, one in any other state with 2.
        return openOrderScreen('BusinessLogisticsPage', { type: status === OtoOrderStatus.underWay ? 1 : 2 });
      case 'ckpj':
        // A home service is shown like a timed sale, with the shop's review alone: with `isHot`
        // false its category still makes the flag true and sets the title. Other orders pass an
        // empty title.
        return openOrderScreen('ShopEvaluateDetailPage', { orderId, isHot: isHot || isHome, title: isHome ? '服务机构评价' : '' });
      default:
        return undefined;
    }
  };
  // `act` is made anew on each render, and `useStable` gives it a lasting identity. The wrapper
  // drops what the cases return, so callers can't wait for an action to end.
  return {
    run: useStable((...args: Parameters<typeof act>) => void act(...args)),
    dialogs: (
      <>
        {prompt}
        {refusal}
      </>
    ),
  };
}

/** Why a merchant turns an order down. What was typed for an order stays with it. */
function useRefusal(answer: ReturnType<typeof useAnswer>) {
  // Doubles as the dialog's switch: it is open while an order is held here.
  const [orderId, setOrderId] = useState<ShopOrder['id']>();
  const [texts, setTexts] = useState<Record<number, string>>({});
  const [isMissed, setMissed] = useState(false);
  const reason = orderId === undefined ? '' : (texts[orderId] ?? '');

  // Leaves `texts` alone, so a reason typed for this order is there when the dialog opens again.
  const close = () => {
    setOrderId(undefined);
    setMissed(false);
  };
  const refuse = () => {
    if (orderId === undefined) return;
    // An empty reason sends nothing; the dialog stays open and its hint changes from a blank to
    // the request for a reason.
    if (!reason) return setMissed(true);
    // Closing first is harmless to the request below, which uses the `orderId` and `reason` of
    // this render and not the cleared state.
    close();
    void answer(() => changeOrder(shopOrderService.refuseOrder({ order_id: orderId, reason })), noop);
  };
  return {
    refuse: (id: ShopOrder['id']) => setOrderId(id),
    refusal: (
      <TextDialog
        visible={orderId !== undefined}
        title="请输入拒单原因"
        hint={isMissed ? '请输入拒单原因' : ' '}
        text={reason}
        onChange={text => orderId !== undefined && setTexts({ ...texts, [orderId]: text })}
        maxLength={30}
        cancelText="取消拒单"
        onClose={close}
        onSure={refuse}
      />
    ),
  };
}
