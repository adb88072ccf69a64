import type { Routes } from '../call';
import { finalPrice, goodsById } from '../data/goods';
import { shopById } from '../data/shops';
import { picture } from '../pictures/address';

/** What every share answer carries. `page` is the mini-program page that the printed code opens. */
const common = (page: string, scene: string) => ({
  mini_share: { page, scene },
  qr_code: { url: `{origin}/partner/share?scene=${encodeURIComponent(scene)}` },
  poster_share_image: picture.banner(1),
  mini_app_share_image: picture.banner(2),
  mini_app_bottom_content: '长按识别小程序码',
});

function goodsShare(id: string, page: string) {
  const item = goodsById(id);
  return {
    item,
    fields: { ...common(page, `id=${item.id}`), shop_logo: picture.logo(item.id), shop_name: item.shop },
    images: [1, 2, 3].map(variant => picture.goods(item.symbol, variant)),
  };
}

export const shareRoutes: Routes = {
  open: {
    'GET /o2o/share/goods': call => {
      const { item, fields, images } = goodsShare(call.text('id'), 'pages/o2o/goods');
      return {
        ...fields,
        title: item.title,
        image_list: JSON.stringify(images),
        sales_price: finalPrice(item),
        price: item.price,
        lucky: { group_num_total: 10, pay_num: 6 },
        user: call.user && { avatar: call.user.avatar, nickname: call.user.nickname },
      };
    },
    'GET /o2o/share/shop': call => {
      const shop = shopById(call.text('id'));
      return {
        ...common('pages/o2o/shop', `id=${shop.id}`),
        name: shop.name,
        city_name: '长沙市',
        logo: shop.logo,
        show_address: shop.street_name + shop.address,
        average_spend: shop.average_spend,
        checkBill: shop.bill ? 1 : 0,
        deduct: 9.5,
        credit_deduct: 5,
      };
    },
    'GET /o2o/share/popular': call => ({
      ...common('pages/o2o/popular', `id=${call.text('id')}`),
      config: {
        popular_goods_list_poster: picture.poster(4),
        popular_goods_list_share_content: '附近爆品限时抢购',
        popular_goods_list_share_image: picture.banner(4),
      },
    }),
    'POST /maker/share/good-info': call => {
      const { item, fields } = goodsShare(call.text('good_id'), 'pages/mall/goods');
      return { ...fields, goods_name: item.title, image: item.image, goods_price: finalPrice(item), goods_origin_price: item.price };
    },
    'POST /maker/share/shop': call => {
      const { item, fields, images } = goodsShare(call.text('shop_id'), 'pages/mall/shop');
      return {
        ...fields,
        shop_min_price: finalPrice(item),
        good_list: images.map(logo => ({ logo })),
        mall_shop_default_image: picture.shop(1),
      };
    },
    'POST /maker/share/lucky': call => {
      const { item, fields } = goodsShare(call.text('cycle_id'), 'pages/mall/lucky');
      return {
        ...fields,
        title: item.title,
        logo: item.image,
        price: finalPrice(item),
        origin_price: item.price,
        total_num: 10,
        join_num: 6,
        reward_amount: '5.00',
      };
    },
    'POST /material/share': call => {
      const { item, fields, images } = goodsShare(call.text('material_id'), 'pages/mall/goods');
      return {
        item_mode: 1,
        goods_list: [
          {
            ...fields,
            image: item.image,
            image_list: images,
            goods_name: item.title,
            goods_price: finalPrice(item),
            goods_origin_price: item.price,
          },
        ],
      };
    },
    'GET /poster/home-page': call => ({ mini_share: { page: 'pages/index/index', scene: `id=${call.text('id')}` } }),
  },
};
