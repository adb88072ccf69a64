/** One affiliate goods: its detail, what the shopping platform says of it, its coupon and what it is shared with. */
import { type Call, Refusal, type Routes, type UserCall } from '../call';
import { goods, goodsById, goodsRecord, jdGoods } from '../data/goods';
import { mallLogo } from '../data/mallShops';
import { picturesOf } from '../data/materials';
import { picture } from '../pictures/address';
import { dateText, now } from '../time';

/**
 * The offset is in days and may be negative. Only the first ten characters, the date, are kept,
 * with dots for dashes.
 */
const day = (later: number) =>
  dateText(now() + later * 86400)
    .slice(0, 10)
    .replaceAll('-', '.');

function detail(call: Call) {
  const item = goodsById(call.text('item_id'));
  // Some of JD's goods come without pictures.
  const hasPictures = !item.platform || item.id % 4 !== 0;
  // The coupon dates are counted from the moment of the request, from three days back to 14 ahead.
  // Without pictures the small_images key is absent rather than empty, as spreading false adds
  // nothing.
  return {
    goodInfo: {
      ...goodsRecord(item),
      shop_title: item.shop,
      shopIcon: mallLogo(item.shop),
      scores: ['4.8', '4.9', ''],
      coupon_start_time: day(-3),
      coupon_end_time: day(14),
      detail: item.platform && `{host}/partner/jd/description?item_id=${item.id}`,
    },
    ...(hasPictures && { small_images: picturesOf(item) }),
    recommend: item.description,
  };
}

/** Texts and posters carry the user's own link, which needs a bound account. */
function needsTaobao({ user }: UserCall) {
  if (!user.hasTaobao) throw new Refusal(404, '请先授权淘宝');
}

/**
 * The guesses come from the same list as the goods asked for, without that goods itself, and are
 * at most five. Asking for a coupon does not refuse an unbound user as the poster does: it answers
 * with an address for binding.
 */
export const guideDetailRoutes: Routes = {
  open: {
    'GET /tbk/detail/detail-aggregation': detail,
    'GET /tbk/detail/guess': call =>
      (goodsById(call.text('item_id')).platform ? jdGoods : goods)
        .filter(item => String(item.id) !== call.text('item_id'))
        .slice(3, 8)
        .map(item => goodsRecord(item)),
    'GET /tbk/detail/detail-images': call => picturesOf(goodsById(call.text('item_id'))),
    'GET /tbk/detail/tb-detail-url': call => `{origin}/partner/taobao/detail?item_id=${encodeURIComponent(call.text('item_id'))}`,
    'GET /tbk/detail/commission': () => ({ upgrade_tip: '升级会员，佣金最高提升 50%' }),
  },
  signedIn: {
    'POST /tbk/detail/poster': call => {
      // It throws, so it has to run before anything is built.
      needsTaobao(call);
      return { poster_url: picture.goodsPoster(call.number('item_id')) };
    },
    'POST /tbk/detail/copywriting': call => {
      needsTaobao(call);
      // The prefix covers both JD and JDZY.
      const link = call.text('type').startsWith('JD')
        ? '点击链接购买 https://jd.example/9kQw2'
        : '复制这段文字 ￥sandbox9kQw￥ 打开淘宝即可领券购买';
      // Title and prices are taken from the request, not looked up in the goods.
      const text = `${call.text('title')}\n【在售价】${call.text('zk_final_price')}元\n【券后价】${call.text('coupon_after_price')}元`;
      // The full text ends with the link part, and copy_content holds that part alone.
      return { copywriting: `${text}\n——————\n${link}`, copy_content: link };
    },
    'POST /tbk/detail/taobao-coupon': call => ({
      is_bind: call.user.hasTaobao,
      coupon_url: call.user.hasTaobao ? call.text('coupon_url') : '',
      auth_url: call.user.hasTaobao ? '' : `{origin}/partner/taobao/bind?user=${call.user.id}`,
    }),
  },
};
