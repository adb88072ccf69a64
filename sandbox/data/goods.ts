/*
 * Turns short tables of products, local offers and dishes into the goods that the rest of the data
 * draws on. Ids follow from a row's position plus a base for each list, which keeps the lists
 * apart and lets goodsById search them together. Records are made on demand: goodsRecord and
 * channelGoods reshape an item for its reader, and saleRecord yields the extra fields of a timed
 * sale. Prices stay numbers in yuan until a record formats them, so calculations belong before
 * that step.
 */
import { picture } from '../pictures/address';
import type { ProductSymbol } from '../pictures/symbols';
import { now } from '../time';

export interface Goods {
  /**
   * Ranges in use: 1001 to 1078 general goods, 2001 to 2014 local offers, 2101 to 2119 and 2201 to
   * 2219 timed sales, 2301 to 2323 dishes, 3001 to 3026 JD goods, and from 100001 the long test
   * lists. A list that outgrows its range would collide with the next one.
   */
  id: number;
  symbol: ProductSymbol;
  /**
   * From 1 to 3. The image is made from the same symbol and variant, so change them together.
   */
  variant: number;
  title: string;
  description: string;
  /** Yuan, before the coupon. */
  price: number;
  /**
   * Yuan taken off the price; 0 means that there is no coupon, and has_coupon then reads 'false'.
   */
  coupon: number;
  sales: number;
  shop: string;
  /** Of a local shop. */
  street?: string;
  /** Metres to a local shop. */
  distance?: number;
  image: string;
  /** JD's own shop or another one there; other goods are Taobao's. */
  platform?: 'JD' | 'JDZY';
}

/**
 * Symbol, title, description, price, coupon, sales and shop, in the order in which the goods list
 * destructures them.
 */
type Row = [ProductSymbol, string, string, number, number, number, string];

/**
 * The order matters: a row's index sets its id, and the number of rows sets the distance between
 * rounds. With 26 rows the tea is 1001, 1027 and 1053. Adding or moving a row shifts ids that are
 * written out elsewhere, such as 1052 in buyingLink.
 */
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
  ['mug', '手绘陶瓷马克杯 400ml 带盖带勺礼盒装', '每一只都是手工上釉', 45, 0, 7316, '有点生活家居店'],
  ['bear', '毛绒抱抱熊 60cm 可拆洗 生日礼物', '软软的，陪你好梦', 99, 35, 11820, '童心玩具旗舰店'],
  ['lamp', '床头氛围台灯 三色温可调 拉线开关', '暖光护眼，睡前阅读', 119, 20, 4388, '有点生活家居店'],
  ['umbrella', '全自动晴雨伞 十骨加固 防晒黑胶', '大风天也撑得住', 59, 15, 31275, '天晴伞业旗舰店'],
  ['cake', '动物奶油生日蛋糕 6 寸 同城冷链配送', '现做现送，4 小时达', 128, 20, 2640, '甜甜烘焙'],
  ['noodles', '湖南常德牛肉米粉 3 人份 速食方便', '十分钟还原街头味道', 36.9, 5, 19533, '湘味小馆'],
  ['dress', '法式波点连衣裙 夏季收腰中长款 显瘦显高', '垂感面料，久坐不皱', 189, 50, 15320, '素衣服饰旗舰店'],
  ['kettle', '316 不锈钢电热水壶 1.7L 恒温保温', '内胆无缝，一壶到底', 149, 40, 22760, '味觉厨房旗舰店'],
  ['nuts', '每日坚果混合装 30 包 独立小袋 750g', '六种坚果加果干，一天一包', 99, 30, 67320, '果园里水果店'],
  ['plant', '绿萝盆栽 室内净化空气 含陶瓷盆', '新手也能养活', 29.9, 0, 18450, '有点生活家居店'],
  ['milk', '高钙鲜牛奶 950ml × 4 盒 低温冷藏', '每 100ml 含 3.8g 蛋白', 66, 16, 40218, '晨光牧场官方店'],
  ['book', '儿童睡前故事绘本 全 10 册 注音版', '3 到 8 岁，精装大开本', 88, 28, 9760, '小书虫图书专营店'],
  ['towel', '新疆长绒棉毛巾 3 条装 吸水不掉毛', 'A 类标准，宝宝可用', 39.9, 10, 53800, '有点生活家居店'],
  ['dumbbell', '包胶哑铃一对 可调重量 10kg 家用健身', '环保包胶，不伤地板', 139, 30, 6210, '快步运动专卖店'],
];

type Offer = [ProductSymbol, string, string, number, number, number, string, string, number];

