/*
 * Checks against a fake server how GoodsCouponStore marks coupons and how it ends a load that the
 * server refuses.
 */
import { Toast } from '~/feedback/Toast';
import { fakeServer, reply } from '~/http/fakeServer';
import { GoodsCouponStore } from './GoodsCouponStore';

/**
 * Gives ids instead of a flag, so the expectations show both which coupon is marked and that no
 * second one is.
 */
const chosen = (store: GoodsCouponStore) => store.couponList.filter(({ selected }) => selected).map(({ coupon_id }) => coupon_id);

test('at most one coupon is chosen, beginning with that of the order if it still holds', async () => {
  fakeServer(() =>
    reply([
      { coupon_id: 7, is_valid: '1' },
      { coupon_id: 9, is_valid: true },
      { coupon_id: 11, is_valid: '0' },
    ]),
  );
  const store = new GoodsCouponStore(501, '88.00');
  await store.getAllCanUseCouponList({ coupon_id: 11 });
  expect(chosen(store)).toEqual([]);
  // The order holds the id as text while the list has the number 9; the store compares both as
  // text.
  await store.getAllCanUseCouponList({ coupon_id: '9' });
  expect(chosen(store)).toEqual([9]);
  store.modifyCouponSelected(7);
  expect(chosen(store)).toEqual([7]);
  // A second press on the marked coupon takes the mark away and leaves none.
  store.modifyCouponSelected(7);
  expect(chosen(store)).toEqual([]);
});

test('a refused list ends the wait, and its reason stays longer', async () => {
  const show = jest.spyOn(Toast, 'show').mockImplementation(() => undefined as never);
  fakeServer(() => ({ body: { code: 422, message: '稍后再试' } }));
  const store = new GoodsCouponStore(501, 88);
  await store.getAllCanUseCouponList({ coupon_id: '' });
  // The wait has to end without a list too, or the screen would keep its loader.
  expect(store.refreshing).toBe(false);
  expect(show).toHaveBeenCalledWith('稍后再试', { duration: 4000 });
});
