/*
 * Loads one refund and shows its state, its parcel, the goods and the facts of the request.
 * `useRefundRecord` fetches the record and the couriers' names, and fetches again on each
 * `refundOrder` event. The record then decides the upper part: either the return address with a
 * way to the waybill form, or the merchant's decision. Once a record is there it stays on screen
 * during later loads, even if one fails.
 */
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { PillButton, PromptCard } from '~/component/modals/PromptCard';
import { ImagePickerGrid } from '~/component/pictures/ImagePickerGrid';
import { Card } from '~/component/views/Card';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { failureTeller } from '~/feedback/failureTeller';
import { LoadingView } from '~/feedback/LoadingView';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { type ExpressCompany, type OtoRefundRecord, o2oRefundService, refundReasonText } from '~/services/o2oRefundService';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { newest } from '~/utils/newest';
import { AfterSaleGoodsList } from './AfterSaleGoodsList';
import { Fact } from './Fact';
import { closeWithOrder } from './leaveAfterSale';
import type { RefundKeys } from './refundForm';
import { awaitsParcel, refundDecision, refundTime } from './refundRecord';
import type { SentForm } from './SubmitAfterSale';

/**
 * `goods_sku_id` is removed from the keys and put back as optional, so the record can also be
 * asked for without it.
 */
type Params = Omit<RefundKeys, 'goods_sku_id'> & SentForm & { goods_sku_id?: number | string; isWriteOff?: boolean };

/**
 * Holds the data of the screen. `load` changes only with the ids, and then the effect loads anew
 * and renews its subscription.
 */
function useRefundRecord({ order_id, goods_id, goods_sku_id }: Params) {
  const [record, setRecord] = useState<OtoRefundRecord>();
  // Not reset by a retry, so the error view stays until a record arrives. The screen tests
  // `record` first, which makes an old failure harmless then.
  const [hasFailed, setHasFailed] = useState(false);
  const [companies, setCompanies] = useState<readonly ExpressCompany[]>([]);
  // `newest` is passed as the initializer, so React calls it once and keeps its result for the
  // life of the screen.
  const [turn] = useState(newest);
  const load = useCallback(async () => {
    // Taken before the request starts. If an event sets off a second load while the first still
    // waits, `isNewest` is meant to turn false for the first, and its late answer is dropped
    // instead of replacing the newer one.
    const isNewest = turn();
    // Without the couriers the record lacks a name only.
    o2oRefundService.o2oSystemExpress().then(setCompanies, failureTeller());
    const tell = failureTeller();
    try {
      const answer = await o2oRefundService.o2oGetRefund({ order_id, goods_id, sku_id: goods_sku_id });
      // Each answer is stored as a new object, and `ReturnRequest` relies on that to show its
      // notice again.
      if (isNewest()) setRecord(answer);
    } catch (error) {
      // An outdated failure is dropped silently: neither the error view nor a message should come
      // from a request that a newer one has replaced.
      if (!isNewest()) return;
      setHasFailed(true);
      tell(error);
    }
  }, [turn, order_id, goods_id, goods_sku_id]);
  useEffect(() => {
    void load();
    // What `on` returns becomes the effect's cleanup, which ends the subscription on unmount or
    // when `load` changes.
    return appEvents.on('refundOrder', () => void load());
  }, [load]);
  // The name is looked up on each render, so the two requests may finish in any order. Until both
  // are there, or if no id matches, it is an empty string.
  return { record, hasFailed, load, company: companies.find(({ id }) => id === record?.express_id)?.title ?? '' };
}

