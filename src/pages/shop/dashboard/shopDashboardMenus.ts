/*
 * Turns the merchant's role, permission flags and order counts into plain data for the dashboard.
 * shopDashboardMenus decides on whole sections first, lets a helper build the entries of each, and
 * then drops the sections that came out empty. A feature the role lacks is either left out or kept
 * with a refusal text, depending on the entry. orderSource and figureGrids work apart from the
 * menus, from the same isHidden test.
 */
import type { RouteName } from '~/core/routeTypes';
import type { ShopPermissionFlags } from '~/stores/shopStore';
import type { ShopGeneralRecord } from '../login/shopLoginService';
import type { MenuIconName } from './MenuIcon';

/**
 * An entry without a refusal may be opened. Its title doubles as the key when it is drawn, so it
 * has to be unique within its section.
 */
export interface DashboardEntry {
  title: string;
  icon: MenuIconName;
  route: RouteName;
  params?: object;
  /** Drawn when it isn't zero. */
  badge?: number;
  /** Said instead of opening anything. */
  refusal?: string;
}

export interface DashboardSection {
  title: string;
  entries: DashboardEntry[];
}

interface Merchant {
  /** Of a feature, by the name of its route. */
  isHidden: (name: string) => boolean;
  /**
   * Read by marketEntries alone, for lucky_add and explosive_add.
   */
  permission: ShopPermissionFlags;
  record: ShopGeneralRecord;
  /** 2: the shop's tasks run through the platform. */
  task_mode: number | string;
}

/** Undefined stands for an entry or a section that the merchant's role hides. */
type Choice<T> = T | false | undefined;
/**
 * Lets the lists below be written as conditions, `allowed && entry`, with the order of the
 * remaining ones kept. The cast tells the type checker that no false or undefined is left.
 */
const shown = <T>(choices: readonly Choice<T>[]) => choices.filter(choice => Boolean(choice)) as T[];

/**
 * These entries are refused at the press rather than left out, so the section keeps its four
 * entries whatever the role.
 */
function serviceEntries({ isHidden, record }: Merchant): DashboardEntry[] {
  const closed = isHidden('serviceList') ? '上门服务设置权限已关闭' : undefined;
  // The setting right comes first: if 'serviceList' is hidden, its message is used for the orders
  // too, and 'ServiceOrder' is not asked.
  const ordersClosed = closed ?? (isHidden('ServiceOrder') ? '上门服务订单管理权限已关闭' : undefined);
  // `as const` keeps the route a literal type. As a plain string it would no longer fit RouteName
  // when spread into the entries.
  const orders = { route: 'ShopServiceListPage', refusal: ordersClosed } as const;
  return [
    { title: '服务设置', icon: 'sliders', route: 'SeverCatagory', refusal: closed },
    { title: '待服务订单', icon: 'clock', ...orders, params: { tab: 1 }, badge: record.status_20_8 },
    { title: '服务中订单', icon: 'tool', ...orders, params: { tab: 2 }, badge: record.status_30_8 },
    { title: '全部订单', icon: 'list', ...orders },
  ];
}

/**
 * The after-sale entry depends on a right of its own and takes no refusal, so it can still be
 * opened when the order lists are closed.
 */
function orderEntries({ isHidden, record }: Merchant): DashboardEntry[] {
  // Either right is enough to open the order lists; the refusal is set when both are hidden.
  const refusal = isHidden('orderList') && isHidden('orderExplolist') ? '订单权限已关闭' : undefined;
  const { status_10_0, status_11_0, status_20_1, status_20_2, status_30_2, after_sale } = record;
  const list = { route: 'ShopOrderListPage', refusal } as const;
  // The tab numbers belong to the order screen and don't follow the places in this list: the fifth
  // entry opens tab 5, not 4. The last badge adds the five statuses above without after_sale, so
  // counts of 1, 2, 0, 3 and 4 give 10.
  return shown<DashboardEntry>([
    { title: '待付款', icon: 'wallet', ...list, params: { tab: 0 }, badge: status_10_0 },
    { title: '已支付', icon: 'check', ...list, params: { tab: 1 }, badge: status_11_0 },
    { title: '待使用', icon: 'ticket', ...list, params: { tab: 2 }, badge: status_20_1 },
    { title: '待发货', icon: 'box', ...list, params: { tab: 3 }, badge: status_20_2 },
    { title: '已发货', icon: 'truck', ...list, params: { tab: 5 }, badge: status_30_2 },
    !isHidden('afterSaleManage') && { title: '售后/退款', icon: 'refund', route: 'ShopSaleListPage', badge: after_sale },
    {
      title: '全部订单',
      icon: 'list',
      route: 'ShopAllOrderListPage',
      refusal,
      badge: status_10_0 + status_11_0 + status_20_1 + status_20_2 + status_30_2,
    },
  ]);
}

/**
 * Goods entries are left out, not refused, when their feature is hidden.
 */
const goodsEntries = ({ isHidden }: Merchant) =>
  shown<DashboardEntry>([
    !isHidden('shopsSort') && { title: '商品分类', icon: 'grid', route: 'GoodsSortList' },
    !isHidden('goodsList') && { title: '常规商品', icon: 'bag', route: 'GoodsMarket' },
    !isHidden('explosiveShop') && { title: '爆款商品', icon: 'flame', route: 'HotGoodsMarket' },
    !isHidden('LuckyGroup') && { title: '幸运拼团商品', icon: 'gift', route: 'LuckyGoodsMarket' },
  ]);

