/** What the merchant's order lists ask for. */
import { OtoSourceType } from '~/services/otoOrderCodes';

export interface ShopOrderFilter {
  /** Missing ones ask for all. */
  status?: string;
  category?: string;
  /** Undefined for neither regular nor hot orders: the server decides. */
  source_type?: string;
  search_keyword?: string;
  /** 0 leaves out services at the buyer's home. */
  is_home_service: 0 | 1;
}

interface OrderState {
  title: string;
  status?: string;
  category?: string;
}

export const goodsTabs: readonly OrderState[] = [
  { title: '待付款', status: '10' },
  { title: '已支付', status: '11' },
  { title: '待使用', status: '20', category: '1' },
  { title: '待发货', status: '20', category: '2' },
  { title: '待服务', status: '20', category: '6' },
  { title: '已发货', status: '30', category: '2' },
  { title: '服务中', status: '30', category: '6' },
];

export const serviceTabs: readonly OrderState[] = [
  { title: '全部', status: '' },
  { title: '待服务', status: '20' },
  { title: '服务中', status: '30' },
  { title: '待评价', status: '40' },
  { title: '已完成', status: '50' },
  { title: '待付款', status: '10' },
  { title: '已取消', status: '0' },
].map(tab => ({ ...tab, category: '8' }));

export const orderStates: readonly OrderState[] = [
  { title: '全部状态' },
  ...goodsTabs,
  { title: '待评价', status: '40' },
  { title: '已完成', status: '50' },
  { title: '已失效', status: '0' },
];

type IsHidden = (feature: string) => boolean;

/** The kinds that a merchant can narrow all orders down to. */
export function orderKinds(isHidden: IsHidden) {
  const kinds = [
    { title: '幸运拼团订单', source_type: OtoSourceType.lucky },
    ...(isHidden('orderExplolist') ? [] : [{ title: '爆品订单', source_type: OtoSourceType.hot }]),
    ...(isHidden('orderList') ? [] : [{ title: '常规订单', source_type: OtoSourceType.regular }]),
  ];
  return kinds.length === 3 ? [{ title: '全部订单', source_type: '' }, ...kinds] : kinds;
}

/** What a list without a choice of its own shows: regular orders, hot ones or all. */
export function visibleSource(isHidden: IsHidden) {
  const [noRegular, noHot] = [isHidden('orderList'), isHidden('orderExplolist')];
  if (noRegular) return noHot ? undefined : OtoSourceType.hot;
  return noHot ? OtoSourceType.regular : '';
}
