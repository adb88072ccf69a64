/*
 * Presses the agree button with the service mocked, and checks that the bar vanishes for the
 * decided status and comes back for the next one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { shopOrderService } from '../shopOrderService';
import type { ShopRefund } from '../shopOrderTypes';
import { ShopSaleAuditBar } from './ShopSaleAuditBar';

jest.mock('~/core/useScreen', () => ({ useScreen: () => ({ isOnTop: () => true }) }));

const refund = (fields: object) => ({ id: 7, type: 2, status: 0, express_id: 0, ...fields }) as ShopRefund;

test('a decision is offered once, and the next one again', async () => {
  const send = jest.spyOn(shopOrderService, 'refund_audit_confirm').mockResolvedValue(true);
  render(<ShopSaleAuditBar refund={refund({})} />);
  await act(async () => fireEvent.press(screen.getByText('同意退货')));
  expect(send).toHaveBeenCalledWith({ id: 7, status: 1, refuse_reason: '' });
  // The prop still has status 0 here, so it is the remembered decision that hides the button.
  expect(screen.queryByText('同意退货')).toBeNull();
  // Status 3 with a parcel is the second point at which a return needs a decision.
  screen.rerender(<ShopSaleAuditBar refund={refund({ status: 3, express_id: 5 })} />);
  expect(screen.getByText('确认到货退款')).toBeTruthy();
});
