/*
 * Shows today's orders as a paged list under a row of headings. The page keeps one store for its
 * lifetime, starts it with `refresh` on mount and leaves the drawing of its orders to `PagedList`.
 */
import { useEffect, useState } from 'react';
import { PagedList } from '~/component/lists/PagedList';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ReceivedOrder } from '~/pages/mall/shop/zyShopApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { TodayOrderHead, TodayOrderItem } from './TodayOrderItem';
import { todayOrders } from './todayOrders';

/** What a mall shop has sold today. */
export default function Todayorder() {
  // Passed without calling it: React runs it on mount only, and redraws go on with the same store
  // and its loaded orders.
  const [orders] = useState(todayOrders);
  useEffect(() => void orders.refresh(), [orders]);
  return (
    <SafeAreaView>
      <Header title="今日订单" containerStyle={white} />
      <TodayOrderHead />
      <PagedList
        store={orders}
        keyExtractor={keyOf}
        renderItem={renderOrder}
        empty={<EmptyView imgSource={Images.fmb} hitText="暂无订单…" />}
      />
    </SafeAreaView>
  );
}

// The orders come without an id.
const keyOf = (_: ReceivedOrder, index: number) => String(index);
/**
 * Defined outside the page, so the list gets the same function on each redraw.
 */
const renderOrder = ({ item }: { item: ReceivedOrder }) => <TodayOrderItem order={item} />;

const white = { backgroundColor: colors.elbg };
