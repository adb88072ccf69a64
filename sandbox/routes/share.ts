/*
 * Builds the answers behind share sheets and posters, for goods, shops, lucky draws and materials.
 * `common` gives the mini-program page, the code's address and the pictures; `goodsShare` adds the
 * shop of one goods, and each route then adds the title and prices under the names its own page
 * expects. The routes are open, so `call.user` may be missing. Nothing here changes the state.
 */
import { Refusal, type Routes } from '../call';
import { billOffer } from '../data/billDiscounts';
import { finalPrice, type Goods, goods } from '../data/goods';
import { localGoodsById } from '../data/localGoods';
import { mallShopById, mallShops } from '../data/mallShops';
import { materials, picturesOf } from '../data/materials';
import { allShops, findShop } from '../data/shops';
import { picture } from '../pictures/address';
import { cycleOf, joinedNum } from './lucky';

/** What every share answer carries. `page` is the mini-program page that the printed code opens. */
const common = (page: string, scene: string) => ({
  mini_share: { page, scene },
  qr_code: { url: `{origin}/partner/share?scene=${encodeURIComponent(scene)}` },
  poster_share_image: picture.share('band'),
  mini_app_share_image: picture.share('card'),
  mini_app_bottom_content: '长按识别小程序码',
});

/**
 * Goods know their shop by name only, so the name is the key. Local shops are searched before mall
 * shops, and a name found in neither gets the first stock logo.
 */
const logoOf = ({ shop }: Goods) => [...allShops(), ...mallShops].find(({ name }) => name === shop)?.logo ?? picture.logo(1);

/**
 * Mall goods are searched first, so they win if a local goods has the same id. `images` stays
 * apart from `fields` because the routes differ in whether and in what form they send pictures.
 */
function goodsShare(id: string, page: string) {
  const item = goods.find(entry => entry.id === Number(id)) ?? localGoodsById(id)?.item;
  if (!item) throw new Refusal(404, '商品已下架，看看别的吧');
  return {
    item,
    fields: { ...common(page, `id=${item.id}`), shop_logo: logoOf(item), shop_name: item.shop },
    images: picturesOf(item),
  };
}

export const shareRoutes: Routes = {
  open: {
    'GET /o2o/share/goods': call => {
      // The pictures go out as JSON text here, not as an array. `user` stays undefined for a
      // signed-out visitor.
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
      // The offer is spread last, so its fields win over equal names above it.
      const shop = findShop(call.text('id'));
      if (!shop) throw new Refusal(404, '店铺已关闭');
      return {
        ...common('pages/o2o/shop', `id=${shop.id}`),
        name: shop.name,
        city_name: '长沙市',
        logo: shop.logo,
        show_address: shop.street_name + shop.address,
        average_spend: shop.average_spend,
        ...billOffer(call.state.merchantShop(shop.id)),
      };
    },
    'GET /o2o/share/popular': call => ({
      ...common('pages/o2o/popular', `id=${call.text('id')}`),
      config: {
        popular_goods_list_poster: picture.share('listGround'),
        popular_goods_list_share_content: '附近爆品限时抢购',
        popular_goods_list_share_image: picture.banner(4),
      },
    }),
    'POST /maker/share/good-info': call => {
      // The same facts as for local goods, but under the mall's names: `goods_price` is the final
      // price and `goods_origin_price` the one before.
      const { item, fields } = goodsShare(call.text('good_id'), 'pages/mall/goods');
      return { ...fields, goods_name: item.title, image: item.image, goods_price: finalPrice(item), goods_origin_price: item.price };
    },
    'POST /maker/share/shop': call => {
      const { id, name, logo } = mallShopById(call.number('shop_id'));
      // The lowest price is taken from these four at most, not from the whole range of the shop.
      const offers = goods.filter(item => item.shop === name).slice(0, 4);
      return {
        ...common('pages/mall/shop', `id=${id}`),
        shop_name: name,
        shop_logo: logo,
        shop_min_price: Math.min(...offers.map(finalPrice)),
        good_list: offers.map(item => ({ logo: item.image })),
        mall_shop_default_image: picture.shop(1),
      };
    },
    'POST /maker/share/lucky': call => {
      // The item comes from the cycle, yet it passes through `goodsShare`, so an item that can't
      // be found there ends in the same 404 refusal.
      const cycle = cycleOf(call);
      return {
        ...goodsShare(String(cycle.item.id), 'pages/mall/lucky').fields,
        title: cycle.item.title,
        logo: cycle.item.image,
        price: cycle.price,
        origin_price: cycle.item.price,
        total_num: cycle.need,
        join_num: joinedNum(call, cycle),
        reward_amount: cycle.reward.toFixed(2),
      };
    },
    'POST /material/share': call => {
      const material = materials.find(({ id }) => id === call.number('material_id'));
      if (!material) throw new Refusal(404, '素材已下架');
      // Decides both the page to open and the set of field names for all goods of the material.
      // Local goods carry `image_list` as JSON text, mall goods as an array plus a single `image`.
      const isLocal = material.business === 2;
      const shared = (item: Goods) => ({
        ...common(isLocal ? 'pages/o2o/goods' : 'pages/mall/goods', `id=${item.id}`),
        shop_logo: logoOf(item),
        shop_name: item.shop,
        ...(isLocal
          ? { title: item.title, sales_price: finalPrice(item), price: item.price, image_list: JSON.stringify(picturesOf(item)) }
          : {
              goods_name: item.title,
              goods_price: finalPrice(item),
              goods_origin_price: item.price,
              image: item.image,
              image_list: picturesOf(item),
            }),
      });
      // The mode counts the material's goods even when it is gone: with three goods and `isGone`
      // set, the answer is mode 2 with an empty list. An unknown material is refused above
      // instead.
      return { item_mode: material.goods.length > 1 ? 2 : 1, goods_list: material.isGone ? [] : material.goods.map(shared) };
    },
    'POST /poster/index': call => ({ poster_url: picture.poster(call.number('goods_id')) }),
    'POST /poster/shop': call => ({ poster_url: picture.poster(call.number('shop_id')) }),
    'GET /poster/home-page': call => ({ mini_share: { page: 'pages/index/index', scene: `id=${call.text('id')}` } }),
  },
};
