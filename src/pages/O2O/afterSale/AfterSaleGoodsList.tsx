/*
 * Shows goods lines in a card, folded to the first one until the user opens the rest. The fold is
 * local state, so each use of the list starts closed. The count beside a line comes either from
 * the line itself or, for a write-off, from the caller.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { GoodsRow } from '~/component/orders/GoodsRow';
import { Card } from '~/component/views/Card';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { AfterSaleGoodsLine } from './refundForm';

interface AfterSaleGoodsListProps {
  /**
   * Fields may be absent, so a caller can pass empty objects as placeholders. An empty array gives
   * a card without rows or button.
   */
  listData: readonly Partial<AfterSaleGoodsLine>[];
  /** Each line shows `remainNum` in place of its own count. */
  isWriteOff?: boolean;
  /**
   * Read only when `isWriteOff` is set, and then the same number stands on every line shown.
   */
  remainNum?: number;
}

/** What an after-sale screen is about: the first goods, and the others on demand. */
export function AfterSaleGoodsList({ listData, isWriteOff, remainNum }: AfterSaleGoodsListProps) {
  // Closed, `slice(0, 1)` keeps one line; open, `slice(0, undefined)` keeps them all. With three
  // lines the card goes from 1 to 3 and back, while a list of one line gets no button.
  const [isOpen, setIsOpen] = useState(false);
  // The "x " depends on `goods_num` even where `remainNum` is shown: 3 in the line and 2 remaining
  // gives "x 2". A missing count becomes NaN, which is not above 0, so no "x " appears.
  return (
    <Card hasRows>
      {listData.slice(0, isOpen ? undefined : 1).map(({ goods_image, goods_title, goods_sku_spec, goods_num }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a goods can stand in several lines
        <GoodsRow key={index} logo={goods_image} title={goods_title} spec={goods_sku_spec} specIsText>
          <Text style={styles.count}>
            {Number(goods_num) > 0 && 'x '}
            {isWriteOff ? remainNum : goods_num}
          </Text>
        </GoodsRow>
      ))}
      {listData.length > 1 && (
        <Touchable accessibilityRole="button" onPress={() => setIsOpen(!isOpen)} containerStyle={styles.more}>
          <Text style={styles.moreText}>{isOpen ? '收起' : '查看更多'}</Text>
          <Image source={isOpen ? Images.o2o_packUp : Images.o2o_moreDown} resizeMode="contain" style={styles.arrow} />
        </Touchable>
      )}
    </Card>
  );
}

const styles = StyleSheet.create(
  px2dp({
    count: { marginLeft: 20, fontSize: 13, lineHeight: 18, color: colors.content },
    more: { paddingVertical: 12, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    moreText: { fontSize: 12, color: colors.content },
    arrow: { width: 24, height: 24, marginLeft: 8 },
  }),
);
