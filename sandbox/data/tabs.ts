/** The answer of /template/detail: the five bottom tabs, three of them with decorated pages. */
import { picture } from '../pictures/address';
import { bannerColours } from '../pictures/draw';
import { shopCategories } from './shops';

/**
 * One entry of a component: `type` tells a setting from an image or a height, and `config` holds
 * what belongs to that type.
 */
interface Prop {
  type: string;
  businessType: number;
  config: Record<string, unknown>;
}

/**
 * `type` decides which other fields count, an id for some and a name inside `data` for others. A
 * few links have `typeLink` in its place.
 */
interface Link {
  title: string;
  [field: string]: unknown;
}

/**
 * The id, turned into text, names the kind of component and not the single one: `oto` has two of
 * kind 25 and `allServices` two of kind 15. It cannot serve as a unique key within a page.
 */
const component = (id: number, config_list: Prop[] = []) => ({ id: String(id), config_list });
const setting = (business: number, config: Record<string, unknown>, type = 'setting'): Prop => ({ type, businessType: business, config });
/**
 * `link` is unknown because the plus buttons pass the whole array from `menu` where others pass
 * one link. `more` is spread last and could replace the picture or the link.
 */
const image = (business: number, address: string, link: unknown, more: Record<string, unknown> = {}) =>
  setting(business, { image: address, function: link, ...more }, 'image');

const staticLink = (id: number, title: string): Link => ({ type: 'static', id, title });
/**
 * `type` tells the two sides apart where they share a route: EnterOne goes out with 'oto' from
 * local life and with 'zy' from the mall.
 */
const routeLink = (name: string, title: string, type = ''): Link => ({ type: 'functional', title, data: { name, type } });
const partnerLink = (name: string, title: string): Link => ({ type: 'third_party', title, data: { name } });
/**
 * Takes ids from `shopCategories`, of a parent such as 1 or of a child such as 12.
 */
const shopLink = (id: number, title: string): Link => ({ type: 'shop_category', id, title });
/**
 * In the pages below the hundreds of the id follow the business: 1xx for the guide, 2xx for local
 * life, 3xx for the mall.
 */
const moduleLink = (id: number, title: string): Link => ({ type: 'module', id, title, data: { source_type: 0 } });
/**
 * The id is a key of `customPages`. The title belongs to the link alone: 会员日 opens page 2, which
 * has a title of its own.
 */
const pageLink = (id: number, title: string): Link => ({ type: 'custom', id, title });

const headColours = (id: number) => {
  // Banner ids count from 1 and the colours from 0. An id beyond the list gets the yellow pair.
  const [colorA, colorB] = bannerColours[id - 1] ?? ['#FFE000', '#FFE98A'];
  return { colorA, colorB, colorC: colorB };
};

/**
 * One object that the heads of the guide, local life and the mall share; a change made to it in
 * place would show in all three.
 */
const searchKinds = setting(1, {
  searchType: [
    { name: 'TB', check: true, businessType: 1 },
    { name: 'JD', check: true, businessType: 1 },
    { name: 'O2O', check: true, businessType: 2 },
    { name: 'MALL', check: true, businessType: 3 },
  ],
});

/** Below the page's search row: its categories, whose goods stand on pages of their own. */
const slideBar = (id: 7 | 8) =>
  component(id, [
    setting(1, {
      data: ['美食', '美妆', '女装', '男装', '居家', '数码家电', '母婴', '箱包'].map((name, index) => ({
        id: 371 + index,
        name,
        icon: picture.category([375, 391, 356, 424, 514, 452, 465, 475][index] as number),
      })),
    }),
  ]);

/**
 * Each slide carries the colours of its own banner, so the picture and `headColours` must get the
 * same id. The height is an entry of its own after the slides, not a field of each.
 */
const banners = (business: number, slides: [id: number, link: Link][]) =>
  component(10, [
    ...slides.map(([id, link]) => image(business, picture.banner(id), link, { data: headColours(id), status_bar: 'white' })),
    setting(business, { height: '300' }, 'height'),
  ]);

