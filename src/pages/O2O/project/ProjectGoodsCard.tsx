/*
 * Shows what an order costs, for the shop or for its customer, and keeps no state. The side
 * decides the card's title, whether the shop's name stands on top, how money is written and which
 * colours the instalments get. Orders paid in instalments (pay_type 2) add one line per entry of
 * period_data, in the order in which the list holds them.
 */
import { StyleSheet, View } from 'react-native';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { Card } from '~/component/views/Card';
import { navigationService } from '~/core/navigationService';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { plainMoney } from '~/utils/money';
import { storedPicture } from '../storedPictures';
import type { ProjectOrder } from './projectOrderApi';
import { instalmentColours, instalmentLabel, type Side } from './projectRules';

interface ProjectGoodsCardProps {
  order: ProjectOrder;
  /** Who looks at it. */
  side: Side;
}

/**
 * The shop sees the price exactly as the order holds it, while the customer's passes through
 * plainMoney first. The total and the instalments both use this, so one card never mixes the two
 * forms.
 */
const amountText = (price: ProjectOrder['price'], side: Side) => `¥${side === 'shop' ? price : plainMoney(price)}`;

/** What the order costs, and its instalments. */
export const ProjectGoodsCard = ({ order, side }: ProjectGoodsCardProps) => (
  <Card title={side === 'shop' ? '商品信息' : undefined}>
    {side === 'customer' ? <ShopName shop={order.shop} /> : <View style={styles.gap} />}
    <GoodsRow logo={storedPicture('share_project')} title="分享项目">
      <Text style={styles.total}>
        总计：<Text style={styles.amount}>{amountText(order.price, side)}</Text>
      </Text>
    </GoodsRow>
    {order.pay_type === 2 && (
      <View style={styles.instalments}>
        {order.period_data.map(({ price, payed_at }, index) => {
          // Worked out from the whole order and the place, not from this instalment alone. One
          // result colours both the dot and the amount, which keeps them in step.
          const colour = instalmentColours(order, index, side);
          // A payed_at of 0 means there is no payment time, and the time line is then left out.
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: an instalment is known by its place
            <View key={index} style={styles.instalment}>
              <View style={[styles.dot, { backgroundColor: colour.dot }]} />
              <View style={styles.texts}>
                <View style={styles.line}>
                  <Text style={styles.label}>{instalmentLabel(index, order.period_data.length)}</Text>
                  <Text style={[styles.label, { color: colour.amount }]}>{amountText(price, side)}</Text>
                </View>
                {payed_at > 0 && <Text style={styles.time}>付款时间：{datefmt(payed_at)}</Text>}
              </View>
            </View>
          );
        })}
      </View>
    )}
  </Card>
);

/**
 * Pressing the name opens the shop's own page. The name is held to one line and may shrink, so a
 * long one is cut short and the arrow after it stays in view.
 */
const ShopName = ({ shop: { name, shop_id } }: Pick<ProjectOrder, 'shop'>) => (
  <Touchable
    accessibilityRole="button"
    onPress={() => navigationService.openScreen('BusinessDetails', { shop_id }, 'shop_id')}
    containerStyle={styles.shop}
  >
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    <ControlIcon name="right" size={12} color={colors.content} />
  </Touchable>
);

/**
 * texts takes the width that the dot leaves, which lets line push the label to the left edge and
 * the amount to the right.
 */
const styles = StyleSheet.create({
  gap: { height: 6 },
  total: { marginLeft: 10, fontSize: 12, lineHeight: 18 },
  amount: { fontSize: 14, fontWeight: 'bold' },
  instalments: { marginTop: 4, paddingTop: 4, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.divider },
  instalment: { marginTop: 10, flexDirection: 'row' },
  dot: { width: 8, height: 8, marginTop: 6, marginRight: 8, borderRadius: 4 },
  texts: { flex: 1 },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { fontSize: 13, lineHeight: 20 },
  time: { marginTop: 2, fontSize: 12, lineHeight: 17, color: colors.content },
  shop: { paddingBottom: 6, flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1, fontSize: 14, fontWeight: 'bold' },
});
