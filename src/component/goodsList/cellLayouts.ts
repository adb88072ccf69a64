/*
 * Maps each layout key to the cell that draws it and to the details in which that cell varies, and
 * derives the key sets, the pairing test and the rows of a list from the same table. GoodItem
 * looks up the cell here, while the cells read the other fields by their type. The table is put
 * together by spreading small shared pieces, so a change to one piece reaches each key built from
 * it.
 */
import { GoodItemType as T } from '~/config/goodsLayouts';
import { getDoubleList } from '~/utils/format';

export interface CellLayout {
  /**
   * These names are also the keys of the map in GoodItem that finds the component, so a new cell
   * has to be added in both places.
   */
  cell:
    | 'GoodsItemHorizontal'
    | 'GoodsItemVertical'
    | 'GoodsItemBaoPin'
    | 'GoodsItemPinHor'
    | 'GoodsItemPinVer'
    | 'GoodsItemZyDefaultV'
    | 'GoodItemZyLuckyItem'
    | 'GoodItemZyLuckyItemHor'
    | 'GoodItemOtoLuckyItem'
    | 'GoodItemOtoLuckyItemHor';
  /** Cells in a row of a vertical list. */
  columns: 1 | 2;
  /**
   * Whose commission the cell shows. Some layouts leave it out, so readers need a fallback.
   */
  commission?: 'share' | 'self';
  /** What stands under the title. */
  secondLine?: 'shop' | 'desc';
  /** Where a lucky cell counts down. */
  countdown?: 'bottom' | 'top';
  /**
   * Lucky cells test only for the wide form; without a value the bar is drawn as stacked.
   */
  joinBar?: 'stacked' | 'wide';
}

/**
 * The constant assertions keep the literal types; as plain strings the spread pieces would no
 * longer fit the unions of CellLayout.
 */
const share = { commission: 'share' } as const;
const self = { commission: 'self' } as const;
const shop = { secondLine: 'shop' } as const;
const desc = { secondLine: 'desc' } as const;
const row = { cell: 'GoodsItemHorizontal', columns: 1 } as const;
/**
 * Cards of half width bring the shop line with them, so their entries add little more than the
 * commission. A piece spread later would override it.
 */
const half = { cell: 'GoodsItemVertical', columns: 2, ...shop } as const;
/**
 * The same cell serves whole rows and cards: it picks its form by the columns given here.
 */
const hotRow = { cell: 'GoodsItemBaoPin', columns: 1 } as const;
const hotHalf = { cell: 'GoodsItemBaoPin', columns: 2, ...shop } as const;
const groupRow = { cell: 'GoodsItemPinHor', columns: 1 } as const;
const groupHalf = { cell: 'GoodsItemPinVer', columns: 2, ...shop } as const;
const mallLucky = { cell: 'GoodItemZyLuckyItem', columns: 1 } as const;
const localLucky = { cell: 'GoodItemOtoLuckyItem', columns: 1 } as const;

/** How each layout key draws its goods. The cells, the rows of the lists and the key sets are all read from here. */
export const cellLayouts: Record<string, CellLayout | undefined> = {
  [T.Default]: { ...row, ...share, ...desc },
  [T.SearchH]: { ...row, ...share, ...shop },
  [T.FlashSale]: { ...row, ...share, ...shop },
  [T.JD]: { ...row, ...shop },
  [T.DefaultZg]: { ...row, ...self, ...desc },
  [T.SearchHZg]: { ...row, ...self, ...shop },

  [T.DefaultV]: { ...half, ...share },
  [T.SearchV]: { ...half, ...share },
  [T.SearchVZg]: { ...half, ...self },
  [T.Hot]: { ...half, ...share },
  [T.Newer]: half,
  [T.HotZg]: { ...half, ...self },

  [T.DefaultBp]: { ...hotRow, ...share, ...shop },
  [T.SearchHBp]: { ...hotRow, ...share, ...desc },
  [T.SearchVBp]: { ...hotHalf, ...share },
  [T.DefaultZgBp]: { ...hotRow, ...self, ...shop },
  [T.SearchHZgBp]: { ...hotRow, ...self, ...desc },
  [T.SearchVZgBp]: { ...hotHalf, ...self },

  [T.HorPinShareShop]: { ...groupRow, ...share, ...shop },
  [T.HorPinShareDesc]: { ...groupRow, ...share, ...desc },
  [T.HorPinSelfShop]: { ...groupRow, ...self, ...shop },
  [T.HorPinSelfDesc]: { ...groupRow, ...self, ...desc },
  [T.VerPinShareShop]: { ...groupHalf, ...share },
  [T.VerPinSelfShop]: { ...groupHalf, ...self },

  [T.ZyDefaultV]: { cell: 'GoodsItemZyDefaultV', columns: 2, ...shop },

  [T.ZyLuckyCritic1]: { ...mallLucky, countdown: 'bottom', joinBar: 'stacked' },
  [T.ZyLuckyCritic2]: { ...mallLucky, countdown: 'bottom', joinBar: 'wide' },
  [T.ZyLuckyCritic3]: { ...mallLucky, countdown: 'top', joinBar: 'stacked' },
  [T.ZyLuckyCritic4]: { ...mallLucky, countdown: 'top', joinBar: 'wide' },
  [T.ZyLuckyCriticHor]: { cell: 'GoodItemZyLuckyItemHor', columns: 2 },

  [T.OtoLuckyCritic1]: { ...localLucky, countdown: 'bottom', joinBar: 'stacked' },
  [T.OtoLuckyCritic2]: { ...localLucky, countdown: 'bottom', joinBar: 'wide' },
  [T.OtoLuckyCritic3]: { ...localLucky, countdown: 'top', joinBar: 'stacked' },
  [T.OtoLuckyCritic4]: { ...localLucky, countdown: 'top', joinBar: 'wide' },
  [T.OtoLuckyCriticHor]: { cell: 'GoodItemOtoLuckyItemHor', columns: 2 },
} satisfies Record<(typeof T)[keyof typeof T], CellLayout>;

/** The layout keys that one cell serves. */
export const keysOf = (cell: CellLayout['cell']): string[] =>
  Object.entries(cellLayouts).flatMap(([key, layout]) => (layout?.cell === cell ? [key] : []));

/** Whether a vertical list shows two of these goods beside each other. */
export const isPaired = (type: string) => cellLayouts[type]?.columns !== 1;

/** The rows of a goods list: a record alone or, in layouts of half width, a pair. */
export function goodsRows<T extends object>(list: readonly T[], type: string, horizontal = false): (T | [T, T])[] {
  // A copy, so the result is a new array that does not share its identity with the caller's list.
  // A key without a layout has no columns and therefore counts as paired.
  if (horizontal || !isPaired(type)) return list.slice();
  return getDoubleList(list).map(pair => {
    const [first, second] = pair as [T, T?];
    // The last goods of an odd list comes back bare, not as a pair with a hole: five goods give
    // two pairs and one record. Code that draws a row of a paired layout must accept both shapes.
    return second ? [first, second] : first;
  });
}
