/*
 * Lists goods of the mall page by page, for a single shop or for a search, with one or two in a
 * row. The filters go to a PagedStore through `reset`, its loader fetches a page and reshapes the
 * goods for the shared cells, and PagedList draws what the store holds. A change of the filters,
 * of `updateList` or of the sort tab resets the store; switching the columns changes the drawing
 * alone.
 */
import { observer } from 'mobx-react-lite';
import { type ReactElement, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { mallSortKeys, SortTabs } from '~/component/category/SortTabs';
import { toAmount } from '~/component/goodsList/commission';
import { GoodItem } from '~/component/goodsList/GoodItem';
import { goodsKey } from '~/component/goodsList/GoodList';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { PlainImage } from '~/component/image/PlainImage';
import { PagedList } from '~/component/lists/PagedList';
import { GoodItemType } from '~/config/goodsLayouts';
import { Diment } from '~/host/metrics';
import { type MallGoodsListItem, makerGoodSearchApi } from '~/services/makerGoodSearchApi';
import { PagedStore } from '~/stores/PagedStore';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';

type Id = number | string;
type MallGoodsCell = MallGoodsListItem & GoodsItem;

/**
 * What stays the same from page to page of one listing; the loader adds page, size and user to it.
 */
interface Query {
  keyword: string;
  sort: number | string;
  category_id: Id;
  shop_id: Id;
}

const page_size = 20;

/** With the names under which the goods cells know its fields. */
const cellOf = (goods: MallGoodsListItem): MallGoodsCell => ({
  ...goods,
  item_id: goods.id,
  pict_url: goods.img,
  zk_final_price: goods.origin_price,
  coupon_after_price: goods.price,
  buyers_amount: toAmount(goods.sale_num) + toAmount(goods.base_sale_num),
  share_commission: goods.predict_price,
  upgrade_share_commission: goods.predict_price,
});

/**
 * A factory, so that each mounted list gets its own store and two lists don't mix their pages.
 */
const createStore = () =>
  new PagedStore(1, async (page: number, _, query: Query) => {
    // Any falsy id, such as an empty string, becomes undefined, so the request carries no blank
    // user.
    const app_user_id = userStore.userinfo.user.userId || undefined;
    const { list, page_count } = await makerGoodSearchApi.fetchGoods({ ...query, page, page_size, app_user_id });
    // Page 2 of 3 leads to 3, and page 3 of 3 to undefined, which stands for no further page. A
    // page count that isn't a number ends the list too, as the comparison with NaN is false.
    return { rows: list.map(cellOf), next: page < Number(page_count) ? page + 1 : undefined };
  });

/** Ordinary goods and those sold in groups, by how many stand in a row. */
const layouts = {
  1: { usual: GoodItemType.SearchH, group: GoodItemType.HorPinShareShop },
  2: { usual: GoodItemType.SearchV, group: GoodItemType.VerPinShareShop },
};

const gap = <View style={{ height: px2dp._px2dp(20) }} />;

export interface ShopGoodsListProps {
  /** Goods of this shop alone, below `topcom`. */
  shop_id?: Id;
  search?: { keyword?: string; sort?: number | string; category_id?: Id };
  /** A change asks the first page again. */
  updateList?: unknown;
  showTab?: boolean;
  topcom?: ReactElement;
  /** Of a shop front: two goods in a row, and none without a shop. */
  goodType?: boolean;
}

/** Goods of the self-run mall, page by page. */
export const ShopGoodsList = observer(function ShopGoodsList({
  shop_id = '',
  search: { keyword = '', sort = '', category_id = '' } = {},
  updateList,
  showTab = true,
  topcom,
  goodType = false,
}: ShopGoodsListProps) {
  // The function itself is passed, not its result, so React calls it once and the store stays for
  // the life of the list.
  const [store] = useState(createStore);
  // `goodType` sets the start alone; from then on the button in the tabs decides.
  const [columns, setColumns] = useState<1 | 2>(goodType ? 2 : 1);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `updateList` stands for a wish
  useEffect(() => {
    // A shop front whose shop isn't known yet asks nothing, and the arrival of `shop_id` runs the
    // effect again. The search is compared field by field, so a new object with the same values
    // doesn't reload.
    if (shop_id || !goodType) void store.reset({ keyword, sort, category_id, shop_id });
  }, [store, keyword, sort, category_id, shop_id, goodType, updateList]);

  const { usual, group } = layouts[columns];
  const renderItem = useCallback(
    ({ item }: { item: MallGoodsCell | [MallGoodsCell, MallGoodsCell] }) => {
      const cell = (goods: MallGoodsCell, place: number) => (
        <GoodItem key={place} data={goods} type={Number(goods.is_group_buy) === 1 ? group : usual} businessType={3} />
      );
      // In two columns an item may be a pair or a single goods. Wrapping and flattening makes a
      // list of both: [[a, b]] becomes [a, b], and [a] stays [a]. With one column the item is
      // drawn as a single goods.
      return columns === 2 ? <View style={styles.pair}>{[item].flat().map(cell)}</View> : cell(item as MallGoodsCell, 0);
    },
    [columns, usual, group],
  );
  // Keeps the header of a shop back until the store has a page or has failed, so it doesn't stand
  // alone over a list still to come.
  const isKnown = store.page !== undefined || store.state === 'failed';
  // Goes to the store directly and keeps the other filters. The `sort` prop isn't touched, so the
  // next run of the effect asks with that one again.
  const changeSort = (code: number) => void store.reset({ keyword, category_id, shop_id, sort: code });
  // The label and the icon of the button follow the present number of columns, and the label names
  // the layout a press leads to. Below a known shop the header is `topcom`, or a gap if there is
  // none; otherwise two columns get the gap and one column gets nothing.
  return (
    <>
      {showTab && (
        <SortTabs keys={mallSortKeys} changeSort={changeSort} lastingColor={colors.colorCBAA6B}>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={columns === 1 ? '每行两件' : '每行一件'}
            onPress={() => setColumns(columns === 1 ? 2 : 1)}
            containerStyle={styles.layout}
          >
            <PlainImage source={columns === 1 ? Images.layoutChange : Images.layoutChange1} style={styles.icon} />
          </Touchable>
        </SortTabs>
      )}
      <PagedList<MallGoodsCell, MallGoodsCell | [MallGoodsCell, MallGoodsCell]>
        store={store}
        goodType={usual}
        keyboardShouldPersistTaps="handled"
        renderItem={renderItem}
        keyExtractor={goodsKey}
        needFixedBtn={Diment.size.height / 2}
        empty="暂无商品"
        end="我也是有底线的~"
        ListHeaderComponent={isKnown && shop_id ? (topcom ?? gap) : columns === 2 ? gap : undefined}
      />
    </>
  );
});

/**
 * `layout` has no sizes to convert and stays outside px2dp; the spread adds the converted ones to
 * the same sheet.
 */
const styles = StyleSheet.create({
  layout: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ...px2dp({
    icon: { width: 36, height: 36 },
    pair: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 20 },
  }),
});
