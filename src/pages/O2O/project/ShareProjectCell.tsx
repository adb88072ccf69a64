/*
 * Draws one order of the shop's list as a card, from the order alone and with no state of its own.
 * The buyer and goods area is one button that opens the order, while the order number above and
 * the action buttons below lie outside it, so pressing them doesn't open the order as well.
 * Payment type and progress appear only when they apply.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { ActionRow } from '~/component/orders/ActionRow';
import { CellHead, OrderNumber } from '~/component/orders/cellParts';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { Card } from '~/component/views/Card';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { datefmt } from '~/utils/format';
import { storedPicture } from '../storedPictures';
import type { ProjectOrder } from './projectOrderApi';
import { payTypeText, progressText, type ShopAction, shopActions, shopStatusText } from './projectRules';

interface ShareProjectCellProps {
  order: ProjectOrder;
  /**
   * Both callbacks receive the order's id, so the list can use the same handler for all its rows.
   */
  onOpen: (id: number) => void;
  onAction: (id: number, action: ShopAction) => void;
}

/** One order in the shop's list. */
export const ShareProjectCell = memo(function ShareProjectCell({ order, onOpen, onAction }: ShareProjectCellProps) {
  const { id, order_no, status, user, bind_at, price, pay_type } = order;
  // Worked out once and used both as the condition and as the text, so an order with no progress
  // text gets no empty row.
  const progress = progressText(order);
  // The payment type is shown for status 1 and 2; any other status leaves it out. A bind_at of 0
  // hides the time beside the buyer. The price is printed just as the order holds it, which
  // matches what the shop sees on the order's own screen.
  return (
    <Card>
      <CellHead title={<OrderNumber number={order_no} copied="复制成功" />} status={shopStatusText(status)} />
      <Touchable accessibilityRole="button" onPress={() => onOpen(id)}>
        <View style={styles.buyer}>
          <Image source={user.avatar} style={styles.avatar} />
          <Text numberOfLines={1} style={styles.nickname}>
            {user.nickname}
          </Text>
          {bind_at > 0 && <Text style={styles.time}>{datefmt(bind_at)}</Text>}
        </View>
        <GoodsRow logo={storedPicture('share_project')} title="分享项目">
          <Text style={styles.total}>
            总计：<Text style={styles.amount}>¥{price}</Text>
          </Text>
        </GoodsRow>
      </Touchable>
      {(status === 1 || status === 2) && <Fact label="付款方式" value={payTypeText(pay_type)} />}
      {progress && <Fact label="当前进度" value={progress} />}
      <View style={styles.foot}>
        <ActionRow actions={shopActions(order)} isHighlighted={action => action === '查看项目'} onPress={action => onAction(id, action)} />
      </View>
    </Card>
  );
});

/**
 * One line with its label at the left edge and its value at the right.
 */
const Fact = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.fact}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

/**
 * The nickname fills the space between avatar and time, which keeps the time at the right edge
 * however short the name is.
 */
const styles = StyleSheet.create({
  buyer: { paddingVertical: 6, flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 28, height: 28, borderRadius: 14 },
  nickname: { flex: 1, marginHorizontal: 8, fontSize: 13 },
  time: { fontSize: 12, color: colors.content },
  total: { marginLeft: 10, fontSize: 12, lineHeight: 18 },
  amount: { fontSize: 14, fontWeight: 'bold' },
  fact: { marginTop: 6, flexDirection: 'row', justifyContent: 'space-between' },
  label: { fontSize: 13, color: colors.content },
  value: { fontSize: 13 },
  foot: { marginTop: 12, flexDirection: 'row', justifyContent: 'flex-end' },
});
