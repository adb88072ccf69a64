/**
 * Turns the platform's raw detail data into the shape of a goods page, in one pure step without
 * requests. Pictures and the description address are completed with a scheme on the way, and the
 * review part is `false` when there is nothing to show.
 */
interface Review {
  userName: string;
  headPic: string;
  content: string;
  images?: string[];
}

/** Detail data of the shopping platform, as far as it is read. Picture addresses mostly come without their scheme. */
export interface TaobaoDetail {
  item: { itemId: string; title: string; subtitle: string; images: string[]; moduleDescUrl: string };
  rate: { totalCount: number | string; rateList?: Review[] };
  seller: { shopType: string; shopName: string; shopIcon: string; evaluates?: { score: string }[] };
}

const withScheme = (address: string) => (address.startsWith('//') ? `https:${address}` : address);

/**
 * A review needs both an entry and a count above zero. A count that isn't numeric, such as
 * "1000+", passes, since NaN is not <= 0.
 */
function firstReview({ totalCount, rateList }: TaobaoDetail['rate']) {
  const review = rateList?.[0];
  if (!review || Number(totalCount) <= 0) return false as const;
  return {
    avatarName: review.userName,
    avatar: withScheme(review.headPic),
    commentNum: totalCount,
    commentText: review.content,
    imgs: (review.images ?? []).map(withScheme),
  };
}

export const taobaoSummary = ({ item, rate, seller }: TaobaoDetail) => ({
  goodsId: item.itemId,
  banner: item.images.map(address => ({ img: withScheme(address) })),
  baseInfo: { shortTitle: item.title, subTitle: item.subtitle, item_type: seller.shopType === 'B' ? 'TB' : 'TM' },
  descUrl: withScheme(item.moduleDescUrl),
  comment: firstReview(rate),
  shopInfo: {
    shopIcon: withScheme(seller.shopIcon),
    shopName: seller.shopName,
    shopType: seller.shopType,
    scores: (seller.evaluates ?? []).map(({ score }) => score),
  },
});
