/*
 * Shows the user's own orders or those of the fans as a paged list, narrowed to one status if
 * asked. The component makes one PagedStore, starts it with `user_type` as its query and hands it
 * to PagedList, which draws the rows through one of two render functions. Both lead to OrderCell,
 * which shows either the goods with a way to their detail page or only two sums. Whether rows are
 * private follows from the query held by the store and from the app's configuration, not from the
 * prop, so the choice goes with what the store is showing.
 */
import { observer } from 'mobx-react-lite';
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { PagedList } from '~/component/lists/PagedList';
import { QdzPageName } from '~/config/pageNames';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { useComeBack } from '~/core/useComeBack';
import { userCenterApi } from '~/services/userCenterApi';
import type { TbkOrder } from '~/services/userCenterTypes';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { fixedMoney } from '~/utils/money';

/**
 * Keyed by strings, as OrderCell turns the code into one first. A code that isn't listed gives
 * undefined, and the label stays empty.
 */
const stateNames: Partial<Record<string, string>> = { 1: '待付款', 2: '已付款', 3: '已收货', 4: '已结算', 100: '已失效' };
const settled = '4';
const invalid = '100';
/**
 * A number, unlike the two codes above, because it is compared with the store's query, which is
 * the numeric `user_type`.
 */
const fansOrders = 2;

/**
 * The status is bound into the loader when the store is made, while `user_type` arrives as the
 * query of each load. One store can therefore switch between own and fans' orders, but not between
 * statuses.
 */
const createStore = (tk_common_status?: string) =>
  new PagedStore(1, async (page: number, _, user_type: number) => {
    const query = { user_type, page, page_size: 10 };
    // Without a status the field is left out of the query altogether, not sent as undefined or
    // empty.
    const { list, page_count } = await userCenterApi.getOrderList(tk_common_status ? { ...query, tk_common_status } : query);
    // With a `page_count` of '3', page 2 gives 3 as the next and page 3 gives undefined, which
    // ends the list. A missing count becomes NaN, which is greater than nothing, so the list ends
    // there too.
    return { rows: list, next: Number(page_count) > page ? page + 1 : undefined };
  });

interface TkOrderListProps {
  /** 1 the user's own orders, 2 those of the fans. */
  user_type: number;
  /**
   * One of the codes in `stateNames`, or nothing for orders of every status. It is read at the
   * first render only.
   */
  tk_common_status?: string;
}

export const TkOrderList = observer(function TkOrderList({ user_type, tk_common_status }: TkOrderListProps) {
  // The initialiser runs once per mount, so another status needs a newly mounted list, for
  // instance through a different key.
  const [store] = useState(() => createStore(tk_common_status));
  useEffect(() => {
    // Fans' orders may be private: they never stand among the user's own, not even while these load.
    void store.startOver(user_type);
  }, [store, user_type]);
  useComeBack(store.renew);
  // Hides by default: a mode of 0 or '0' shows the fans' orders in full, while an undefined one
  // becomes NaN, which differs from 0 and keeps them private.
  const isPrivate = store.query === fansOrders && Number(appStore.appConfig.myConfig.fans_order_privacy_mode) !== 0;
  return (
    <PagedList
      store={store}
      renderItem={isPrivate ? renderPrivate : renderPublic}
      keyExtractor={keyOf}
      empty="暂无订单"
      end="没有更多订单"
      needFixedBtn={375}
      style={styles.list}
    />
  );
});

/**
 * These two stand outside the component so that their identity is stable across renders;
 * `renderItem` changes only when `isPrivate` does.
 */
const renderPublic = ({ item }: { item: TbkOrder }) => <OrderCell order={item} />;
const renderPrivate = ({ item }: { item: TbkOrder }) => <OrderCell order={item} isPrivate />;

/**
 * The index keeps keys apart when rows share a trade: two rows of trade 8 at the top become 8-0
 * and 8-1.
 */
const keyOf = ({ trade_id }: TbkOrder, index: number) => `${trade_id}-${index}`;

