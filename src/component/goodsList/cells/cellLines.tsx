/*
 * Holds what several cell layouts share: a line with two ends, the choice of the second text line,
 * the props for timed posters, and the state behind the group-buy count. The two poster helpers
 * map different time fields of the goods to one shape. `useGroupCount` judges the sale by its
 * times once and from then on follows the status codes it is given.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { dp, px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { cellLayouts } from '../cellLayouts';
import type { GoodsItem } from '../goodsItem';
import { GoodBuyCount } from '../parts/Labels';
import { GoodDesc, ShopTitle } from '../parts/Titles';
import { groupSaleRules, readSale } from '../saleClock';

export const lineGap = 6;

/** What belongs together, pushed to both ends of a line. */
export const Line = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.line, style]}>{children}</View>
);

/** The shop or the description, as the layout wants it. */
export function SecondLine({ data, type, hasStreet = false }: { data: GoodsItem; type: string; hasStreet?: boolean }) {
  // `??` replaces a missing description but keeps an empty one. A type without a layout falls
  // through to the shop name.
  if (cellLayouts[type]?.secondLine === 'desc') return <GoodDesc desc={data.item_description ?? '暂无简介'} />;
  // Without a shop name the whole line goes, and a street name with it.
  if (!data.shop_name) return null;
  if (!hasStreet) return <ShopTitle title={data.shop_name} />;
  return (
    <Line>
      <ShopTitle title={data.shop_name} />
      <GoodBuyCount text={data.street_name} />
    </Line>
  );
}

export const MemberDiscount = ({ discount }: { discount: GoodsItem['level_discount'] }) => (
  <Text numberOfLines={1} adjustsFontSizeToFit style={styles.discount}>
    {discount}折
  </Text>
);

/** The times that a poster of group-buy goods counts by. Its stock never runs out. */
export const groupPoster = (data: GoodsItem) => ({
  img: data.pict_url,
  stock: 10,
  data: { beginTime: data.group_buy_start_time, endTime: data.group_buy_end_time, nowTime: data.nowTime },
});

/**
 * Unlike its group-buy counterpart, this passes the real stock, so a stock of 0 reaches the
 * poster.
 */
export const hotPoster = (data: GoodsItem) => ({
  img: data.pict_url,
  stock: data.stock,
  data: { beginTime: data.publish_start_at, endTime: data.publish_end_at, nowTime: data.nowTime },
});

/** While a group-buy runs, its cell hides how many have bought. */
export function useGroupCount({ buyers_amount, group_buy_start_time, group_buy_end_time }: GoodsItem) {
  // Runs on mount alone, so the first render is already right before any status code arrives.
  // Later changes to the times don't rerun it; the callback has to bring them in.
  const [isRunning, setRunning] = useState(() => {
    const sale = { begin: group_buy_start_time, end: group_buy_end_time };
    // The clock is divided by 1000 because sale times are in seconds. The prefix test accepts each
    // phase whose name begins with "running", whatever follows.
    return readSale(sale, Date.now() / 1000, groupSaleRules).phase.startsWith('running');
  });
  return {
    count: isRunning ? null : <GoodBuyCount text={`已拼${buyers_amount ?? 0}件`} />,
    // Code 1 hides the count and any other code shows it.
    groupBuyStatusCallBack: (code: number) => setRunning(code === 1),
  };
}

const styles = StyleSheet.create(
  px2dp({
    line: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', columnGap: dp(lineGap) },
    discount: {
      paddingHorizontal: 8,
      borderRadius: px2dp._not(2),
      overflow: 'hidden',
      fontSize: 11,
      lineHeight: 16,
      color: colors.brown,
      backgroundColor: '#F8F1E4',
    },
  }),
);