/** What local shops offer: price, reduction, sales, shop, street and metres. */
const offers: Offer[] = [
  ['crayfish', '招牌口味虾 3 斤 + 凉菜 2 份', '现捞现做，鲜辣入味', 198, 60, 3680, '老街口味虾馆', '文艺路', 2900],
  ['hotpot', '鸳鸯火锅 4 人套餐 含 12 道荤素', '免费停车 2 小时', 398, 130, 5216, '云上火锅', '定王台', 3680],
  ['coffee', '拿铁 + 现烤可颂 双人下午茶', '周一至周日通用', 68, 29, 8120, '山野咖啡（国金店）', '五里牌', 560],
  ['dish', '湘菜双人餐 小炒黄牛肉 + 剁椒鱼头', '到店出示券码即可使用', 158, 50, 4388, '湘味小馆（文艺路店）', '文艺路', 320],
  ['scissors', '洗剪吹造型 总监级发型师', '需提前 2 小时预约', 128, 69, 1920, '一剪美发沙龙', '朝阳街', 1240],
  ['cake', '动物奶油生日蛋糕 6 寸 可写祝福语', '4 小时新鲜制作', 168, 40, 2640, '甜甜烘焙（蔡锷路店）', '定王台', 780],
  ['juice', '鲜榨果茶任选 2 杯 可少糖去冰', '当日鲜果现切现榨', 38, 14, 12750, '鲜果工坊', '韭菜园', 1460],
  ['bouquet', '红玫瑰花束 11 枝 附手写贺卡', '同城 1 小时送达', 139, 40, 1876, '暖心花店', '东屯渡', 2050],
  ['noodles', '常德牛肉粉 2 碗 + 卤蛋 2 个', '汤头熬足 8 小时', 42, 14, 20910, '常德津市牛肉粉', '湘湖', 3120],
  ['dumbbell', '健身房 7 天体验卡 含 1 节私教课', '新会员专享', 199, 140, 960, '悦动健身会所', '马王堆', 2630],
  ['towel', '空中瑜伽体验课 60 分钟 小班教学', '提供瑜伽服与毛巾', 128, 79, 735, '慢时光瑜伽馆', '火星', 4210],
  ['milk', '邻里超市 100 元代金券 全场通用', '可叠加会员价', 100, 12, 9480, '邻里优选超市', '五里牌', 1780],
  ['tea', '围炉煮茶 4 人位 含 6 样茶点', '靠窗位需预约', 268, 90, 1320, '山野咖啡（国金店）', '五里牌', 560],
  ['mug', '陶艺手作体验 亲手捏一只杯子', '成品 15 天后包邮到家', 158, 60, 846, '暖心花店', '东屯渡', 2050],
];

/**
 * Customer orders name these goods by id, for example 2004 for the fourth offer, so new offers go
 * at the end.
 */
export const localGoods: Goods[] = offers.map(([symbol, title, description, price, coupon, sales, shop, street, distance], index) => ({
  id: 2001 + index,
  symbol,
  variant: (index % 3) + 1,
  title,
  description,
  price,
  coupon,
  sales,
  shop,
  street,
  distance,
  image: picture.goods(symbol, (index % 3) + 1),
}));

type Dish = [ProductSymbol, string, number];

/**
 * The first five are also put into both timed sales, and orders refer to several dishes by id.
 * Reordering them therefore changes more than the menu.
 */
const dishes: Dish[] = [
  ['dish', '剁椒鱼头', 88],
  ['dish', '小炒黄牛肉', 68],
  ['hotpot', '毛氏红烧肉', 58],
  ['dish', '辣椒炒肉', 42],
  ['hotpot', '茶油土鸡汤', 98],
  ['dish', '腊味合蒸', 56],
  ['crayfish', '口味花甲', 36],
  ['dish', '外婆菜炒蛋', 26],
  ['hotpot', '莲藕排骨汤', 52],
  ['dish', '攸县香干', 28],
  ['dish', '手撕包菜', 18],
  ['dish', '酸豆角肉末', 25],
  ['dish', '长沙臭豆腐', 15],
  ['dish', '糖油粑粑', 12],
  ['dish', '紫苏黄瓜', 16],
  ['dish', '酱板鸭', 45],
  ['noodles', '牛肉炒粉', 18],
  ['rice', '五常米饭', 3],
  ['juice', '冰镇酸梅汤', 9.9],
  ['milk', '绿豆沙', 8],
  ['juice', '鲜榨西瓜汁', 16],
  ['tea', '安化黑茶', 12],
  ['mug', '米酒汤圆', 14],
];

