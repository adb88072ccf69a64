/*
 * Shows the shop's figures and trends for a chosen period. The page owns one ShopDataStore, loads
 * it on opening and hands it down; the period tabs, the pull to refresh and the retry after a
 * failure all call load again. Report picks the figures and trend tabs that the role may see, and
 * TrendPage draws the chart and table of one trend. Observers follow the store, so an answer
 * redraws them without further wiring.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RefreshScrollView } from '~/component/refresh/RefreshScrollView';
import { KitUnderlineTabBar } from '~/component/tabs/KitUnderlineTabBar';
import { TabPager } from '~/component/tabs/TabPager';
import { EmptyView } from '~/component/views/EmptyView';
import { ShopHeader } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { Diment } from '~/host/metrics';
import type { ShopDataPeriod } from '~/services/shopDataService';
import { isShopRouteHidden } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { ShopDataChart } from './ShopDataChart';
import { ShopDataPeriodTabs } from './ShopDataPeriodTabs';
import { ShopDataStore } from './ShopDataStore';
import { Columns, ShopDataTrendRow } from './ShopDataTrendRow';
import { comparesDays, figuresFor, periods, type Segment, segmentsFor } from './trends';

/** What the shop has taken, sold and shown in a period. */
export default observer(function ShopDataPage() {
  // The initialiser runs once per mounted page, so redraws keep the same store and its loaded
  // report.
  const [store] = useState(() => new ShopDataStore());
  // `void` discards the promise: an effect may return nothing but a cleanup function.
  useEffect(() => void store.load(), [store]);
  // Periods count from 1 and tabs from 0, hence the shift both ways: period 2 selects tab 1, and
  // pressing tab 1 asks for period 2. The error view appears only while there is no report; a
  // later failure leaves the old one in place.
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <ShopHeader title="经营数据" containerStyle={styles.white} />
      <ShopDataPeriodTabs periods={periods} selected={store.wanted - 1} changeTime={index => store.load((index + 1) as ShopDataPeriod)} />
      {store.shown ? <Report store={store} /> : store.hasFailed && <NetError doRefresh={() => store.load()} />}
    </SafeAreaView>
  );
});

const Report = observer(function Report({ store }: { store: ShopDataStore }) {
  // Kept when the period changes, because Report stays mounted while the store has something to
  // show. The merchant remains on the same trend.
  const [page, setPage] = useState(0);
  const { shown } = store;
  if (!shown) return null;
  const figures = figuresFor(shown.report, isShopRouteHidden);
  // Figures and segments follow different rights, so either may be empty alone. With 'FlowList'
  // and 'SellList' hidden, the payment figures still stand above the empty view.
  const segments = segmentsFor(isShopRouteHidden);
  return (
    <>
      {figures.length > 0 && (
        <View style={styles.figures}>
          {figures.map(([title, figure]) => (
            <View key={title} style={styles.figure}>
              <Text numberOfLines={1} adjustsFontSizeToFit style={styles.number}>
                {figure}
              </Text>
              <Text style={styles.figureTitle}>{title}</Text>
            </View>
          ))}
        </View>
      )}
      {segments.length === 0 ? (
        <EmptyView hitText="暂无经营数据" />
      ) : (
        <TabPager
          tabs={segments.map(({ title }) => title)}
          page={page}
          onPage={setPage}
          lazy
          renderTabBar={bar => (
            <KitUnderlineTabBar
              {...bar}
              activeColor={colors.font}
              inactiveColor="#848484"
              backgroundColor={colors.elbg}
              tabUnderlineDefaultWidth={px2dp._px2dp(170)}
            />
          )}
          renderPage={index => <TrendPage store={store} segment={segments[index]} />}
        />
      )}
    </>
  );
});

const TrendPage = observer(function TrendPage({ store, segment }: { store: ShopDataStore; segment?: Segment }) {
  // The segment is undefined if the pager asks for an index beyond the list; nothing is drawn
  // then.
  const trend = segment && store.trends[segment.key];
  if (!store.shown || !trend) return null;
  // Taken from the report shown, not from store.wanted. While another period loads, the heading
  // and the rates must still match the old rows.
  const { period } = store.shown;
  return (
    // The busy overlay shows the wait.
    <RefreshScrollView refreshing={false} onRefresh={() => store.load()} contentContainerStyle={styles.page}>
      <View style={styles.card}>
        <ShopDataChart trend={trend} width={cardWidth} />
      </View>
      <View style={styles.card}>
        <Columns texts={['日期', segment.valueTitle, comparesDays(period) ? '前一天同期' : '环比增长']} />
        {trend.rows.map((row, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a row is known by its place in time
          <ShopDataTrendRow key={index} row={row} period={period} />
        ))}
      </View>
    </RefreshScrollView>
  );
});

const margin = 12;
/**
 * The card's margins on both sides are taken off, so that the chart fills the card exactly: a
 * screen 360 wide leaves 336. Worked out once, when the module loads.
 */
const cardWidth = Diment.size.width - 2 * margin;

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  figures: { paddingTop: 6, paddingBottom: 16, flexDirection: 'row', backgroundColor: colors.elbg },
  figure: { flex: 1, paddingHorizontal: 4, alignItems: 'center' },
  number: { fontSize: 18, fontWeight: 'bold' },
  figureTitle: { marginTop: 6, fontSize: 12, color: colors.content },
  page: { paddingBottom: 20 },
  card: { marginTop: margin, marginHorizontal: margin, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.elbg },
});
