import type { RouteEntry } from '~/core/routeTypes';
import type { EditedGoods, GoodsSpecItem, ListedGoods, MerchantGoods, ShopGoodsCategory } from '~/services/shopGoodsService';

/** With `isAddGoods` a new item; else the one of `goods_id`, to change (`isEdit`) or to read. */
interface GoodsEditorParams {
  isAddGoods?: boolean;
  goods_id?: number;
  isEdit?: boolean;
}

/** With `isClone` a new item that begins as a copy of the regular one of `goods_id`, with these specs of it. */
export interface ActivityEditorParams extends GoodsEditorParams {
  isClone?: boolean;
  spec_list?: MerchantGoods['spec_list'];
}

/** The clone picker's entry: goods with the spec that was chosen. */
export interface PickedGoods extends Omit<ListedGoods, 'spec_list'> {
  selected: boolean;
  goods_sku_spec: string;
  goods_sku_spec_id: GoodsSpecItem['id'] | '';
  spec_list: MerchantGoods['spec_list'];
}

/** Of the screens that keep a merchant's goods. */
export interface GoodsRouteParams {
  GoodsMarket: undefined;
  PutOnShelf: undefined;
  GoodsDetails: GoodsEditorParams;
  SpecEdit: {
    spec_type: number;
    isEdit: boolean;
    isClone?: boolean;
    goodsDetail: EditedGoods;
    /** Gets the goods with the specs as they were saved. */
    isEditSave: (goods: EditedGoods) => void;
  };
  HotGoodsMarket: undefined;
  HotLookGoods: undefined;
  HotGoodsDetail: ActivityEditorParams;
  LuckyGoodsMarket: undefined;
  LuckyLookGoods: undefined;
  LuckyGoodsDetail: ActivityEditorParams;
  GoodsSortList: undefined;
  AddGoodSort: { isEdit?: boolean; category?: ShopGoodsCategory; isEditSave?: () => void } | undefined;
  /** `type` names the field that `editHtml` gets the text for. */
  RichText: { title: string; initHTML: string; type: string; editHtml: (html: string, type: string) => void };
  LuckySelectGoodsMode: undefined;
  LuckySelectGoods: { isSelectGoods?: (goods: PickedGoods) => void } | undefined;
  HotSelectGoodsMode: undefined;
  /** With `isCloneAll` the goods are taken with all their specs. */
  HotSelectGoods: { isSelectGoods?: (goods: PickedGoods) => void; isCloneAll?: boolean } | undefined;
}

/** Regular goods and those of timed sales. */
export const goodsRouteMap = {
  SpecEdit: { load: () => import('./spec/SpecEdit') },
  GoodsMarket: { load: () => import('./lists/GoodsMarket') },
  PutOnShelf: { load: async () => ({ default: (await import('./lists/GoodsTabs')).PutOnShelf }) },
  GoodsDetails: { load: async () => ({ default: (await import('./editor/GoodsEditor')).GoodsDetails }) },
  HotGoodsDetail: { load: async () => ({ default: (await import('./editor/GoodsEditor')).HotGoodsDetail }) },
  HotGoodsMarket: { load: async () => ({ default: (await import('./lists/GoodsTabs')).HotGoodsMarket }) },
  HotLookGoods: { load: async () => ({ default: (await import('./lists/GoodsTabs')).HotLookGoods }) },
} satisfies Partial<Record<keyof GoodsRouteParams, RouteEntry>>;

/** How new activity goods begin. */
export const goodsPickerRouteMap = {
  LuckySelectGoodsMode: { load: async () => ({ default: (await import('./clone/SelectGoodsMode')).LuckySelectGoodsMode }) },
  LuckySelectGoods: { load: async () => ({ default: (await import('./clone/SelectGoods')).LuckySelectGoods }) },
  HotSelectGoodsMode: { load: async () => ({ default: (await import('./clone/SelectGoodsMode')).HotSelectGoodsMode }) },
  HotSelectGoods: { load: async () => ({ default: (await import('./clone/SelectGoods')).HotSelectGoods }) },
} satisfies Partial<Record<keyof GoodsRouteParams, RouteEntry>>;

/** Goods of lucky group-buys, and what all kinds of goods share. */
export const luckyGoodsRouteMap = {
  RichText: { load: () => import('./richText/RichText') },
  LuckyGoodsMarket: { load: async () => ({ default: (await import('./lists/GoodsTabs')).LuckyGoodsMarket }) },
  LuckyGoodsDetail: { load: async () => ({ default: (await import('./editor/GoodsEditor')).LuckyGoodsDetail }) },
  LuckyLookGoods: { load: async () => ({ default: (await import('./lists/GoodsTabs')).LuckyLookGoods }) },
  GoodsSortList: { load: () => import('./categories/GoodsSortList') },
  AddGoodSort: { load: () => import('./categories/AddGoodSort') },
} satisfies Partial<Record<keyof GoodsRouteParams, RouteEntry>>;
