/*
 * Draws the cards of the order lists: one for the user's own orders, one for projects and one for
 * fans' orders. The cells hold no state. Wording, buttons and income of the first two come from
 * cellRules, and a press goes back to the list together with its order; the fans' card can't be
 * pressed. For an own order the look is chosen first and then steers its goods lines, its sum and
 * its income line. The cells are memoised, so they skip a render only while the list passes the
 * same order and the same callbacks.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionRow } from '~/component/orders/ActionRow';
import { CellHead, Figure, OrderNumber } from '~/component/orders/cellParts';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { OtoOrderCategory, orderStatusText } from '~/services/otoOrderCodes';
import type { OtoFansOrder, OtoOrder, OtoOrderGoodsItem, ProjectOrder } from '~/services/otoOrderTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { money, plainMoney } from '~/utils/money';
import { storedPicture } from '../../storedPictures';
import type { OrderButton } from '../orderButtons';
import { PromotionTag } from '../PromotionTag';
import {
  type CellLook,
  cellLook,
  fansStatusText,
  incomeOf,
  listButtons,
  type ProjectButton,
  projectButtons,
  projectStatusText,
  refundNotes,
} from './cellRules';

/**
 * The look is worked out once in OtoOrderCell and handed down, so that all lines of an order and
 * its sum follow the same rules.
 */
interface GoodsLineProps {
  order: OtoOrder;
  line: OtoOrderGoodsItem;
  look: CellLook;
}

function GoodsLine({ order, line, look }: GoodsLineProps) {
  const isHome = order.category === OtoOrderCategory.homeService;
  // The text can serve as the key because refundNotes drops duplicates.
  const notes = refundNotes(line, order, look).map(note => (
    <Text key={note} style={styles.note}>
      {note}
    </Text>
  ));
  const goods = { logo: line.goods_image, title: line.goods_title, specIsText: true };
  // The lucky card has room for refund notes only; price, number of pieces and promotion tag are
  // left out.
  if (look.card === 'lucky')
    return (
      <GoodsRow {...goods} spec={line.goods_sku_spec}>
        <View style={[styles.numbers, styles.low]}>{notes}</View>
      </GoodsRow>
    );
  // A home service has its number written before the specification instead of after an "x": 2 with
  // "小时" reads "2小时". Other goods show the specification alone and "x2" under the price.
  return (
    <GoodsRow
      {...goods}
      spec={isHome ? `${line.goods_num}${line.goods_sku_spec}` : line.goods_sku_spec}
      more={line.is_promotion && <PromotionTag />}
    >
      <View style={styles.numbers}>
        <Text style={styles.price}>¥ {line.pay_amount}</Text>
        {!isHome && <Text style={styles.small}>x{line.goods_num}</Text>}
        {notes}
      </View>
    </GoodsRow>
  );
}

/**
 * Counts pieces and not lines: two lines with 2 and 3 pieces give "共5件". The freight in brackets
 * only explains the amount; nothing is added to the total here.
 */
function Sum({ order, look }: Omit<GoodsLineProps, 'line'>) {
  const { orderGoods, amount, express_amount } = order;
  // Both conditions matter: service looks never mention freight, and goods sent without charge
  // would otherwise get a bracket that says zero.
  const hasFreight = look.hasFreight && !money(express_amount).eq(0);
  return (
    <Text style={styles.sum}>
      {look.isCounted && `共${orderGoods.reduce((sum, { goods_num }) => sum + goods_num, 0)}件 `}
      {look.sum}
      <Text style={styles.total}>¥ {amount}</Text>
      {hasFreight && `(含运费${plainMoney(express_amount)})`}
    </Text>
  );
}

/**
 * The order goes back with each call, so one pair of callbacks can serve all rows of a list
 * without a new closure in the parent for each row.
 */
interface OtoOrderCellProps {
  order: OtoOrder;
  onOpen: (order: OtoOrder) => void;
  onAction: (order: OtoOrder, button: OrderButton) => void;
}

/** One of the user's own orders. */
export const OtoOrderCell = memo(function OtoOrderCell({ order, onOpen, onAction }: OtoOrderCellProps) {
  const look = cellLook(order);
  // Undefined leaves out the whole line. An unpaid order with a commission of 1.20 reads
  // "预估收益:¥1.20"; once it is paid the label becomes "本单收益".
  const income = incomeOf(order);
  // `main` is also one of `buttons`, so comparing the texts is enough to find the highlighted one.
  // Without a main button nothing matches and no button stands out.
  const { buttons, main } = listButtons(order);
  // A home service keeps its foot even without buttons, because the label "上门服务" stands there. For
  // other orders the label is empty text, which still takes the left place so that the buttons
  // stay on the right.
  const isHome = order.category === OtoOrderCategory.homeService;
  // The fixed title only steps in when an entry fee comes without a shop name; other orders
  // without one get an empty title.
  const isEntry = order.category === OtoOrderCategory.entryFee;
  return (
    <Touchable accessibilityRole="button" onPress={() => onOpen(order)} containerStyle={styles.card}>
      <CellHead title={order.shop.name || (isEntry ? '商户入驻' : '')} status={orderStatusText(order, look.card)} />
      {order.orderGoods.map(line => (
        <GoodsLine key={line.id} order={order} line={line} look={look} />
      ))}
      <Sum order={order} look={look} />
      {income && (
        <Text style={styles.sum}>
          {income.label}
          {look.colon}
          <Text style={styles.red}>{income.amount}</Text>
        </Text>
      )}
      {(isHome || buttons.length > 0) && (
        <View style={styles.foot}>
          <Text style={styles.small}>{isHome ? '上门服务' : ''}</Text>
          <ActionRow actions={buttons} isHighlighted={button => button === main} onPress={button => onAction(order, button)} />
        </View>
      )}
    </Touchable>
  );
});