const strips = (business: number, slides: [id: number, link: Link][]) =>
  component(17, [...slides.map(([id, link]) => image(business, picture.strip(id), link)), setting(business, { height: '160' }, 'height')]);

/** Round icons: 12 and 13 in one row of four and five, 14 and 15 in two rows. */
const entries = (id: 12 | 13 | 14 | 15, business: number, list: [icon: string, link: Link][]) =>
  component(
    id,
    list.map(([icon, link], index) => image(business, picture.entry(icon, index), link, { title: link.title })),
  );

/**
 * A tile without a height is 200 high.
 */
type Tile = [id: number, link: Link, height?: number];

/** Picture boxes by component: for each tile its column and the number of columns. */
const arrangements = {
  19: [[1, 1]],
  20: [[1, 2], [2, 2]], // biome-ignore format: a table
  23: [
    [1, 3],
    [2, 3],
    [3, 3],
  ],
  21: [
    [1, 2],
    [2, 2],
    [2, 2],
  ],
  22: [
    [1, 2],
    [2, 2],
    [1, 2],
  ],
} as const;

/**
 * Tiles are matched to `arrangements` by place, so their order decides the column. In the guide's
 * box 21 the first tile, 412 high, fills column 1, and the next two, 206 each, stack in column 2
 * to the same height.
 */
const pictureBox = (id: keyof typeof arrangements, business: number, tiles: Tile[]) =>
  component(id, [
    setting(business, { switch: 'true' }),
    ...tiles.map(([tile, link, height = 200], index) => {
      // A tile beyond the table counts as column 1 of 1, the full width.
      const [column, columns] = arrangements[id][index] ?? [1, 1];
      // The picture is drawn for this height and column, and image_height repeats the height as
      // text; both must come from the same value.
      return image(business, picture.box(tile, height, column, columns), link, { image_height: String(height) });
    }),
  ]);

/**
 * Without `field` the key is undefined, and JSON text leaves it out.
 */
const goodsRow = (business: number, id: number, field?: string) => component(25, [setting(business, { data: { id, field } })]);
const goodsList = (business: number, id: number) => component(27, [setting(business, { data: { id } })]);
/**
 * Made once and put into three pages, always with business 1, even in local life and the mall.
 */
const callButton = component(82, [setting(1, { call_icon: picture.floating('headset') })]);
/**
 * `banner` picks both pictures, the poster and the small one. Each page passes the id of a banner
 * that it shows itself.
 */
const shareButton = (business: number, banner: number) =>
  component(48, [
    setting(business, {
      share_icon: picture.floating('share-2'),
      share_image: picture.poster(banner),
      mini_share_text: '发现一家好逛的店，快来看看',
      mini_share_image: picture.banner(banner),
    }),
  ]);

/** `name` is what local life reads, `title` what the mall shows. */
const menu = (type: 'oto' | 'zy', names: [title: string, icon: string, route: string][]) =>
  names.map(([title, icon, name]) => ({ type: 'head_more', title, name: title, image: picture.head(icon), data: { name, type } }));

/**
 * The head has the colours of banner 1, the first slide below it; `oto` and `mall` pair theirs in
 * the same way, with 4 and 5. Change the first slide and the head together. '{origin}' is plain
 * text here, not a template, and goes out as it stands.
 */