/** What the first shop delivers. */
export const menuGoods: Goods[] = dishes.map(([symbol, title, price], index) => ({
  id: 2301 + index,
  symbol,
  variant: (index % 3) + 1,
  title,
  description: '现点现做，30 分钟送达',
  price,
  coupon: Math.floor(price / 10),
  sales: 2300 - index * 87,
  shop: '湘味小馆（文艺路店）',
  street: '文艺路',
  distance: 320,
  image: picture.goods(symbol, (index % 3) + 1),
}));

/** The same offers in timed sales, each with an id of its own. */
const onSale = (firstId: number) => [...localGoods, ...menuGoods.slice(0, 5)].map((item, index) => ({ ...item, id: firstId + index }));
/**
 * The 14 local offers take 2101 to 2114, and the first five dishes 2115 to 2119. These are copies,
 * so an order can tell the sale from the ordinary offer by its id.
 */
export const hotGoods: Goods[] = onSale(2101);
export const luckyLocalGoods: Goods[] = onSale(2201);

/**
 * The dishes stand last and number 23, so the last 23 that startFavorites takes from here are
 * exactly the menu.
 */
export const allLocalGoods = [...localGoods, ...hotGoods, ...luckyLocalGoods, ...menuGoods];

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

/** The mall's shops; their ids count from 1. */
export const mallShopNames = [...new Set(goods.map(item => item.shop))];

/** Every third is sold by JD itself. */
export const jdGoods: Goods[] = goods.slice(0, rows.length).map((item, index) => {
  // A remainder of 0 is falsy, so indexes 0, 3, 6 and so on become JDZY. The shop name below
  // depends on this value.
  const platform = index % 3 ? 'JD' : 'JDZY';
  // Seven tenths of the sales of the general goods: 12680 becomes 8876.
  const sales = Math.round(item.sales * 0.7);
  // The spread comes first so that the new id, sales, platform and shop replace the copied ones;
  // price, coupon and image stay those of the first round.
  return { ...item, id: 3001 + index, sales, platform, shop: platform === 'JD' ? item.shop : '京东自营旗舰店' };
});

/**
 * There are 16 brands to 78 goods, so a pair of brand and goods comes back only after 624 entries,
 * and titles in a long list stay distinct until then.
 */
const brands = [
  '山间',
  '素衣',
  '晨光',
  '青禾',
  '有点',
  '快步',
  '味觉',
  '声动',
  '小满',
  '橙子',
  '南风',
  '北屿',
  '拾光',
  '木子',
  '云朵',
  '初见',
];

/** As many goods as a test of long lists asks for. */
export const manyGoods = (count: number): Goods[] =>
  Array.from({ length: count }, (_, index) => {
    // Steps of 7 mix the products. As 7 and 78 share no factor, all 78 goods appear before one
    // repeats.
    const base = goods[(index * 7) % goods.length] as Goods;
    return {
      ...base,
      id: 100001 + index,
      title: `${brands[index % brands.length]} ${base.title}`,
      sales: base.sales + index * 13,
    };
  });

/**
 * Number() lets ids match whether they come as strings or numbers. An id that none of these lists
 * holds still gets goods, picked by remainder: 5000 % 78 is 8, which gives the lipstick, 1009.
 * This needs a whole number from 0 up.
 */
export const goodsById = (id: string | number): Goods =>
  [...goods, ...allLocalGoods, ...jdGoods].find(item => item.id === Number(id)) ?? (goods[Number(id) % goods.length] as Goods);

/**
 * Text with two decimals, as the records carry their prices; use it last, since the result is no
 * longer a number.
 */
const money = (amount: number) => amount.toFixed(2);
/**
 * Rounding to cents clears what floating point may leave behind, so 39.8 less 10 gives 29.8.
 */
export const finalPrice = (item: Goods) => Math.round((item.price - item.coupon) * 100) / 100;

/** What members pay for the mall's goods, in tenths of their price. */
export const memberTenths = (item: Goods) => [9.5, 9, 10][item.id % 3] ?? 10;
/**
 * Multiplying by the tenths and by 10 gives cents, which are rounded and turned back into yuan.
 * Goods 1002 has a remainder of 0 and so 9.5 tenths: 239 becomes 22705 cents, or 227.05. Pass a
 * price to apply the same rate to another amount than the one after the coupon.
 */
export const memberPrice = (item: Goods, price = finalPrice(item)) => Math.round(price * memberTenths(item) * 10) / 100;

/** The price paid in tenths of the full price. */
const tenths = (item: Goods) => Math.round((finalPrice(item) / item.price) * 100) / 10;

/** Where it can be bought. One goods has no link. */
const buyingLink = ({ id, platform }: Goods) => (id === 1052 ? '' : `{origin}/partner/${platform ? 'jd' : 'taobao'}/coupon?item_id=${id}`);

