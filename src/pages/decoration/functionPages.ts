import type { ComponentType } from 'react';

export interface FunctionPageProps {
  /** The operator's name for the tab's business; screens may show it as their title. */
  businessName?: string;
  /** The screen stands in a bottom tab, without a way back. */
  isTab?: boolean;
}

interface FunctionPage {
  load: () => Promise<{ default: ComponentType<FunctionPageProps> }>;
  /** The screen isn't told that it stands in a tab. */
  plain?: boolean;
}

/** The screens that can be bottom tabs, by the page's name. */
export const functionPages: Record<string, FunctionPage> = {
  me: { load: () => import('~/pages/me/centre/MineTabPage') },
  businessSchool: { load: () => import('~/pages/me/businessSchool/BusinessSchoolPage') },
  dayTask: { load: () => import('~/pages/task/TaskHome') },
  qdzOrder: { load: () => import('~/pages/guide/orders/MyOrderPage') },
  o2oCar: { load: () => import('~/pages/O2O/cart/OtoShopCar') },
  o2oOrder: { load: () => import('~/pages/O2O/orders/list/MyOTOOrderPage') },
  zyOrder: { load: () => import('~/pages/mall/orders/OrderList') },
  zyCar: { load: () => import('~/pages/mall/cart/Shoppingcart') },
  zyConpon: { load: () => import('~/pages/me/coupons/CouponCenter') },
  liveList: { load: () => import('~/pages/mall/live/LiveList') },
  zyGoodClass: { load: () => import('~/pages/mall/category/SortPage') },
  material: { load: () => import('~/pages/guide/material/MaterialScreen') },
  nearby: { load: () => import('~/pages/O2O/workers/NearByPage'), plain: true },
  vqcommunity: { load: () => import('~/pages/community/feed/ArticleList') },
  taskSquare: { load: () => import('~/pages/task/square/TaskSquare') },
};
