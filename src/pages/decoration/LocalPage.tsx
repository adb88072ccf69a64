/*
 * Builds a tab page whose shops, goods and home services scroll as one list under the decorated
 * blocks. `LocalPage` makes one `LocalPageStore` from the config, `openPage` starts its loads, and
 * `LocalLists` flattens what arrives into typed rows that `renderRow` draws. The place and the
 * shops come from the shared `otoLocationStore`, the goods and categories from the page's own
 * store. Two `LocalPageKind` objects hold the differences between the exported pages.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isPaired } from '~/component/goodsList/cellLayouts';
import { GoodItem } from '~/component/goodsList/GoodItem';
import { GoodList } from '~/component/goodsList/GoodList';
import { PageShareButton } from '~/component/goodsList/PageShareButton';
import { PagedFoot } from '~/component/lists/PagedList';
import { localLife } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { OtoServiceGoodsCell } from '~/pages/O2O/OtoServiceGoodsCell';
import { OtoShopCard } from '~/pages/O2O/OtoShopCard';
import { otoLocationStore } from '~/stores/otoLocationStore';
import { px2dp } from '~/theme/px2dp';
import { appEvents } from '~/utils/appEvents';
import { getCategoryList } from '~/utils/sortOptions';
import { CallButton } from './blocks/CallButton';
import { locate } from './blocks/locate';
import { QdzComponent } from './componentIds';
import { fetchPage } from './fetchPage';
import { HeadGradient } from './HeadGradient';
import { LocalPageStore } from './LocalPageStore';
import { firstRowOf, type LocalRow, type LocalView, localRows } from './localRows';
import { runOpeningDuties } from './openingDuties';
import { BodyBlocks, useWholePage } from './PageBlocks';
import { PageFrame } from './PageFrame';
import { type PageModel, type PlacedComponent, readPage } from './pageModel';
import type { TabTemplateProps } from './TemplatePage';
import { TemplateSortBar } from './TemplateSortBar';

/** Where the two pages over local-life lists differ. */
interface LocalPageKind {
  slidePages?: 'tabs';
  /**
   * Whether opening the page looks up the position, as long as `appStore.isLocalInit` isn't set.
   */
  asksPosition: (model: PageModel) => boolean;
  /** Blocks that get the location. */
  needsLocation: (component: PlacedComponent, model: PageModel) => boolean;
  /** Home services load with the page, or between its opening offers. */
  loadsCategoriesFirst: boolean;
  /**
   * Goes to the store as the business type of the goods; only `localLife` there allows the sort
   * bar.
   */
  businessOf: (model: PageModel) => number | undefined;
}

const localLifePage: LocalPageKind = {
  asksPosition: () => true,
  // Component ids are strings, so the enum value is converted before the strict comparison.
  needsLocation: ({ id }) => id === String(QdzComponent.HorizontalGoodList),
  loadsCategoriesFirst: true,
  businessOf: () => localLife,
};

const tabbedPage: LocalPageKind = {
  slidePages: 'tabs',
  asksPosition: model => model.hasLocationBar,
  needsLocation: (component, model) => component !== model.leadingBanner,
  loadsCategoriesFirst: false,
  // The goods block wins over the shop goods. With neither the result is undefined, and the page
  // has no sort bar.
  businessOf: ({ goods, shopGoods }) => (goods ?? shopGoods)?.businessType,
};

export const OtoTemplatePage = (props: TabTemplateProps) => <LocalPage {...props} kind={localLifePage} />;
export const TabbedTemplatePage = (props: TabTemplateProps) => <LocalPage {...props} kind={tabbedPage} />;

/** What the page does as it opens. Returns what ends it. */
function openPage(store: LocalPageStore, kind: LocalPageKind) {
  const { model } = store;
  if (!appStore.isLocalInit && kind.asksPosition(model)) void locate();
  // The goods depend on the place, so they're loaded again when it changes. The subscription is in
  // place before the first load starts, and a page without goods blocks needs none.
  const stopListening = store.hasGoods ? appEvents.on('otoLocalInfoChange', () => void store.loadGoods()) : undefined;
  void store.loadGoods();
  // Runs from one place only: directly below, or handed to `runOpeningDuties`, depending on the
  // kind. Passing it on in both cases would ask for a second page of categories.
  const loadCategories = () => {
    if (model.hasCategories) void store.categories.loadMore();
  };
  if (kind.loadsCategoriesFirst) loadCategories();
  void runOpeningDuties(kind.loadsCategoriesFirst ? undefined : loadCategories);
  return stopListening;
}

