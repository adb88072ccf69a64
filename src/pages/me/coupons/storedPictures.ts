import { settings } from '~/config/settings';

/** Pictures of the mall's coupons in the operator's storage. */
export const storedPicture = (name: 'card' | 'card_countdown' | 'empty_coupon') =>
  `${settings.storageUrl}/common/app/miniapp/zy/coupon/${name}.png`;
