import { emptyAtSignIn } from '~/core/nextUser';
import type { RouteName } from '~/core/routeTypes';
import type { Screen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { makerEnterApi, otoEnterApi } from '~/services/enterApi';
import type { EnterPackage } from '~/services/enterTypes';
import { type EnterSubject, enterModal } from '~/stores/enterModal';
import { serverFault } from '~/utils/failureText';
import { isAmount, money } from '~/utils/money';
import { tellOfOrder } from '../entryOrders';
import { unlessReached } from '../unlessReached';

type Choice = Pick<EnterPackage, 'goods_id' | 'price'>;
/** Answers where the applicant goes next, if anywhere. */
type Start = (choice: Choice, screen: Screen) => Promise<RouteName | undefined>;

function isFree({ price }: Choice) {
  if (!isAmount(price)) throw { message: serverFault };
  return money(price).eq(0);
}

const startMall: Start = async (choice, screen) => {
  const takesNothing = isFree(choice);
  const { order: hasOrder } = await makerEnterApi.seeOrder();
  if (!screen.isOnTop()) return undefined;
  if (hasOrder === 1) {
    Toast.show('已有入驻订单，请勿重复提交');
    return undefined;
  }
  const order = await enterModal.enterPay(choice.goods_id);
  if (takesNothing) {
    await unlessReached('packageTaken', enterModal.payFree(), 'zy');
    return 'Entersigning';
  }
  enterModal.orderChange(order);
  return 'Payment';
};

/** A free order whose payment failed: the next press pays it instead of placing another. */
let unpaid: { id: number | string; goods_id: Choice['goods_id'] } | undefined;
emptyAtSignIn(() => {
  unpaid = undefined;
});

async function takeFree(goods_id: Choice['goods_id'], screen: Screen): Promise<RouteName | undefined> {
  const earlier = unpaid?.goods_id === goods_id ? unpaid.id : undefined;
  // One that fails again may be gone by now.
  unpaid = undefined;
  if (!earlier && !(await mayOrder(screen))) return undefined;
  await unlessReached('packageTaken', placeFree(goods_id, earlier), 'oto');
  return 'StoreClaim';
}

async function placeFree(goods_id: Choice['goods_id'], earlier?: number | string) {
  const id = earlier ?? (await otoEnterApi.orderCreat({ goods: [{ id: goods_id, goods_num: 1 }], pay_method: 0 })).id;
  try {
    await otoEnterApi.orderPay({ id });
  } catch (error) {
    if (!earlier) unpaid = { id, goods_id };
    throw error;
  }
}

/** Whoever has gone on meanwhile gets no order either. */
async function mayOrder(screen: Screen) {
  const { order } = await otoEnterApi.seeEnterOrder();
  if (!screen.isOnTop()) return false;
  if (order === 1) tellOfOrder('oto');
  return order !== 1;
}

const startLocal: Start = async (choice, screen) => {
  if (isFree(choice)) return takeFree(choice.goods_id, screen);
  return (await mayOrder(screen)) ? 'Payment' : undefined;
};

/** Takes a package: a free one at once, any other to the cashier. */
export const startEntry: Record<EnterSubject, Start> = { zy: startMall, oto: startLocal };
