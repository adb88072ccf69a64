/*
 * Serves three refund forms with one component, told apart by the route's name. The name and the
 * goods' status decide which list of reasons applies, whether the status is asked for and whether
 * the amount can be edited. Choices made in the two modals gather in local state, and `submit`
 * turns them into one request through `refundRequest`. After that the `SubmitAfterSale` notice
 * opens with a flag naming the form.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { GoodsStateModal } from '~/component/modals/GoodsStateModal';
import { OptionRow } from '~/component/orders/OptionRow';
import { OrderInfoRow } from '~/component/orders/orderRows';
import { RefundAmountCard } from '~/component/orders/RefundAmountCard';
import { ImagePickerGrid } from '~/component/pictures/ImagePickerGrid';
import { FormScroll } from '~/component/views/FormScroll';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { tellOfFailure } from '~/http/tellOfChange';
import { OtoRefundReason, o2oRefundService, refundReasons } from '~/services/o2oRefundService';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { plainMoney } from '~/utils/money';
import { AfterSaleGoodsList } from './AfterSaleGoodsList';
import { tellOfRefund } from './leaveAfterSale';
import {
  type GoodsStatus,
  goodsStates,
  type ReasonList,
  type RefundFormName,
  type RefundParams,
  reasonList,
  refundable,
  refundRequest,
} from './refundForm';

/** What the notice that follows a form needs to know of it. */
const noticeFlags: Record<RefundFormName, string> = { AfterSale: 'isTobeUsed', ToBeReceived: 'isToBeReceived', Refunds: 'isReceived' };

/**
 * A code without an entry gives an empty string, so the modal can be told that nothing is chosen
 * yet.
 */
const reasonText = (reason: number) => OtoRefundReason[reason]?.[0] ?? '';

