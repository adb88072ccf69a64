import { Cashier } from '~/component/payment/Cashier';
import { useBalance } from '~/component/payment/useBalance';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { orderDetail, orderPaySubmit, type WxPayAnswer } from '~/services/otoOrderApi';
import type { Amount } from '~/services/userCenterTypes';
import { appEvents, localOrdersChanged } from '~/utils/appEvents';
import { orderDetailRoute } from '../orders/orderDetailRoute';

export interface PaymentOptionsParams {
  order_no: string;
  /** 1: all orders placed together under that number, 2: a single order's own number. */
  order_type: number;
  pay_amount: Amount;
  /** Asked for when it is missing or 0. */
  balance_amount?: Amount;
  /** As the server said with the order. */
  set_pay_password?: boolean | number;
  order_id: number;
  /** The order's category, by which the buyer finds it after leaving. */
  TYPES: number;
  /** As the opener holds it; decides the tab that the order list shows after the payment. */
  category?: number | string;
  /** How many shops' orders are paid. */
  shopLen?: number;
  isHot?: boolean;
  isLuck?: boolean;
  isDetails?: boolean;
  /** For the result's red envelope. */
  credit_amount?: Amount;
  shopId?: number | string;
  has_red_bag?: boolean;
}

const homeService = 8;
const entryFee = 3;
const project = 7;

/** Takes the payment of a local-life order. */
export default function PaymentOptions({ route }: { route: { params: PaymentOptionsParams } }) {
  const screen = useScreen();
  const { order_no, order_type, order_id, TYPES, category, isHot, isLuck, shopLen, ...params } = route.params;
  const wallet = useBalance(params.balance_amount);
  const { set_pay_password } = params;
  const pay = (pay_method: number, mix_type: number, password = '') => ({ order_type, order_no, pay_method, mix_type, password });

  const showResult = () => {
    const { isDetails, credit_amount = 0, shopId = 0, has_red_bag = false } = params;
    const order = { category, order_no, order_id, shopLen, TYPES, isHot, isLuck };
    navigationService.goToRoute('OtoPaySuccess', { ...order, isDetails, credit_amount, shopId, has_red_bag });
  };

  const showOrder = () => {
    const source = isHot ? 1 : isLuck ? 2 : 0;
    const detail = Number(TYPES) === project ? undefined : orderDetailRoute(TYPES, source);
    if (!Number(order_id) || Number(shopLen) !== 1) screen.replace('MyOTOOrderPage', { tag: 0 });
    else if (!detail) screen.close();
    else if (detail.name.startsWith('Lucky')) navigationService.luckorderRouter(detail.name, { id: order_id });
    else navigationService.openScreen(detail.name, { id: order_id, type: Number(TYPES) !== entryFee, ...detail.params }, 'id');
  };

  return (
    <Cashier
      price={params.pay_amount}
      {...wallet}
      needsPassword={set_pay_password === undefined ? undefined : Number(set_pay_password) === 1}
      lowBalanceText="请选择支付方式"
      payFromBalance={password => orderPaySubmit(pay(3, 1, password))}
      askAlipay={() => orderPaySubmit<string>(pay(1, 1), { needDecrypt: false })}
      askWeChat={() => orderPaySubmit<WxPayAnswer>(pay(2, 2))}
      isPaid={async () => Boolean((await orderDetail({ order_id })).pay_status)}
      tellPaid={() => localOrdersChanged(Number(category ?? TYPES) === homeService ? 4 : 1)}
      onPaid={showResult}
      onLeave={() => {
        appEvents.emit('RefreshOtoCar');
        showOrder();
        localOrdersChanged();
      }}
    />
  );
}
