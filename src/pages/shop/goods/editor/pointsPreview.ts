/*
 * Works out the money and the number of points shown under the sale fields. Prices are sorted as
 * decimal amounts, and the lowest and highest go through the same two calculations. Without any
 * specs there are no prices, and both results are 0.
 */
import type { EditedGoods, ShopBasicInfo } from '~/services/shopGoodsService';
import { type Amount, cutMoney, money, roundMoney } from '~/utils/money';
import { specsOf } from './goodsFields';

type Worth = (price: Amount) => string;

/** What points are worth at the goods' price, or from the lowest to the highest of its specs. */
export function pointsPreview(goods: EditedGoods, { credit }: Pick<ShopBasicInfo, 'credit'>) {
  const prices = goods.spec_type === 0 ? [goods.sales_price] : specsOf(goods).map(({ sales_price }) => sales_price);
  const sorted = prices.map(price => money(price)).sort((one, other) => one.cmp(other));
  const [lowest, highest] = [sorted[0], sorted.at(-1)];
  const range = (worth: Worth) => {
    if (!lowest || !highest) return '0';
    return lowest.eq(highest) ? worth(lowest) : `${worth(lowest)}~${worth(highest)}`;
  };

  const isWhole = goods.discount_int === 1;
  // Price times percent is already in hundredths: 12.5 at 33 gives 412.5. Rounding that to no
  // decimals settles the second decimal of the final amount.
  const percents = (price: Amount) => money(price).times(money(goods.credit_discount_rate));
  const countMoney: Worth = price =>
    isWhole ? roundMoney(percents(price).div(100), 0) : cutMoney(money(cutMoney(percents(price), 0)).div(100));
  const yuan = money(credit.exchange_to_yuan);
  const countIntegralNumber: Worth = price => {
    // Keeps the division below from dividing by zero.
    if (yuan.eq(0)) return '0';
    const hundredths = roundMoney(percents(price).times(money(credit.exchange_need_credit)).div(yuan), 0);
    return roundMoney(money(hundredths).div(100), isWhole ? 0 : 2);
  };
  return { money: range(countMoney), points: range(countIntegralNumber) };
}
