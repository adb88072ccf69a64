/*
 * Draws one order as a card: number and state, buyer and goods, address, remark, deadline, total
 * and buttons. `cellLook` first sorts the order into a look, and that look decides which parts
 * appear, in which form and in which order. Whether the goods are unfolded is read from the shared
 * store, and the end of a countdown is reported back to it. A pressed button goes to `onAction`
 * together with the order.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { ActionRow } from '~/component/orders/ActionRow';
import { CellHead } from '~/component/orders/cellParts';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { cardStyle } from '~/component/views/Card';
import { copyAndSay } from '~/feedback/copyAndSay';
import { OtoInvalidType, OtoOrderCategory } from '~/services/otoOrderCodes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { DeadlineText } from '../DeadlineText';
import { openOrderScreen } from '../openOrderScreen';
import { FoldToggle, foldedLines, ShopOrderBuyerRow, ShopServiceAddressBlock } from '../orderRows';
import { genderTitle, shopRefundText, shopStatusText, totalTexts } from '../orderTexts';
import { isMainButton, isRefundState, ShopOrderAction, shopOrderButtons } from '../ShopOrderAction';
import type { ShopOrder, ShopOrderGoodsLine } from '../shopOrderTypes';
import type { useOrderActions } from '../useOrderActions';
import { type CellLook, cellLook, deadlineOf } from './cellLooks';
import type { ShopOrderLists } from './ShopOrderLists';

interface ShopOrderCellProps {
  order: ShopOrder;
  store: ShopOrderLists;
  /**
   * The `run` of the screen's `useOrderActions`, whose dialogs the screen itself has to draw.
   */
  onAction: ReturnType<typeof useOrderActions>['run'];
}

/** An order of the merchant's shop. */
export const ShopOrderCell = observer(function ShopOrderCell({ order, store, onAction }: ShopOrderCellProps) {
  const { id, sn, status, category, receiver_address, orderGoods, amount, express_amount } = order;
  // The look comes from category and source alone, so a change of the order's state leaves the
  // card's layout as it is.
  const look = cellLook(order);
  const isService = look.goods === 'service';
  // 'first' is the look of the bill category: one goods line without price or count, and neither
  // remark nor fold button.
  const isBill = look.goods === 'first';
  // Kept in the store by order id. The list reuses cells for other orders while scrolling, and a
  // fold held in the cell's own state would go along to the wrong order.
  const isOpen = store.isUnfolded(id);
  // The count is of goods lines, not of their `goods_num`, and an order without lines counts as 1.
  // Looks that are not counted pass 0, and a bill passes 0 as its express fee.
  const total = totalTexts({ amount, count: look.isCounted ? orderGoods.length || 1 : 0, express_amount: isBill ? 0 : express_amount });
  // The place matters: a failed refund gets its button in the list but not in the detail.
  const { buttons, isDisabled } = ShopOrderAction(order, 'list');
  // Built once and placed below in one of two spots: before the total for goods, after it for
  // services. It is false, and so draws nothing, for a bill or an empty remark.
  const remark = !isBill && order.user_remark !== '' && (
    <View style={[styles.part, styles.remark]}>
      <Text style={styles.label}>备注</Text>
      <Text style={styles.remarkText}>{order.user_remark}</Text>
    </View>
  );
  // The key gives each order a row of its own. Without it a reused cell would hand a running
  // countdown over to the next order. Like the remark, the row stands before the total for goods
  // and after it for services.
  const deadline = <DeadlineRow key={id} order={order} look={look} store={store} />;
  return (
    <View style={[cardStyle, styles.card]}>
      {look.tag && <Text style={styles.tag}>{look.tag}</Text>}
      <CellHead kind="shop" title={<NumberRow sn={sn} />} status={shopStatusText(status, isBill ? undefined : category)} />
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={`订单${sn}`}
        onPress={() => openOrderScreen(isService ? 'ShopServiceDetailPage' : 'ShopOrderDetailPage', { orderId: id })}
        containerStyle={styles.part}
      >
        <ShopOrderBuyerRow user={order.user} time={order.created_at} />
        {orderGoods.slice(0, isBill ? 1 : isOpen ? undefined : foldedLines).map((line, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a line is known by its place
          <GoodsLine key={index} line={line} order={order} look={look} />
        ))}
      </Touchable>
      {!isBill && <FoldToggle count={orderGoods.length} isOpen={isOpen} onPress={() => store.fold(id)} />}
      {receiver_address && look.addressed.includes(category) && (
        <View style={styles.part}>
          <ShopServiceAddressBlock address={receiver_address} category={category} hasCopyButton />
        </View>
      )}
      {!isService && remark}
      {!isService && deadline}
      <View style={[styles.part, isService && order.invalid_type === OtoInvalidType.refunded && styles.apart]}>
        <Text style={styles.total}>
          {total.label}
          <Text style={styles.price}>{total.price}</Text>
        </Text>
      </View>
      {isService && (
        <>
          {remark}
          <ServiceInfoRow order={order} />
          {deadline}
        </>
      )}
      {buttons.length > 0 && (
        <View style={styles.actions}>
          <ActionRow
            actions={buttons}
            labels={shopOrderButtons}
            isDisabled={isDisabled}
            isState={isRefundState}
            isHighlighted={isMainButton}
            onPress={button => onAction(button, order, { isHot: look.tag !== undefined })}
          />
        </View>
      )}
    </View>
  );
});

/**
 * The whole row is the button. It copies the bare number, without the '订单号：' shown before it.
 */
const NumberRow = ({ sn }: Pick<ShopOrder, 'sn'>) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel="复制订单编号"
    onPress={() => copyAndSay(sn, '订单编号已复制')}
    containerStyle={styles.number}
  >
    <Text numberOfLines={1} style={styles.numberText}>{`订单号：${sn}`}</Text>
    <Image source={Images.order_copy} style={styles.copy} />
  </Touchable>
);

