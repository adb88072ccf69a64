/*
 * Loads one order and lays out its screen, with the pages filling in what differs by kind. The
 * path runs from orderId through ask into useFollowed, whose record feeds the fixed blocks, the
 * optional slots and the children in turn. Until there is a record, the body is either an error
 * with a retry or a loading view. The action bar stands outside the scrolled part, so it stays in
 * place.
 */
import { type ReactNode, useCallback } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { FootActions } from '~/component/orders/ActionRow';
import { ShopHeader } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { LoadingView } from '~/feedback/LoadingView';
import { colors } from '~/theme/colors';
import { isMainButton, ShopOrderAction, shopOrderButtons } from '../ShopOrderAction';
import { shopOrderService } from '../shopOrderService';
import type { ShopOrder } from '../shopOrderTypes';
import { useFollowed } from '../useFollowed';
import { useOrderActions } from '../useOrderActions';
import { isHotOrder } from './headState';
import { ShopOrderDetailHeader } from './ShopOrderDetailHeader';
import { ShopOrderInfoBlock } from './ShopOrderInfoBlock';
import { ShopOrderStatusCard } from './ShopOrderStatusCard';

interface ShopOrderFrameProps {
  orderId?: number | string;
  /** Between what the order waits for and how it stands. */
  renderState?: (order: ShopOrder) => ReactNode;
  /** Between how it stands and its number. */
  renderNotice?: (order: ShopOrder) => ReactNode;
  /**
   * Called with an order in hand, so pages need no case for one that is still loading.
   */
  children: (order: ShopOrder) => ReactNode;
}

/** The screen of one order: what it waits for, how it stands and what can be done, around what its kind shows. */
export function ShopOrderFrame({ orderId = 0, renderState, renderNotice, children }: ShopOrderFrameProps) {
  // The function stays the same until orderId changes, so a mere render doesn't hand useFollowed a
  // new request. Without an orderId it asks for order 0.
  const ask = useCallback(() => shopOrderService.getOrderDetail({ order_id: orderId }), [orderId]);
  // The record is looked at before hasFailed: as long as there is an order it stays on screen, and
  // a failure replaces the loading view but not the order.
  const { record: order, hasFailed, load } = useFollowed(ask, 'RefreshOrderDetail');
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <ShopHeader title="订单详情" containerStyle={styles.header} />
      {order ? (
        <>
          <ScrollView contentContainerStyle={styles.page}>
            <ShopOrderDetailHeader order={order} />
            {renderState?.(order)}
            <ShopOrderStatusCard order={order} />
            {renderNotice?.(order)}
            <ShopOrderInfoBlock order={order} />
            {children(order)}
          </ScrollView>
          {order.orderGoods.length > 0 && <ShopOrderDetailActionBar order={order} />}
        </>
      ) : hasFailed ? (
        <NetError doRefresh={load} />
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
}

/**
 * A component of its own, as its hook can't be called behind the frame's condition on goods lines.
 */
function ShopOrderDetailActionBar({ order }: { order: ShopOrder }) {
  // The dialogs have to be rendered next to the buttons, or those that run opens would have no
  // place to appear.
  const { run, dialogs } = useOrderActions();
  const { buttons, isDisabled } = ShopOrderAction(order, 'detail');
  return (
    <>
      <FootActions
        actions={buttons}
        labels={shopOrderButtons}
        isDisabled={isDisabled}
        isHighlighted={isMainButton}
        onPress={button => run(button, order, { isHot: isHotOrder(order) })}
      />
      {dialogs}
    </>
  );
}

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg }, page: { paddingBottom: 20 } });
