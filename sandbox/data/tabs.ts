/** The answer of /template/detail: the five bottom tabs, three of them with decorated pages. */
import { picture } from '../pictures/address';
import { bannerColours } from '../pictures/draw';
import { shopCategories } from './shops';

interface Prop {
  type: string;
  businessType: number;
  config: Record<string, unknown>;
}

const component = (id: number, config_list: Prop[]) => ({ id: String(id), config_list });
const setting = (business: number, config: Record<string, unknown>, type = 'setting'): Prop => ({ type, businessType: business, config });
const image = (business: number, address: string, link: unknown, more: Record<string, unknown> = {}) =>
  setting(business, { image: address, function: link, ...more }, 'image');

const staticLink = (id: number, title: string) => ({ type: 'static', id, title });
const routeLink = (name: string, title: string, type = '') => ({ type: 'functional', title, data: { name, type } });
const partnerLink = (name: string, title: string) => ({ type: 'third_party', title, data: { name } });
const shopLink = (id: number, title: string) => ({ type: 'shop_category', id, title });

const headColours = (id: number) => {
  const [colorA, colorB] = bannerColours[id - 1] ?? ['#FFE000', '#FFE98A'];
  return { colorA, colorB, colorC: '#FFF6EE' };
};

const searchKinds = setting(1, {
  searchType: [
    { name: 'TB', check: true, businessType: 1 },
    { name: 'JD', check: true, businessType: 1 },
    { name: 'O2O', check: true, businessType: 2 },
    { name: 'MALL', check: true, businessType: 3 },
  ],
});

const banners = (business: number, slides: [id: number, link: unknown][]) =>
  component(10, [
    ...slides.map(([id, link]) => image(business, picture.banner(id), link, { data: headColours(id), status_bar: 'white' })),
    setting(business, { height: '300' }, 'height'),
  ]);

/** A grid of round icons: 15 shows five columns in two rows. */
const entries = (business: number, list: [icon: string, link: { title: string }][]) =>
  component(
    15,
    list.map(([icon, link], index) => image(business, picture.entry(icon, index), link, { title: link.title })),
  );

const pictureBox = (business: number, boxes: [id: number, link: unknown][]) =>
  component(20, [
    setting(business, { switch: 'true' }),
    ...boxes.map(([id, link]) => image(business, picture.box(id), link, { image_height: '200' })),
  ]);

const goodsRow = (business: number, id: number) => component(25, [setting(business, { data: { id } })]);
const goodsList = (business: number, id: number) => component(27, [setting(business, { data: { id } })]);

const menu = (names: [string, string][]) =>
  names.map(([title, name]) => ({ type: 'head_more', title, name: title, image: picture.entry('store', 1), data: { name, type: 'oto' } }));

const guide = {
  head: [
    component(2, [
      setting(1, { data: headColours(1) }),
      image(1, picture.head('layout-grid'), staticLink(6, '热销榜')),
      image(1, picture.head('message-circle-more'), staticLink(4, '消息')),
      searchKinds,
    ]),
  ],
  body: [
    banners(1, [
      [1, staticLink(3, '搜索')],
      [2, { type: 'module', id: 102, title: '数码焕新周', data: { source_type: 0 } }],
      [3, { type: 'module', id: 103, title: '美妆护肤节', data: { source_type: 0 } }],
    ]),
    entries(1, [
      ['search', staticLink(1, '超级搜')],
      ['clapperboard', staticLink(2, '抖货')],
      ['flame', staticLink(6, '热销榜')],
      ['timer', staticLink(15, '限时抢购')],
      ['images', staticLink(5, '素材库')],
      ['fuel', partnerLink('tuanyou', '加油优惠')],
      ['ticket', partnerLink('cinematicket', '电影票')],
      ['zap', partnerLink('kuaidian', '快充')],
      ['car', partnerLink('4sbaoyang', '车主服务')],
      ['smartphone', partnerLink('phone_card', '号卡')],
    ]),
    component(35, []),
    pictureBox(1, [
      [1, staticLink(15, '限时抢购')],
      [2, { type: 'custom', id: 1, title: '新人专享' }],
    ]),
    goodsRow(1, 104),
    goodsList(1, 101),
  ],
};

