import { RouteList } from './RouteList';

const pages = {
  会员福利网页: 'appmovie',
  用户协议: 'userAgreement',
  找回订单: 'RetrieveOrder',
  商城分类: 'TwoCategoryPage',
  商城订单详情: 'PayedOrder',
  商城退款详情: 'MyZYbackPage',
  商城评价: 'PubCommentPage',
  到店退款详情: 'AfterSaleReimburse',
  门店列表: 'StoreList',
  本地商家概览: 'Busioverview_o',
  商家订单: 'OrderListPage',
  商家主页: 'ShopHomePage',
  添加支付宝: 'AliPayInfo',
  测试组件: 'TestComp',
} as const;

/** Pages that no screen opens; a link of the operator can name them. */
export default function LinkedPages() {
  return <RouteList pages={pages} />;
}
