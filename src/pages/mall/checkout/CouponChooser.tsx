/*
 * Shows the coupons of an order as a sheet and reports which one was tapped. The choice itself
 * lives with the owner: `chosen` comes in, a tap goes out through `onChoose`, and the tick moves
 * once the owner passes the new id back. Coupons that can't be used are drawn grey with the reason
 * and don't react to taps. A tap doesn't call `onClose`; only the button at the bottom does.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { Image } from '~/component/image/Image';
import { EmptyView } from '~/component/views/EmptyView';
import type { MallCoupon } from '~/services/mallOrderTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { Amount } from '~/utils/money';

/**
 * What a tap hands to the owner. The coupon's `money` travels as `coupon_money`, and taking a
 * choice back is reported in this same shape, so the owner needs no separate case for it.
 */
export interface ReportedCoupon {
  coupon_id: number | string;
  name: string;
  coupon_money: Amount;
}

interface CouponChooserProps {
  list: readonly MallCoupon[];
  /** The chosen coupon's id. */
  chosen: number | string;
  onChoose: (coupon: ReportedCoupon) => void;
  onClose: () => void;
}

/**
 * Reported when the chosen coupon is tapped again. It has an id and an amount like a real coupon,
 * with '0' in both.
 */
const none: ReportedCoupon = { coupon_id: '0', name: '不使用', coupon_money: '0' };

/**
 * Reasons by the coupon's `is_inspect` code. With code 1 and a `condition_money` of 100 the row
 * ends in ￥100. A code without an entry leaves the reason line empty, because the lookup is
 * optional.
 */
const faults: Record<number, (coupon: MallCoupon) => string> = {
  1: ({ condition_money }) => `不可用原因:最低消费￥${condition_money}`,
  2: () => '不可用原因:不满足指定店铺',
  3: () => '不可用原因:不满足指定商品',
};

/**
 * `Number` lets 0 and '0' both count as usable.
 */
const isUsable = ({ is_inspect }: MallCoupon) => Number(is_inspect) === 0;

/** The coupons for an order, the chosen one first. Its owner puts it in a `ModalLayer`. */
export function CouponChooser({ list, chosen, onChoose, onClose }: CouponChooserProps) {
  // Ids may be numbers or strings on either side, so both are compared as text: 12 matches '12'.
  const isChosen = ({ coupon_id }: MallCoupon) => String(coupon_id) === String(chosen);
  // Sorted only on the first render, so rows keep their places while the choice changes; another
  // `list` needs a new mount to show. The copy is needed because `sort` works in place and `list`
  // belongs to the owner. If b is chosen and a is not, 1 - 0 puts b first; the rest compare as 0
  // and keep their order.
  const [coupons] = useState(() => [...list].sort((a, b) => Number(isChosen(b)) - Number(isChosen(a))));

  // Works as a toggle: with '7' chosen, tapping coupon 7 reports `none`, and tapping coupon 8
  // reports coupon 8 in its place.
  const tap = (coupon: MallCoupon) => {
    const { coupon_id, name, money } = coupon;
    onChoose(isChosen(coupon) ? none : { coupon_id, name, coupon_money: money });
  };
  return (
    // Keeps taps on the sheet from reaching the backdrop.
    <Pressable accessible={false} tabIndex={-1} style={styles.sheet}>
      <Text style={styles.title}>活动优惠</Text>
      <ScrollView style={styles.list}>
        {coupons.length === 0 && <EmptyView hitText="暂无优惠" imgStyle={styles.empty} flex />}
        {coupons.map(coupon =>
          isUsable(coupon) ? (
            <Touchable
              key={coupon.coupon_id}
              accessibilityRole="radio"
              aria-checked={isChosen(coupon)}
              onPress={() => tap(coupon)}
              containerStyle={styles.row}
            >
              <View style={styles.texts}>
                <Text style={styles.name}>{coupon.name}</Text>
                <Text style={styles.worth}>
                  {Number(coupon.condition_money) === 0 ? `${coupon.money}元优惠` : `满${coupon.condition_money}减${coupon.money}`}
                </Text>
                <Text style={styles.small}>{coupon.scope}</Text>
              </View>
              <Image source={isChosen(coupon) ? Images.ziying_chosen : Images.ziying_unselected} style={styles.mark} />
            </Touchable>
          ) : (
            <View key={coupon.coupon_id} style={styles.row}>
              <View style={styles.texts}>
                <Text style={[styles.name, styles.grey]}>{coupon.name || '优惠劵'}</Text>
                <Text style={styles.small}>{faults[coupon.is_inspect]?.(coupon)}</Text>
              </View>
              <View style={[styles.mark, styles.off]} />
            </View>
          ),
        )}
      </ScrollView>
      <Button text="关闭" onPress={onClose} style={styles.close} textStyle={styles.closeText} />
    </Pressable>
  );
}

const styles = StyleSheet.create(
  px2dp({
    sheet: {
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
      backgroundColor: colors.elbg,
    },
    title: { paddingVertical: 32, fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
    list: { height: 640, paddingHorizontal: 30 },
    empty: { width: 300, height: 260 },
    row: {
      marginBottom: 20,
      paddingVertical: 22,
      paddingHorizontal: 24,
      flexDirection: 'row',
      alignItems: 'center',
      borderRadius: 12,
      backgroundColor: colors.bodybg,
    },
    texts: { flex: 1, marginRight: 20 },
    name: { fontSize: 14, lineHeight: 20 },
    worth: { marginTop: 4, fontSize: 15, lineHeight: 22, fontWeight: 'bold', color: colors.theme },
    small: { marginTop: 4, fontSize: 12, lineHeight: 17, color: colors.content },
    grey: { color: colors.content },
    mark: { width: 36, height: 36 },
    off: { borderRadius: 18, backgroundColor: '#dcdcdc' },
    close: { marginHorizontal: 40, marginVertical: 20, borderRadius: 44, backgroundColor: colors.theme },
    closeText: { color: colors.elbg },
  }),
);