/** Asks for a refund. */
export default function RefundForm({ route }: ScreenProps<Record<RefundFormName, RefundParams>, RefundFormName>) {
  const { name: form, params } = route;
  const { list, pay_amount, order_id, goods_id, goods_sku_id, isWriteOff } = params;
  const screen = useScreen();
  const answer = useAnswer();
  // One value for both modals, so they can't be open together; undefined means both are closed.
  const [open, setOpen] = useState<'status' | 'reason'>();
  // Counts from 1, so its text is `goodsStates[status - 1]`: status 2 shows the entry at index 1.
  // Undefined until the user has chosen.
  const [status, setStatus] = useState<GoodsStatus>();
  // The reason that will be sent. A tap in the modal changes only `marks`; the mark is taken over
  // here when the modal closes.
  const [reason, setReason] = useState<number>();
  /** Each list of reasons keeps its mark while another one is shown. */
  const [marks, setMarks] = useState<Partial<Record<ReasonList, number>>>({});
  // Starts at the full paid amount and changes only through the card, which gets a setter just for
  // `ToBeReceived` with status 2.
  const [amount, setAmount] = useState(() => plainMoney(pay_amount));
  const [description, setDescription] = useState('');
  const [pictures, setPictures] = useState<readonly string[]>([]);
  const [isUploading, setIsUploading] = useState(false);
  const isSent = useRef(false);

  const isEarly = form === 'AfterSale';
  const asksStatus = form === 'ToBeReceived';
  // The key of the list in use. It is worked out on each render, so a new status can switch the
  // list at once.
  const reasons = reasonList(form, params, status);
  const whole = refundable(params);
  // The early form shows the computed refundable sum, the others the state. The card adds "¥" for
  // the early form or a sum above zero: "12.5" becomes "¥12.5", while an empty field stays empty.
  const shownAmount = isEarly ? whole.amount : amount;

  // Closing commits the mark of the current list. Say code 3 was marked and the status then
  // changed: `reason` is cleared, but when the same list returns, closing it without a new tap
  // commits 3 again. A list without a mark leaves `reason` as it was.
  const closeReasons = () => {
    setReason(marks[reasons] ?? reason);
    setOpen(undefined);
  };
  const submit = () => {
    // Status comes before reason because the list of reasons can depend on it. The reason row
    // holds to the same order and shows this message instead of opening.
    if (asksStatus && !status) return Toast.show('请选择货物状态');
    if (!reason) return Toast.show('请选择退款原因');
    // The user may have come back to it from the refund.
    if (isSent.current) return;
    const send = async () => {
      const request = refundRequest(form, params, { status, reason, description, pictures, amount });
      await tellOfFailure(o2oRefundService.o2oApply(request), tellOfRefund);
      // Set only after the request has succeeded, so a failed one can be sent again.
      isSent.current = true;
      // The notice does the telling when it is left. It is done here only if the user has gone
      // from the form before the answer came.
      if (!screen.isOnTop()) tellOfRefund();
    };
    // The computed key puts exactly one flag in: `Refunds` gives `isReceived: true`. The notice
    // picks its text by it, and the record later reads it to decide how to close.
    const notice = { [noticeFlags[form]]: true, order_id, goods_id, goods_sku_id, isWriteOff };
    void answer(send, () => navigationService.goToRoute('SubmitAfterSale', notice));
  };
  return (
    <SafeAreaView>
      <Header title="售后服务" containerStyle={styles.header} />
      <FormScroll style={styles.ground}>
        <AfterSaleGoodsList listData={list} isWriteOff={isWriteOff} remainNum={whole.count} />
        {asksStatus && (
          <OptionRow
            title="货物状态"
            height={44}
            moreStr={status ? goodsStates[status - 1] : '请选择'}
            itemClick={() => setOpen('status')}
          />
        )}
        <OptionRow
          title="退款原因"
          height={44}
          moreStr={reason ? reasonText(reason) : '请选择'}
          itemClick={() => (asksStatus && !status ? Toast.show('请选择货物状态') : setOpen('reason'))}
        />
        <RefundAmountCard
          amount={isEarly || Number(shownAmount) > 0 ? `¥${shownAmount}` : shownAmount}
          most={plainMoney(pay_amount)}
          onAmount={asksStatus && status === 2 ? setAmount : undefined}
          hint={
            isEarly
              ? `不可修改，退款¥${whole.amount}`
              : `最多退款¥${plainMoney(pay_amount)}（含运费¥${plainMoney(list[0]?.express_amount)}）`
          }
          remarkLabel="退款说明："
          mostLetters={30}
          remark={description}
          onRemark={setDescription}
        >
          {isEarly && (
            <OrderInfoRow title="退款商品数：" des={whole.count ?? ''} titleColor={colors.title} justifyContent={1} margin_Top={26} />
          )}
        </RefundAmountCard>
        <ImagePickerGrid keepsOrder title="上传凭证" onChange={setPictures} onBusy={setIsUploading} style={styles.pictures} />
      </FormScroll>
      <BottomBar text="提交" disabled={isUploading} onPress={submit} />
      <GoodsStateModal
        visible={open === 'status'}
        title="请选择货物状态"
        options={goodsStates}
        chosen={status ? (goodsStates[status - 1] ?? '') : ''}
        itemClick={state => {
          // The modal returns the text, not an index, so the first state's text means 1 and any
          // other means 2.
          setStatus(state === goodsStates[0] ? 1 : 2);
          // The old reason may not belong to the list of the new status, so the user has to
          // confirm one again.
          setReason(undefined);
        }}
        closeModal={() => setOpen(undefined)}
      />
      <GoodsStateModal
        visible={open === 'reason'}
        title="请选择退款原因"
        options={refundReasons[reasons].map(reasonText)}
        chosen={reasonText(marks[reasons] ?? 0)}
        itemClick={text => setMarks({ ...marks, [reasons]: refundReasons[reasons].find(code => reasonText(code) === text) })}
        closeModal={closeReasons}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  ...px2dp({ pictures: { marginHorizontal: 20, marginVertical: 20, borderRadius: 12 } }),
  header: { backgroundColor: colors.elbg },
  ground: { backgroundColor: colors.bodybg },
});
