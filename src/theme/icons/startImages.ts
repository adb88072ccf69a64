// Written by tools/pictures/build.ts. Change the manifest there, not this file.
import { picturesOf } from './picturesOf';

/**
 * Each entry is a function, so that building the table loads no picture. Reading
 * `StartImages.empty` makes the proxy call the function under `empty` and hand back what its
 * `require` gives; a name that isn't here gives undefined instead of throwing. The functions take
 * no arguments and must stay callable at any time, since the proxy keeps no result and calls them
 * again at each read.
 */
export const startTable = {
  // The path is written out in full in each entry because the bundler resolves `require` while it
  // builds: a path put together from the key at run time would not be found.
  bar_shadow: () => require('~/asset/images/bar_shadow.png'),
  denglu: () => require('~/asset/images/denglu.png'),
  dingweishibai: () => require('~/asset/images/dingweishibai.png'),
  empty: () => require('~/asset/images/empty.png'),
  fq_quan: () => require('~/asset/images/fq_quan.png'),
  head_search: () => require('~/asset/images/head_search.png'),
  horGoodListMore: () => require('~/asset/images/horGoodListMore.png'),
  hui_1_star: () => require('~/asset/images/hui_1_star.png'),
  icon_jd: () => require('~/asset/images/icon_jd.png'),
  icon_jdzy: () => require('~/asset/images/icon_jdzy.png'),
  icon_tao: () => require('~/asset/images/icon_tao.png'),
  icon_tm: () => require('~/asset/images/icon_tm.png'),
  lunckOto: () => require('~/asset/images/lunckOto.png'),
  net_error: () => require('~/asset/images/net_error.png'),
  oto_header_car: () => require('~/asset/images/oto_header_car.png'),
  oto_local_down: () => require('~/asset/images/oto_local_down.png'),
  oto_shop_card: () => require('~/asset/images/oto_shop_card.png'),
  oto_shop_center: () => require('~/asset/images/oto_shop_center.png'),
  oto_shop_enter: () => require('~/asset/images/oto_shop_enter.png'),
  oto_shop_index: () => require('~/asset/images/oto_shop_index.png'),
  pd_quan: () => require('~/asset/images/pd_quan.png'),
  product_quan: () => require('~/asset/images/product_quan.png'),
  scoreMore: () => require('~/asset/images/scoreMore.png'),
  shadow: () => require('~/asset/images/shadow.png'),
  sou_photo: () => require('~/asset/images/sou_photo.png'),
  sou_shop: () => require('~/asset/images/sou_shop.png'),
  sureSH: () => require('~/asset/images/sureSH.png'),
  totopbotton: () => require('~/asset/images/totopbotton.png'),
  whiteSop: () => require('~/asset/images/whiteSop.png'),
};

/** The pictures that the first page and its surroundings may show. All others stay out of the script that the start loads. */
export const StartImages = picturesOf(startTable);
