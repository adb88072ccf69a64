import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { FormScroll } from '~/component/views/FormScroll';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { orderTabStore } from '~/stores/orderTabStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { plainMoney } from '~/utils/money';
import { OptionRow } from '../OptionRow';
import { ImagePickerGrid } from '../review/ImagePickerGrid';
import { zyOrderStore } from '../zyOrderStore';
import { AfterSaleGoodsRow } from './AfterSaleGoodsRow';
import type { AfterSaleEntry } from './afterSaleEntry';
import { BottomBar } from './BottomBar';
import { GoodsStateModal } from './GoodsStateModal';
import {
  canEditAmount,
  cleanAmount,
  goodsStates,
  isTooMuch,
  missingChoice,
  type RefundChoice,
  reasonsFor,
  refundKind,
  refundRequest,
} from './refundForm';

/** The order has left the tab of its old state once all that it holds is being refunded. */
function moveOrder({ order_id, good_list = [], type }: AfterSaleEntry) {
  if (good_list.length > 1 && good_list.some(line => line.refund_status !== 4)) return;
  orderTabStore.move(order_id, type === '待收货' ? 'sRECEIVE' : 'sSEND', '5');
}

const sent = '您的售后申请已提交，我们将尽快为您处理';
const sentReturn = `${sent}，审核通过后将会告知您卖家退货地址！`;

/** Asks for the refund of a goods line. */
export default observer(function RefundApplication({ route }: ScreenProps<{ MyZYSaleDetail: AfterSaleEntry }, 'MyZYSaleDetail'>) {
  const entry = route.params;
  const kind = refundKind(entry);
  const screen = useScreen();
  const runOnce = useAsyncLock();
  const [choice, setChoice] = useState<RefundChoice>({ goodsState: '', reason: '', remark: '' });
  const [open, setOpen] = useState<'state' | 'reason'>();

  const quoted = useRef<Promise<void>>(undefined);
  useEffect(() => {
    zyOrderStore.setImgData();
    const { goods_id = '', sku_id = '', order_id = '' } = entry;
    quoted.current = zyOrderStore.getOrder_refund_confirm({ goods_id, sku_id, order_id });
  }, [entry]);

  const { confirmDetail: quote } = zyOrderStore;
  const chooseState = (goodsState: string) => {
    if (goodsState === choice.goodsState) return;
    setChoice({ ...choice, goodsState, reason: '' });
    zyOrderStore.updateConfirmData(quote);
  };

  const submit = async () => {
    await quoted.current;
    const { confirmDetail, confirmData, imgarray } = zyOrderStore;
    const missing = missingChoice(entry, choice, confirmData.refund_money);
    if (missing) return Toast.show(missing);
    if (!(await zyOrderStore.orderRefund(refundRequest(entry, choice, imgarray, confirmDetail, confirmData.refund_money)))) return;
    zyOrderStore.setImgData();
    moveOrder(entry);
    const des = kind === 'return' ? sentReturn : `${sent}！`;
    screen.replace('PayedOrderSuc', { title: '售后服务', des, id: entry.order_id, state: entry.type });
    appEvents.emit('RefreshZYOrderList', {});
  };

  return (
    <SafeAreaView>
      <Header title="售后服务" containerStyle={styles.header} />
      <FormScroll style={styles.ground}>
        <AfterSaleGoodsRow data={quote} />
        {kind === 'refundOnly' && (
          <OptionRow title="货物状态" height={44} moreStr={choice.goodsState || '请选择'} itemClick={() => setOpen('state')} />
        )}
        <OptionRow
          title="退款原因"
          height={44}
          moreStr={choice.reason || '请选择'}
          itemClick={() => (kind === 'refundOnly' && !choice.goodsState ? Toast.show('先选择货物状态') : setOpen('reason'))}
        />
        <RefundAmountInput
          isEditable={kind === 'refundOnly' && canEditAmount(choice)}
          remark={choice.remark}
          onRemark={remark => setChoice({ ...choice, remark })}
        />
        <ImagePickerGrid style={styles.card} />
      </FormScroll>
      <BottomBar text="提交" onPress={() => runOnce(submit)} />
      <GoodsStateModal
        visible={open === 'state'}
        title="请选择货物状态"
        options={goodsStates}
        chosen={choice.goodsState}
        itemClick={chooseState}
        closeModal={() => setOpen(undefined)}
      />
      <GoodsStateModal
        visible={open === 'reason'}
        title="请选择退款原因"
        options={reasonsFor(kind, choice)}
        chosen={choice.reason}
        itemClick={reason => setChoice({ ...choice, reason })}
        closeModal={() => setOpen(undefined)}
      />
    </SafeAreaView>
  );
});

interface RefundAmountInputProps {
  isEditable: boolean;
  remark: string;
  onRemark: (remark: string) => void;
}

const mostLetters = 50;

const RefundAmountInput = observer(function RefundAmountInput({ isEditable, remark, onRemark }: RefundAmountInputProps) {
  const { confirmDetail: quote, confirmData: edited } = zyOrderStore;
  const change = (typed: string) => {
    if (isTooMuch(typed, quote)) Toast.show('不可大于最多退款金额');
    else zyOrderStore.changeConfirmData(cleanAmount(typed));
  };
  const amount = (isEditable ? edited : quote).refund_money;
  return (
    <View style={[styles.card, styles.amount]}>
      <View style={styles.row}>
        <Text>退款金额：</Text>
        <TextInput
          value={amount === undefined ? '' : String(amount)}
          onChangeText={change}
          editable={isEditable}
          keyboardType="numeric"
          accessibilityLabel="退款金额"
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          style={[styles.input, styles.money]}
        />
      </View>
      {quote.refund_money !== undefined && (
        <Text style={styles.limit}>
          {isEditable ? '最多退款¥' : '不可修改，退款¥'}
          {plainMoney(quote.refund_money)}（含运费¥ {plainMoney(quote.post_fee)}）
        </Text>
      )}
      <View style={[styles.row, styles.remark]}>
        <Text>退款说明: </Text>
        <TextInput
          value={remark}
          onChangeText={text => onRemark(text.slice(0, mostLetters))}
          maxLength={mostLetters}
          placeholder="(选填)"
          placeholderTextColor={colors.content}
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          style={styles.input}
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  ...px2dp({
    card: { marginHorizontal: 20, marginTop: 20, borderRadius: 12 },
    amount: { paddingHorizontal: 24, backgroundColor: colors.elbg },
    row: { minHeight: px2dp._px2dp(88), flexDirection: 'row', alignItems: 'center' },
    limit: { marginTop: -10, marginBottom: 20, fontSize: 12, color: colors.content },
    remark: { borderTopWidth: 1, borderTopColor: colors.divider },
  }),
  header: { backgroundColor: colors.elbg },
  ground: { backgroundColor: colors.bodybg },
  // A browser's input has a width of its own.
  input: { flex: 1, minWidth: 0, padding: 0, fontSize: 14, color: colors.title },
  money: { color: colors.theme },
});
