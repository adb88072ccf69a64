/*
 * Builds a sample platform reply for one goods by looking it up, choosing a canned review and shop
 * data from its numeric id, and giving an empty url where the platform knows nothing.
 */
import { picture } from '../pictures/address';
import { goodsById } from './goods';
import { mallLogo } from './mallShops';
import { picturesOf } from './materials';

const reviews: [name: string, text: string, pictures: number][] = [
  ['南***风', '第二次回购了，包装很仔细，到手和描述的一样，家里人都说好。', 2],
  ['小***满', '发货很快，隔天就到，客服也耐心，会推荐给朋友。', 1],
  ['橙***子', '性价比很高，用了一周才来评价，没有让人失望。', 3],
  ['阿***茶', '颜色正，没有异味，满意。', 0],
];

/** What the shopping platform itself says of a goods. It knows only some, and not all of those have been reviewed. */
export function taobaoDetail(id: string) {
  const item = goodsById(id);
  // The last digit decides the case: ids ending in 0 or 5 are unknown, those ending in 1 or 6 come
  // back with a zero count and an empty rate list.
  if (item.id % 5 === 0) return { url: '' };
  const [userName, content, pictures] = reviews[item.id % reviews.length] as (typeof reviews)[number];
  const images = picturesOf(item);
  const hasReview = item.id % 5 !== 1;
  return {
    data: {
      item: { itemId: id, title: item.title, subtitle: item.description, images, moduleDescUrl: '' },
      rate: {
        totalCount: hasReview ? Math.round(item.sales / 3) : 0,
        rateList: hasReview ? [{ userName, headPic: picture.avatar(item.id), content, images: images.slice(0, pictures) }] : [],
      },
      seller: {
        shopType: 'B',
        shopName: item.shop,
        shopIcon: mallLogo(item.shop),
        evaluates: [{ score: '4.8' }, { score: '4.9' }, { score: '4.8' }],
      },
    },
  };
}
