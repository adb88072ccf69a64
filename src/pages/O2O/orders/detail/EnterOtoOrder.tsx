/*
 * Shows the order of an entry fee together with the way on into the application. Two sources meet
 * here: the order, which the frame passes to its children, and the state of the application, which
 * readEntry fetches into the shared enterModal. The button at the foot needs both: an order that
 * isn't invalid, and an application for 'oto' at one of the open steps.
 */
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import type { ScreenProps } from '~/core/routeTypes';
import { Toast } from '~/feedback/Toast';
import { enterRouter } from '~/links/enterRouter';
import { OtoOrderStatus } from '~/services/otoOrderCodes';
import type { OtoOrder } from '~/services/otoOrderTypes';
import { enterModal } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { leaveOrder, leaveToOrderList } from '../leaveOrder';
import { OrderGoodsBlock } from '../OrderGoodsBlock';
import { OrderInfoCard } from '../OrderInfoCard';
import { OrderDetailFrame } from './OrderDetailFrame';

/**
 * The fetch takes no argument, so the subject has to be set on the store first. The result is
 * returned so that the frame can wait for it.
 */
function readEntry() {
  enterModal.subjectChange('oto');
  return enterModal.fetchEntering();
}

/** The shop is to be claimed, or its application was rejected. */
const openSteps = [3, 6];

/** An unfinished application goes on from here. */
const EntryButton = ({ status }: Pick<OtoOrder, 'status'>) =>
  status !== OtoOrderStatus.invalid &&
  enterModal.subjectType === 'oto' &&
  openSteps.includes(enterModal.enterstep) && <BottomBar text="填写入驻信息" onPress={() => enterRouter('oto')} />;

/**
 * An invalid order also reads 待支付. A status outside this list reads 已支付, so a new unpaid status
 * has to be added here.
 */
const unpaidStates: string[] = [OtoOrderStatus.invalid, '2', OtoOrderStatus.unpaid];

const Payment = ({ status, amount }: Pick<OtoOrder, 'status' | 'amount'>) => (
  <View style={styles.payment}>
    <Text style={styles.state}>{unpaidStates.includes(status) ? '待支付' : '已支付'}</Text>
    <Text style={styles.amount}>¥ {amount}</Text>
  </View>
);

type Params = {
  id: number;
  /** The screen was opened by a payment, which closes with it. */
  type?: boolean;
};

/** The fee for opening a local shop. */
export default function EnterOtoOrder({ route }: ScreenProps<{ EnterOtoOrder: Params }, 'EnterOtoOrder'>) {
  const { id, type } = route.params;
  // Only a type of exactly true leaves by leaveOrder; a missing one leads to the order list.
  return (
    <OrderDetailFrame
      id={id}
      prepare={readEntry}
      onFailure={(error, screen) => {
        // If another screen has been opened meanwhile, the error isn't shown over it, but this
        // screen closes all the same.
        if (screen.isOnTop()) Toast.errorHandle(error);
        screen.close();
      }}
      onLeave={type === true ? leaveOrder : leaveToOrderList}
      renderFoot={EntryButton}
    >
      {order => (
        <>
          <OrderGoodsBlock order={order} />
          <Payment status={order.status} amount={order.amount} />
          <OrderInfoCard order={order} />
        </>
      )}
    </OrderDetailFrame>
  );
}

const styles = StyleSheet.create(
  px2dp({
    payment: {
      marginHorizontal: 20,
      marginTop: 20,
      padding: 24,
      flexDirection: 'row',
      justifyContent: 'space-between',
      borderRadius: 12,
      backgroundColor: colors.elbg,
    },
    state: { fontSize: 14 },
    amount: { fontSize: 14, fontWeight: 'bold', color: colors.theme },
  }),
);
