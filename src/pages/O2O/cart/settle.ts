/*
 * Leads from cart lines to the order screen: the caller's `settlement` supplies the lines, `check`
 * turns them into route parameters, and only a full set of those opens the screen. A failure at
 * any step ends up in a toast.
 */
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { addressStore } from '~/stores/addressStore';
import { userStore } from '~/stores/userStore';
import { withAsyncLock } from '~/utils/asyncLock';
import { orderLines } from './cartLines';
import { type OtoCartItem, otoCartApi } from './otoCartApi';

interface Settlement {
  lines: readonly OtoCartItem[];
  /** 1 in the shop, 2 delivered. */
  category: number;
}

async function check({ lines, category }: Settlement) {
  // Must be over before `orderLines` is given `credit_amount`, or the credit would be the one from
  // before this call.
  await userStore.getSingOnInfo();
  const goods_list = orderLines(lines, userStore.credit_amount);
  if (lines.some(({ is_valid }) => !is_valid)) return Toast.show('请先修改购物车中规格失效商品');
  if (lines.length === 0) return Toast.show('请选择商品');
  await addressStore.fetchAddress();
  const address_id = category === 2 ? (addressStore.addressArr[0]?.address_id ?? 0) : 0;
  const canOrder = await otoCartApi.checkShops({ data: lines });
  return canOrder ? { data: { goods_list, category, address_id }, is_cart: 1 } : undefined;
}

/** Asks the server whether goods of a cart can be ordered, and leads to the order. A second press meanwhile does nothing. */
export const settle = withAsyncLock(async (settlement: () => Promise<Settlement>, isHere: () => boolean) => {
  try {
    const order = await check(await settlement());
    // Asked only now, since the buyer may have left during the calls above.
    if (order && isHere()) navigationService.goToRoute('SubmitOrders', order);
  } catch (error) {
    Toast.errorHandle(error);
  }
});
