/*
 * Shows one lucky group-buy order: a pay countdown while it waits for payment, afterwards the
 * standing of the draw, then the address, goods, amounts and times. useMallOrder supplies the
 * order, the loading state, the handler for the foot buttons and the props for pulling to refresh.
 * From the order the screen derives the state's name and the group, and hands both down to the
 * goods card, which uses them for its buttons and time rows. Until there is an order, either an
 * error with a retry or the loading view stands in its place.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { LuckyPeriodInfo } from '~/component/lucky/LuckyPeriodInfo';
import { PillButton } from '~/component/modals/PromptCard';
import { FootActions } from '~/component/orders/ActionRow';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { NoRefundNotice } from '~/component/orders/NoRefundNotice';
import { OrderAddressBlock, OrderInfoRow } from '~/component/orders/orderRows';
import { PayCountdownBar } from '~/component/orders/PayCountdownBar';
import { RefreshScrollView } from '~/component/refresh/RefreshScrollView';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import type { RouteName, ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { LuckyCycleStatus, type LuckyOrderState, luckyStateOf } from '~/services/luckyApi';
import type { MallOrderDetail, MallOrderGoodsLine } from '~/services/mallOrderTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { plainMoney } from '~/utils/money';
import { discountRows } from '../orders/detailRows';
import { isHighlighted, statusText } from '../orders/orderActions';
import { type OrderParams, useMallOrder } from '../orders/useMallOrder';
import { LuckyDrawStatePanel } from './LuckyDrawStatePanel';
import { luckyActions, luckyTimeRows, refundType } from './luckyOrderRows';

type Props = ScreenProps<{ MyZYLuckyOrderDetail: OrderParams | undefined }, 'MyZYLuckyOrderDetail'>;

/**
 * Order statuses in which the draw panel stands above the address. With another status, say 6 or
 * 8, the panel is left out even if the order has a group.
 */
const drawStates = [2, 21, 22, 5];

