/*
 * Loads one after-sale request and shows it from top to bottom: how it stands, what a timeout has
 * decided, the returning parcel, the merchant's choices and the reasons. `SaleDetail` holds the
 * record through `useFollowed`, which is tied to 'RefreshShopSaleDetail', and hands it to the
 * blocks as a prop. The blocks take their texts from `refundTexts`, and several of them draw
 * nothing when their part doesn't apply.
 */
import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { DetailCard, DetailRows } from '~/component/orders/DetailCard';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { ImagePickerGrid } from '~/component/pictures/ImagePickerGrid';
import { openPictures } from '~/component/pictures/openPictures';
import { Card } from '~/component/views/Card';
import { ShopHeader } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { waybillQuery } from '~/services/otoOrderService';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { DeadlineText } from '../DeadlineText';
import { openOrderScreen } from '../openOrderScreen';
import { ordersChanged } from '../ordersChanged';
import type { ShopOrderRouteParams } from '../routes';
import { shopOrderService } from '../shopOrderService';
import type { ShopRefund } from '../shopOrderTypes';
import { useFollowed } from '../useFollowed';
import { deadlineOf, openStep, outcome, reasonRows, timeoutNotes } from './refundTexts';
import { ShopSaleAuditBar } from './ShopSaleAuditBar';

type Props = ScreenProps<ShopOrderRouteParams, 'ShopSaleDetailPage'>;

export default function ShopSaleDetailPage({ route }: Props) {
  // The params may be missing altogether, which is treated like a missing id.
  const { id } = route.params ?? {};
  const screen = useScreen();
  // Closing changes the navigation, so it waits for an effect instead of happening during the
  // render. Until then the page draws nothing.
  useEffect(() => {
    if (id === undefined) screen.close();
  }, [id, screen]);
  // Another id builds the detail anew, so neither the old record nor the audit bar's typed reason
  // and remembered decision can show up under the new request.
  return id === undefined ? null : <SaleDetail key={id} id={id} />;
}