interface GoodsLineProps {
  line: ShopOrderGoodsLine;
  /**
   * Needed beside the line, since the category and the refund of a service are known by the order.
   */
  order: ShopOrder;
  look: CellLook;
}

/**
 * One goods line in the form its look asks for. A bill gets picture and title only. A service
 * joins number and spec into one text, so 2 and '次' read '2次', while other goods show the spec
 * alone and the number apart as 'x2'.
 */
function GoodsLine({ line, order, look }: GoodsLineProps) {
  const goods = { logo: line.goods_image, title: line.goods_title, specIsText: true, specIsWhole: true };
  if (look.goods === 'first') return <GoodsRow {...goods} />;
  const isService = look.goods === 'service';
  // A service is refunded as a whole, so the order's `invalid_type` decides. Otherwise the line's
  // own `refund_status` is put into words, but only for a line with `is_service` '1' in an order
  // of the delivered category. When a condition fails the value is false and no text is drawn.
  const refund = isService
    ? order.invalid_type === OtoInvalidType.refunded && '已退款'
    : line.is_service === '1' && order.category === OtoOrderCategory.delivered && shopRefundText(line.refund_status);
  return (
    <GoodsRow {...goods} spec={isService ? `${line.goods_num}${line.goods_sku_spec}` : line.goods_sku_spec}>
      <View style={styles.numbers}>
        {!isService && <Text style={styles.label}>{`x${line.goods_num}`}</Text>}
        <Text style={styles.linePrice}>{`¥ ${line.pay_amount}`}</Text>
        {refund && <Text style={styles.refund}>{refund}</Text>}
      </View>
    </GoodsRow>
  );
}

/** Who is served at home, where and when. */
function ServiceInfoRow({ order: { receiver_address, orderGoods } }: Pick<ShopOrderCellProps, 'order'>) {
  // Without a receiver there is nobody to name, so the whole block is left out, the booked time
  // included.
  if (!receiver_address) return null;
  const { name, gender, phone, show_address } = receiver_address;
  // The booked time is that of the first line. With no lines or no time it becomes 0, which hides
  // the row.
  const start = orderGoods[0]?.use_start_time ?? 0;
  return (
    <View style={styles.part}>
      <Text style={styles.title}>服务信息</Text>
      <Text style={styles.info}>{`${name}(${genderTitle(gender)})  ${phone}`}</Text>
      <Text style={styles.info}>{show_address}</Text>
      {start > 0 && <Text style={styles.info}>{`预约时间 ${datefmt(start, 'M月d日 hh:mm')}`}</Text>}
    </View>
  );
}

/**
 * Puts the deadline into one sentence: the words before, the running countdown, the words after.
 * At its end the store gets the order's id together with the deadline's time, which tells this
 * deadline from a later one of the same order.
 */
function DeadlineRow({ order, look, store }: Pick<ShopOrderCellProps, 'order' | 'store'> & { look: CellLook }) {
  const deadline = deadlineOf(order, look);
  // Most states have no deadline, and then not even the row's border is drawn.
  if (!deadline) return null;
  // `title` may be undefined, and the countdown then uses its own default words.
  const { time, before, title, after } = deadline;
  return (
    <View style={[styles.part, styles.deadline]}>
      {look.tag && <ToviIcon name="Tips" size={14} color={colors.theme} style={styles.attention} />}
      <Text style={styles.deadlineText}>
        {before}
        <DeadlineText
          time={time}
          clockLead={order.clockLead}
          title={title}
          onEnd={() => store.reportEnd(order.id, time)}
          style={styles.deadlineText}
        />
        {after}
      </Text>
    </View>
  );
}

/**
 * The tag's negative margins pull it up and left towards the card's corner, and `overflow:
 * 'hidden'` on the card cuts off what would stick out of its outline.
 */
const styles = StyleSheet.create(
  px2dp({
    card: { overflow: 'hidden' },
    tag: {
      alignSelf: 'flex-start',
      marginTop: -24,
      marginLeft: -24,
      marginBottom: 16,
      paddingVertical: 4,
      paddingHorizontal: 16,
      borderBottomRightRadius: 12,
      fontSize: 11,
      color: '#fff',
      backgroundColor: colors.theme,
    },
    number: { flexShrink: 1, paddingVertical: 8, flexDirection: 'row', alignItems: 'center' },
    numberText: { flexShrink: 1, fontSize: 12, color: colors.content },
    copy: { width: 24, height: 24, marginLeft: 10 },
    part: { paddingVertical: 16, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.divider },
    apart: { marginTop: 20 },
    numbers: { marginLeft: 20, alignItems: 'flex-end' },
    linePrice: { marginTop: 6, fontSize: 13 },
    refund: { marginTop: 6, marginBottom: 10, fontSize: 12, color: colors.deepMainColor },
    label: { fontSize: 12, color: colors.content },
    remark: { flexDirection: 'row' },
    remarkText: { flex: 1, marginLeft: 20, fontSize: 13, lineHeight: 18 },
    total: { fontSize: 13, textAlign: 'right' },
    price: { fontWeight: 'bold' },
    title: { marginBottom: 6, fontSize: 13, fontWeight: 'bold' },
    info: { fontSize: 13, lineHeight: 20 },
    deadline: { flexDirection: 'row' },
    attention: { marginTop: 2, marginRight: 8 },
    deadlineText: { flex: 1, fontSize: 12, lineHeight: 18, color: colors.theme },
    actions: { paddingTop: 10, flexDirection: 'row', justifyContent: 'flex-end' },
  }),
);
