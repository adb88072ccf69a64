import type { FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isPaired } from '~/component/goodsList/cellLayouts';
import { GoodItem } from '~/component/goodsList/GoodItem';
import { GoodList } from '~/component/goodsList/GoodList';
import { PageShareButton } from '~/component/goodsList/PageShareButton';
import { SeparatorLine } from '~/component/rows/SeparatorLine';
import { localLife } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { OtoServiceGoodsCell } from '~/pages/O2O/OtoServiceGoodsCell';
import { OtoShopCard } from '~/pages/O2O/OtoShopCard';
import { otoLocationStore } from '~/stores/otoLocationStore';
import { startRequestLocation } from '~/stores/position';
import { px2dp } from '~/theme/px2dp';
import { appEvents } from '~/utils/appEvents';
import { getCategoryList } from '~/utils/sortOptions';
import { CallButton } from './blocks/CallButton';
import { QdzComponent } from './componentIds';
import { fetchPage } from './fetchPage';
import { HeadGradient } from './HeadGradient';
import { LocalPageStore } from './LocalPageStore';
import { firstRowOf, type LocalRow, type LocalView, localRowKey, localRows } from './localRows';
import { runOpeningDuties } from './openingDuties';
import { BodyBlocks } from './PageBlocks';
import { PageFrame } from './PageFrame';
import { type PageModel, type PlacedComponent, readPage } from './pageModel';
import type { TabTemplateProps } from './TemplatePage';
import { TemplateSortBar } from './TemplateSortBar';

/** Where the two pages over local-life lists differ. */
interface LocalPageKind {
  slidePages?: 'tabs';
  asksPosition: (model: PageModel) => boolean;
  /** Blocks that get the location. */
  needsLocation: (component: PlacedComponent, model: PageModel) => boolean;
  /** Home services load with the page, or between its opening offers. */
  loadsCategoriesFirst: boolean;
  businessOf: (model: PageModel) => number | undefined;
}

const localLifePage: LocalPageKind = {
  asksPosition: () => true,
  needsLocation: ({ id }) => id === String(QdzComponent.HorizontalGoodList),
  loadsCategoriesFirst: true,
  businessOf: () => localLife,
};

const tabbedPage: LocalPageKind = {
  slidePages: 'tabs',
  asksPosition: model => model.hasLocationBar,
  needsLocation: (component, model) => component !== model.leadingBanner,
  loadsCategoriesFirst: false,
  businessOf: ({ goods, shopGoods }) => (goods ?? shopGoods)?.businessType,
};

export const OtoTemplatePage = (props: TabTemplateProps) => <LocalPage {...props} kind={localLifePage} />;
export const TabbedTemplatePage = (props: TabTemplateProps) => <LocalPage {...props} kind={tabbedPage} />;

/** Phones with positioning switched off report neither a position nor that there is none. */
const longestSearch = 10_000;

function locate(store: LocalPageStore) {
  otoLocationStore.otoLoading = true;
  const goOn = () => {
    clearTimeout(timer);
    otoLocationStore.otoLoading = false;
    // Without a position no district has loaded its shops.
    if (otoLocationStore.mainShop.list.length === 0) store.loadMore();
  };
  const timer = setTimeout(goOn, longestSearch);
  startRequestLocation(goOn);
}

/** What the page does as it opens. Returns what ends it. */
function openPage(store: LocalPageStore, kind: LocalPageKind) {
  const { model } = store;
  if (!appStore.isLocalInit && kind.asksPosition(model)) locate(store);
  const stopListening = store.hasGoods ? appEvents.on('otoLocalInfoChange', () => void store.reloadGoods()) : undefined;
  void store.loadGoods();
  const loadCategories = () => {
    if (model.hasCategories) void store.loadCategory();
  };
  if (kind.loadsCategoriesFirst) loadCategories();
  void runOpeningDuties(kind.loadsCategoriesFirst ? undefined : loadCategories);
  return stopListening;
}

