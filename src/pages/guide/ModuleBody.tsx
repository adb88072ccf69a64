/*
 * Draws a goods block: categories on top, then a sort bar, then a paged list of goods with share
 * buttons. One `ModuleListModel` per mounted body holds the configuration, the chosen category and
 * sort, and the pages; the view reads them as an observer and sends taps back through `changeCat`
 * and `changeSort`. The first load starts in an effect on mount, and the first page that arrives
 * triggers the report through `onGetType`. Blocks with two-level categories hand the whole area to
 * `CategoryBrowser` instead.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { lazy, Suspense, useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type GoodListHandle, goodsKey } from '~/component/goodsList/GoodList';
import { PagedList } from '~/component/lists/PagedList';
import { noop, SubCategoryType } from '~/config/constants';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { getCategoryList } from '~/utils/sortOptions';
import { CategoryGrid, type CategoryGridHandle } from './CategoryGrid';
import { ListShareButtons } from './ListShareButtons';
import type { ListKind, SortChange } from './LoadListBaseModel';
import { ModuleListModel } from './ModuleListModel';
import { SortBar } from './SortBar';

export interface ModuleBodyProps {
  type?: ListKind;
  modId?: number | string;
  businessType?: number;
  /** Further fields of the goods requests. */
  newReset?: object;
  /** Learns where the goods come from: 1 for JD. */
  onGetType?: (sourceType: number) => void;
}

// The first tab page draws this component too, and needs no browser.
const CategoryBrowser = lazy(() => import('./category/CategoryBrowser').then(module => ({ default: module.CategoryBrowser })));

/**
 * One shared object, so the default of `newReset` keeps its identity between renders.
 */
const noFields = {};

/** Categories, sort bar and goods of a goods block, or of a top category on a slide tab. */
export const ModuleBody = observer(function ModuleBody({
  type = SubCategoryType.GoodModule,
  modId = '1',
  businessType = 1,
  newReset = noFields,
  onGetType = noop,
}: ModuleBodyProps) {
  // The context is read directly because `useRoute` throws outside a screen. Without a route, or
  // without params, `field` becomes an empty string and no sort is preset.
  const { field = '' } = (useContext(NavigationRouteContext)?.params ?? {}) as { field?: string };
  const screen = useScreen();
  // Built once per mount, so a later change of `type`, `modId` or `field` does not reach the
  // store. Give the component another `key` to show a different block.
  const [store] = useState(() => new ModuleListModel({ type, modId, sort: field }));
  const list = useRef<GoodListHandle>(null);
  const grid = useRef<CategoryGridHandle>(null);
  const area = useRef<View>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when first shown
  useEffect(() => void store.reloadData(newReset), []);

  const { config, pages, isMissing } = store;
  const { goodType, source_type } = pages.page ?? {};
  const isLoaded = Boolean(pages.page);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, with the first goods
  useEffect(() => {
    // The effect also runs on mount, when no page is there yet; the check keeps that run from
    // reporting 0 too early.
    if (isLoaded) onGetType(source_type === 'jd' ? 1 : 0);
  }, [isLoaded]);
  useEffect(() => {
    // The model sets `isMissing` for goods modules alone, so a slide tab that fails to load does
    // not close the screen it sits on.
    if (!isMissing) return;
    Toast.show('暂无信息', { duration: 800 });
    screen.close();
  }, [isMissing, screen]);
  // The options depend on `goodType`, which is unknown until the first page is in. An empty type
  // and an empty list stand in until then.
  const sortList = getCategoryList(config.sortList, goodType ?? '', businessType) ?? [];

  const changeSort = async (change: SortChange) => {
    // The scroll waits for the new goods, so the offset is applied to the list that results from
    // the change.
    await store.changeSort(change, newReset);
    // Leaves the sort bar at the top.
    const offset = config.isShowCategory ? (grid.current?.getBoxHeight() ?? 0) + px2dp._px2dp(28) : 1;
    // The 28 in the offset repeats the bottom margin of `styles.grid`; change both together.
    // Without categories the bar is already at the top, and an offset of 1 is enough.
    list.current?.scrollTo({ offset, animated: true });
  };

  // This return must stay below the hooks, since React needs the same hooks in each render. A
  // failed load sets `isShowCategory` to false, so such a block falls through to the ordinary list
  // below.
  if (Number(config.category_type) === 2 && config.isShowCategory) {
    return (
      <Suspense fallback={<LoadingView.Default />}>
        <CategoryBrowser data={config.category} sortList={config.sortList} list_style={config.list_style} mid={modId} />
      </Suspense>
    );
  }
  return (
    <View style={styles.fill}>
      <View ref={area} collapsable={false} style={styles.fill}>
        <PagedList
          keyExtractor={goodsKey}
          ref={list}
          store={pages}
          goodType={goodType || undefined}
          businessType={businessType}
          onRefresh={type === SubCategoryType.GoodModule ? null : pages.refresh}
          empty="暂无商品"
          end="没有更多商品"
          ListHeaderComponent={
            <>
              {config.isShowCategory && (
                <CategoryGrid
                  ref={grid}
                  data={config.category}
                  style={styles.grid}
                  onSelect={({ id = '', name = '' }) => void store.changeCat(id, name, newReset)}
                />
              )}
              {config.sortList.length > 0 && (
                <SortBar
                  key={store.catId}
                  sortList={sortList}
                  sortKey={store.sortWord || field}
                  sortKeySuffix={store.sortWordSuffix || undefined}
                  field={field}
                  businessType={businessType}
                  onSortChange={changeSort}
                />
              )}
              <View style={styles.divider} />
            </>
          }
        />
      </View>
      <ListShareButtons store={store} list={area} />
    </View>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  ...px2dp({ grid: { marginBottom: 28 } }),
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: colors.divider },
});