/** A tab page with shops, goods and home services around the user. */
function LocalPage({ config, markId, kind }: TabTemplateProps & { kind: LocalPageKind }) {
  // The initializer runs once per mount, so the store keeps its lists through later renders;
  // another `config` alone doesn't replace it.
  const [store] = useState(() => {
    const model = readPage(config);
    return new LocalPageStore(model, kind.businessOf(model));
  });
  // Both dependencies stay the same objects while the page is mounted, so it opens once, and the
  // cleanup ends the goods listener.
  useEffect(() => openPage(store, kind), [store, kind]);
  const { share, callButton } = store.model;
  return (
    <PageFrame
      model={store.model}
      markId={markId}
      background={<HeadGradient index={markId} />}
      slidePages={kind.slidePages}
      buttons={
        <>
          {share && <PageShareButton shareOption={{ ...share, id: markId, type: 'page' }} />}
          {callButton && <CallButton {...callButton} />}
        </>
      }
    >
      <LocalLists store={store} markId={markId} kind={kind} />
    </PageFrame>
  );
}

interface ContentProps {
  store: LocalPageStore;
  markId: number;
  kind: LocalPageKind;
}

/**
 * An observer of its own, so that a new district or position renders the blocks again without
 * `LocalLists` having to read those values.
 */
const LocatedBlocks = observer(function LocatedBlocks({ store: { model }, markId, kind, isWhole }: ContentProps & { isWhole: boolean }) {
  const { district, localData } = otoLocationStore;
  const { userLocalInfo } = appStore;
  const needsLocation = useCallback((component: PlacedComponent) => kind.needsLocation(component, model), [kind, model]);
  return (
    <BodyBlocks
      model={model}
      isWhole={isWhole}
      markId={markId}
      needsLocation={needsLocation}
      location={{ district, localData, userLocalInfo }}
    />
  );
});

