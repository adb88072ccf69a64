import { settings } from '~/config/settings';

/** Pictures of local life in the operator's storage. */
export const storedPicture = (name: 'empty_shop' | 'empty_coupon' | 'merchant_float') =>
  `${settings.storageUrl}/common/app/miniapp/oto/${name}.png`;
