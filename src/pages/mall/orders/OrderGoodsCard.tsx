/*
 * Lays out the body of an order's detail: group-buy progress, goods with their subtotal, discounts
 * and payment, then remark, number and times. Helpers from detailRows supply much of the text as
 * pairs of title and value, and presses go up to the caller. An after-sale tap gathers data on its
 * way: the goods row puts in its line, the button's label and the state name, and the card adds
 * order_no.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '~/component/image/GoodsImage';
import { Image } from '~/component/image/Image';
import { PillButton } from '~/component/modals/PromptCard';
import type { DetailRow } from '~/component/orders/detailRow';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { OrderInfoRow, type OrderInfoRowProps } from '~/component/orders/orderRows';
import { openPictures } from '~/component/pictures/openPictures';
import { Card } from '~/component/views/Card';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { isEntryOrder, type MallOrderDetail, type MallOrderGoodsLine, ZyOrderType } from '~/services/mallOrderTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { plainMoney } from '~/utils/money';
import { type AfterSaleEntry, afterSaleTitle } from './afterSale/afterSaleEntry';
import { discountRows, paymentLabel, shopRows, timeRows } from './detailRows';
import { GroupBuyProgressCard } from './GroupBuyProgressCard';

/** A goods line on its way to the after-sale screens. */
export type AfterSaleTap = Omit<AfterSaleEntry, 'order_id' | 'good_list'>;

/**
 * type is the name of the order's state and orderType its numeric kind. The two are easily
 * swapped, because the order itself calls the kind type.
 */
interface OrderGoodsRowProps {
  data: MallOrderGoodsLine;
  /** What the order's state is called. */
  type?: string;
  orderType: number;
  itemClick?: (goods: { id: number }) => void;
  /** Without it there are no after-sale buttons. */
  afterSaleClick?: (entry: AfterSaleTap) => void;
}

export function OrderGoodsRow({ data, type = '', orderType, itemClick = noop, afterSaleClick }: OrderGoodsRowProps) {
  const { goods_id, title, logo, spec, real_price, num } = data;
  // A line of an entry order, or one whose goods_id is missing or 0, leads nowhere: it looks the
  // same but has no button role, and a press does nothing.
  const opens = !isEntryOrder({ type: orderType }) && Boolean(goods_id);
  // Stays undefined when no afterSaleClick is given, and an empty title hides the button too, so a
  // visible button has a handler to call. In the tap, title is set after data is spread: the
  // after-sale screens receive the button's label there, not the name of the goods.
  const afterSale = afterSaleClick && afterSaleTitle(data, { type: orderType }, type);
  return (
    <>
      <Touchable accessibilityRole={opens ? 'button' : undefined} onPress={() => opens && itemClick({ id: goods_id })}>
        <GoodsRow logo={logo} title={title} spec={spec} tag={orderType === ZyOrderType.groupBuy ? '拼团商品' : undefined}>
          <View style={styles.numbers}>
            <Text>¥{plainMoney(real_price)}</Text>
            <Text style={styles.grey}>x{num}</Text>
          </View>
        </GoodsRow>
      </Touchable>
      {afterSale && (
        <PillButton
          label={afterSale}
          onPress={() => afterSaleClick({ ...data, title: afterSale, type })}
          style={styles.afterSale}
          textStyle={styles.afterSaleLabel}
        />
      )}
    </>
  );
}

/**
 * These three props come from the row's own type and so stay in step with it. afterSaleClick
 * remains optional, and leaving it out takes the after-sale buttons off the lines.
 */
interface OrderGoodsCardProps extends Pick<OrderGoodsRowProps, 'type' | 'itemClick' | 'afterSaleClick'> {
  data: MallOrderDetail;
  shopClick?: (shop: { shop_id: number }) => void;
  chatClick?: () => void;
}

/**
 * The title is the React key, so titles must differ within one list of rows. The remaining props
 * go to each row as its look.
 */
const Rows = ({ rows, ...look }: { rows: DetailRow[] } & OrderInfoRowProps) =>
  rows.map(([title, des]) => <OrderInfoRow key={title} title={title} des={des} {...look} />);

/**
 * One look for the info rows of the last card, kept outside the component so that it isn't rebuilt
 * with each render.
 */
const beside = { titleColor: colors.title, justifyContent: 1 };

