import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { RefreshScrollView } from '~/component/refresh/RefreshScrollView';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { type Screen, useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { useBackKey } from '~/feedback/useBackKey';
import { OtoOrderStatus } from '~/services/otoOrderCodes';
import type { OtoOrder } from '~/services/otoOrderTypes';
import { colors } from '~/theme/colors';
import { appEvents } from '~/utils/appEvents';
import { useStable } from '~/utils/useStable';
import { leaveOrder } from '../leaveOrder';
import { OrderActionBar } from '../OrderActionBar';
import { PayCountdown } from '../PayCountdown';
import { type OrderDetailOptions, OrderDetailStore } from './OrderDetailStore';

export interface OrderDetailFrameProps extends OrderDetailOptions {
  id: number | string;
  /** What a first load that fails does. By default the screen stays and offers another try. */
  onFailure?: (error: unknown, screen: Screen) => void;
  /** The screen reloads when it is pulled down. */
  pullable?: boolean;
  /** What the header's arrow and the back key do; by default they close the screen with what belongs to its payment. */
  onLeave?: (screen: Screen) => void;
  /** Above the countdown. */
  renderTop?: (order: OtoOrder) => ReactNode;
  /** In place of the order's buttons; nothing leaves them. */
  renderFoot?: (order: OtoOrder) => ReactNode;
  children: (order: OtoOrder) => ReactNode;
}

/** For `onFailure`: the screen closes without a word. */
export const closeSilently = (_error: unknown, screen: Screen) => screen.close();

/**
 * The screen of one local-life order: its header, loading, the time left to pay and its buttons, around what its kind
 * shows. The screen keeps the options that it was opened with.
 */
export const OrderDetailFrame = observer(function OrderDetailFrame(props: OrderDetailFrameProps) {
  const { id, onFailure, pullable, onLeave = leaveOrder, renderTop, renderFoot, children, ...options } = props;
  const screen = useScreen();
  const [store] = useState(() => new OrderDetailStore(id, options));
  const [isPulled, setIsPulled] = useState(false);
  useEffect(() => {
    void store.open();
    return appEvents.on('RefreshOrder', () => void store.load());
  }, [store]);

  const { order, error } = store;
  const fail = useStable(() => onFailure?.(error, screen));
  useEffect(() => {
    if (error) fail();
  }, [error]);

  const leave = () => onLeave(screen);
  useBackKey(() => {
    leave();
    return true;
  });
  const pull = async () => {
    setIsPulled(true);
    await store.load();
    setIsPulled(false);
  };

  const renderPage = (shown: OtoOrder) => {
    const content = (
      <>
        {renderTop?.(shown)}
        {shown.status === OtoOrderStatus.unpaid && <PayCountdown payable_time={shown.payable_time} now={shown.now} />}
        {children(shown)}
      </>
    );
    return (
      <>
        {pullable ? (
          <RefreshScrollView refreshing={isPulled} onRefresh={pull} contentContainerStyle={styles.content}>
            {content}
          </RefreshScrollView>
        ) : (
          <ScrollView contentContainerStyle={styles.content}>{content}</ScrollView>
        )}
        {renderFoot?.(shown) || <OrderActionBar order={shown} refresh={store.reload} />}
      </>
    );
  };
  return (
    <SafeAreaView>
      <Header title="订单详情" containerStyle={styles.header} onBack={leave} />
      {order ? renderPage(order) : error && !onFailure ? <NetError doRefresh={store.load} /> : <LoadingView.Default />}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  content: { paddingBottom: 30 },
});
