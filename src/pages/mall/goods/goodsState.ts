import type { MallGoods } from '~/services/makerGoodsTypes';

type GoodsState = Pick<MallGoods, 'status' | 'is_on_sale' | 'stock'>;

/** Why a goods can't be bought, in words. */
export function goodsNotice({ status, is_on_sale, stock }: GoodsState) {
  if (status !== 1) return '商品已失效';
  if (is_on_sale === 0) return '商品已下架';
  return stock === 0 ? '商品已售罄' : undefined;
}

/** `groupBuyStatus`: 0 not started, 1 running, 2 ended, 3 sold out. */
export const groupNotice = (goods: GoodsState, groupBuyStatus: number) => (groupBuyStatus === 2 ? '拼团活动已结束' : goodsNotice(goods));

/** `stock`: of the chosen SKU, or else of the goods. */
export const isUsable = ({ status, is_on_sale }: GoodsState, stock: number) => status === 1 && is_on_sale !== 0 && stock !== 0;

/** Stands where open groups would. */
export const emptyGroupTexts: Record<number, string> = {
  0: '等待拼团活动开始',
  1: '当前暂无拼团单，可发起后邀请朋友参与哦～',
  2: '拼团活动已结束',
  3: '拼团商品已售罄',
};
