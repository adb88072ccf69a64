/** Where an applicant stands in opening a mall shop ("zy") and a local-life shop ("oto"). */
import { picture } from '../pictures/address';
import type { Params } from '../protocol';
import { areaName } from './areas';
import type { LocalOrder } from './localOrders';
import type { MallOrder } from './mallOrders';
import { openedShops, shopCategories } from './shops';

export interface Application {
  form: Params;
  submittedAt: number;
  /** The entry order that it was made with. */
  orderId: number;
}

export function newEntry() {
  return {
    zy: { order: undefined as MallOrder | undefined, application: undefined as Application | undefined, passwordSeen: 0 },
    oto: {
      order: undefined as LocalOrder | undefined,
      payMethod: '',
      application: undefined as Application | undefined,
      /** An earlier application has led to a shop. */
      ownsShop: false,
    },
  };
}

export const shopIdOf = ({ form, orderId }: Application) => Number(form.shop_id) || orderId;

/** What an approved application leads to: a shop without goods, which the platform gives the usual coupons. */
export function openShop(owner: { mobile: string; nickname: string }, application: Application) {
  const { form } = application;
  const id = shopIdOf(application);
  if (openedShops.has(id)) return;
  const category = shopCategories.flatMap(({ children }) => children).find(child => child.id === Number(form.category_id));
  openedShops.set(id, {
    id,
    owner: owner.mobile,
    ownerName: String(form.legal_person || owner.nickname),
    category_id: category?.id ?? Number(form.category_id),
    name: String(form.name),
    logo: picture.logo(id),
    image: picture.shop(id),
    distance: 260,
    average_spend: 0,
    comment_score: 0,
    comment_count: 0,
    category_name: category?.title ?? '',
    street_name: areaName(Number(form.street_id)),
    address: String(form.address),
    bill: '',
    has_red_bag: false,
    coupon_list: ['满50减5', '满100减15'],
    popular_list: [],
    popular_list_count: 0,
    promotion_list: [],
    promotion_list_count: 0,
  });
}

/** What the control lays over the packages and audits of a subject. */
export interface EntryRule {
  price?: string;
  /** In place of a minute's wait. */
  audit?: 'pending' | 'passed' | 'rejected';
  /** The claimed shop is free again. */
  released?: boolean;
}

const content = '<p>开通后可获得：</p><ul><li>独立店铺主页</li><li>商品上架与订单管理</li><li>平台推广与结算服务</li></ul>';

export const mallPackages = [
  {
    type: 1,
    title: '企业入驻',
    goods_id: 9101,
    price: '1000.00',
    origin_price: '1999.00',
    images: picture.banner(2),
    content,
    synopsis: '适合有营业执照的企业与个体户',
    description: '企业商家入驻套餐，有效期一年',
    agreement: '<p>企业商家入驻协议</p>',
  },
  {
    type: 2,
    title: '个人入驻',
    goods_id: 9102,
    price: '299.00',
    origin_price: '599.00',
    images: picture.banner(5),
    content,
    synopsis: '适合个人卖家，只需身份证',
    description: '个人商家入驻套餐，有效期一年',
    agreement: '<p>个人商家入驻协议</p>',
  },
];

export const localPackage = {
  id: 9201,
  price: '1299.00',
  real_price: '599.00',
  title: '本地商家入驻',
  sub_title: '到店、外送、买单全功能，有效期一年',
  content,
  cover_image: picture.banner(4),
  primary_image: picture.shop(1),
};

/** What kinds of shops there are; the last ones have no subdivision. */
export const entryCategories = [
  ...shopCategories.map(({ id, title }) => ({ id, title })),
  ...['酒店民宿', '休闲娱乐', '亲子乐园', '宠物服务', '教育培训', '汽车服务', '医疗健康', '摄影写真'].map((title, index) => ({
    id: 61 + index,
    title,
  })),
];

const names = ['湘江早茶', '老友粉店', '青禾花艺', '巷口理发', '半日闲书吧', '橘洲烤鱼', '晨光文具', '小满烘焙'];

/** Listed by the operator, and nobody's so far. */
export const freeShops = Array.from({ length: 24 }, (_, index) => {
  const district_id = index < 23 ? 430102 : 430104;
  const street = index < 23 ? '文艺路' : '桃子湖路';
  return {
    id: 701 + index,
    name: `${names[index % names.length]}${index < names.length ? '' : `（${Math.floor(index / names.length) + 1}店）`}`,
    province_id: 430000,
    city_id: 430100,
    district_id,
    province_name: areaName(430000),
    city_name: areaName(430100),
    district_name: areaName(district_id),
    address: `${street} ${12 + index * 3} 号`,
    longitude_address: `${street} ${12 + index * 3} 号`,
    longitude: (112.9823 + index * 0.001).toFixed(6),
    latitude: (28.1941 + index * 0.001).toFixed(6),
    parent_category_id: 1,
    parent_cate_name: '美食',
    category_id: 12,
    cate_name: '小吃粉面',
  };
});