/** What became of a request for a refund, and what the buyer has to do for it. */
export default function RefundsReimburse({ route }: ScreenProps<{ RefundsReimburse: Params }, 'RefundsReimburse'>) {
  const { order_id, goods_id, goods_sku_id, isWriteOff, ...sentForm } = route.params;
  const { isTobeUsed, isToBeReceived, isReceived, isLogisticsWrite } = sentForm;
  const screen = useScreen();
  const { record, hasFailed, load, company } = useRefundRecord(route.params);
  // A form's flag means the user came here by sending something, so the order's screen is involved
  // in closing. Without a flag the record was opened by itself and just closes.
  const leave = () => (isTobeUsed || isToBeReceived || isReceived || isLogisticsWrite ? closeWithOrder(screen) : screen.close());
  // Reachable only from `ReturnRequest`, which is rendered when a record exists, so `record?.id`
  // has a value by then.
  const enterWaybill = () => navigationService.goToRoute('LogisticsWrite', { refund_id: record?.id, order_id, goods_id, goods_sku_id });
  return (
    <SafeAreaView>
      <Header title="退款详情" containerStyle={styles.header} onBack={leave} />
      {record ? (
        <ScrollView contentContainerStyle={styles.page}>
          {awaitsParcel(record) ? <ReturnRequest record={record} onWaybill={enterWaybill} /> : <Decision record={record} />}
          {record.express_id !== 0 && (
            <Card title="退货物流信息：">
              <Fact label="物流公司：" value={company} />
              <Fact label="快递单号：" value={record.express_no} selectable />
            </Card>
          )}
          <AfterSaleGoodsList listData={record.orderGoods} isWriteOff={isWriteOff} remainNum={record.goods_num} />
          <Facts record={record} />
        </ScrollView>
      ) : hasFailed ? (
        <NetError doRefresh={load} />
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
}

/**
 * Empty lines and an empty time are filtered out. The text itself is the key, so the lines must
 * differ from each other.
 */
function Decision({ record }: { record: OtoRefundRecord }) {
  const { title, lines, time } = refundDecision(record);
  return (
    <Card title={title}>
      {[...lines, time].filter(Boolean).map(text => (
        <Text key={text} style={styles.line}>
          {text}
        </Text>
      ))}
    </Card>
  );
}

const returnNotice = '商家已同意您的售后申请，请按照商家退货地址寄出商品并填写物流单号';

/** The goods are to go back. */
function ReturnRequest({ record, onWaybill }: { record: OtoRefundRecord; onWaybill: () => void }) {
  // Read without a check, so a record for which `awaitsParcel` holds must carry a
  // `refund_address`.
  const { name, phone, show_address } = record.refund_address;
  /** Each answer of the server tells it anew. */
  const [read, setRead] = useState<OtoRefundRecord>();
  // The notice shows while this screen has the focus and the current record is not the one
  // confirmed. It therefore disappears under the waybill form, and after a reload it returns,
  // since `read` still points to the former object.
  const isFocused = useIsFocused();
  return (
    <>
      <View style={styles.prompt}>
        <Text style={styles.promptText}>我已寄出要退货的物品</Text>
        <Button text="填写退货物流单号" onPress={onWaybill} style={styles.waybill} textStyle={styles.waybillText} />
      </View>
      <Card title="退货地址信息：">
        <Fact label="收件人：" value={name} selectable />
        <Fact label="联系电话：" value={phone} selectable />
        <Fact label="详细地址：" value={show_address} selectable />
      </Card>
      <ModalLayer visible={isFocused && read !== record}>
        <PromptCard
          style={styles.notice}
          textStyle={styles.noticeText}
          buttonsStyle={styles.noticeButtons}
          buttons={<PillButton label="确定" onPress={() => setRead(record)} style={styles.sure} textStyle={styles.sureText} />}
        >
          {returnNotice}
        </PromptCard>
      </ModalLayer>
    </>
  );
}

/**
 * Optional facts are left out rather than shown blank: the audit time when it is 0, the
 * description when empty, the pictures when there are none. A missing amount reads as "¥0".
 */
function Facts({ record }: { record: OtoRefundRecord }) {
  const { goods_num, amount, reason, created_at, no, audit_time, description, image_list } = record;
  return (
    <Card>
      <Fact label="退款商品数：" value={goods_num} />
      <Fact label="退款金额：" value={`¥${amount ?? 0}`} />
      <Fact label="退款原因：" value={refundReasonText(reason)} />
      <Fact label="申请时间：" value={refundTime(created_at)} />
      <Fact label="退款编号：" value={no} selectable />
      {audit_time > 0 && <Fact label="审核时间：" value={refundTime(audit_time)} />}
      {description !== '' && <Fact label="退款说明：" value={description} lines={1} />}
      {image_list.length > 0 && (
        <>
          <Fact label="凭证：" value="" />
          <ImagePickerGrid justShow imageArr={image_list} style={styles.pictures} />
        </>
      )}
    </Card>
  );
}

/**
 * `pictures` clears the grid's own side and bottom padding, because the card around it already
 * brings some.
 */
const styles = StyleSheet.create(
  px2dp({
    header: { backgroundColor: colors.elbg },
    page: { paddingBottom: 40 },
    line: { marginTop: 12, fontSize: 13, lineHeight: 19, color: colors.content },
    prompt: {
      marginHorizontal: 20,
      marginTop: 20,
      padding: 24,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      borderRadius: 12,
      backgroundColor: colors.elbg,
    },
    promptText: { flexShrink: 1, fontSize: 14 },
    waybill: { marginLeft: 20, height: 60, paddingHorizontal: 24, borderRadius: 30, backgroundColor: colors.theme },
    waybillText: { fontSize: 13, color: '#fff' },
    pictures: { paddingHorizontal: 0, paddingBottom: 0 },
    notice: { width: 552, padding: 40, borderRadius: 16 },
    noticeText: { fontSize: 15, lineHeight: 23 },
    noticeButtons: { marginTop: 40 },
    sure: { width: 240, height: 68, borderColor: colors.theme, backgroundColor: colors.theme },
    sureText: { fontSize: 14, color: '#fff' },
  }),
);