/** All that an order says about itself: its goods, what they cost, and its times. */
export const OrderGoodsCard = observer(function OrderGoodsCard({
  data: order,
  type: des,
  itemClick,
  afterSaleClick,
  shopClick = noop,
  chatClick = noop,
}: OrderGoodsCardProps) {
  const { type, status, group_buy, good_list, shop_id, order_no, pay_type, remark, remark_images } = order;
  const isEntry = isEntryOrder(order);
  // A shop_id that is missing or 0 closes the shop's head just as an entry order does: no arrow,
  // no button role, and no call of shopClick.
  const opensShop = !isEntry && Boolean(shop_id);
  // True for status 2 and for 4 and up; 1 and 3 are left out. The progress card also needs
  // group_buy, and takes its goods id from the first line, which is undefined for an empty list.
  const showsGroup = type === ZyOrderType.groupBuy && status > 1 && status !== 3;
  // Pictures alone make a remark. Its row then appears with an empty text, so that the pictures
  // still stand under their heading.
  const hasRemark = !isEntry && (Boolean(remark) || remark_images.length > 0);
  // The tap of a line is wrapped to add order_no, but stays undefined without afterSaleClick,
  // because a row takes any function as leave to show its button. Pieces are summed through
  // Number: lines of '2' and '1' make 3, where plain addition onto 0 would join them to '021'.
  // Booking orders go without the card of discounts and payment.
  return (
    <>
      {showsGroup && group_buy && <GroupBuyProgressCard info={group_buy} id={good_list[0]?.goods_id} />}
      <Card>
        <Touchable
          accessibilityRole={opensShop ? 'button' : undefined}
          onPress={() => opensShop && shop_id && shopClick({ shop_id })}
          containerStyle={styles.shop}
        >
          <Text numberOfLines={1} style={styles.shopName}>
            {isEntry ? '官方自营' : order.shop_name}
          </Text>
          {opensShop && <Image source={Images.left_Arrow} style={styles.arrow} />}
        </Touchable>
        {good_list.map((line, index) => (
          <OrderGoodsRow
            // biome-ignore lint/suspicious/noArrayIndexKey: a goods can stand in several lines
            key={index}
            data={line}
            type={des}
            orderType={type}
            itemClick={itemClick}
            afterSaleClick={afterSaleClick && (entry => afterSaleClick({ ...entry, order_no }))}
          />
        ))}
        <Rows rows={shopRows(order)} />
        <Text style={styles.total}>
          共{good_list.reduce((sum, line) => sum + Number(line.num), 0)}件 小计：
          <Text style={styles.price}>¥ {plainMoney(order.price)}</Text>
        </Text>
      </Card>
      {type !== ZyOrderType.booking && (
        <Card style={styles.rows}>
          <Rows rows={discountRows(order, appStore.appConfig.credit_name)} titleColor={colors.title} />
          <OrderInfoRow
            title={paymentLabel(order, des)}
            des={`￥${plainMoney(order.payment)}`}
            titleColor={colors.title}
            desColor={colors.theme}
          />
        </Card>
      )}
      <Card style={styles.rows}>
        {pay_type ? <OrderInfoRow title="支付方式" des={pay_type} {...beside} /> : null}
        {hasRemark && <OrderInfoRow title="订单备注" des={remark ?? ''} {...beside} />}
        {hasRemark && remark_images.length > 0 && (
          <View style={styles.pictures}>
            {remark_images.map((picture, index) => (
              <Touchable
                key={picture}
                accessibilityRole="imagebutton"
                accessibilityLabel={`备注图片${index + 1}`}
                onPress={() => openPictures(remark_images, index, { canSave: true })}
              >
                <GoodsImage source={picture} resizeMode="cover" style={styles.picture} />
              </Touchable>
            ))}
          </View>
        )}
        <OrderInfoRow title="订单编号" des={order_no} {...beside} />
        <Rows rows={timeRows(order, des)} {...beside} />
        <Touchable accessibilityRole="button" onPress={chatClick} containerStyle={styles.service}>
          <Image source={Images.ziying_kefu} style={styles.serviceIcon} />
          <Text style={styles.serviceText}>联系客服</Text>
        </Touchable>
      </Card>
    </>
  );
});

/**
 * gap is converted by hand with px2dp._px2dp, unlike the other lengths in this sheet; a new gap
 * should follow suit.
 */
const styles = StyleSheet.create(
  px2dp({
    numbers: { marginLeft: 20, alignItems: 'flex-end', gap: px2dp._px2dp(10) },
    grey: { fontSize: 12, color: colors.content },
    afterSale: { width: 150, height: 48, marginBottom: 12, alignSelf: 'flex-end', borderColor: colors.flasBtn },
    afterSaleLabel: { fontSize: labelSize(12), color: colors.title },

    // The rows bring a gap of their own above them.
    rows: { paddingTop: 9 },
    shop: { marginBottom: 8, flexDirection: 'row', alignItems: 'center' },
    shopName: { flexShrink: 1, fontSize: 15, fontWeight: 'bold' },
    arrow: { width: 28, height: 28, marginLeft: 6 },
    total: { marginTop: 20, fontSize: 13, textAlign: 'right' },
    price: { fontSize: 16, fontWeight: 'bold' },
    pictures: { marginTop: 16, flexDirection: 'row', flexWrap: 'wrap', gap: px2dp._px2dp(16) },
    picture: { width: 148, height: 148, borderRadius: 8 },
    service: {
      marginTop: 24,
      marginBottom: -24,
      height: 88,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      borderTopWidth: 1,
      borderTopColor: colors.divider,
    },
    serviceIcon: { width: 36, height: 36, marginRight: 12 },
    serviceText: { fontSize: 14 },
  }),
);
