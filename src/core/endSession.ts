import { appStore } from './appStore';
import { merchantToken } from './merchantToken';

/** Signs the merchant out on this phone. */
export function endMerchantSession() {
  appStore.deleteShopToken();
  merchantToken.clear();
}

/** Signs the user out on this phone, and the merchant with them. */
export function endSession() {
  appStore.clearLocal();
  endMerchantSession();
}
