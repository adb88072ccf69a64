/** The screens that show a merchant's goods by the state of their review or sale, with a list for each tab. */
import type { GoodsOperation, MerchantGoodsQuery } from '~/services/shopGoodsService';
import type { ShopPermissionFlags } from '~/stores/shopStore';
import type { AppEventName } from '~/utils/appEvents';
import type { GoodsRouteParams } from '../routes';

export type GoodsButton = GoodsOperation | 'edit' | 'reason';

/** What the rows of a list show and offer. */
export interface GoodsRowKind {
  buttons?: readonly GoodsButton[];
  /** The buttons stand only on goods off the shelf. */
  offShelfButtons?: boolean;
  countdown?: boolean;
  specs?: boolean;
  shelf?: boolean;
  /** Before the reviewer's reason. */
  reasonLabel?: string;
}

export interface GoodsTab extends GoodsRowKind {
  label: string;
  filter: MerchantGoodsQuery;
  /** What can be done with ticked goods; without it the list can't be managed. */
  batch?: readonly GoodsOperation[];
  /** The list can be managed without the right to delete. */
  isFree?: boolean;
  /** Goods on sale can't be ticked. */
  onlyOffShelf?: boolean;
}

type FlagName = keyof ShopPermissionFlags;

export interface GoodsTabsScreen {
  title: string;
  source_type: number;
  event: Extract<AppEventName, `RefreshOto${string}Shelf` | `RefreshOto${string}Goods`>;
  /** Pulling one list down reloads them all. */
  isLinked?: boolean;
  rights: { delete: FlagName; edit: FlagName };
  /** The button under lists that aren't managed. */
  foot?: { text: string; route: keyof GoodsRouteParams; params?: object };
  tabs: readonly GoodsTab[];
}

export const editors: readonly (keyof GoodsRouteParams)[] = ['GoodsDetails', 'HotGoodsDetail', 'LuckyGoodsDetail'];

const shelfRights = { delete: 'goodsList_delete', edit: 'goodsList_edit' } as const;
const hotRights = { delete: 'explosive_delete', edit: 'explosive_edit' } as const;
const luckyRights = { delete: 'lucky_delete', edit: 'lucky_edit' } as const;

const reviewing = { label: '审核中', filter: { audit_status: 1, is_sales: 0, type: 0 } };
const rejected = {
  label: '审核失败',
  filter: { audit_status: 3, is_sales: 0, type: 0 },
  buttons: ['delete', 'reason', 'edit'],
  batch: ['delete'],
} as const;

const hotSale = (publish_status: number): Omit<GoodsTab, 'label'> => ({
  filter: { audit_status: 2, is_sales: 0, type: 0, publish_status },
  buttons: ['delete'],
  offShelfButtons: true,
  shelf: true,
  countdown: publish_status !== 3,
});

const luckyLook = { specs: true, shelf: true };
const luckySale = (lucky_process_status: number) => ({ ...luckyLook, filter: { audit_status: 2, lucky_process_status }, countdown: true });

export const shelfScreen: GoodsTabsScreen = {
  title: '上架商品',
  source_type: 0,
  event: 'RefreshOtoPutShelf',
  rights: shelfRights,
  foot: { text: '添加商品', route: 'GoodsDetails', params: { isEdit: false, isAddGoods: true } },
  tabs: [
    {
      label: '审核通过',
      filter: { audit_status: 2, is_sales: 2, type: 0, page_size: 20 },
      buttons: ['delete', 'edit', 'up'],
      batch: ['delete', 'up'],
      isFree: true,
    },
    reviewing,
    { ...rejected, onlyOffShelf: true },
  ],
};

export const hotReviewScreen: GoodsTabsScreen = {
  title: '查看商品',
  source_type: 1,
  event: 'RefreshOtoHotLookGoods',
  rights: hotRights,
  tabs: [reviewing, { ...rejected, onlyOffShelf: true }],
};

export const luckyReviewScreen: GoodsTabsScreen = {
  title: '查看商品',
  source_type: 2,
  event: 'RefreshOtoLuckLookGoods',
  isLinked: true,
  rights: luckyRights,
  tabs: [
    { ...reviewing, ...luckyLook },
    { ...rejected, ...luckyLook, reasonLabel: '驳回原因：' },
  ],
};

export const hotMarketScreen: GoodsTabsScreen = {
  title: '爆品商品',
  source_type: 1,
  event: 'RefreshOtoHotGoods',
  rights: hotRights,
  foot: { text: '查看商品', route: 'HotLookGoods' },
  tabs: [
    { label: '活动中', ...hotSale(2) },
    { label: '等待开始', ...hotSale(1) },
    { label: '活动结束', ...hotSale(3), batch: ['delete'], onlyOffShelf: true },
  ],
};

export const luckyMarketScreen: GoodsTabsScreen = {
  title: '幸运拼团商品',
  source_type: 2,
  event: 'RefreshOtoLuckyGoods',
  isLinked: true,
  rights: luckyRights,
  foot: { text: '查看商品', route: 'LuckyLookGoods' },
  tabs: [
    { label: '活动中', ...luckySale(2) },
    { label: '未开始', ...luckySale(1) },
    { label: '已结束', ...luckySale(4) },
  ],
};
