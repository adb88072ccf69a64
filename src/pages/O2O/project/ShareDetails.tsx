/*
 * Shows one project order to its shop: its state or countdown, the buyer, the costs and a bar of
 * actions. The store loads on opening and again on each updateShareDetails event. What is drawn
 * follows the store: the order if there is one, else the error page after a failure, else the
 * loading view. Actions run through useProjectActions, whose prompt is drawn beside all three.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { FootActions } from '~/component/orders/ActionRow';
import { OrderInfoRow } from '~/component/orders/orderRows';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { failureTeller } from '~/feedback/failureTeller';
import { LoadingView } from '~/feedback/LoadingView';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { datefmt } from '~/utils/format';
import { PayCountdown } from '../orders/PayCountdown';
import { ProjectGoodsCard } from './ProjectGoodsCard';
import { ProjectStore } from './ProjectStore';
import { type ProjectOrder, projectOrderApi } from './projectOrderApi';
import { awaitsFirstPayment, shopBarActions, shopStatusText } from './projectRules';
import { useProjectActions } from './useProjectActions';

/**
 * Both may be missing, in which case the screen uses 0 for them.
 */
export interface ShopProjectParams {
  id?: number;
  shopId?: number | string;
}

/** A project's order as its shop sees it. */
export default observer(function ShareDetails({ route }: ScreenProps<{ ShareDetails: ShopProjectParams | undefined }, 'ShareDetails'>) {
  const { id = 0, shopId = 0 } = route.params ?? {};
  // Made once by the initialiser, so redraws keep the same store and the order in it.
  const [store] = useState(() => new ProjectStore(() => projectOrderApi.getProjectdetail({ id, shop_id: shopId })));
  // Shared by the first load, the event and the retry button. A rejection ends here in
  // failureTeller, so callers needn't catch it. The store sets hasFailed only when it holds no
  // order, so a failed reload reports its fault and leaves the order on screen.
  const load = () => store.load().catch(failureTeller());
  // biome-ignore lint/correctness/useExhaustiveDependencies: the store stays
  useEffect(() => {
    // The effect keeps the load of the first render, which is enough because load depends on
    // nothing but the store.
    void load();
    return appEvents.on('updateShareDetails', () => void load());
  }, []);
  const { act, prompt } = useProjectActions(shopId);
  const { order, hasFailed } = store;
  // The order is tested first, so it outranks any failure. During a retry the error page stays up
  // until an answer comes, because the store doesn't clear hasFailed when a request starts. Status
  // 1 may show the countdown, and any other status shows ClosedState.
  return (
    <SafeAreaView>
      <Header title="订单详情" containerStyle={styles.header} />
      {order ? (
        <>
          <ScrollView contentContainerStyle={styles.content}>
            {awaitsFirstPayment(order) && <PayCountdown payable_time={order.payable_time} now={order.time} />}
            {order.status !== 1 && <ClosedState order={order} />}
            <Card title="订单信息">
              <OrderInfoRow title="订单编号" des={order.order_no} copied="复制成功" desColor={colors.title} />
              {order.bind_at > 0 && <OrderInfoRow title="下单时间" des={datefmt(order.bind_at)} desColor={colors.title} />}
            </Card>
            <Card title="买家信息">
              <View style={styles.buyer}>
                <Image source={order.user.avatar} style={styles.avatar} />
                <Text numberOfLines={1} style={styles.nickname}>
                  {order.user.nickname}
                </Text>
              </View>
            </Card>
            <ProjectGoodsCard order={order} side="shop" />
          </ScrollView>
          <FootActions
            actions={shopBarActions(order)}
            isHighlighted={action => action === '查看项目'}
            onPress={action => act(id, action)}
          />
        </>
      ) : hasFailed ? (
        <NetError doRefresh={load} />
      ) : (
        <LoadingView.Default />
      )}
      {prompt}
    </SafeAreaView>
  );
});

/**
 * Drawn for orders that have left status 1. Status 2 shows finish_at and the rest show cancel_at;
 * a time of 0 leaves the status text alone.
 */
function ClosedState({ order: { status, finish_at, cancel_at } }: { order: ProjectOrder }) {
  const time = status === 2 ? finish_at : cancel_at;
  return (
    <View style={styles.state}>
      <Text style={styles.stateText}>{shopStatusText(status)}</Text>
      {time > 0 && <Text style={styles.stateTime}>{datefmt(time)}</Text>}
    </View>
  );
}

/**
 * The avatar's radius is half its side, 20 of 40, which makes it round. The nickname takes the
 * rest of the row and is cut to one line.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  content: { paddingBottom: 30 },
  state: { paddingVertical: 16, paddingHorizontal: 20, backgroundColor: colors.elbg },
  stateText: { fontSize: 18, fontWeight: 'bold' },
  stateTime: { marginTop: 6, fontSize: 13, color: colors.content },
  buyer: { marginTop: 10, flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 40, height: 40, borderRadius: 20 },
  nickname: { flex: 1, marginLeft: 10, fontSize: 14 },
});