interface OtoProjectOrderCellProps {
  order: ProjectOrder;
  onOpen: (order: ProjectOrder) => void;
  onAction: (order: ProjectOrder, button: ProjectButton) => void;
}

/** A project that a shop has set up for the user. */
export const OtoProjectOrderCell = memo(function OtoProjectOrderCell({ order, onOpen, onAction }: OtoProjectOrderCellProps) {
  // A status outside 1 to 3 gives no buttons, and then the foot is dropped. The empty view in the
  // foot holds the left side, which pushes the buttons to the right.
  const buttons = projectButtons(order);
  return (
    <Touchable accessibilityRole="button" onPress={() => onOpen(order)} containerStyle={styles.card}>
      <CellHead title={order.shop.name} status={projectStatusText(order.status)} />
      <View style={styles.divider} />
      <GoodsRow logo={storedPicture('share_project')} title="分享项目" />
      <Text style={styles.sum}>
        总计：<Text style={styles.total}>¥{plainMoney(order.price)}</Text>
      </Text>
      {buttons.length > 0 && (
        <View style={styles.foot}>
          <View />
          <ActionRow
            actions={buttons}
            isHighlighted={button => order.status === 1 && button === '查看项目'}
            onPress={button => onAction(order, button)}
          />
        </View>
      )}
    </Touchable>
  );
});

/**
 * There are no callbacks here: a fan's order can be read but neither opened nor changed from the
 * list.
 */
interface OtoFansOrderCellProps {
  order: OtoFansOrder;
  /** Says only what the order is worth. */
  isPrivate: boolean;
}

/**
 * The two fields have different types, a number and a text, so each is compared with its own kind.
 * The full card asks this to hide the income of an order that no longer counts.
 */
const isInvalid = ({ status, refund_status }: OtoFansOrder) => status === 0 || refund_status === '1';

/** What a fan has ordered, and what it brings the user. */
export const OtoFansOrderCell = memo(function OtoFansOrderCell({ order, isPrivate }: OtoFansOrderCellProps) {
  const { status, pay_amount, user_commission_pre_fee: income, goods_num } = order;
  // In private mode the order number gives way to "团队订单" and goods and specification disappear.
  // Status, order time, income and paid amount stay visible.
  return (
    <View style={styles.card}>
      <CellHead title={isPrivate ? '团队订单' : <OrderNumber number={order.order.sn} />} status={fansStatusText(status)} kind="fans" />
      {isPrivate ? (
        <View style={styles.figures}>
          <Figure value={`¥${income}`} label="本单收益" />
          <Figure value={`¥ ${pay_amount}`} label="付款金额" />
        </View>
      ) : (
        <>
          <GoodsRow logo={order.goods_image} title={order.goods_title} spec={order.goods_sku_spec} specIsText>
            <View style={styles.numbers}>
              <Text style={styles.small}>x{goods_num}</Text>
            </View>
          </GoodsRow>
          <Text style={styles.sum}>付款金额: ¥{pay_amount}</Text>
          {!isInvalid(order) && !money(income).eq(0) && (
            <Text style={styles.sum}>
              本单收益： <Text style={styles.red}>¥{income}</Text>
            </Text>
          )}
        </>
      )}
      <Text style={styles.time}>下单时间：{datefmt(order.order.created_at)}</Text>
    </View>
  );
});

const styles = StyleSheet.create(
  px2dp({
    card: { marginHorizontal: 20, marginTop: 20, padding: 24, borderRadius: 16, backgroundColor: colors.elbg },
    divider: { height: StyleSheet.hairlineWidth, marginVertical: 8, backgroundColor: colors.divider },
    numbers: { marginLeft: 20, alignItems: 'flex-end', gap: px2dp._px2dp(8) },
    low: { justifyContent: 'flex-end' },
    price: { fontSize: 13, lineHeight: 18 },
    small: { fontSize: 12, color: colors.content },
    note: { fontSize: 12, color: colors.theme },
    sum: { marginTop: 12, fontSize: 12, lineHeight: 18, textAlign: 'right' },
    total: { fontSize: 15, fontWeight: 'bold' },
    red: { color: colors.theme },
    foot: { marginTop: 20, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    figures: { paddingVertical: 20, flexDirection: 'row' },
    time: { marginTop: 16, fontSize: 12, color: colors.content },
  }),
);
