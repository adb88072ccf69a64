import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { goodsKey } from '~/component/goodsList/GoodList';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { PagedList } from '~/component/lists/PagedList';
import { localLife, noop } from '~/config/constants';
import { BodyBlocks, useWholePage } from './PageBlocks';
import type { PageModel } from './pageModel';
import { TemplateGoodsStore } from './TemplateGoodsStore';

const createStore = ({ goods }: PageModel, isCustom: boolean) =>
  new TemplateGoodsStore(goods?.blockId, isCustom && goods?.businessType === localLife ? 'hot_des' : '');

/** In place of goods that the page has none of, or not yet. */
const noGoods = { rows: [] as GoodsItem[], state: 'ready', hasMore: false, refresh: async () => {}, loadMore: async () => {} } as const;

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
  const [isPulled, setIsPulled] = useState(false);
  useEffect(() => {
    if (store.isVertical) void store.reloadData();
  }, [store]);
  const reload = useCallback(async () => {
    setIsPulled(true);
    await refresh?.().catch(noop); // the page stays as it was
    setIsPulled(false);
  }, [refresh]);
  const isWhole = useWholePage(model);
  const header = useMemo(
    () => <BodyBlocks model={model} isWhole={isWhole} markId={type === 'page' ? Number(id) : undefined} pageType={type} />,
    [model, isWhole, type, id],
  );

  return (
    <PagedList
      keyExtractor={goodsKey}
      store={isWhole && store.isVertical ? store.pages : noGoods}
      goodType={store.pages.page?.goodType}
      businessType={model.goods?.businessType}
      empty={null}
      ListHeaderComponent={header}
      end="没有更多商品"
      refreshing={isPulled}
      onRefresh={refresh ? reload : null}
      showShareBtn={Boolean(model.share)}
      shareBtnOption={{ ...model.share, id, type }}
      style={styles.list}
    />
  );
});

const styles = StyleSheet.create({ list: { backgroundColor: 'transparent' } });