/** The record that goods cells draw, for all three businesses. */
export function goodsRecord(item: Goods, business = 1) {
  // zk_final_price carries the price before the coupon, coupon_after_price the one after it.
  // Commissions are shares of the latter: for the tea at 118 they are 9.44 for sharing, 7.08 for
  // buying and 14.16 after an upgrade. Goods without a distance get one from their id, between 320
  // and 4480 metres, so it stays the same on every call.
  return {
    item_id: String(item.id),
    item_type: business === 1 ? (item.platform ?? (item.id % 2 ? 'TM' : 'TB')) : business === 2 ? 'O2O' : 'ZY',
    source_type: 0,
    title: item.title,
    short_title: item.title.slice(0, 14),
    item_description: item.description,
    shop_title: '',
    shop_name: item.shop,
    street_name: `${item.street ?? '文艺路'}街道`,
    distance: item.distance ?? 320 + (item.id % 17) * 260,
    discount: tenths(item),
    level_discount: business === 3 ? memberTenths(item) : 10,
    pict_url: item.image,
    zk_final_price: money(item.price),
    coupon_after_price: money(finalPrice(item)),
    coupon_amount: String(item.coupon),
    has_coupon: String(item.coupon > 0),
    jump_url: business === 1 ? buyingLink(item) : undefined,
    share_commission: money(finalPrice(item) * 0.08),
    self_buy_commission: money(finalPrice(item) * 0.06),
    upgrade_earn: '0',
    upgrade_share_commission: money(finalPrice(item) * 0.12),
    commission_rate: '8',
    buyers_amount: item.sales,
    stock: 200,
    tip: business === 2 ? `已售 ${item.sales}` : '',
  };
}

/**
 * Selects the fields that saleRecord returns. A new kind needs its own case there, or the result
 * is undefined.
 */
export type SaleKind = 'hot' | 'group' | 'luckyLocal';

/**
 * In seconds, like the times to which the offsets are added.
 */
const hour = 3600;
const day = 24 * hour;
/** Begin and end from now on, so that neighbours in a list stand at different points of their sale. */
const windows: [begin: number, end: number][] = [
  [-2 * hour, 9 * hour + 1265],
  [-day, 5.5 * day],
  [3 * hour + 309, 2 * day],
  [-5 * hour, 40 * 60],
  [3.5 * day, 9 * day],
  [-3 * day, 20 * hour],
  [-3 * day, -hour],
];

/** What a timed sale adds to its goods. Its times count from `since`. Every eighth of the hot goods is sold out. */
export function saleRecord(item: Goods, kind: SaleKind, index: number, since: number) {
  // The windows repeat after seven goods. Index 0 began two hours before `since`, index 2 begins
  // about three hours after it, and index 6 ended an hour before it. Rounding keeps the times
  // whole even if `since` is not.
  const [begin, end] = (windows[index % windows.length] as [number, number]).map(offset => Math.round(since + offset)) as [number, number];
  const total = [10, 20, 5, 50][index % 4] as number;
  // Only index 6 has a full group, 5 of 5; this test is on the index itself and does not repeat
  // with the windows.
  const share = index === 6 ? 1 : ([0.3, 0.75, 0.5, 0.9][index % 4] as number);
  // The clock is compared here, not `since`, so a sale opens as time passes. Until then nobody has
  // joined; afterwards the share applies at once. Index 0 has 3 of 10, and index 2 goes from 0 to
  // 3 of 5, as 2.5 rounds up.
  const joined = begin > now() ? 0 : Math.round(total * share);
  switch (kind) {
    case 'hot':
      // The count in the status comes from the item's sales, not from the stock: 3680 sales show
      // as 80.
      return {
        source_type: 1,
        publish_start_at: begin,
        publish_end_at: end,
        stock: index % 8 === 7 ? 0 : 36 + index,
        status_name: begin > now() ? '即将开抢' : `已抢 ${item.sales % 900} 份`,
      };
    case 'group':
      return { group_buy_start_time: begin, group_buy_end_time: end };
    case 'luckyLocal':
      return { source_type: 2, publish_start_at: begin, publish_end_at: end, group_num_total: total, pay_num: joined };
  }
}

/** The flash-sale and short-video channels name the same things differently. */
export function channelGoods(item: Goods, started = true) {
  // The type follows from the id's parity alone and ignores `platform`, unlike in goodsRecord.
  // `started` changes nothing but the status; the start time stays the same.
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
    dy_video_url: picture.film,
    first_frame: item.image,
    is_favorite: 0,
    seckill_content: [{ show_text: item.description, img: item.image }],
  };
}
