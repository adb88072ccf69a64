import type { ComponentType } from 'react';

export interface FunctionPageProps {
  /** The operator's name for the tab's business; screens may show it as their title. */
  businessName?: string;
  /** The screen stands in a bottom tab, without a way back. */
  isTab?: boolean;
}

interface FunctionPage {
  /** Names the page while its screen isn't built and the operator gives no name. */
  title: string;
  load?: () => Promise<{ default: ComponentType<FunctionPageProps> }>;
  /** The screen isn't told that it stands in a tab. */
  plain?: boolean;
}

/** The screens that can be bottom tabs, by the page's name. Features add `load` to their own. */
export const functionPages: Record<string, FunctionPage> = {
  me: { title: '我的', load: () => import('~/pages/me/centre/MineTabPage') },
  businessSchool: { title: '商学院', load: () => import('~/pages/me/businessSchool/BusinessSchoolPage') },
  dayTask: { title: '每日任务', load: () => import('~/pages/task/TaskHome') },
  qdzOrder: { title: '导购订单', load: () => import('~/pages/guide/orders/MyOrderPage') },
  o2oCar: { title: '购物车', load: () => import('~/pages/O2O/cart/OtoShopCar') },
  o2oOrder: { title: '本地订单', load: () => import('~/pages/O2O/orders/list/MyOTOOrderPage') },
  zyOrder: { title: '商城订单', load: () => import('~/pages/mall/orders/OrderList') },
  zyCar: { title: '购物车', load: () => import('~/pages/mall/cart/Shoppingcart') },
  zyConpon: { title: '领券中心', load: () => import('~/pages/me/coupons/CouponCenter') },
  liveList: { title: '直播', load: () => import('~/pages/mall/live/LiveList') },
  zyGoodClass: { title: '分类', load: () => import('~/pages/mall/category/SortPage') },
  material: { title: '精选好物', load: () => import('~/pages/guide/material/MaterialScreen') },
  nearby: { title: '附近', load: () => import('~/pages/O2O/workers/NearByPage'), plain: true },
  vqcommunity: { title: '社区', load: () => import('~/pages/community/feed/ArticleList') },
  taskSquare: { title: '任务广场', load: () => import('~/pages/task/square/TaskSquare') },
};
