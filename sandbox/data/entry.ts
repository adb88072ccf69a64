/** Where an applicant stands in opening a mall shop ("zy") and a local-life shop ("oto"). */
import { picture } from '../pictures/address';
import type { Params } from '../protocol';

export interface Application {
  form: Params;
  submittedAt: number;
}

export function newEntry() {
  return {
    zy: { type: 1, orderId: 0, paid: false, passwordSeen: 0, application: undefined as Application | undefined },
    oto: { orderId: 0, payMethod: '', paid: false, application: undefined as Application | undefined },
  };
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
