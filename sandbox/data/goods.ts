import { picture } from '../pictures/address';
import type { ProductSymbol } from '../pictures/symbols';

export interface Goods {
  id: number;
  symbol: ProductSymbol;
  variant: number;
  title: string;
  description: string;
  /** Yuan, before the coupon. */
  price: number;
  coupon: number;
  sales: number;
  shop: string;
  image: string;
}

type Row = [ProductSymbol, string, string, number, number, number, string];

const rows: Row[] = [
  ['tea', '明前龙井绿茶 250g 罐装 2024 新茶', '一芽一叶，清香回甘', 168, 50, 12680, '山间茶事旗舰店'],
  ['headphones', '头戴式无线降噪耳机 长续航 50 小时', '主动降噪，久戴不夹耳', 299, 60, 8652, '声动数码专营店'],
  ['honey', '秦岭百花蜂蜜 500g 农家自产土蜂蜜', '成熟蜜，不加一滴糖', 59.9, 15, 35210, '秦岭蜜语官方店'],
  ['serum', '玻尿酸保湿精华液 30ml 补水提亮', '敏感肌也能安心用', 129, 40, 21033, '肌语美妆旗舰店'],
  ['sneaker', '轻便透气跑步鞋 男女同款 软底减震', '一双只有 210 克', 239, 80, 6420, '快步运动专卖店'],
  ['orange', '赣南脐橙 5 斤装 当季现摘 坏果包赔', '皮薄多汁，产地直发', 39.8, 10, 88012, '果园里水果店'],
  ['backpack', '大容量防泼水双肩包 15.6 寸电脑包', '通勤出差一包搞定', 159, 30, 9310, '行客箱包旗舰店'],
  ['pot', '珐琅铸铁锅 24cm 家用炖锅 不易粘', '小火慢炖，锁住鲜味', 329, 100, 3275, '味觉厨房旗舰店'],
  ['lipstick', '丝绒哑光口红 显白不拔干 2 支装', '黄皮也能放心选', 89, 30, 17466, '肌语美妆旗舰店'],
  ['watch', '智能运动手表 心率血氧监测 50 米防水', '充电一次用两周', 399, 120, 5127, '声动数码专营店'],
  ['rice', '五常稻花香大米 5kg 当年新米 真空包装', '煮饭满屋香', 79.9, 20, 46250, '东北粮仓官方店'],
  ['shirt', '新疆长绒棉短袖 T 恤 男女同款 不易变形', '亲肤透气，洗后不缩水', 69, 20, 28940, '素衣服饰旗舰店'],
  ['mug', '手绘陶瓷马克杯 400ml 带盖带勺礼盒装', '每一只都是手工上釉', 45, 10, 7316, '有点生活家居店'],
  ['bear', '毛绒抱抱熊 60cm 可拆洗 生日礼物', '软软的，陪你好梦', 99, 35, 11820, '童心玩具旗舰店'],
  ['lamp', '床头氛围台灯 三色温可调 拉线开关', '暖光护眼，睡前阅读', 119, 20, 4388, '有点生活家居店'],
  ['umbrella', '全自动晴雨伞 十骨加固 防晒黑胶', '大风天也撑得住', 59, 15, 31275, '天晴伞业旗舰店'],
  ['cake', '动物奶油生日蛋糕 6 寸 同城冷链配送', '现做现送，4 小时达', 128, 20, 2640, '甜甜烘焙'],
  ['noodles', '湖南常德牛肉米粉 3 人份 速食方便', '十分钟还原街头味道', 36.9, 5, 19533, '湘味小馆'],
];

/** Three variants of each product, so that lists are long enough to page through. */
export const goods: Goods[] = ['', '【家庭装】', '【礼盒装】'].flatMap((prefix, round) =>
  rows.map(([symbol, title, description, price, coupon, sales, shop], index) => ({
    id: 1001 + round * rows.length + index,
    symbol,
    variant: round + 1,
    title: prefix + title,
    description,
    price: Math.round(price * (1 + round * 0.6) * 10) / 10,
    coupon: coupon * (round + 1),
    sales: Math.round(sales / (round + 1)),
    shop,
    image: picture.goods(symbol, round + 1),
  })),
);

export const goodsById = (id: string | number): Goods => goods.find(item => item.id === Number(id)) ?? (goods[0] as Goods);

const money = (amount: number) => amount.toFixed(2);
export const finalPrice = (item: Goods) => Math.round((item.price - item.coupon) * 100) / 100;

/** The record that goods cells draw, for all three businesses. */
export function goodsRecord(item: Goods, business = 1) {
  return {
    item_id: String(item.id),
    item_type: business === 1 ? (item.id % 2 ? 'TM' : 'TB') : business === 2 ? 'O2O' : 'ZY',
    source_type: 0,
    title: item.title,
    short_title: item.title.slice(0, 14),
    item_description: item.description,
    shop_title: item.shop,
    shop_name: item.shop,
    street_name: '文艺路街道',
    distance: 320 + (item.id % 17) * 260,
    pict_url: item.image,
    zk_final_price: money(item.price),
    coupon_after_price: money(finalPrice(item)),
    coupon_amount: String(item.coupon),
    has_coupon: 'true',
    share_commission: money(finalPrice(item) * 0.08),
    self_buy_commission: money(finalPrice(item) * 0.06),
    upgrade_earn: '0',
    upgrade_share_commission: money(finalPrice(item) * 0.12),
    commission_rate: '8',
    buyers_amount: item.sales,
    stock: 200,
    tip: '',
  };
}

/** The flash-sale and short-video channels name the same things differently. */
export function channelGoods(item: Goods, started = true) {
  return {
    item_id: String(item.id),
    item_short_title: item.title,
    item_desc: item.description,
    item_pic: item.image,
    item_price: money(item.price),
    item_end_price: money(finalPrice(item)),
    coupon_money: String(item.coupon),
    item_sale: item.sales,
    share_commission: money(finalPrice(item) * 0.08),
    self_buy_commission: money(finalPrice(item) * 0.06),
    item_type: item.id % 2 ? 'TM' : 'TB',
    is_down: 0,
    status: started ? 1 : 0,
    start_time: '10:00',
    main_video_url: '',
    detail_video_url: '',
    dy_video_url: '',
    first_frame: item.image,
    is_favorite: 0,
    seckill_content: [{ show_text: item.description, img: item.image }],
  };
}
