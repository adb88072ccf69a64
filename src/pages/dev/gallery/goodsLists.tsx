/*
 * Lets the user pick a goods list from a bar of chips and loads it page by page. The chosen id
 * selects a Block, which owns a PagedStore and hands it to PagedList; the server's reply decides
 * the layout and business of vertical lists. The strip choice shows several horizontal Blocks
 * instead, each with a fixed layout.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { goodsKey } from '~/component/goodsList/GoodList';
import type { GoodsItem } from '~/component/goodsList/goodsItem';
import { PagedList } from '~/component/lists/PagedList';
import { SubCategoryType } from '~/config/constants';
import { GoodItemType, ListStyleMap } from '~/config/goodsLayouts';
import { getSubCategoryList } from '~/services/goodsApi';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface Reply {
  business_id: number;
  list_style: number;
  source_data: { item_list: GoodsItem[] };
}

/**
 * Also the test for the last page, so the request and the comparison must use the same value.
 */
const pageSize = 10;
const longList = 500;
/**
 * Not requested from the server; it only switches the page to the horizontal lists.
 */
const strips = 0;
/**
 * Skips index 0 and adds 400 to the others, so style 1 is block 401. The chip label subtracts 400
 * again.
 */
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

/**
 * A page with fewer than ten rows ends the list by leaving next undefined, while a full page asks
 * for the following number. With exactly twenty rows a third, empty page is therefore requested.
 * The other reply fields are kept, because Block reads the style and business from them.
 */
const createStore = (id: number) =>
  new PagedStore<GoodsItem, number, void, Pick<Reply, 'list_style' | 'business_id'>>(1, async page_no => {
    const page = await getSubCategoryList<Reply>({ type: SubCategoryType.GoodModule, id, page_no, page_size: pageSize });
    const rows = page.source_data.item_list;
    return { ...page, rows, next: rows.length < pageSize ? undefined : page_no + 1 };
  });

const Block = observer(function Block({ id, horizontal }: { id: number; horizontal?: string }) {
  // The initializer runs once per mounted Block, so rendering keeps the loaded pages. A changed id
  // alone would not create a new store; the parent's key remounts the Block for that.
  const [store] = useState(() => createStore(id));
  // Requests the first page after mounting. Until it arrives, list_style falls back to 0 and the
  // first entry of ListStyleMap is used, unless a horizontal layout was given.
  useEffect(() => void store.refresh(), [store]);
  return (
    <PagedList
      keyExtractor={goodsKey}
      store={store}
      goodType={horizontal ?? ListStyleMap[store.page?.list_style ?? 0]}
      horizontal={Boolean(horizontal)}
      businessType={store.page?.business_id}
      needFixedBtn={!horizontal}
    />
  );
});

const styles = StyleSheet.create({
  bar: { flexGrow: 0, backgroundColor: colors.elbg },
  chip: { height: 44, paddingHorizontal: 12, justifyContent: 'center' },
  chosen: { fontWeight: 'bold', color: colors.theme },
});
