/*
 * Lists the goods on which a coupon can be spent, under a bar with a choice of category and one of
 * order. The filter lives in the component, for the bar, and is passed to the store, which loads
 * by it. Each choice goes from a Chooser's sheet to choose, which updates both. SupportList does
 * the drawing, with GoodsRow for a single row.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CategoryGoodsRow } from '~/component/category/CategoryGoodsRow';
import { GoodsShopLine } from '~/component/category/GoodsShopLine';
import { storedPicture } from '~/component/category/storedPictures';
import { PlainImage } from '~/component/image/PlainImage';
import { type ActionSheetItem, type ActionSheetRef, KitActionSheetModal } from '~/component/modals/ActionSheet';
import { noop } from '~/config/constants';
import type { ScreenProps } from '~/core/routeTypes';
import { type CouponGoods as Goods, goodsCategory } from '~/services/makerCouponApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { earningText, openGoods } from './GoodsSample';
import { type SupportFilter, SupportList, supportStore } from './SupportList';

/**
 * Its id equals the category_id of unfiltered, so this option is the chosen one at the start.
 */
const allCategories: ActionSheetItem = { title: '全部分类', id: 0 };
/**
 * The ids go to the store as the sort value, so they must stay what the server expects.
 */
const sorts: ActionSheetItem[] = [
  { title: '综合推荐', id: 0 },
  { title: '销量排序', id: 11 },
  { title: '价格从高到低', id: 21 },
  { title: '价格从低到高', id: 20 },
];

/**
 * Starts both the store and the filter state, which keeps the bar in step with the first load.
 */
const unfiltered: SupportFilter = { category_id: 0, sort: 0 };

/** The goods that a coupon can be used for. */
export default function CouponGoods({ route }: ScreenProps<{ CouponGoods: { coupon_id: number } }, 'CouponGoods'>) {
  const coupon_id = route.params?.coupon_id;
  // Made once per mount, so the rows loaded so far survive each choice and render until reset is
  // called.
  const [goods] = useState(() => supportStore<Goods>(coupon_id, keyOf, unfiltered));
  const [categories, setCategories] = useState([allCategories]);
  const [filter, setFilter] = useState(unfiltered);

  useEffect(() => {
    // A failure is passed over in silence: the chooser is left with 全部分类 alone, and the goods load
    // without it.
    goodsCategory({ coupon_id }).then(
      list =>
        setCategories([allCategories, ...list.map(({ category_names, category_ids }) => ({ title: category_names, id: category_ids }))]),
      noop,
    );
  }, [coupon_id]);

  const choose = (change: Partial<SupportFilter>) => {
    // Keeps the other half of the filter: with category 7 chosen, a tap on sort 20 gives category
    // 7 and sort 20. The store gets next directly, because the filter variable holds the old value
    // until the next render.
    const next = { ...filter, ...change };
    setFilter(next);
    void goods.reset(next);
  };
  return (
    <SupportList
      title="指定商品"
      empty="当前优惠券暂无可用商品～"
      store={goods}
      keyOf={keyOf}
      renderItem={renderGoods}
      filters={
        <View style={styles.bar}>
          <Chooser options={categories} chosen={filter.category_id} onChoose={category_id => choose({ category_id })} />
          <Chooser options={sorts} chosen={filter.sort} onChoose={sort => choose({ sort: Number(sort) })} />
        </View>
      }
    />
  );
}

interface ChooserProps {
  /** The first one stands for all that aren't known. */
  options: ActionSheetItem[];
  /**
   * An id that no option has shows the first option's title instead of a blank.
   */
  chosen: ActionSheetItem['id'];
  onChoose: (id: ActionSheetItem['id']) => void;
}

function Chooser({ options, chosen, onChoose }: ChooserProps) {
  // Null until the sheet is mounted, hence the optional calls.
  const sheet = useRef<ActionSheetRef>(null);
  // Closes the sheet before reporting, so the reload that follows doesn't run behind an open
  // sheet.
  const choose = (id: ActionSheetItem['id']) => {
    sheet.current?.cancelModal();
    onChoose(id);
  };
  return (
    <>
      <Touchable accessibilityRole="button" onPress={() => sheet.current?.showModal()} containerStyle={styles.chooser}>
        <Text numberOfLines={1} style={styles.choice}>
          {(options.find(({ id }) => id === chosen) ?? options[0])?.title}
        </Text>
        <PlainImage source={storedPicture('category_btn_more')} style={styles.arrow} />
      </Touchable>
      <KitActionSheetModal ref={sheet} items={options} actionsheetItemClick={choose} />
    </>
  );
}

const keyOf = ({ id }: Goods) => String(id);
/**
 * Stands outside the component so that the list gets the same function on every render.
 */
const renderGoods = ({ item }: { item: Goods }) => <GoodsRow goods={item} />;
/**
 * Cuts to a whole number and turns what can't be read into 0, so sales add up as numbers: '100'
 * and '23' give 123, not 10023, and a missing part counts as nothing.
 */
const whole = (value: unknown) => Number.parseInt(String(value), 10) || 0;

/**
 * The earnings strip is left out unless predict_price is above zero.
 */
const GoodsRow = observer(function GoodsRow({ goods }: { goods: Goods }) {
  return (
    <CategoryGoodsRow
      picture={goods.img}
      strip={Number(goods.predict_price) > 0 ? earningText(goods.predict_price, 8) : undefined}
      title={goods.title}
      price={goods.price}
      levelDiscount={goods.level_discount}
      oldPrice={goods.origin_price}
      oldPriceMark="原价：¥"
      salesText={`${whole(goods.base_sale_num) + whole(goods.sale_num)}人已买`}
      onPress={() => openGoods(goods.id)}
    >
      <GoodsShopLine name={goods.shop_name} />
    </CategoryGoodsRow>
  );
});

/**
 * Both choosers have flex 1 and so share the bar equally; a long choice shrinks to leave room for
 * the arrow.
 */
const styles = StyleSheet.create({
  bar: { height: 42, flexDirection: 'row', backgroundColor: colors.elbg },
  chooser: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 10 },
  choice: { flexShrink: 1, fontSize: 13 },
  ...px2dp({ arrow: { width: 24, height: 24, marginLeft: 8 } }),
});
