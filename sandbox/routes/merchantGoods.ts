import type { MerchantCall, Routes } from '../call';
import { allLocalGoods, finalPrice } from '../data/goods';
import { type LocalGoods, localGoodsById, saleOf } from '../data/localGoods';
import { now } from '../time';

const categories = ['招牌推荐', '双人套餐', '小吃饮品'].map((title, index) => ({ id: index + 1, title }));
const categoryOf = ({ item }: LocalGoods) => (item.id % categories.length) + 1;

function record(goods: LocalGoods, since: number) {
  const { item, source_type, type, stock } = goods;
  return {
    id: item.id,
    title: item.title,
    image_list: [item.image],
    sales_price: finalPrice(item).toFixed(2),
    price: item.price.toFixed(2),
    stock,
    source_type,
    type,
    category_id: categoryOf(goods),
    ...saleOf(goods, since),
  };
}

function list(call: MerchantCall) {
  const isRunning = (goods: LocalGoods) => {
    const sale = saleOf(goods, call.state.since) as { publish_start_at: number; publish_end_at: number } | undefined;
    return !sale || (sale.publish_start_at <= now() && now() < sale.publish_end_at);
  };
  const category = call.number('category_id');
  const found = allLocalGoods
    .flatMap(({ id }) => localGoodsById(id) ?? [])
    .filter(goods => goods.shop_id === call.shop.id && goods.source_type === call.number('source_type'))
    .filter(goods => goods.item.title.includes(call.text('title')) && (category <= 0 || categoryOf(goods) === category))
    .filter(goods => call.text('publish_status') !== '2' || isRunning(goods));
  return { list: call.page(found).map(goods => record(goods, call.state.since)), page: { total_count: found.length } };
}

export const merchantGoodsRoutes: Routes = {
  merchant: {
    'GET /api/goods/index': list,
    'GET /api/goods-category/list': () => ({ list: categories, page: { total_count: categories.length } }),
  },
};
