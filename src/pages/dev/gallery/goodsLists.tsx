import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { GoodList } from '~/component/goodsList/GoodList';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { SubCategoryType } from '~/config/constants';
import { GoodItemType, ListStyleMap } from '~/config/goodsLayouts';
import { LoadConfStore } from '~/core/LoadConfStore';
import { getSubCategoryList } from '~/services/goodsApi';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface Reply {
  business_id: number;
  list_style: number;
  source_data: { item_list: GoodsItem[] };
}

const pageSize = 10;
const longList = 500;
const strips = 0;
const blocks = [...ListStyleMap.keys()].slice(1).map(style => 400 + style);
const names: Record<number, string> = { [longList]: '两千件', [strips]: '横向' };

/** One goods list for each `list_style` of the server, and a very long one. */
export default function GoodsLists() {
  const [id, setId] = useState(blocks[0] as number);
  return (
    <>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.bar}>
        {[...blocks, longList, strips].map(block => (
          <Touchable key={block} accessibilityRole="button" onPress={() => setId(block)} containerStyle={styles.chip}>
            <Text style={block === id && styles.chosen}>{names[block] ?? `样式 ${block - 400}`}</Text>
          </Touchable>
        ))}
      </ScrollView>
      {id !== strips && <Block key={id} id={id} />}
      {id === strips && (
        <ScrollView>
          {horizontalBlocks.map(([block, goodType]) => (
            <Block key={goodType} id={block} horizontal={goodType} />
          ))}
        </ScrollView>
      )}
    </>
  );
}

/** The layouts that only strips use. */
const horizontalBlocks = [
  [101, GoodItemType.DefaultV],
  [430, GoodItemType.ZyDefaultV],
  [303, GoodItemType.ZyLuckyCriticHor],
  [203, GoodItemType.OtoLuckyCriticHor],
] as const;

const Block = observer(function Block({ id, horizontal }: { id: number; horizontal?: string }) {
  const [state] = useState(() => new LoadConfStore());
  const [pages, setPages] = useState<Reply[]>([]);
  const last = pages.at(-1);
  const isPageEnd = last !== undefined && last.source_data.item_list.length < pageSize;

  const load = useCallback(
    async (page_no: number) => {
      try {
        const page = await getSubCategoryList<Reply>({ type: SubCategoryType.GoodModule, id, page_no, page_size: pageSize });
        setPages(loaded => [...loaded.slice(0, page_no - 1), page]);
        state.doneList();
      } catch {
        state.doneError();
      }
    },
    [id, state],
  );
  useEffect(() => void load(1), [load]);

  return (
    <GoodList
      data={pages.flatMap(page => page.source_data.item_list)}
      goodType={horizontal ?? ListStyleMap[last?.list_style ?? 0]}
      horizontal={Boolean(horizontal)}
      businessType={last?.business_id}
      loadConf={state.loadConf}
      isPageEnd={isPageEnd}
      onEndReached={() => !isPageEnd && last && load(pages.length + 1)}
      onRefresh={horizontal ? undefined : () => load(1)}
      doRefresh={() => load(1)}
      needLoadingView
      needFooter={!horizontal}
      needFixedBtn={!horizontal}
    />
  );
});

const styles = StyleSheet.create({
  bar: { flexGrow: 0, backgroundColor: colors.elbg },
  chip: { height: 44, paddingHorizontal: 12, justifyContent: 'center' },
  chosen: { fontWeight: 'bold', color: colors.theme },
});