/** A tab page with shops, goods and home services around the user. */
function LocalPage({ config, markId, kind }: TabTemplateProps & { kind: LocalPageKind }) {
  const [store] = useState(() => {
    const model = readPage(config);
    return new LocalPageStore(model, kind.businessOf(model));
  });
  useEffect(() => openPage(store, kind), [store, kind]);
  const { share, callButton } = store.model;
  return (
    <PageFrame
      model={store.model}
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

const LocatedBlocks = observer(function LocatedBlocks({ store: { model }, markId, kind }: ContentProps) {
  const { district, localData } = otoLocationStore;
  const { userLocalInfo } = appStore;
  const needsLocation = useCallback((component: PlacedComponent) => kind.needsLocation(component, model), [kind, model]);
  return <BodyBlocks model={model} markId={markId} needsLocation={needsLocation} location={{ district, localData, userLocalInfo }} />;
});

const LocalLists = observer(function LocalLists({ store, markId, kind }: ContentProps) {
  const { model, businessType, hasSortBar, views, mainGood, category, otoIndex, sortIndex } = store;
  const { mainShop, otoTabIndex } = otoLocationStore;
  const [refreshing, setRefreshing] = useState(false);
  const list = useRef<FlashListRef<LocalRow>>(null);

  // With new rows the list would report its end again: a failed page would be asked for without end.
  const { list: shops, isPageEnd: isShopEnd } = mainShop;
  const rows = useMemo(
    () => localRows(views, hasSortBar, { categories: category, shops: { list: shops, isPageEnd: isShopEnd }, goods: mainGood }),
    [views, hasSortBar, category, shops, isShopEnd, mainGood],
  );
  const header = useMemo(() => <LocatedBlocks store={store} markId={markId} kind={kind} />, [store, markId, kind]);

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

  /** Whoever chooses another list or order sees its first rows, under the bar. */
  const showStart = (view: LocalView) => {
    const { current } = list;
    const first = firstRowOf(view, rows);
    if (!current || first < 0) return;
    const barHeight = current.getLayout(0)?.height ?? 0;
    const start = current.getFirstItemOffset() + (current.getLayout(first)?.y ?? 0) - barHeight;
    if (view !== views[0] || current.getAbsoluteLastScrollOffset() > start) current.scrollToOffset({ offset: start, animated: false });
  };

  const renderSortBar = () => (
    <TemplateSortBar
      shopGoodTabList={(model.shopGoods?.tabs ?? []).map(name => ({ name }))}
      goodList={(getCategoryList(mainGood.tabList, mainGood.goodType, localLife) ?? []).filter(option => option.name)}
      isMainShop={model.hasMainShops}
      isShowGoods={Boolean(model.goods)}
      isShopGoods={Boolean(model.shopGoods)}
      tab={otoIndex}
      goodsSort={sortIndex}
      shopOrder={otoTabIndex}
      tabChange={index => {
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
        const cells = row.goods.map((goods, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: cells are reused for the goods in their place
          <GoodItem key={place} data={goods} type={mainGood.goodType} businessType={businessType} />
        ));
        return <View style={isPaired(mainGood.goodType) && styles.pair}>{cells}</View>;
      }
      case 'footer':
        return <SeparatorLine text={row.isPageEnd ? '没有更多商品' : '正在加载中'} needIndicator={!row.isPageEnd} />;
    }
  };

  return (
    <GoodList<LocalRow>
      data={rows}
      renderItem={renderRow}
      keyExtractor={localRowKey}
      getItemType={row => row.type}
      stickyHeaderIndices={hasSortBar ? sortBarIndex : undefined}
      ListHeaderComponent={header}
      needFooter={false}
      needEmpty={false}
      needError={false}
      refreshing={refreshing}
      onRefresh={refresh}
      onEndReached={store.loadMore}
      onMomentumScrollEnd={store.loadMore}
      forwardRef={list}
      style={styles.list}
    />
  );
});

const sortBarIndex = [0];

const styles = StyleSheet.create({
  ...px2dp({ pair: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 20 } }),
  list: { backgroundColor: 'transparent' },
});
