/*
 * Shows three rankings of goods in tabs, each a banner over a paged list. The screen holds the
 * page index, and a fixed table turns it into the title, the sale type and the banner of that
 * page. A page creates its own store when it mounts and refreshes it once, so the lists load and
 * keep their rows independently.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { goodsKey } from '~/component/goodsList/GoodList';
import { PlainImage } from '~/component/image/PlainImage';
import { PagedList } from '~/component/lists/PagedList';
import { KitUnderlineTabBar } from '~/component/tabs/KitUnderlineTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { GoodItemType } from '~/config/goodsLayouts';
import { hotlistAPI } from '~/services/hotlistAPI';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

/**
 * The order here is the order of the tabs, since a page is found by its index: page 2 asks for
 * sale type '4'.
 */
const tabs = [
  { title: '实时抢', saleType: '1', banner: Images.shi_shi_qiang },
  { title: '全天抢', saleType: '2', banner: Images.quan_tian_qiang },
  { title: '排行榜', saleType: '4', banner: Images.pai_hang_bang },
];
/**
 * Built once outside the component, so the pager gets the same array on each render.
 */
const titles = tabs.map(({ title }) => title);

/** The best-selling affiliate goods: of the hour, of the day, and the ranking. */
export default function HotListScreen() {
  // Held here and handed back to the pager, which reports a change through `onPage`.
  const [page, setPage] = useState(0);
  return (
    <SafeAreaView statusBg={colors.mainColor} contentBg="#fff">
      <Header title="今日疯抢榜" />
      <TabPager
        tabs={titles}
        page={page}
        onPage={setPage}
        lazy
        lazyPreloadDistance={1}
        renderTabBar={props => (
          <KitUnderlineTabBar
            {...props}
            backgroundColor={colors.mainColor}
            style={styles.bar}
            underlineColor="#000"
            tabUnderlineDefaultWidth={28}
            tabUnderlineScaleX={1}
            renderLabel={label => <Text style={styles.label}>{label}</Text>}
          />
        )}
        renderPage={index => {
          // An index outside the table gives undefined, and the page then stays blank.
          const tab = tabs[index];
          return tab ? <HotListPage type={tab.saleType} banner={tab.banner} /> : null;
        }}
      />
    </SafeAreaView>
  );
}

/** The list never ends: behind its last goods new ones may have come. */
const createStore = (sale_type: string) =>
  new PagedStore(1 as number | string, async min_id => {
    // The first request carries cursor 1, the later ones the `min_id` of the answer before. That
    // cursor is handed on unchecked by the loader, which has no case for a last page.
    const { item_list, min_id: next } = await hotlistAPI.loadHotListData({ sale_type, min_id, back: 10 });
    return { rows: item_list, next };
  });

function HotListPage({ type, banner }: { type: string; banner: number }) {
  // The store is bound to the `type` of the first render; each tab has its own `HotListPage`, so
  // the type doesn't change under it.
  const [store] = useState(() => createStore(type));
  useEffect(() => void store.refresh(), [store]);
  return (
    <PagedList
      store={store}
      goodType={GoodItemType.Hot}
      keyExtractor={goodsKey}
      empty={null}
      end={null}
      more={null}
      onEndReachedThreshold={0.4}
      ListHeaderComponent={<PlainImage source={banner} resizeMode="stretch" style={styles.banner} />}
    />
  );
}

/**
 * The black label and underline stand on the main colour of the bar.
 */
const styles = StyleSheet.create({
  bar: { borderBottomWidth: 0 },
  label: { fontSize: 14, letterSpacing: 1, color: '#000' },
  ...px2dp({ banner: { width: 750, height: 300 } }),
});