/** An order of a lucky group-buy, and how its draw stands. */
export default observer(function MyZYLuckyOrderDetail({ route }: Props) {
  // `pull` gathers what the hook returns beyond the five names taken here. It is spread on the
  // scroll view, and the error view retries through its onRefresh, so onRefresh must not be picked
  // out of the rest.
  const { id, order, state, act, goBack, ...pull } = useMallOrder(route.params, 'ZYLUCK');
  // More than a caption: the body below compares it with '待付款' to choose its upper part, and
  // luckyTimeRows compares it with '已取消' to add the cancel time. New wording in statusText has to
  // be followed in both places.
  const des = order && statusText(order.status, 'lucky');
  const group = luckyStateOf(order?.group_buy);
  // Made once because both branches below place it: an unpaid order shows it whatever the period
  // does, another order shows it unless the period is running. Without a group it is undefined, so
  // nothing is drawn although the status check passes.
  const period = group && <LuckyPeriodInfo group_buy={group} order_id={id} />;
  return (
    <SafeAreaView>
      <Header title="订单详情" containerStyle={styles.white} onBack={goBack} />
      {order ? (
        <>
          <RefreshScrollView {...pull} contentContainerStyle={styles.content}>
            {des === '待付款' ? (
              <>
                <NoRefundNotice />
                {order.remain_time ? <PayCountdownBar remain_time={order.remain_time} /> : null}
                {period}
              </>
            ) : (
              <>
                {group && drawStates.includes(order.status) && <LuckyDrawStatePanel group_buy={group} logo={order.good_list[0]?.logo} />}
                {group?.active_status !== LuckyCycleStatus.running && period}
              </>
            )}
            <OrderAddressBlock data={order} />
            <LuckyOrderGoodsCard data={order} group={group} type={des} order_id={id} />
          </RefreshScrollView>
          <FootActions isHighlighted={isHighlighted} actions={luckyActions(order)} onPress={act} />
        </>
      ) : state === 'failed' ? (
        <NetError doRefresh={pull.onRefresh} />
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
});

interface LuckyOrderGoodsCardProps {
  data: MallOrderDetail;
  /**
   * Without it the goods can't open their period, the cancel button stays away and the reveal and
   * invalid times are left out.
   */
  group?: LuckyOrderState;
  /** What the order's state is called. */
  type?: string;
  /**
   * Handed on to the after-sale screens as `orderId`.
   */
  order_id: number | string;
}

/**
 * Titles of the payment row by order status. A status not listed falls back to '实付款', so 1 reads
 * '待支付', 3 reads '应支付' and 5 reads '实付款'.
 */
const labels: Record<number, string> = { 1: '待支付', 3: '应支付' };

/**
 * Draws three cards: the goods with postage and subtotal, the discounts with the amount to pay or
 * paid, and the times. The goods rows are keyed by index because ids may repeat among them, so
 * they must hold no state of their own that depends on their place.
 */
const LuckyOrderGoodsCard = observer(function LuckyOrderGoodsCard({ data: order, group, type, order_id }: LuckyOrderGoodsCardProps) {
  const { isOnTop } = useScreen();
  const { status, good_list, post_fee, price, payment } = order;
  // isOnTop is asked when the button is pressed, not when it is drawn, so a press that arrives
  // while another screen lies on top opens nothing.
  const open = (name: RouteName, params: object) => isOnTop() && navigationService.goToRoute(name, params);
  // Does nothing unless the group names its period. The type 1 and the cycle_id passed here have
  // the same form as the params that ZYluckGoods writes on itself once it has loaded, and the last
  // argument names cycle_id as the one to go by.
  const openPeriod = () =>
    isOnTop() && group?.cycle_id && navigationService.openScreen('ZYluckGoods', { cycle_id: group.cycle_id, type: 1 }, 'cycle_id');
  // Gives a goods line at most one button. Status 5 leads to the refund's details; status 22
  // offers to cancel, but just when the group has is_after_sale 1. In other cases the line ends
  // without a button.
  const foot = ({ goods_id, sku_id }: MallOrderGoodsLine) => {
    const line = { orderId: order_id, goods_id, sku_id };
    const button = (label: string, onPress: () => void) => (
      <PillButton label={label} onPress={onPress} style={styles.button} textStyle={styles.buttonText} />
    );
    // An order without a group passes an empty object, for which refundType falls through to 2. A
    // group with status 3, neither full nor invalid, gives 1.
    if (status === 5) return button('已退款', () => open('MyZYLuckySaleDetail', { type: refundType(group ?? {}), ...line }));
    if (status === 22 && group?.is_after_sale === 1) return button('取消订单', () => open('MyZYLuckySubmitSale', line));
    return null;
  };
  return (
    <>
      <Card>
        {good_list.map((line, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a goods can stand in several lines
          <View key={index}>
            <Touchable accessibilityRole="button" onPress={openPeriod}>
              <GoodsRow logo={line.logo} title={line.title} spec={line.spec} />
            </Touchable>
            {foot(line)}
          </View>
        ))}
        <OrderInfoRow title="快递费用" des={`¥${plainMoney(post_fee)}`} />
        <Text style={styles.subtotal}>
          {' 小计：'}
          <Text style={styles.bold}>¥ {plainMoney(price)}</Text>
        </Text>
      </Card>
      <Card style={styles.rows}>
        {discountRows(order, appStore.appConfig.credit_name).map(([title, des]) => (
          <OrderInfoRow key={title} title={title} des={des} titleColor={colors.title} />
        ))}
        <OrderInfoRow
          title={labels[status] ?? '实付款'}
          des={`￥${plainMoney(payment)}`}
          titleColor={colors.title}
          desColor={colors.theme}
        />
      </Card>
      <Card style={styles.rows}>
        {luckyTimeRows(order, group, type).map(([title, des]) => (
          <OrderInfoRow key={title} title={title} des={des} titleColor={colors.title} justifyContent={1} />
        ))}
      </Card>
    </>
  );
});

const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    content: { paddingBottom: 40 },
    // The rows bring a gap of their own above them.
    rows: { paddingTop: 9 },
    button: { width: 150, height: 48, marginBottom: 12, alignSelf: 'flex-end', borderColor: colors.flasBtn },
    buttonText: { fontSize: 12, color: colors.title },
    subtotal: { marginTop: 20, fontSize: 13, textAlign: 'right' },
    bold: { fontSize: 16, fontWeight: 'bold' },
  }),
);