/**
 * The first two entries follow the hidden features, the last two the permission flags, where a
 * falsy flag leaves the entry out.
 */
const marketEntries = ({ isHidden, permission }: Merchant) =>
  shown<DashboardEntry>([
    !isHidden('payOffer') && { title: '买单优惠', icon: 'percent', route: 'PayDiscountPage' },
    !isHidden('promotionTasks') && { title: '推广任务', icon: 'horn', route: 'PromoTaskList' },
    permission.lucky_add && { title: '幸运拼团', icon: 'gift', route: 'LuckySelectGoodsMode' },
    permission.explosive_add && { title: '爆款商品', icon: 'flame', route: 'HotSelectGoodsMode' },
  ]);

/**
 * task_mode may be a number or a text, hence Number(): both 2 and '2' lead to the platform's list,
 * any other value to the shop's own.
 */
const demandEntries = ({ isHidden, task_mode }: Merchant) =>
  shown<DashboardEntry>([
    !isHidden('demandTask') && {
      title: '需求任务',
      icon: 'clipboard',
      route: Number(task_mode) === 2 ? 'PlatformDemandList' : 'DemandList',
    },
  ]);

/**
 * The last two entries have no condition, so this section doesn't come out empty; it disappears
 * when 'storeSet' is hidden.
 */
const functionEntries = ({ isHidden, record: { mini_qrcode, shop_id } }: Merchant) =>
  shown<DashboardEntry>([
    !isHidden('information') && { title: '店铺设置', icon: 'shop', route: 'ShopInfo' },
    !isHidden('invoicing') && { title: '开票信息', icon: 'receipt', route: 'ShopInvoicing' },
    { title: '买单二维码', icon: 'code', route: 'ShopQRCode', params: { url: mini_qrcode } },
    { title: '前往店铺', icon: 'door', route: 'BusinessDetails', params: { shop_id } },
  ]);

/** What the merchant's role may open from the dashboard. A section without entries is left out. */
export function shopDashboardMenus(merchant: Merchant): DashboardSection[] {
  const { isHidden } = merchant;
  // Hiding 'goods', or both the ordinary and the explosive goods, removes the whole section, even
  // if goods sorting or the lucky group would still be allowed.
  const noGoods = isHidden('goods') || (isHidden('goodsList') && isHidden('explosiveShop'));
  // 'orderManage' governs the first two sections together. The final filter matters for sections
  // whose entries can all be hidden one by one, such as the demand section with its single entry.
  return shown<DashboardSection>([
    !isHidden('orderManage') && { title: '上门服务管理', entries: serviceEntries(merchant) },
    !isHidden('orderManage') && { title: '订单管理', entries: orderEntries(merchant) },
    !noGoods && { title: '商品管理', entries: goodsEntries(merchant) },
    !isHidden('market') && { title: '营销中心', entries: marketEntries(merchant) },
    !isHidden('demand') && { title: '需求管理', entries: demandEntries(merchant) },
    !isHidden('storeSet') && { title: '功能管理', entries: functionEntries(merchant) },
  ]).filter(({ entries }) => entries.length > 0);
}

/** The kinds of orders that the figures count, by what the merchant may see. */
export function orderSource(isHidden: Merchant['isHidden']) {
  // With both rights hidden the result is 2, with just 'orderList' hidden 1, with just
  // 'orderExplolist' hidden 0, and with neither hidden 3.
  if (isHidden('orderList')) return isHidden('orderExplolist') ? 2 : 1;
  return isHidden('orderExplolist') ? 0 : 3;
}

type Figure = [title: string, value: number | string];

/** The business figures in their two grids. The server names yesterday's payments "tomorrow". */
export function figureGrids({ isHidden, record }: Pick<Merchant, 'isHidden' | 'record'>): Figure[][] {
  const payments: Figure[] = [
    ['今日付款金额(元)', record.pay_amount],
    ['昨日付款金额(元)', record.tomorrow_pay_amount],
    ['今日付款订单(个)', record.pay_order],
    ['昨日付款订单(个)', record.tomorrow_pay_order],
  ];
  const views: Figure[] = [
    ['今日浏览量(人)', record.today],
    ['昨日浏览量(人)', record.yestoday],
  ];
  const months: Figure[] = [
    ['本月收款金额(元)', record.month_pay_amount],
    ['上月收款金额(元)', record.last_pay_amount],
    ['本月付款订单(个)', record.month_order],
    ['上月付款订单(个)', record.last_order],
  ];
  // One right covers all the payment figures, the daily and the monthly ones; the page views have
  // their own, 'FlowList'.
  const hidesPayments = isHidden('surveyList');
  const days = [...(hidesPayments ? [] : payments), ...(isHidden('FlowList') ? [] : views)];
  // Empty grids are dropped, so a role that may see neither kind gets an empty array, for which
  // the dashboard draws no block. With just the views allowed, one grid of two figures remains.
  return [days, hidesPayments ? [] : months].filter(grid => grid.length > 0);
}
