import type { Screen } from '~/core/useScreen';

const paymentScreens = ['OtoPaySuccess', 'PaymentOptions', 'SubmitOrders'];

/** Leaves an order's own screen. What belongs to its payment and lies directly below closes too; goods and lists stay. */
export const leaveOrder = (screen: Pick<Screen, 'close'>) => screen.close(...paymentScreens);
