/*
 * Gives the bar at the foot of a purchase its frame, and tells in a line what the goods' points
 * are worth.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OtoGoodsDetail } from '~/services/otoGoodsTypes';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

type Points = Pick<OtoGoodsDetail, 'discount' | 'show_credit' | 'credit'>;

/**
 * Either number being 0 is enough to switch the offer off; both have to differ from 0 for it to
 * show.
 */
export const hasPointsOffer = ({ discount, show_credit }: Points) => discount !== 0 && show_credit !== 0;

export const BuyBar = ({ children }: { children: ReactNode }) => <View style={styles.bar}>{children}</View>;

interface PointsLineProps {
  goods: Points;
  /** 1: points lower the price. */
  rebate_mode: number;
  /** What the offer is worth, as it is shown. */
  worth?: number | string;
  /**
   * Breaks the line before the worth: credit 100 and worth 5 give 100可抵 above 5元 when rebate_mode
   * is 1. Otherwise the text wraps only where room runs out.
   */
  isTwoLines?: boolean;
}

/** What the goods' points are good for. */
export const PointsLine = ({ goods: { credit, discount }, rebate_mode, worth = discount, isTwoLines }: PointsLineProps) => (
  <Text numberOfLines={2} style={styles.points}>
    {credit}
    <Text style={styles.small}>
      {rebate_mode === 1 ? '可抵' : '可返现'}
      {isTwoLines && '\n'}
      {worth}元
    </Text>
  </Text>
);

/**
 * With flex: 1 the points take the width that the bar's other children leave.
 */
const styles = StyleSheet.create({
  bar: {
    height: 48,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lineColor,
    backgroundColor: colors.elbg,
  },
  points: { flex: 1, marginRight: 8, fontSize: 16, lineHeight: 20, color: colors.theme },
  small: { fontSize: 12, color: colors.theme },
});
