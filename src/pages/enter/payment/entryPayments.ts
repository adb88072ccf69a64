import { goHome } from '~/component/PopoverMenu';
import type { CashierProps } from '~/component/payment/Cashier';
import type { PayMethod } from '~/component/payment/payMethods';
import type { RouteName } from '~/core/routeTypes';
import { makerEnterApi, otoEnterApi } from '~/services/enterApi';
import type { EnterOrder, EnterPackage } from '~/services/enterTypes';
import { makerOrderApi } from '~/services/makerOrderApi';
import { orderDetail, type WxPayAnswer } from '~/services/otoOrderApi';
import { type EnterSubject, enterModal } from '~/stores/enterModal';
import { serverFault } from '~/utils/failureText';
import { isAmount } from '~/utils/money';
import { tellOfOrder } from '../entryOrders';

type Id = number | string;

interface EntryPayment
  extends Required<Pick<CashierProps, 'price' | 'lowBalanceText' | 'prepare' | 'payFromBalance' | 'askAlipay' | 'askWeChat' | 'isPaid'>> {
  balance?: CashierProps['balance'];
  goods: NonNullable<EnterOrder['goods']>;
  /** What follows the payment. */
  next: RouteName;
}

const wallet: PayMethod = 0;

function idIn<T extends Id>(id: T | undefined | null): T {
  if (!id) throw { message: serverFault };
  return id;
}

const offerOrderList = (subject: EnterSubject) => {
  tellOfOrder(subject, { canceltext: '返回首页', cancelfn: goHome });
  return false;
};

/** The order of the mall is placed before anything is asked: without its id a payment would only place another. */
function mallPayment({ goods, balance }: EnterOrder): EntryPayment | undefined {
  if (!goods || !isAmount(goods.price) || !enterModal.chosenPackage) return undefined;
  const payPlace = enterModal.purchase();
  let order: { order_id?: Id; order_sn_id?: Id } = {};
  const isPaid = async () => {
    if (!order.order_sn_id) return false;
    const { status } = await makerOrderApi.fetchOrderDetail({ order_id: order.order_sn_id });
    return isPaidStatus(status, [1, 3, 5]);
  };
  return {
    goods,
    price: goods.price,
    balance,
    lowBalanceText: '余额不足',
    next: 'Entersigning',
    async prepare(method) {
      const hasOrder = (await makerEnterApi.seeOrder()).order === 1;
      // One that was cancelled elsewhere gives way to a new one.
      if (method === wallet && order.order_id && (hasOrder || (await isPaid()))) return true;
      // It may be this one, placed by a call whose answer was lost: the list has the way to pay it.
      if (hasOrder) return offerOrderList('zy');
      const placed = await payPlace(method + 1, '');
      if (typeof placed === 'string') throw { message: serverFault };
      idIn(placed.order_id);
      order = placed;
      return true;
    },
    payFromBalance: password => payPlace(1, '', password, order.order_id),
    askAlipay: () => payPlace(2, 1, '', order.order_id, false) as Promise<string>,
    askWeChat: () => payPlace(3, 2, '', order.order_id) as Promise<unknown> as Promise<WxPayAnswer>,
    isPaid,
  };
}

/** The order of local life knows how it is paid, so only one that was placed for the wallet is paid from it. */
function localPayment(goods: EnterPackage | undefined): EntryPayment | undefined {
  if (!goods || !isAmount(goods.price)) return undefined;
  let walletOrder: Id | undefined;
  let lastOrder: Id | undefined;
  const hasOrder = async () => (await otoEnterApi.seeEnterOrder()).order === 1;
  const place = async (pay_method: number) => {
    const { id } = await otoEnterApi.orderCreat({ goods: [{ id: goods.goods_id, goods_num: 1 }], pay_method });
    lastOrder = idIn(id);
    return lastOrder;
  };
  const isPaid = async () => {
    if (!lastOrder) return false;
    const { status } = await orderDetail({ order_id: lastOrder });
    return isPaidStatus(status, [0, 2, 10]);
  };
  return {
    goods: { ...goods, images: goods.primary_image, description: goods.synopsis },
    price: goods.price,
    lowBalanceText: '请选择支付方式',
    next: 'StoreClaim',
    async prepare(method) {
      const isWaiting = await hasOrder();
      if (method === wallet && walletOrder) {
        if (!isWaiting && !(await isPaid())) walletOrder = undefined; // cancelled elsewhere
        return true;
      }
      return isWaiting ? offerOrderList('oto') : true;
    },
    async payFromBalance(password) {
      // An earlier try may have placed the order and lost the answer.
      if (!walletOrder && (await hasOrder())) throw { message: '您已申请入驻，请前往订单列表支付入驻订单' };
      walletOrder ??= await place(3);
      await otoEnterApi.orderPay({ id: walletOrder, password });
    },
    askAlipay: async () => (await otoEnterApi.orderPay({ id: await place(1), password: '' }, { needDecrypt: false })) as string,
    askWeChat: async () => (await otoEnterApi.orderPay({ id: await place(2), password: '' })) as unknown as WxPayAnswer,
    isPaid,
  };
}

/** An answer without a status says nothing of a payment. */
export const isPaidStatus = (status: unknown, unpaid: readonly number[]) => Number(status ?? 0) > 0 && !unpaid.includes(Number(status));

/** How the entry order is placed and paid; nothing while no package is chosen. */
export const entryPayment = (subject: EnterSubject) =>
  subject === 'zy' ? mallPayment(enterModal.order) : localPayment(enterModal.chosenPackage);
