/*
 * Collects the goods state, reason, remark, amount and pictures for a refund and sends them as one
 * request. The state is split: choice holds what is picked here, while zyOrderStore holds the
 * quote (confirmDetail), the amount being edited (confirmData) and the pictures (imgarray). The
 * quote is asked for on mount; submit waits for it, checks the choices and builds the request with
 * the helpers of refundForm. Only after a successful send does the order change its tab, the
 * success screen take over and the order list get its refresh event.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { GoodsStateModal } from '~/component/modals/GoodsStateModal';
import { OptionRow } from '~/component/orders/OptionRow';
import { RefundAmountCard } from '~/component/orders/RefundAmountCard';
import { ImagePickerGrid } from '~/component/pictures/ImagePickerGrid';
import { FormScroll } from '~/component/views/FormScroll';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { orderTabStore } from '~/stores/orderTabStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { appEvents } from '~/utils/appEvents';
import { plainMoney } from '~/utils/money';
import { zyOrderStore } from '../zyOrderStore';
import { AfterSaleGoodsRow, quotedGoods } from './AfterSaleGoodsRow';
import type { AfterSaleEntry } from './afterSaleEntry';
import { canEditAmount, goodsStates, missingChoice, type RefundChoice, reasonsFor, refundKind, refundRequest } from './refundForm';

/** The order has left the tab of its old state once all that it holds is being refunded. */
function moveOrder({ order_id, good_list = [], type }: AfterSaleEntry) {
  // With several lines, one line whose refund_status is not 4 keeps the order where it is: 4 and 4
  // moves it, 4 and 0 does not. A single line or a missing list skips this test.
  if (good_list.length > 1 && good_list.some(line => line.refund_status !== 4)) return;
  // The tab to leave follows from the state in the entry: 待收货 leaves sRECEIVE, any other state
  // leaves sSEND.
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
  // Set by the picture grid through onBusy. Submitting is disabled meanwhile, since a picture
  // still on its way would not be in the request.
  const [isUploading, setIsUploading] = useState(false);
  // One value serves both pickers, so the two modals are never visible together; undefined closes
  // them.
  const [open, setOpen] = useState<'state' | 'reason'>();

  // The latest quote request, kept so that submit can wait for it. It is a ref because replacing
  // it needs no redraw.
  const quoted = useRef<Promise<void>>(undefined);
  const askQuote = useCallback(() => {
    const { goods_id = '', sku_id = '', order_id = '' } = entry;
    quoted.current = zyOrderStore.getOrder_refund_confirm({ goods_id, sku_id, order_id });
    return quoted.current;
  }, [entry]);
  useEffect(() => {
    // The pictures live in the shared store and outlast this screen, so they are reset on opening
    // and again after a successful send; otherwise those of one request could go out with the
    // next.
    zyOrderStore.setImgData();
    void askQuote();
  }, [askQuote]);

  const { confirmDetail: quote } = zyOrderStore;
  const chooseState = (goodsState: string) => {
    // Picking the same state again must not wipe the reason or the typed amount.
    if (goodsState === choice.goodsState) return;
    // The reasons on offer depend on the choice, so one picked under the former state may not be
    // in the new list and has to be picked again.
    setChoice({ ...choice, goodsState, reason: '' });
    // Hands the quote back to the store as the base of the editable amount, so that a sum typed
    // under the former goods state does not carry over.
    zyOrderStore.updateConfirmData(quote);
  };

  const submit = async () => {
    // The button can be pressed before the quote has arrived.
    await quoted.current;
    // The quote was lost: nothing is asked for before the user has seen the amount.
    if (Object.keys(zyOrderStore.confirmDetail).length === 0) return underLoading(askQuote());
    // Read from the store after the wait, since the quote captured by this render may be older
    // than the answer.
    const { confirmDetail, confirmData, imgarray } = zyOrderStore;
    const missing = missingChoice(entry, choice, confirmData.refund_money);
    if (missing) return Toast.show(missing);
    // A failed send stops here, with choices and pictures kept for another try.
    if (!(await zyOrderStore.orderRefund(refundRequest(entry, choice, imgarray, confirmDetail, confirmData.refund_money)))) return;
    zyOrderStore.setImgData();
    moveOrder(entry);
    const des = kind === 'return' ? sentReturn : `${sent}！`;
    screen.replace('PayedOrderSuc', { title: '售后服务', des, id: entry.order_id });
    appEvents.emit('RefreshZYOrderList', {});
  };

  return (
    <SafeAreaView>
      <Header title="售后服务" containerStyle={styles.header} />
      <FormScroll style={styles.ground}>
        <AfterSaleGoodsRow data={quotedGoods(quote, entry)} />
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
        <ImagePickerGrid onChange={zyOrderStore.saveImgData} onBusy={setIsUploading} style={styles.card} />
      </FormScroll>
      <BottomBar text="提交" disabled={isUploading} onPress={() => runOnce(submit)} />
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

/**
 * isEditable decides which amount of the store is shown and whether it can be typed over; the
 * remark and its handler pass straight through to the card.
 */
interface RefundAmountInputProps {
  isEditable: boolean;
  remark: string;
  onRemark: (remark: string) => void;
}

/**
 * An observer of its own: it reads confirmData while the form around it renders from confirmDetail
 * only, so typing an amount need not redraw the whole form.
 */
const RefundAmountInput = observer(function RefundAmountInput({ isEditable, ...texts }: RefundAmountInputProps) {
  const { confirmDetail: quote, confirmData: edited } = zyOrderStore;
  const amount = (isEditable ? edited : quote).refund_money;
  const most = quote.refund_money;
  // Words the quoted sum either as a ceiling or as a fixed amount. The hint is withheld while
  // refund_money is undefined, so no limit shows before there is a quote.
  const limit = `${isEditable ? '最多退款¥' : '不可修改，退款¥'}${plainMoney(most)}（含运费¥ ${plainMoney(quote.post_fee)}）`;
  return (
    <RefundAmountCard
      {...texts}
      amount={amount === undefined ? '' : String(amount)}
      most={most}
      onAmount={isEditable ? zyOrderStore.changeConfirmData : undefined}
      hint={most === undefined ? undefined : limit}
      remarkLabel="退款说明: "
      mostLetters={50}
    />
  );
});

const styles = StyleSheet.create({
  ...px2dp({ card: { marginHorizontal: 20, marginTop: 20, borderRadius: 12 } }),
  header: { backgroundColor: colors.elbg },
  ground: { backgroundColor: colors.bodybg },
});
