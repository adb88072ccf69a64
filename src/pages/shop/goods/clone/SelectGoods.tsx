/*
 * Lets a merchant search or filter goods, pick one, choose its specification where needed, and
 * hand the result to the screen that asked. The store holds the list, the pick, the category
 * filter and the open specification chooser; the components here read it as observers and call its
 * methods. Confirming passes the pick to the route's callback and then closes the screen. Two
 * exported screens share all this and differ in the parameters they let through.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { PlainImage } from '~/component/image/PlainImage';
import { kitImages } from '~/component/kitImages';
import { PagedList } from '~/component/lists/PagedList';
import { OverlayView } from '~/component/spec/OverlayView';
import { ShopEmptyView } from '~/component/views/EmptyView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { failureTeller } from '~/feedback/failureTeller';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Toast } from '~/feedback/Toast';
import { type ShopGoodsCategory, shopGoodsService } from '~/services/shopGoodsService';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { GoodsCard } from '../../form/GoodsCard';
import { GoodsPickerPage } from '../../form/GoodsPickerPage';
import type { GoodsRouteParams, PickedGoods } from '../routes';
import { SelectGoodsStore } from './SelectGoodsStore';

/**
 * Passes on the callback alone, so isCloneAll stays undefined here even if the route carries it.
 */
export const LuckySelectGoods = ({ route }: ScreenProps<GoodsRouteParams, 'LuckySelectGoods'>) => (
  <SelectGoods isSelectGoods={route.params?.isSelectGoods} />
);
/**
 * Spreads all its parameters; spreading undefined adds nothing, so the route may also come without
 * any.
 */
export const HotSelectGoods = ({ route }: ScreenProps<GoodsRouteParams, 'HotSelectGoods'>) => <SelectGoods {...route.params} />;

/** Where a merchant picks the regular goods to copy. */
const SelectGoods = observer(function SelectGoods({ isSelectGoods, isCloneAll }: NonNullable<GoodsRouteParams['HotSelectGoods']>) {
  const screen = useScreen();
  // Created once per mounted screen. A later change of isCloneAll wouldn't reach the store.
  const [store] = useState(() => new SelectGoodsStore(isCloneAll));
  // Undefined until the categories have arrived, and still so if their request fails.
  const [categories, setCategories] = useState<ShopGoodsCategory[]>();
  useEffect(() => {
    // The first load uses the same call as closing the search, so both lead to the same unfiltered
    // start.
    store.search('');
    // Runs beside the goods search, not after it: if the categories fail, the failure is reported
    // and goods can still be picked.
    shopGoodsService.goodsCategoryList({ page: 1, page_size: 100 }).then(({ list }) => setCategories(list), failureTeller());
  }, [store]);

  // Keeps its identity as long as the store does, so a render of the page gives the list no new
  // row renderer.
  const renderGoods = useCallback<ListRenderItem<PickedGoods>>(({ item }) => <GoodsToPick goods={item} store={store} />, [store]);
  const confirm = () => {
    // Without a pick the screen stays open and the callback isn't called.
    if (!store.picked) return Toast.show('您还未选择商品');
    // The owner gets the pick before the screen closes. The callback is optional, and without it
    // confirming only closes.
    isSelectGoods?.(store.picked);
    screen.close();
  };
  return (
    <GoodsPickerPage
      categories={categories}
      chosen={store.category}
      onChoose={store.mark}
      onClose={() => store.search('')}
      onSearch={store.search}
    >
      <PagedList
        store={store.list}
        renderItem={renderGoods}
        keyExtractor={keyOf}
        empty={<ShopEmptyView hitText="暂无商品" />}
        end="没有更多商品"
        style={styles.list}
      />
      <BottomBar text="确认选择" onPress={confirm} />
      <SpecSheet store={store} />
    </GoodsPickerPage>
  );
});

const keyOf = ({ id }: PickedGoods) => String(id);

/**
 * Kept apart from the page so that opening or closing the chooser redraws the sheet and not the
 * whole page with its list.
 */
const SpecSheet = observer(function SpecSheet({ store }: { store: SelectGoodsStore }) {
  // The chooser carries both the goods and their loaded detail, and its presence alone opens the
  // sheet. The back action and the sheet's own close button share one method, which is passed on
  // detached from the store.
  const { chooser, closeChooser } = store;
  return (
    <ModalLayer visible={chooser !== undefined} align="bottom" onBack={closeChooser}>
      {chooser && (
        <OverlayView
          hideNumber
          specData={chooser.detail.spec_list}
          specID={chooser.goods.goods_sku_spec_id}
          mainImg={chooser.detail.image_list[0]}
          confirm={store.takeSpec}
          closeModal={closeChooser}
        />
      )}
    </ModalLayer>
  );
});

/**
 * Observes its goods and the store by itself, so a new pick redraws the rows it touches. The mark
 * at the left picks the goods; the specification button opens the chooser instead and is there
 * only when the store says these goods need one. While the store's asked id is this row's, a
 * spinner takes the arrow's place.
 */
const GoodsToPick = observer(function GoodsToPick({ goods, store }: { goods: PickedGoods; store: SelectGoodsStore }) {
  // An empty text falls back to the prompt as well, which ?? would let through. The result is both
  // the button's text and its spoken label.
  const spec = goods.goods_sku_spec || '请选择规格';
  return (
    <View style={styles.row}>
      <Touchable
        accessibilityRole="radio"
        accessibilityLabel={`选择${goods.title}`}
        aria-checked={goods.selected}
        onPress={() => store.pick(goods)}
        containerStyle={styles.mark}
      >
        <PlainImage source={goods.selected ? kitImages.select_on : kitImages.select_off} style={styles.tick} />
      </Touchable>
      <GoodsCard goods={goods} style={styles.card}>
        {store.needsSpec(goods) && (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={spec}
            onPress={() => store.openChooser(goods)}
            containerStyle={styles.spec}
          >
            <Text numberOfLines={1} style={styles.specText}>
              {spec}
            </Text>
            {store.asked === goods.id ? (
              <ActivityIndicator size={12} color={colors.content} />
            ) : (
              <PlainImage source={Images.icon_shopCar_down} style={styles.arrow} />
            )}
          </Touchable>
        )}
      </GoodsCard>
    </View>
  );
});

/**
 * The specification button is as wide as its text, up to the width of the card; beyond that the
 * text shrinks to one cut-off line and the arrow stays visible. The pick mark is 44 wide around a
 * tick of 20, which gives the finger more room.
 */
const styles = StyleSheet.create({
  list: { backgroundColor: colors.minebg },
  row: { marginTop: 10, marginRight: 10, flexDirection: 'row' },
  mark: { width: 44, alignItems: 'center', justifyContent: 'center' },
  tick: { width: 20, height: 20 },
  card: { flex: 1, minWidth: 0 },
  spec: {
    maxWidth: '100%',
    minHeight: 26,
    marginTop: 6,
    paddingHorizontal: 8,
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderRadius: 4,
    backgroundColor: colors.minebg,
  },
  specText: { flexShrink: 1, fontSize: 12, color: colors.textColor66 },
  arrow: { width: 12, height: 12 },
});