const oto = {
  head: [
    component(46, [
      setting(2, { data: headColours(4) }),
      image(
        2,
        picture.head('circle-plus'),
        menu([
          ['首页', 'Home'],
          ['商家入驻', 'EnterOne'],
          ['商家中心', 'ShopAuthLogin'],
          ['购物车', 'OtoShopCar'],
          ['卡券包', 'OtoCouponPage'],
        ]),
      ),
      searchKinds,
    ]),
  ],
  body: [
    banners(2, [
      [4, shopLink(1, '美食')],
      [5, shopLink(4, '生活服务')],
    ]),
    entries(2, [
      ...shopCategories.map(({ icon, id, title }) => [icon, shopLink(id, title)] as [string, { title: string }]),
      ['cake-slice', shopLink(22, '烘焙')],
      ['soup', shopLink(12, '小吃粉面')],
      ['flower-2', shopLink(42, '鲜花')],
      ['store', routeLink('EnterOne', '商家入驻', 'oto')],
      ['ticket-percent', routeLink('OtoCouponPage', '卡券包')],
    ]),
    pictureBox(2, [
      [5, shopLink(1, '美食')],
      [4, routeLink('OtoCouponPage', '卡券包')],
    ]),
    goodsRow(2, 202),
    component(44, [setting(2, {})]),
    component(72, [setting(2, { shop_tab: '附近商家', goods_tab: '附近好物', data: { id: 201 } })]),
  ],
};

const mall = {
  head: [
    component(37, [
      setting(3, { data: headColours(5) }),
      image(3, picture.head('layout-grid'), routeLink('SortPage', '分类')),
      image(3, picture.head('message-circle-more'), staticLink(4, '消息')),
      image(
        3,
        picture.head('circle-plus'),
        menu([
          ['购物车', 'Shoppingcart'],
          ['卡券包', 'CouponWallet'],
        ]),
      ),
      searchKinds,
    ]),
  ],
  body: [
    banners(3, [
      [5, { type: 'mall_module', id: 1008, title: '居家好物' }],
      [6, { type: 'mall_module', id: 1011, title: '粮油专场' }],
    ]),
    entries(3, [
      ['utensils', { type: 'module', id: 302, title: '美食', data: { source_type: 0 } } as { title: string }],
      ['sparkles', { type: 'module', id: 303, title: '美妆', data: { source_type: 0 } } as { title: string }],
      ['sofa', { type: 'module', id: 304, title: '居家', data: { source_type: 0 } } as { title: string }],
      ['ticket-percent', { type: 'coupon', title: '领券中心' } as { title: string }],
      ['store', routeLink('EnterOne', '商家入驻', 'zy')],
    ]),
    pictureBox(3, [
      [6, { type: 'mall_module', id: 1006, title: '产地直供' }],
      [3, { type: 'mall_module', id: 1007, title: '品牌特卖' }],
    ]),
    goodsList(3, 301),
  ],
};

const tab = (key: string, name: string, business: number, icon: string, pages: unknown) => ({
  key,
  config: { active_icon: picture.tab(icon, true), unactive_icon: picture.tab(icon, false), business_id: business, business_alias: name },
  pages,
});

export const tabs = [
  tab('guide', '导购', 1, 'house', guide),
  tab('oto', '本地', 2, 'map-pin', oto),
  tab('mall', '商城', 3, 'shopping-bag', mall),
  tab('task', '任务', 0, 'gift', 'dayTask'),
  tab('me', '我的', 0, 'user-round', 'me'),
];

export const customPage = (id: string) => ({
  key: `custom-${id}`,
  config: { active_icon: '', unactive_icon: '', business_id: 1, business_alias: '新人专享' },
  pages: {
    head: [component(40, [setting(1, { title: '新人专享', data: headColours(3) })])],
    body: [banners(1, [[3, staticLink(3, '搜索')]]), goodsList(1, 105)],
  },
});
