import { settings } from '~/config/settings';

/** Pictures of the category pages in the operator's storage. */
export const storedPicture = (name: 'category_btn_bg' | 'category_btn_more' | 'category_shop_name_icon') =>
  `${settings.storageUrl}/common/app/miniapp/zy/category/${name}.png`;
