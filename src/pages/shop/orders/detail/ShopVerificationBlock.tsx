/*
 * Shows the uses of an order's vouchers as pages to swipe through, one for each goods line.
 * verificationGroups turns the flat list of uses into groups, DottedPager makes a page of a group,
 * and ShopVerificationList draws the goods at its top with the uses below. Pager and pages share
 * one width, so a page fills the pager exactly.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { DetailRows } from '~/component/orders/DetailCard';
import { DottedPager } from '~/component/orders/DottedPager';
import { Card } from '~/component/views/Card';
import { Diment } from '~/host/metrics';
import { OtoOrderCategory } from '~/services/otoOrderCodes';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { datefmt } from '~/utils/format';
import type { ShopOrder, ShopOrderCard } from '../shopOrderTypes';
import { type ShopVerificationGroup, verificationGroups } from './verificationGroups';

/**
 * A use_time of 0 is turned into an empty text, or the row would show the date that 0 stands for.
 * The counts are made strings, as the other values are.
 */
const ShopVerificationItem = ({ infoItem }: { infoItem: ShopOrderCard }) => (
  <View style={styles.item}>
    <DetailRows
      rows={[
        ['本次核销次数', String(infoItem.destroy_goods_num)],
        ['核销门店', infoItem.shop.name],
        ['核销人', infoItem.operate.nickname],
        ['核销时间', infoItem.use_time > 0 ? datefmt(infoItem.use_time) : ''],
        ['剩余销次数', String(infoItem.remain_goods_num)],
        ['凭证码', infoItem.no],
      ]}
    />
  </View>
);

/**
 * A page scrolls by itself inside the scrolled order screen. Android needs nestedScrollEnabled for
 * that, or the outer view would take the gesture.
 */
const ShopVerificationList = ({ item }: { item: ShopVerificationGroup }) => (
  <ScrollView nestedScrollEnabled style={styles.page}>
    <View style={styles.goods}>
      <PlainImage source={item.operate_goods_image} style={styles.picture} />
      <View style={styles.fill}>
        <Text numberOfLines={2} style={styles.title}>
          {item.operate_goods_title}
        </Text>
        <Text style={styles.spec}>{item.goods_sku_spec}</Text>
      </View>
    </View>
    {item.listInfo.map((infoItem, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a voucher's uses have nothing else of their own
      <ShopVerificationItem key={index} infoItem={infoItem} />
    ))}
  </ScrollView>
);

/** When, where and by whom an order's vouchers were taken. */
export function ShopVerificationBlock({ order }: { order: ShopOrder }) {
  // Grouping comes before the check of the category, so orderCard has to be a list for other
  // orders too, even if an empty one.
  const groups = verificationGroups(order.orderCard);
  if (order.category !== OtoOrderCategory.inStore || groups.length === 0) return null;
  return (
    <Card title="核销信息" style={styles.card}>
      <View style={styles.divider} />
      <DottedPager data={groups} sliderWidth={width} renderItem={({ item }) => <ShopVerificationList item={item} />} />
    </Card>
  );
}

/**
 * The 40 are the card's margin and padding, 10 each on both sides; a change there has to be made
 * here too. The window is measured once, when the module loads. It has to stand above the styles,
 * which read it at once.
 */
const width = Diment.size.width - 40;

const styles = StyleSheet.create({
  card: { marginHorizontal: 10, paddingHorizontal: 10, borderRadius: 8 },
  divider: { height: StyleSheet.hairlineWidth, marginTop: 12, backgroundColor: colors.divider },
  page: { width, maxHeight: 356 },
  goods: { marginTop: 12, flexDirection: 'row' },
  picture: { width: 40, height: 40, borderRadius: 4 },
  fill: { flex: 1, marginLeft: 10 },
  title: { fontSize: 13, lineHeight: 18 },
  spec: { marginTop: 2, fontSize: 11, color: colors.content },
  item: { marginTop: 10, paddingHorizontal: 12, paddingBottom: 10, borderRadius: 8, backgroundColor: colors.minebg },
});
