import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { GoodList } from '~/component/goodsList/GoodList';
import { localLife, noop } from '~/config/constants';
import { BodyBlocks, useWholePage } from './PageBlocks';
import type { PageModel } from './pageModel';

import { TemplateGoodsStore } from './TemplateGoodsStore';

const createStore = ({ goods }: PageModel, isCustom: boolean) =>
  new TemplateGoodsStore(goods?.blockId, isCustom && goods?.businessType === localLife ? 'hot_des' : '');

interface GoodsPageProps {
  model: PageModel;
  type: 'page' | 'custom';
  /** The page's own id, or the index of its tab. */
  id?: number | string;
  /** Reloads the whole page. */
  refresh?: () => Promise<void>;
}

/** A decorated page's content: its blocks and the goods below scroll as one list. */
export const GoodsPage = observer(function GoodsPage({ model, type, id, refresh }: GoodsPageProps) {
  const store = useMemo(() => createStore(model, type === 'custom'), [model, type]);
  useEffect(() => void store.initLoad(), [store]);
  const reload = useCallback(async () => {
    store.loadConf.loading = true;
    await refresh?.().catch(noop); // the page stays as it was
    store.loadConf.loading = false;
  }, [store, refresh]);
  const loadMore = useCallback(() => {
    // A list that is still empty reports its end too.
    if (store.loadConf.isLoaded) void store.loadGoodData();
  }, [store]);
  const isWhole = useWholePage(model);
  const header = useMemo(
    () => <BodyBlocks model={model} isWhole={isWhole} markId={type === 'page' ? Number(id) : undefined} pageType={type} />,
    [model, isWhole, type, id],
  );

  return (
    <GoodList
      data={isWhole ? store.data.goodsList : undefined}
      goodType={store.data.goodType}
      businessType={model.goods?.businessType}
      needError={false}
      needEmpty={false}
      needFooter={isWhole && store.isVertical}
      isPageEnd={store.isVertical && store.data.isPageEnd}
      loadConf={store.loadConf}
      ListHeaderComponent={header}
      onEndReached={loadMore}
      onRefresh={refresh && reload}
      showShareBtn={Boolean(model.share)}
      shareBtnOption={{ ...model.share, id, type }}
      style={styles.list}
    />
  );
});

const styles = StyleSheet.create({ list: { backgroundColor: 'transparent' } });
