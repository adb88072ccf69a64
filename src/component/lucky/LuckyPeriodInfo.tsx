import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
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

const changes = {
  1: { title: '开通自动参团', text: '开通自动参团后从下一期开始将\n自动从您账户余额扣除参与金额', confirm: '确认开通' },
  2: { title: '关闭自动参团', text: '关闭自动参团后从下一期活动开始\n将不再为您自动参与活动', confirm: '确认关闭' },
};

interface AutoJoinDialogProps {
  isOpened: boolean;
  order_id: Id;
  /** 1 switches it on, 2 off. */
  status?: 1 | 2;
  cancel: () => void;
  /** The server has changed it. */
  confirm: () => void;
}

/** Asks before the user joins the next periods by itself, or no longer does. */
function AutoJoinDialog({ isOpened, order_id, status = 1, cancel, confirm }: AutoJoinDialogProps) {
  const runOnce = useAsyncLock();
  const { title, text, confirm: confimText } = changes[status];
  const change = () =>
    runOnce(async () => {
      try {
        await luckyApi.ChangeAutoJoin({ order_id, status });
        confirm();
      } catch (error) {
        Toast.errorHandle(error);
      }
    });
  return (
    <KitGradientConfirmDialog
      isVisible={isOpened}
      title={title}
      content={text}
      confimText={confimText}
      onCancelButtonPress={cancel}
      onConfirmButtonPress={change}
    />
  );
}

function AutoJoinRow({ isOn, order_id }: { isOn: boolean; order_id: Id }) {
  const [checked, setChecked] = useState(isOn);
  const [isShowAlert, setIsShowAlert] = useState(false);
  const close = () => setIsShowAlert(false);
  const flip = (value: boolean) => {
    setChecked(value);
    setIsShowAlert(true);
  };
  const label = '当前活动自动参团';
  return (
    <View style={styles.join}>
      <Row label={label}>
        <KitSwitch label={label} value={checked} onChange={flip} />
      </Row>
      <AutoJoinDialog
        isOpened={isShowAlert}
        order_id={order_id}
        status={checked ? 1 : 2}
        cancel={() => {
          close();
          setChecked(!checked);
        }}
        confirm={close}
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
