/*
 * Brings the different shapes of share data, server answers for goods and shops and parameters
 * passed by callers, into the one flat `ShareOptions` record that the posters and cards draw from.
 * Answers that carry their own images and web address start from `common`, while kinds that bring
 * just a mini-program share start from `codeOnly`. Each entry then adds its own fields after that
 * spread, so a later field with the same name wins. The functions are synchronous and keep no
 * state, so an entry depends on nothing but its arguments and the settings.
 */
import { settings } from '~/config/settings';
import type {
  MiniShare,
  OtoGoodsShare,
  OtoShopShare,
  PlainOtoGoodsShare,
  ZyGoodsShare,
  ZyLuckShare,
  ZyShopShare,
} from '~/services/shareApi';
import { fromJson, listOf } from '~/utils/replies';
import { miniCodeLink, miniRouter } from './miniCode';
import type { ShareOptions, ShareParams } from './shareTypes';

/**
 * `OtoGoodsShare` isn't listed, yet `otoLucky` passes one to `common`, so that type has to stay
 * assignable to one of these.
 */
type WithRequest = PlainOtoGoodsShare | OtoShopShare | ZyGoodsShare | ZyShopShare | ZyLuckShare;

/**
 * Code and route come from the same `mini_share`, so the printed code and the card lead to the
 * same place. The web address comes from `qr_code`, which has to be present: reading `url` of a
 * missing one throws.
 */
const common = (answer: WithRequest): ShareOptions => ({
  shareTopBg: answer.poster_share_image,
  shareBottomBg: answer.mini_app_share_image,
  qrTitle: answer.mini_app_bottom_content,
  h5qr: answer.qr_code.url,
  mnqr: miniCodeLink(answer.mini_share),
  mnRouter: miniRouter(answer.mini_share),
});

/** For shares whose fallback page is the code itself. */
const codeOnly = (share: MiniShare): ShareOptions => {
  // One link serves as printed code and as web fallback; `page` below replaces the fallback.
  const link = miniCodeLink(share);
  return { mnqr: link, h5qr: link, mnRouter: miniRouter(share) };
};

/**
 * The list may arrive as JSON text or as an array. An empty one gives an empty string instead of
 * undefined.
 */
const firstPicture = (list: string | string[]) => listOf<string>(fromJson(list))[0] ?? '';

/** What a poster shows of each kind of share. */
export const shareRecords = {
  // Mind the crossed names: the answer's `price` is the struck-through list price, and
  // `sales_price` is what the buyer pays.
  otoGoods: (answer: PlainOtoGoodsShare): ShareOptions => ({
    ...common(answer),
    shopLogo: answer.shop_logo,
    shopName: answer.shop_name,
    goodTitle: answer.title,
    goodsPic: firstPicture(answer.image_list),
    price: answer.sales_price,
    originalPrice: answer.price,
  }),

  // The answer is spread last, so its own fields beat the ones set above when names collide. The
  // spread also carries `average_spend` through, which `OtoShopPoster` reads, while the mini card
  // reads the same amount as `price`. No entry here sets `checkBill`, `deduct` or `credit_deduct`
  // by name.
  otoShop: (answer: OtoShopShare): ShareOptions => ({
    ...common(answer),
    shopLogo: answer.logo,
    shopName: `【${answer.city_name}】${answer.name}`,
    shopAddress: answer.show_address,
    price: answer.average_spend,
    ...answer,
  }),

  zyGoods: (answer: ZyGoodsShare): ShareOptions => ({
    ...common(answer),
    shopLogo: answer.shop_logo,
    shopName: answer.shop_name,
    goodTitle: answer.goods_name,
    goodsPic: answer.image,
    price: answer.goods_price,
    originalPrice: answer.goods_origin_price,
  }),

  // A shop without goods gives an empty picture list, and `ZyShopPoster` then falls back to
  // `placeHoldImg`. The price is the shop's lowest, hence the "起" that the poster puts after it.
  zyShop: (answer: ZyShopShare): ShareOptions => ({
    ...common(answer),
    shopLogo: answer.shop_logo,
    shopName: answer.shop_name,
    price: answer.shop_min_price,
    zyShopHbPic: answer.good_list.map(goods => goods.logo),
    placeHoldImg: answer.mall_shop_default_image,
  }),

  // `h5qr` has to follow the spread, or the code link from `codeOnly` would stay in place of the
  // configured share page.
  page: ({ shareInfo }: ShareParams[5], { mini_share }: { mini_share: MiniShare }): ShareOptions => ({
    ...codeOnly(mini_share),
    h5qr: settings.sharePageUrl,
    homeShareBg: shareInfo.share_image,
    qrTitle: shareInfo.mini_share_text,
    miniUri: shareInfo.mini_share_image,
  }),

  schoolList: ({ config, mini_share }: ShareParams[7]): ShareOptions => ({
    ...codeOnly(mini_share),
    list_share_poster_image: config.list_share_poster_image,
    list_share_default_image: config.list_share_default_image,
    qrTitle: config.list_share_content,
  }),

  // `content` is what remains once the named parts are taken out. Its fields are copied one by
  // one, so a new parameter doesn't reach the templates until it is added here.
  schoolContent: ({ config, mini_share, title, ...content }: ShareParams[8]): ShareOptions => ({
    ...codeOnly(mini_share),
    detail_share_head_image: config.detail_share_head_image,
    detail_share_poster_bottom_image: config.detail_share_poster_bottom_image,
    mine_share_img: content.mine_share_img,
    share_content: content.share_content,
    avatar: content.avatar,
    author: content.author,
    qrTitle: title,
  }),

  liveRooms: ({ shareInfo, mini_share }: ShareParams[9]): ShareOptions => ({
    ...codeOnly(mini_share),
    homeShareBg: shareInfo.share_image,
    qrTitle: '',
    miniUri: shareInfo.mini_share_image,
  }),

  // `isOTO` stays unset, which makes the lucky group templates take their mall branch and show
  // `rewardAmount`.
  zyLucky: (answer: ZyLuckShare): ShareOptions => ({
    ...common(answer),
    title: answer.title,
    goodsPic: answer.logo,
    price: answer.price,
    originalPrice: answer.origin_price,
    totalNum: answer.total_num,
    joinNum: answer.join_num,
    rewardAmount: answer.reward_amount,
    mnShareTitle: answer.title,
  }),

  // `isOTO` selects the branch that names the sharer and leaves the reward out, so the 0 isn't
  // drawn. The answer must have `lucky`, but may lack `user`.
  otoLucky(answer: OtoGoodsShare): ShareOptions {
    // Without a user the name is empty, and the card's title simply begins with "给你推荐了".
    const nickname = answer.user?.nickname ?? '';
    return {
      ...common(answer),
      title: answer.title,
      goodsPic: firstPicture(answer.image_list),
      price: answer.sales_price,
      originalPrice: answer.price,
      totalNum: answer.lucky.group_num_total,
      joinNum: answer.lucky.pay_num,
      rewardAmount: 0,
      isOTO: true,
      avatar: answer.user?.avatar ?? '',
      nickname,
      mnShareTitle: `${nickname}给你推荐了${answer.title}`,
    };
  },
};