const LocalLists = observer(function LocalLists({ store, markId, kind }: ContentProps) {
  const { model, businessType, hasSortBar, views, goods, look, categories, otoIndex, sortIndex } = store;
  const { mainShop, otoTabIndex } = otoLocationStore;
  const [refreshing, setRefreshing] = useState(false);
  const [isBarAbove, setIsBarAbove] = useState(false);
  const list = useRef<FlashListRef<LocalRow>>(null);
  const isWhole = useWholePage(model);

  // With new rows the list would report its end again: a failed page would be asked for without end.
  const { goodType } = look;
  const { list: shops } = mainShop;
  // The observable rows are also read as dependencies, on each render. Read only inside the
  // callback, they would drop out of the observer's tracking whenever the memo is reused. Until
  // the page is whole there are no rows, so no list stands below the first blocks.
  const rows = useMemo(
    () => (isWhole ? localRows(views, hasSortBar, { categories: categories.rows, shops, goods: goods.rows, goodType }) : []),
    [isWhole, views, hasSortBar, categories.rows, shops, goods.rows, goodType],
  );
  const header = useMemo(
    () => <LocatedBlocks store={store} markId={markId} kind={kind} isWhole={isWhole} />,
    [store, markId, kind, isWhole],
  );

  // The shop order goes back to the first one only after the page has been fetched; a failure
  // leaves it alone. The spinner ends either way.
  const refresh = useCallback(async () => {
    setRefreshing(true);
    try {
      await fetchPage();
      otoLocationStore.changeOtOTabIndex(0);
    } catch {
      // The page stays as it was.
    }
    setRefreshing(false);
  }, []);

  const followScroll = () => {
    const { current } = list;
    // The first item begins where the header ends. With a header 600 high the bar sticks from an
    // offset just above 600, and at 600 itself it is still in its own place.
    setIsBarAbove(current !== null && current.getAbsoluteLastScrollOffset() > current.getFirstItemOffset());
  };

  /** Whoever chooses another list or order sees its first rows, under the bar. */
  const showStart = (view: LocalView) => {
    const { current } = list;
    const first = firstRowOf(view, rows);
    // Nothing moves without a mounted list or a row of that view. The first view also stays put
    // while the bar isn't stuck, since its rows already begin right below the bar.
    if (!current || first < 0 || (view === views[0] && !isBarAbove)) return;
    // Row 0 is the sort bar. If it is 48 high, the offset of -48 leaves the chosen row just below
    // the stuck bar instead of behind it.
    void current.scrollToIndex({ index: first, viewOffset: -(current.getLayout(0)?.height ?? 0), animated: false });
  };

  const renderSortBar = () => (
    <TemplateSortBar
      shopGoodTabList={(model.shopGoods?.tabs ?? []).map(name => ({ name }))}
      goodList={(getCategoryList(look.sorts, goodType, localLife) ?? []).filter(option => option.name)}
      isMainShop={model.hasMainShops}
      isShowGoods={Boolean(model.goods)}
      isShopGoods={Boolean(model.shopGoods)}
      tab={otoIndex}
      goodsSort={sortIndex}
      shopOrder={otoTabIndex}
      tabChange={index => {
        // `otoIndex` and `rows` here are still those of the render that made this handler. Going
        // from tab 0 to tab 1, the next line therefore looks for the first 'shops' row, which is
        // where the goods will begin.
        store.changeTab(index);
        showStart(otoIndex === 0 ? 'shops' : 'goods'); // the new list takes the old one's place
      }}
      goodTabChange={(index, { sortK }) => {
        store.changeSort(index, sortK);
        showStart('goods');
      }}
      shopOrderChange={index => {
        otoLocationStore.changeOtOTabIndex(index);
        showStart('shops');
      }}
    />
  );

  const renderRow = ({ item: row }: { item: LocalRow }) => {
    switch (row.type) {
      case 'sort':
        return renderSortBar();
      case 'categories':
        return <OtoServiceGoodsCell dataList={row.categories} />;
      case 'shop':
        return <OtoShopCard data={row.shop} />;
      case 'goods': {
        const cells = row.goods.map((record, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: cells are reused for the goods in their place
          <GoodItem key={place} data={record} type={goodType} businessType={businessType} />
        ));
        // React Native skips a false style, so in an unpaired layout the cells stack in a plain
        // view.
        return <View style={isPaired(goodType) && styles.pair}>{cells}</View>;
      }
      case 'footer':
        return <ListFoot store={store} view={row.of} />;
    }
  };

  return (
    <GoodList<LocalRow>
      data={rows}
      renderItem={renderRow}
      keyExtractor={rowKey}
      getItemType={rowType}
      // Rows come in above the goods that the user is looking at.
      maintainVisibleContentPosition={keepPosition}
      // A bar that is still in its place would stand there twice.
      stickyHeaderIndices={hasSortBar && isBarAbove ? sortBarIndex : undefined}
      ListHeaderComponent={header}
      refreshing={refreshing}
      onRefresh={refresh}
      onScroll={followScroll}
      onEndReached={store.loadMore}
      onMomentumScrollEnd={store.loadMore}
      forwardRef={list}
      style={styles.list}
    />
  );
});

/**
 * Reads the progress in its own observer, so a change of loading state redraws the foot and not
 * the whole list.
 */
const ListFoot = observer(function ListFoot({ store, view }: { store: LocalPageStore; view: LocalView }) {
  return <PagedFoot store={store.progressOf(view)} end="没有更多商品" idle="点击加载更多" />;
});

const rowKey = (row: LocalRow) => row.key;
const rowType = (row: LocalRow) => row.type;
/**
 * This and the index below are constants outside the component, so the list gets the same objects
 * on each render and sees no changed props.
 */
const keepPosition = {};
/**
 * The sort bar is the first row when the page has one; the header isn't counted among the rows.
 */
const sortBarIndex = [0];

const styles = StyleSheet.create({
  ...px2dp({ pair: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 20 } }),
  list: { backgroundColor: 'transparent' },
});