const guide = {
  head: [
    component(2, [
      setting(1, { data: headColours(1) }),
      image(1, picture.head('layout-grid'), staticLink(1, '超级搜索')),
      image(1, picture.head('message-circle-more'), staticLink(4, '消息')),
      searchKinds,
    ]),
    slideBar(7),
  ],
  body: [
    banners(1, [
      [1, pageLink(2, '春茶上新季')],
      [2, moduleLink(102, '数码焕新周')],
      [3, moduleLink(103, '美妆护肤节')],
    ]),
    entries(15, 1, [
      ['flame', staticLink(6, '热销榜')],
      ['timer', staticLink(15, '限时抢购')],
      ['clapperboard', staticLink(2, '抖货')],
      ['images', staticLink(5, '素材库')],
      ['gift', pageLink(1, '新人专享')],
      ['ticket', partnerLink('cinematicket', '电影票')],
      ['search', staticLink(1, '超级搜')],
      ['fuel', partnerLink('tuanyou', '加油优惠')],
      ['zap', partnerLink('kuaidian', '快充')],
      ['car', partnerLink('4sbaoyang', '车主服务')],
      ['ticket-percent', { type: 'coupon', title: '领券中心' }],
      ['settings', routeLink('usersetting', '设置')],
      ['layout-grid', pageLink(4, '全部服务')],
    ]),
    component(35),
    pictureBox(21, 1, [
      [1, staticLink(15, '限时秒杀'), 412],
      [2, pageLink(1, '新人专享'), 206],
      [3, moduleLink(104, '品牌特卖'), 206],
    ]),
    strips(1, [
      [1, pageLink(2, '会员日')],
      [2, { type: 'channel', title: '邀请好友', data: { url: '{origin}/partner/invite' } }],
      [3, pageLink(1, '新人礼包')],
    ]),
    component(36),
    goodsRow(1, 104),
    shareButton(1, 1),
    callButton,
    goodsList(1, 101),
  ],
};

/**
 * Shared by `oto` and `tabbedTab`, both of which open with banner 4, whose colours it has.
 */
const localHead = component(46, [
  setting(2, { data: headColours(4) }),
  image(
    2,
    picture.head('circle-plus'),
    menu('oto', [
      ['首页', 'house', 'Home'],
      ['商家入驻', 'store', 'EnterOne'],
      ['商家中心', 'briefcase-business', 'ShopAuthLogin'],
      ['购物车', 'shopping-cart', 'OtoShopCar'],
      ['卡券包', 'ticket-percent', 'OtoCouponPage'],
    ]),
  ),
  searchKinds,
]);

/**
 * The categories come first, and `tabbedTab` takes the first four entries, so the order of
 * `shopCategories` also decides its row. The cast is needed because `map` would otherwise infer
 * arrays of mixed members and not pairs.
 */
const localEntries: [string, Link][] = [
  ...shopCategories.map(({ icon, id, title }) => [icon, shopLink(id, title)] as [string, Link]),
  ['soup', shopLink(12, '小吃粉面')],
  ['map-pin', moduleLink(204, '附近好物')],
  ['store', routeLink('EnterOne', '商家入驻', 'oto')],
];

/**
 * The two goods rows differ in more than their id: the first asks for the field 'hot', the second
 * names none.
 */
const oto = {
  head: [localHead],
  body: [
    banners(2, [
      [4, shopLink(1, '美食')],
      [5, shopLink(4, '生活服务')],
    ]),
    entries(14, 2, localEntries),
    pictureBox(20, 2, [
      [5, shopLink(1, '到店优惠')],
      [4, routeLink('OtoCouponPage', '领券中心')],
    ]),
    goodsRow(2, 202, 'hot'),
    goodsRow(2, 203),
    shareButton(2, 4),
    callButton,
    component(72, [setting(2, { shop_tab: '附近商家', goods_tab: '附近好物', data: { id: 201 } })]),
  ],
};

/**
 * The menu's routes are not those of `localHead`: the cart is Shoppingcart here and OtoShopCar
 * there. Copying entries from one menu to the other would mix them up.
 */
