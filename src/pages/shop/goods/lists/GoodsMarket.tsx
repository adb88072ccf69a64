/*
 * Shows regular goods on sale, with the shop's categories in a column beside them. The categories
 * load first, and the market is mounted only if there is at least one, since it needs a category
 * to start with. Choosing a category resets the single list store with that category's id, and the
 * rows, the bar below and the button in the header all work on this store. A change event for
 * shelf goods renews the list.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PagedList } from '~/component/lists/PagedList';
import { ShopEmptyView } from '~/component/views/EmptyView';
import { ShopHeader } from '~/component/views/HeaderBar';
import { Loaded } from '~/component/views/Loaded';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { Toast } from '~/feedback/Toast';
import { type ListedGoods, type ShopGoodsCategory, shopGoodsService } from '~/services/shopGoodsService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { GoodsBar } from './GoodsBar';
import { GoodsListStore } from './GoodsListStore';
import { GoodsRow, goodsKeyOf } from './GoodsRow';
import { type GoodsRowKind, shelfScreen } from './goodsTabs';
import { ManageButton } from './ManageButton';

/**
 * Draws the same frame around the loading, the empty and the filled page. The market calls it by
 * itself because its header button needs the store that lives there. styles is declared further
 * down, which works because this runs only when something renders.
 */
const page = (content: ReactNode, manage?: ReactNode) => (
  <SafeAreaView contentBg={colors.minebg}>
    <ShopHeader title="常规商品" containerStyle={styles.white} rightComponent={manage} />
    {content}
  </SafeAreaView>
);

const loadCategories = async () => (await shopGoodsService.goodsCategoryList({ no_limit: 1 })).list;

const noGoods = <ShopEmptyView hitText="暂无添加商品" />;

/** The regular goods on the shelf, by the shop's categories. */
export default function GoodsMarket() {
  return (
    <Loaded tellsFailure load={loadCategories} frame={page}>
      {categories => (categories[0] ? <Market categories={categories} first={categories[0]} /> : page(noGoods))}
    </Loaded>
  );
}

/**
 * Taking goods down needs no permission flag in the row, but the edit button does, and the flags
 * are borrowed from the shelf screen. These constants stand outside the component so that they
 * stay the same objects between renders.
 */
const row: GoodsRowKind = { buttons: ['down', 'edit'] };
const batch = ['down'] as const;
const foot = { text: '+ 上架商品', route: 'PutOnShelf' } as const;

const Market = observer(function Market({ categories, first }: { categories: readonly ShopGoodsCategory[]; first: ShopGoodsCategory }) {
  // The initializer runs once per mount, so the store outlives changes of category.
  const [store] = useState(() => new GoodsListStore({ source_type: 0, is_sales: 1, audit_status: 2 }));
  const [category, setCategory] = useState(first);
  // Runs on mount and after each choice of category. reset returns a promise, and void keeps React
  // from taking it for a cleanup function.
  useEffect(() => void store.reset({ category_id: category.id }), [store, category]);
  // on returns the function that unsubscribes, which becomes the cleanup. Pulling down a list on
  // the shelf screen sends this event too, with an empty payload; without isChanged nothing is
  // loaded here.
  useEffect(() => appEvents.on('RefreshOtoPutShelf', event => void (event?.isChanged && store.list.renew())), [store]);

  // The function depends on the store alone. Rows observe the store themselves, so managing and
  // ticking redraw them without a new function.
  const renderGoods = useCallback<ListRenderItem<ListedGoods>>(
    ({ item }) => <GoodsRow {...row} goods={item} store={store} rights={shelfScreen.rights} />,
    [store],
  );
  const manage = () => {
    // Managing can't be left through this branch, but an empty first page already ends it in the
    // store.
    if (store.list.rows.length === 0) Toast.show('当前分类无商品');
    else store.manage(!store.isManaging);
  };
  // While goods are managed the categories are hidden, so the category can't be changed by a tap
  // in the middle of ticking.
  return page(
    <>
      <Text style={styles.note}>到家-服务商品如需操作请前往PC端商家后台进行修改</Text>
      <View style={styles.columns}>
        {!store.isManaging && (
          <ScrollView style={styles.categories}>
            {categories.map(item => (
              <CategoryTab key={item.id} category={item} isSelected={item.id === category.id} onPress={setCategory} />
            ))}
          </ScrollView>
        )}
        <PagedList<ListedGoods>
          store={store.list}
          renderItem={renderGoods}
          keyExtractor={goodsKeyOf}
          onRefresh={store.refresh}
          empty={noGoods}
          end="没有更多商品"
          style={styles.list}
        />
      </View>
      <GoodsBar store={store} batch={batch} foot={foot} />
    </>,
    <ManageButton store={store} onPress={manage} />,
  );
});

/**
 * onPress receives the category itself, so the state setter can be passed as it is.
 */
interface CategoryTabProps {
  category: ShopGoodsCategory;
  isSelected: boolean;
  onPress: (category: ShopGoodsCategory) => void;
}

const CategoryTab = ({ category, isSelected, onPress }: CategoryTabProps) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel={category.title}
    aria-selected={isSelected}
    onPress={() => onPress(category)}
    containerStyle={[styles.category, isSelected && styles.white]}
  >
    {isSelected && <View style={styles.mark} />}
    <Text numberOfLines={1} style={[styles.title, isSelected && styles.bold]}>
      {category.title}
    </Text>
  </Touchable>
);

/**
 * The categories turn off growing and shrinking, which a ScrollView does by default; otherwise the
 * column wouldn't keep its width of 84 beside the list.
 */
const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  note: { paddingHorizontal: 12, paddingVertical: 8, fontSize: 12, lineHeight: 18, color: colors.theme, backgroundColor: '#FEEEEB' },
  columns: { flex: 1, flexDirection: 'row' },
  categories: { width: 84, flexGrow: 0, flexShrink: 0, backgroundColor: colors.divider },
  category: { height: 48, paddingHorizontal: 8, justifyContent: 'center' },
  mark: { position: 'absolute', left: 0, width: 3, height: 16, borderRadius: 2, backgroundColor: colors.theme },
  title: { fontSize: 13, textAlign: 'center' },
  bold: { fontWeight: 'bold' },
  list: { backgroundColor: colors.minebg },
});