/** A buyer's after-sale request, for the merchant to decide. */
function SaleDetail({ id }: Props['route']['params']) {
  // Keeps its identity between renders and changes only with the id, so `useFollowed` isn't given
  // a new function on each render.
  const ask = useCallback(() => shopOrderService.getSaleOrderDetails({ id }), [id]);
  const { record: refund, hasFailed, load } = useFollowed(ask, 'RefreshShopSaleDetail');
  // The record is checked first: the error view appears only while there is nothing to show, and
  // the loading view while there is neither a record nor a failure. The parcel block needs a
  // return (type 2) with an express company; a plain refund sends nothing back.
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <ShopHeader title="订单详情" containerStyle={styles.header} />
      {refund ? (
        <ScrollView contentContainerStyle={styles.page}>
          <ShopSaleStatusBlock refund={refund} />
          <ShopSaleTimeoutNote refund={refund} />
          {refund.express_id > 0 && refund.type === 2 && <ShopBuyerReturnExpress refund={refund} />}
          <ShopSaleAuditBar refund={refund} />
          <ShopSaleReasonBlock refund={refund} />
        </ScrollView>
      ) : hasFailed ? (
        <NetError doRefresh={load} />
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
}

interface BlockProps {
  refund: ShopRefund;
}

function ShopSaleStatusBlock({ refund }: BlockProps) {
  // Settled requests, status 1 and 2, end here. `openStep` answers for 0 and 3, so with any other
  // status the block is left out.
  const ended = outcome(refund);
  if (ended) return <DetailCard {...ended} />;
  const step = openStep(refund);
  if (!step) return null;
  // The countdown is keyed by the status: when a request goes from 0 to 3, a new one starts with
  // the next deadline and title. When it runs out, `ordersChanged` is called.
  return (
    <Card>
      <Text style={styles.step}>
        请处理售后申请-<Text style={styles.bold}>{step.kind}</Text>
      </Text>
      {refund.audit_expire_time > 0 && (
        <DeadlineText
          key={refund.status}
          time={deadlineOf(refund)}
          clockLead={refund.clockLead}
          title={step.countdown}
          onEnd={ordersChanged}
          style={styles.countdown}
        />
      )}
    </Card>
  );
}

function ShopSaleTimeoutNote({ refund }: BlockProps) {
  // Empty unless the system decided in place of someone who was late.
  const notes = timeoutNotes(refund);
  if (notes.length === 0) return null;
  // A single note gets the tips icon, several get bullets. The text itself is the key, so two
  // notes of one request must differ.
  return (
    <Card>
      {notes.map(note => (
        <View key={note} style={styles.note}>
          {notes.length > 1 ? <View style={styles.bullet} /> : <ToviIcon name="Tips" size={14} color={colors.theme} style={styles.sign} />}
          <Text style={styles.noteText}>{note}</Text>
        </View>
      ))}
    </Card>
  );
}

/** The parcel that brings the goods back. */
function ShopBuyerReturnExpress({ refund: { express_id, express_name, express_no, refund_address } }: BlockProps) {
  // Both an empty string and '0' stand for no number yet. The row then says 暂无上传 and can't be
  // pressed.
  const hasNumber = express_no !== '' && express_no !== '0';
  // The goods travel back to the shop, so the refund address takes the place of the receiver's
  // address in the query.
  const follow = () =>
    openOrderScreen('BuyerLogisticsPage', { express_id, express_no: waybillQuery({ express_no, receiver_address: refund_address }) });
  return (
    <Card title="买家上传物流信息">
      <Touchable accessibilityRole="button" disabled={!hasNumber} onPress={follow} containerStyle={styles.parcel}>
        <View style={styles.fill}>
          <Text style={styles.parcelText}>{`物流公司：${express_name || '暂无上传'}`}</Text>
          <Text style={styles.parcelText}>{`快递单号：${hasNumber ? express_no : '暂无上传'}`}</Text>
        </View>
        <Image source={Images.left_Arrow} style={styles.arrow} />
      </Touchable>
    </Card>
  );
}

/**
 * Lists the goods being refunded, `refundGoods`, whereas the cell in the list draws `orderGoods`.
 * The grid and the viewer get the same `image_list`, so the tapped index opens the matching
 * picture.
 */
const ShopSaleReasonBlock = ({ refund }: BlockProps) => (
  <Card title="退款信息">
    {refund.refundGoods.map(({ goods_image, goods_title, goods_sku_spec }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: goods are known by their place
      <GoodsRow key={index} logo={goods_image} title={goods_title} spec={goods_sku_spec} specIsText specIsWhole />
    ))}
    <DetailRows rows={reasonRows(refund)} />
    {refund.image_list.length > 0 && (
      <ImagePickerGrid
        justShow
        title="凭证："
        imageArr={refund.image_list}
        justShowClick={index => openPictures(refund.image_list, index)}
        style={styles.pictures}
      />
    )}
  </Card>
);

const styles = StyleSheet.create(
  px2dp({
    header: { backgroundColor: colors.elbg },
    page: { paddingBottom: 40 },
    fill: { flex: 1 },
    step: { fontSize: 15 },
    bold: { fontWeight: 'bold' },
    countdown: { marginTop: 16, fontSize: 13, lineHeight: 19, color: colors.theme },
    note: { paddingVertical: 4, flexDirection: 'row' },
    noteText: { flex: 1, minWidth: 0, fontSize: 12, lineHeight: 19, color: colors.content },
    bullet: { width: 10, height: 10, marginTop: 14, marginRight: 14, borderRadius: 5, backgroundColor: colors.theme },
    sign: { marginTop: 4, marginRight: 12 },
    parcel: { marginTop: 12, flexDirection: 'row', alignItems: 'center' },
    parcelText: { fontSize: 13, lineHeight: 22 },
    arrow: { width: 28, height: 28 },
    pictures: { marginTop: 24, paddingHorizontal: 0, paddingBottom: 0 },
  }),
);