const mall = {
  head: [
    component(37, [
      setting(3, { data: headColours(5) }),
      image(3, picture.head('layout-grid'), routeLink('SortPage', '分类')),
      image(3, picture.head('message-circle-more'), staticLink(4, '消息')),
      image(
        3,
        picture.head('circle-plus'),
        menu('zy', [
          ['首页', 'house', 'Home'],
          ['商家入驻', 'store', 'EnterOne'],
          ['购物车', 'shopping-cart', 'Shoppingcart'],
          ['卡券包', 'ticket-percent', 'Cardpackage'],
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
    entries(13, 3, [
      ['utensils', moduleLink(302, '美食')],
      ['sparkles', moduleLink(304, '美妆')],
      ['sofa', moduleLink(305, '居家')],
      ['headphones', moduleLink(306, '数码')],
      ['ticket-percent', { type: 'coupon', title: '领券中心' }],
      ['baby', moduleLink(307, '母婴')],
      ['layout-list', moduleLink(310, '全部好物')],
      ['store', routeLink('EnterOne', '商家入驻', 'zy')],
    ]),
    pictureBox(23, 3, [
      [6, { type: 'mall_module', id: 1006, title: '产地直供' }, 250],
      [3, { type: 'mall_module', id: 1007, title: '品牌特卖' }, 250],
      [2, pageLink(1, '新人专享'), 250],
    ]),
    goodsRow(3, 303),
    shareButton(3, 5),
    callButton,
    goodsList(3, 301),
  ],
};

/**
 * `pages` is either an object with head and body or, for tabs without decoration, just a name such
 * as 'dayTask'; readers must tell the two apart. `business` goes into the tab's config only and is
 * not handed down to the components: `tabbedTab` has 4, its components 1 or 2.
 */
const tab = (key: string, name: string, business: number, icon: string, pages: unknown) => ({
  key,
  config: { active_icon: picture.tab(icon, true), unactive_icon: picture.tab(icon, false), business_id: business, business_alias: name },
  pages,
});

/**
 * Built once when the module loads, so whoever changes a tab in place changes it for all later
 * readers.
 */
export const tabs = [
  tab('guide', '导购', 1, 'house', guide),
  tab('oto', '本地', 2, 'map-pin', oto),
  tab('mall', '商城', 3, 'shopping-bag', mall),
  tab('task', '任务', 0, 'gift', 'dayTask'),
  tab('me', '我的', 0, 'user-round', 'me'),
];

/** Local life beside goods of the guide's categories. No standard tab; tests put it among the tabs. */
export const tabbedTab = tab('tabbed', '同城', 4, 'store', {
  head: [localHead, slideBar(8)],
  body: [
    banners(2, [[4, shopLink(1, '美食')]]),
    entries(12, 2, localEntries.slice(0, 4)),
    pictureBox(22, 2, [
      [5, shopLink(1, '到店优惠')],
      [6, shopLink(4, '产地直供'), 412],
      [4, routeLink('OtoCouponPage', '领券中心')],
    ]),
    component(84, [setting(2, {})]),
    component(72, [setting(2, { shop_tab: '附近商家', goods_tab: '附近好物', data: { id: 201 } })]),
  ],
});

/**
 * Has the colours of banner 3 on every page, whatever banner follows.
 */
const titleBar = (business: number, title: string) =>
  component(40, [
    setting(business, { title, data: headColours(3) }),
    image(business, picture.tab('message-circle-more', false), staticLink(4, '消息')),
  ]);

/** An example of each kind of link that the pages above lack. */
const allServices = [
  entries(15, 1, [
    ['search', staticLink(3, '搜索')],
    ['shopping-basket', staticLink(8, '天猫超市')],
    ['globe', staticLink(9, '天猫国际')],
    ['apple', staticLink(10, '天猫生鲜')],
    ['badge-check', staticLink(11, '天猫精选')],
    ['pill', staticLink(12, '天猫医药')],
    ['percent', staticLink(13, '聚划算')],
    ['shopping-cart', staticLink(7, '淘宝购物车')],
    ['shopping-bag', { title: '淘宝会场', typeLink: 'TB', tb_url: '{origin}/partner/taobao/sale' }],
    ['package', { title: '京东会场', typeLink: 'JD', jd_url: '{origin}/partner/jd/sale' }],
  ]),
  entries(15, 1, [
    ['sandwich', partnerLink('KFC', '快餐优惠')],
    ['key-round', partnerLink('zulin', '免押租赁')],
    ['circle-parking', partnerLink('sutingche', '停车缴费')],
    ['battery-charging', partnerLink('zuchongdian', '充电宝')],
    ['clapperboard', partnerLink('xiaochengxuzhibo', '直播')],
    ['smartphone', { type: 'third_party', title: '号卡办理', data: { name: 'phone_card', id: 1 } }],
    ['store', partnerLink('o2oruzhu', '我要开店')],
    ['circle-help', { title: '帮助中心', typeLink: 'http', url: '{origin}/partner/help' }],
    ['sprout', { title: '公益小程序', typeLink: 'app', userName: 'gh_charity', appPath: '/pages/index/index' }],
    ['dices', { title: '幸运抽奖', typeLink: 'mini' }],
  ]),
  entries(14, 2, [
    ['graduation-cap', { type: 'promotion', title: '商学院', data: { name: 'BusinessCollege' } }],
    ['ticket-percent', { type: 'promotion', title: '推广领券', data: { name: 'Coupon' } }],
    ['megaphone', { type: 'promotion', title: '任务广场', data: { name: 'TaskSquare' } }],
    ['book-open', { type: 'school', id: 3, title: '新手课程' }],
    ['ticket', { type: 'coupon', ids: [717, 718], title: '专享券' }],
    ['dice-5', { type: 'lucky_group', id: 5, title: '幸运拼团' }],
    ['sparkles', { type: 'home_category', id: 72, title: '上门服务' }],
    ['radio', routeLink('LiveList', '直播间')],
  ]),
  entries(13, 2, [
    ['soup', { type: 'mall_module', id: 2004, title: '双人套餐' }],
    ['flame', { type: 'mall_module', id: 2101, source_type: 1, title: '本地爆款' }],
    ['users', { type: 'mall_module', id: 2201, source_type: 2, title: '本地拼团' }],
    ['map-pin', { type: 'item_shop', shop_id: 501, title: '湘味小馆' }],
    ['house', { type: 'item_shop', businessType: 3, id: 2, title: '商城好店' }],
  ]),
];

/**
 * Keyed by the ids that `pageLink` uses. Entry 1 must stay, as `customPage` falls back on it.
 */
const customPages: Record<string, [title: string, business: number, pages: object]> = {
  1: [
    '新人专享',
    1,
    {
      head: [titleBar(1, '新人专享')],
      body: [
        banners(1, [[3, moduleLink(103, '美妆护肤节')]]),
        pictureBox(19, 1, [[2, staticLink(15, '限时抢购'), 240]]),
        shareButton(1, 3),
        goodsList(1, 105),
      ],
    },
  ],
  2: [
    '春茶上新季',
    1,
    {
      head: [titleBar(1, '春茶上新季'), slideBar(8)],
      body: [banners(1, [[1, moduleLink(101, '春茶上新季')]]), component(36), goodsList(1, 106)],
    },
  ],
  3: ['本地好物', 2, { head: [titleBar(2, '本地好物')], body: [banners(2, [[4, shopLink(1, '美食')]]), goodsList(2, 201)] }],
  4: ['全部服务', 1, { head: [titleBar(1, '全部服务')], body: allServices }],
};

/**
 * Gives a custom page the same shape as a tab, with empty icons, so that both can be read alike.
 */
export function customPage(id: string) {
  // An unknown id gets the content and title of page 1.
  const [title, business, pages] = customPages[id] ?? (customPages[1] as (typeof customPages)[string]);
  // The key keeps the id that was asked for, even after the fallback: '9' gives custom-9 with page
  // 1. `pages` is the stored object and not a copy, so a change to it would last into the next
  // call.
  return { key: `custom-${id}`, config: { active_icon: '', unactive_icon: '', business_id: business, business_alias: title }, pages };
}
