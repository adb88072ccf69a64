/*
 * Shows the period as labelled rows and, for a placed order, a switch for joining the next periods
 * automatically. Flipping the switch changes only what is drawn and opens a dialog; the request
 * goes out on confirmation and takes its status from the drawn value. After a failed change the
 * server is asked for the real value before the user's next flip counts. Flipping and confirming
 * share one lock, cancelling doesn't take it.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { noop } from '~/config/constants';
import { GetPrices } from '~/core/getPrices';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { type LuckyOrderState, luckyApi } from '~/services/luckyApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { KitSwitch } from '../buttons/KitSwitch';
import { KitGradientConfirmDialog } from '../modals/KitGradientConfirmDialog';
import { Card } from '../views/Card';

type Id = number | string;

/**
 * The keys are the `status` values sent to the server: 1 turns automatic joining on, 2 turns it
 * off.
 */
const changes = {
  1: { title: '开通自动参团', text: '开通自动参团后从下一期开始将\n自动从您账户余额扣除参与金额', confirm: '确认开通' },
  2: { title: '关闭自动参团', text: '关闭自动参团后从下一期活动开始\n将不再为您自动参与活动', confirm: '确认关闭' },
};

/**
 * `isOn` is only the first value of the switch. A later change of it has no effect while the row
 * stays mounted, which is why the row is keyed by its order.
 */
function AutoJoinRow({ isOn, order_id }: { isOn: boolean; order_id: Id }) {
  const runOnce = useAsyncLock();
  const [checked, setChecked] = useState(isOn);
  const [isAsking, setIsAsking] = useState(false);
  /** A change has failed: only the server knows whether the user joins the next periods, which costs money. */
  const isUnsure = useRef(false);
  // The doubt ends only once an answer is there; a rejected call leaves it. Both 1 and "1" mean
  // on, and an answer without the field means off.
  const readSwitch = async () => {
    const answer = await luckyApi.CheckAutoJoin({ order_id });
    isUnsure.current = false;
    return Number(answer?.join_switch) === 1;
  };

  const flip = (value: boolean) =>
    runOnce(async () => {
      // If the server already has the wanted value, because the change that seemed to fail went
      // through, the switch just takes it and no dialog opens.
      if (isUnsure.current) {
        const isJoining = await readSwitch().catch(Toast.errorHandle);
        if (isJoining === undefined) return;
        setChecked(isJoining);
        if (isJoining === value) return;
      }
      // Set before the dialog opens: its texts and the request in `confirm` are both chosen by
      // `checked`.
      setChecked(value);
      setIsAsking(true);
    });
  // `checked` already holds the wanted value, so its opposite is the one before the flip. In doubt
  // the server's answer replaces it afterwards; if that call fails too, the flipped value stays.
  const cancel = () => {
    setIsAsking(false);
    setChecked(!checked);
    if (isUnsure.current) void readSwitch().then(setChecked, noop);
  };
  const confirm = () =>
    runOnce(async () => {
      try {
        await luckyApi.ChangeAutoJoin({ order_id, status: checked ? 1 : 2 });
        isUnsure.current = false;
      } catch (error) {
        // Set before reading, as a failed read must leave the doubt in place. Say the user turns
        // it on and the request breaks off: if the server then reports on, this goes on as a
        // success; if it reports off or nothing, the error shows and the dialog stays open.
        isUnsure.current = true;
        // The answer alone may have got lost.
        if ((await readSwitch().catch(noop)) !== checked) {
          isUnsure.current = true; // the server may still be at work on it
          return Toast.errorHandle(error);
        }
      }
      // This `checked` belongs to the render in which the button was pressed, so a later cancel
      // doesn't change it.
      setChecked(checked); // the user may have cancelled meanwhile, too late
      setIsAsking(false);
    });

  const label = '当前活动自动参团';
  const { title, text, confirm: confimText } = changes[checked ? 1 : 2];
  return (
    <View style={styles.join}>
      <Row label={label}>
        <KitSwitch label={label} value={checked} onChange={flip} />
      </Row>
      <KitGradientConfirmDialog
        isVisible={isAsking}
        title={title}
        content={text}
        confimText={confimText}
        onCancelButtonPress={cancel}
        onConfirmButtonPress={confirm}
      />
    </View>
  );
}

interface LuckyPeriodInfoProps {
  group_buy: Partial<LuckyOrderState>;
  order_id?: Id;
  /** Of local life. */
  isOto?: boolean;
  /** The order isn't placed yet. */
  orderComfrim?: boolean;
}

/** The period of a lucky group-buy that an order belongs to. */
export const LuckyPeriodInfo = observer(function LuckyPeriodInfo({
  group_buy,
  order_id,
  isOto = false,
  orderComfrim = false,
}: LuckyPeriodInfoProps) {
  const { cycle_num, total_cycle, need_num, group_num_total, reward_amount = 0, join_switch } = group_buy;
  if (isOto)
    return (
      <Card hasRows>
        <Row label="共需参与用户" value={`${group_num_total}人`} />
      </Card>
    );
  // The switch is left out in the last period: in period 5 of 5 there is no next one to join.
  return (
    <Card hasRows>
      <Row label="期号" value={`第${cycle_num}期`} />
      <Row label="共需参与用户" value={`${need_num}人`} />
      {Number(reward_amount) !== 0 && <Row label="未抢购成功奖励红包" value={`￥${GetPrices(reward_amount)}`} />}
      {!orderComfrim && order_id !== undefined && cycle_num !== total_cycle && (
        <AutoJoinRow key={order_id} isOn={join_switch === 1} order_id={order_id} />
      )}
    </Card>
  );
});

/**
 * Children, such as a switch, take the place of the value's text.
 */
const Row = ({ label, value, children }: { label: string; value?: string; children?: ReactNode }) => (
  <View style={styles.row}>
    <Text style={styles.text}>{label}</Text>
    {children ?? <Text style={styles.text}>{value}</Text>}
  </View>
);

const styles = StyleSheet.create(
  px2dp({
    row: { minHeight: px2dp._px2dp(64), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    text: { fontSize: 14 },
    join: { marginTop: 12, paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.divider },
  }),
);