/** Of a private order only the sums are shown, and its goods can't be opened. */
const OrderCell = memo(function OrderCell({ order, isPrivate = false }: { order: TbkOrder; isPrivate?: boolean }) {
  const open = () =>
    navigationService.goToRoute(QdzPageName.GoodDetail, { goodsId: order.item_id, simpleInfo: order, goodType: order.order_type });
  return (
    <Touchable disabled={isPrivate} accessibilityRole={isPrivate ? undefined : 'button'} onPress={open} containerStyle={styles.card}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.number}>
          {isPrivate ? '团队订单' : `订单号：${order.trade_id}`}
        </Text>
        <OrderState code={String(order.tk_common_status)} />
      </View>
      {isPrivate ? <Sums order={order} /> : <Goods order={order} />}
      <Text style={styles.small}>下单时间：{datefmt(order.tk_create_time)}</Text>
    </Touchable>
  );
});

/**
 * Expects the code as a string, since a numeric 4 would match neither comparison. A false entry in
 * the style array is ignored, so an ordinary state keeps just the base style.
 */
const OrderState = ({ code }: { code: string }) => (
  <Text style={[styles.state, code === settled && styles.settled, code === invalid && styles.invalid]}>{stateNames[code]}</Text>
);

/**
 * An absent or empty amount shows as 0 here, so a private card keeps both of its columns.
 */
const Sums = ({ order }: { order: TbkOrder }) => (
  <View style={styles.sums}>
    <View style={styles.sum}>
      <Text style={styles.amount}>¥{order.share_commission || 0}</Text>
      <Text style={styles.small}>本单收益</Text>
    </View>
    <View style={styles.sum}>
      <Text style={styles.amount}>¥ {order.alipay_total_price || 0}</Text>
      <Text style={styles.small}>付款金额</Text>
    </View>
  </View>
);

/**
 * A picture address that starts with // gets a scheme in front, because a native app has no page
 * from which to inherit one; other addresses stay as they are. The expected earnings are left out
 * for an invalid order.
 */
const Goods = ({ order }: { order: TbkOrder }) => (
  <>
    <View style={styles.goods}>
      <GoodsImage source={String(order.pict_url).replace(/^\/\//, 'http://')} style={styles.picture} />
      <Text numberOfLines={3} style={styles.title}>
        {order.title}
      </Text>
    </View>
    <View style={styles.right}>
      <Text style={styles.small}>付款金额：</Text>
      <Text>¥ {order.alipay_total_price}</Text>
    </View>
    {String(order.tk_common_status) !== invalid && (
      <View style={styles.right}>
        <Text style={styles.small}>预估收益：</Text>
        <Text style={styles.earned}>¥{fixedMoney(order.share_commission)}</Text>
      </View>
    )}
  </>
);

/**
 * Sizes inside `px2dp` go through that helper, while the others reach StyleSheet as written, so a
 * size moved from one group to the other may need a different number.
 */
const styles = StyleSheet.create({
  list: { backgroundColor: colors.bodybg },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', columnGap: 8 },
  ...px2dp({
    card: { marginHorizontal: 20, marginTop: 20, padding: 20, borderRadius: 16, backgroundColor: colors.elbg },
    goods: { marginVertical: 20, flexDirection: 'row' },
    picture: { width: 170, height: 170, borderRadius: 12 },
    title: { flex: 1, marginLeft: 20, fontSize: 14, lineHeight: 20 },
    sums: { marginVertical: 30, flexDirection: 'row' },
  }),
  number: { flexShrink: 1, fontSize: 13 },
  state: { fontSize: 13, color: colors.theme },
  settled: { color: colors.content },
  invalid: {
    paddingHorizontal: 8,
    borderRadius: 9,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 18,
    color: colors.content,
    backgroundColor: colors.divider,
  },
  sum: { flex: 1, alignItems: 'center' },
  amount: { marginBottom: 6, fontSize: 18, fontWeight: 'bold', color: colors.theme },
  right: { marginBottom: 6, flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center' },
  earned: { color: colors.theme },
  small: { fontSize: 12, color: colors.content },
});
