import { settings } from '~/config/settings';

/** Pictures of local life in the operator's storage. */
export const storedPicture = (
  name:
    | 'empty_shop'
    | 'empty_coupon'
    | 'merchant_float'
    | 'icon_shopcar'
    | 'icon_shopcar_grey'
    | 'icon_close'
    | 'icon_shop_empty'
    | 'share_project'
    | `lucky_${'qiangwan' | 'loading' | 'invalid' | 'fail' | 'success'}`,
) => `${settings.storageUrl}/common/app/miniapp/oto/${name}.png`;
