import { tellOfFailure } from '~/http/tellOfChange';
import { makerOrderApi } from '~/services/makerOrderApi';
import type { PayInfo } from '~/services/mallOrderTypes';
import { mallOrdersChanged } from '~/utils/appEvents';

/** Asks for a payment or for the cashier's data. A refusal may tell that the order's time has run out. */
export const requestPayment = <T = PayInfo>(...request: Parameters<typeof makerOrderApi.getPayInfo>) =>
  tellOfFailure(makerOrderApi.getPayInfo<T>(...request), mallOrdersChanged);
