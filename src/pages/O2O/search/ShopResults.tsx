/*
 * Shows local shops found by a word or in a category, with panels to narrow and sort them. The two
 * exported screens only turn their route params into one ShopSearch; ShopResults does the rest for
 * both. It makes a ShopResultsStore from that search, starts the first request after mounting and
 * sends every later choice of word, category, area, distance or order to the store. The list draws
 * the store's shops, while the page itself keeps just which panel is open.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterButton } from '~/component/buttons/FilterButton';
import { PagedList } from '~/component/lists/PagedList';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { SlideDownPanel } from '~/component/views/SlideDownPanel';
import type { ScreenProps } from '~/core/routeTypes';
import { getCategoryList, type OtoShopListItem } from '~/services/otoSearchApi';
import { noPosition, otoLocationStore } from '~/stores/otoLocationStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { OtoShopCard } from '../OtoShopCard';
import { OtoAreaFilter, OtoCategoryFilter, OtoSortDropdown } from './filters';
import { OtoSearchBar } from './OtoSearchBar';
import { ShopResultsStore, type ShopSearch } from './ShopResultsStore';

type Id = number | string;

interface Place {
  lat?: Id;
  lon?: Id;
  cityId?: Id | null;
}

const anywhere = '全部区域';

type ByWordParams = { SearchResult: (Place & { keywords?: string }) | undefined };

/** Local shops found by a word. */
export function SearchResult({ route }: ScreenProps<ByWordParams, 'SearchResult'>) {
  const { keywords, ...place } = route.params ?? {};
  const { id, name } = otoLocationStore.district;
  // The chosen district seeds the search. Its name may be the noPosition marker, which is replaced
  // by the label for all areas and so never shows on the button.
  return <ShopResults search={{ ...place, keyword: keywords, areaId: id, areaLabel: name === noPosition ? anywhere : name }} />;
}

type ByCategoryParams = {
  SearchClassResultPage: (Place & { category_id?: Id; districtName?: string; districtId?: Id | null; keyword?: string }) | undefined;
};

/** Local shops of a category. */
export function SearchClassResultPage({ route }: ScreenProps<ByCategoryParams, 'SearchClassResultPage'>) {
  // The district's two fields are renamed for the store; what remains, such as category_id and
  // keyword, passes through unchanged. An empty district name counts as a missing one, hence ||
  // and not ??.
  const { districtName, districtId, ...search } = route.params ?? {};
  return <ShopResults search={{ ...search, areaId: districtId, areaLabel: districtName || anywhere }} />;
}

type Panel = 'category' | 'area' | 'order';

const ShopResults = observer(function ShopResults({ search }: { search: ShopSearch }) {
  // Made once from the first search. Later props don't reach the store, so a changed search needs
  // a new mount.
  const [store] = useState(() => new ShopResultsStore(search));
  const [open, setOpen] = useState<Panel>();
  const hasCategories = useHasCategories(search.category_id);
  useEffect(() => void store.find(), [store]);

  const close = () => setOpen(undefined);
  // Wraps a store method so that the open panel closes before the choice is made. The methods are
  // passed detached and must work without the store as receiver. The comma in <T,> keeps the
  // parser from reading the type parameter as a JSX tag.
  const thenClose =
    <T,>(choose: (choice: T) => void) =>
    (choice: T) => {
      close();
      choose(choice);
    };
  // Pressing the button of the open panel closes it; pressing another one switches straight to
  // that panel.
  const button = (panel: Panel, label: string) => (
    <FilterButton label={label} isOpen={open === panel} onPress={() => setOpen(open === panel ? undefined : panel)} />
  );
  // Functions and not elements, so just the open panel is built. They are called during the
  // render, which lets the observer follow the store fields that they read.
  const panels: Record<Panel, () => ReactNode> = {
    category: () => <OtoCategoryFilter parent_id={search.category_id} id={store.category} onItemSelect={thenClose(store.chooseCategory)} />,
    area: () => (
      <OtoAreaFilter
        leftType={store.areaTab}
        selectAreaId={store.areaId}
        selectDistancesId={store.distance}
        cityId={store.cityId}
        onArea={thenClose(store.chooseArea)}
        onDistance={thenClose(store.chooseDistance)}
      />
    ),
    order: () => <OtoSortDropdown slectItem={store.order} onItemSelect={thenClose(store.chooseOrder)} />,
  };
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <OtoSearchBar
        keyword={store.keyword}
        onSearchPress={thenClose(store.searchFor)}
        onKeywordChange={store.clearKeyword}
        callback={close}
      />
      {hasCategories !== undefined && (
        <View style={styles.bar}>
          {hasCategories && button('category', short(store.categoryLabel))}
          {button('area', short(store.areaLabel))}
          {button('order', store.orderLabel)}
        </View>
      )}
      <View style={styles.fill}>
        <PagedList
          store={store.shops}
          renderItem={renderShop}
          keyExtractor={shopKey}
          onEndReachedThreshold={0.3}
          empty="暂无商家"
          end="已经到底了"
          more={null}
          style={styles.list}
        />
        {open && (
          <SlideDownPanel key={open} onBack={close} onBackdrop={close}>
            {panels[open]()}
          </SlideDownPanel>
        )}
      </View>
    </SafeAreaView>
  );
});

/** Undefined until it is known. */
function useHasCategories(category_id?: Id) {
  // Without a category the answer is false at once. With one it stays undefined until the request
  // ends, and the filter bar waits for it, so the category button doesn't push in later beside the
  // others. A failed request counts as no categories and still lets the bar appear.
  const [has, setHas] = useState(category_id === undefined ? false : undefined);
  useEffect(() => {
    if (category_id === undefined) return;
    getCategoryList({ parent_id: category_id }).then(
      categories => setHas(categories.length > 0),
      () => setHas(false),
    );
  }, [category_id]);
  return has;
}

/**
 * Five characters pass unchanged; six or more keep the first four, so "abcdef" becomes "abcd...".
 */
const short = (label: string) => (label.length > 5 ? `${label.slice(0, 4)}...` : label);

const renderShop = ({ item }: { item: OtoShopListItem }) => <OtoShopCard key={item.id} data={item} />;
const shopKey = ({ id }: OtoShopListItem) => String(id);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { backgroundColor: colors.bodybg },
  ...px2dp({
    bar: { height: 80, flexDirection: 'row', borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.divider },
  }),
});
