/*
 * Builds the fixed shops from short rows and offers ways to look one up. Categories and rows
 * become full entries once, when the module loads, whereas `openedShops` starts empty and can be
 * filled later. The lookups read that map at each call, so a shop added to it is found at once.
 * `findShop` also knows the service branches, which `allShops` leaves out.
 */
import { picture } from '../pictures/address';

/**
 * A child's id is ten times its parent's plus its place from 1, so 小吃粉面 is 12. The rows refer to
 * these ids, and moving a child changes them.
 */
export const shopCategories = [
  { id: 1, title: '美食', icon: 'utensils', children: ['湘菜', '小吃粉面', '火锅'] },
  { id: 2, title: '咖啡甜品', icon: 'coffee', children: ['咖啡', '烘焙', '奶茶'] },
  { id: 3, title: '丽人', icon: 'scissors', children: ['美发', '美容', '美甲'] },
  { id: 4, title: '生活服务', icon: 'shopping-basket', children: ['超市便利', '鲜花', '家政'] },
  { id: 5, title: '运动健身', icon: 'dumbbell', children: ['健身房', '游泳', '瑜伽'] },
].map(category => ({
  ...category,
  children: category.children.map((title, index) => ({ id: category.id * 10 + index + 1, title, parent_id: category.id })),
}));

type Row = [name: string, category: number, street: string, spend: number, score: number, distance: number];

/**
 * The place in this list decides the id, from 501 on, as well as the pictures and offers. Add new
 * rows at the end; one put in between would shift the ids that `testShops`, `serviceShop` and
 * other code name outright.
 */
const rows: Row[] = [
  ['湘味小馆（文艺路店）', 11, '文艺路', 58, 4.8, 320],
  ['山野咖啡（国金店）', 21, '五里牌', 32, 4.6, 560],
  ['甜甜烘焙（蔡锷路店）', 22, '定王台', 45, 4.9, 780],
  ['一剪美发沙龙', 31, '朝阳街', 128, 4.5, 1240],
  ['鲜果工坊', 23, '韭菜园', 19, 4.7, 1460],
  ['邻里优选超市', 41, '五里牌', 66, 4.3, 1780],
  ['暖心花店', 42, '东屯渡', 99, 4.9, 2050],
  ['悦动健身会所', 51, '马王堆', 268, 4.4, 2630],
  ['老街口味虾馆', 11, '文艺路', 108, 4.6, 2900],
  ['常德津市牛肉粉', 12, '湘湖', 18, 4.8, 3120],
  ['云上火锅', 13, '定王台', 96, 4.5, 3680],
  ['慢时光瑜伽馆', 53, '火星', 188, 4.7, 4210],
  ['邻家到家服务中心', 43, '韶山', 0, 4.2, 4680],
  ['街角书吧', 21, '望龙', 0, 0, 5200],
];

/** Does services at home. */
export const serviceShop = 513;
/** Those that the test user runs. */
export const testShops = [501, 502];
/** Has opened, but offers nothing yet. */
export const emptyShop = 514;

const manyCoupons = ['满30减3', '满50减6', '满100减15', '第二杯半价', '新客立减8元', '满200送招牌手冲一杯'];

/** By category; the others serve food. */
const popular: Record<number, string> = { 31: '总监洗剪吹', 42: '节日花束' };

export const shops = rows.map(([name, categoryId, street, spend, score, distance], index) => {
  const id = 501 + index;
  // True for 513 and 514, which get no bill, coupons, popular goods or promotions.
  const isPlain = id >= serviceShop;
  // Undefined for an id that no category has; the name is then empty.
  const category = shopCategories.flatMap(item => item.children).find(item => item.id === categoryId);
  return {
    id,
    category_id: categoryId,
    name,
    logo: picture.logo(index + 1),
    image: picture.shop(index + 1),
    distance,
    average_spend: spend,
    comment_score: score,
    comment_count: id === emptyShop ? 0 : 126 + index * 53,
    category_name: category?.title ?? '',
    street_name: `${street}街道`,
    address: `${street.replace(/路$/, '')}路 ${18 + index * 7} 号`,
    // Of the test user's shops only the second one offers something.
    bill: (index < 2 ? index === 0 : index % 2) || isPlain ? '' : { deduct: 9.5, credit_deduct: 5 },
    has_red_bag: index % 3 === 0 && !isPlain,
    coupon_list: index === 1 ? manyCoupons : index % 4 === 3 || isPlain ? [] : ['满50减5', '满100减15'],
    popular_list: index % 3 || isPlain ? [] : [{ title: popular[categoryId] ?? '招牌双人套餐', sales_price: spend * 1.5, has_deduct: 20 }],
    popular_list_count: index % 3 || isPlain ? 0 : 1,
    promotion_list: index % 5 || isPlain ? [] : [{ title: '分享好店得红包' }],
    promotion_list_count: index % 5 || isPlain ? 0 : 1,
  };
});

export type Shop = (typeof shops)[number];

/** Of the shop that does services at home; no search for shops finds them. */
export const serviceBranches: Shop[] = shops
  .filter(({ id }) => id === serviceShop)
  .flatMap(shop => Array.from({ length: 19 }, (_, index) => ({ ...shop, id: 551 + index, name: `邻家到家服务中心（${index + 2} 号店）` })));

/** Those whose merchants have joined since the start, by id. */
export const openedShops = new Map<number, Shop & { owner: string; ownerName: string }>();

/**
 * Opened shops come first, in the order they were added.
 */
export const allShops = (): Shop[] => [...openedShops.values(), ...shops];

/**
 * Text and numbers both work. What is no number becomes NaN, which equals no id, so the result is
 * undefined.
 */
export const findShop = (id: string | number) => [...allShops(), ...serviceBranches].find(shop => shop.id === Number(id));

/**
 * An unknown id yields shop 501. Where it matters whether the shop exists, call `findShop`.
 */
export const shopById = (id: string | number) => findShop(id) ?? (shops[0] as Shop);
