/*
 * Draws one coupon of the centre: name and sample goods on the left, worth, condition and button
 * on the right. couponState turns the coupon, the current time and isOpen into one state, from
 * which the background, the height, the countdown and the button follow. When the countdown ends
 * it sets isOpen, and the new render works out the state again. Taps go back to the parent through
 * receive or toUse.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import type { CenterCoupon } from '~/services/makerCouponApi';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { CouponCountdown } from './CouponCountdown';
import { type CouponState, couponState } from './couponButton';
import { GoodsSample } from './GoodsSample';
import { storedPicture } from './storedPictures';

interface CouponCellProps {
  /**
   * Its money, condition and start time may be text, hence the Number calls before they are
   * compared.
   */
  data: CenterCoupon;
  /** The screen stands in a bottom tab. */
  isTabRouter?: boolean;
  /**
   * Gets the taps of the upgrade state as well as those of the receive state.
   */
  receive: (coupon: CenterCoupon) => void;
  /**
   * Called in the use state alone.
   */
  toUse: (coupon: CenterCoupon) => void;
}

/** A coupon of the centre. Key it by the coupon and its start: it waits for that one alone. */
export function CouponCell({ data, isTabRouter = false, receive, toUse }: CouponCellProps) {
  // Never set back to false while the cell is mounted. A coupon with another start therefore needs
  // a new key, or it would begin as already open.
  const [isOpen, setOpen] = useState(false);
  // Date.now() counts milliseconds; the coupon's times are in Unix seconds.
  const state = couponState(data, Date.now() / 1000, isOpen);
  // Becomes NaN when the time is missing. NaN > 0 is false, so a waiting coupon without a start
  // shows no countdown.
  const start = Number(data.receive_start_time);
  // Used for the comparison only, while the text keeps the server's own writing: '100' gives
  // 满100使用, and 0 or something that isn't a number gives 无门槛.
  const condition = Number(data.condition_money);
  // Chooses the picture and the height together: 324 instead of 276, which leaves 48 more for the
  // countdown.
  const isWaiting = state === 'wait';
  return (
    <View style={[styles.card, isWaiting && styles.tall]}>
      <PlainImage source={storedPicture(isWaiting ? 'card_countdown' : 'card')} resizeMode="stretch" style={styles.fill} />
      <View style={styles.left}>
        <Text numberOfLines={1} style={styles.name}>
          {data.name}
        </Text>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.samples} contentContainerStyle={styles.row}>
          {data.target_list?.map(goods => (
            <GoodsSample key={goods.id} goods={goods} earned={goods.share_income} room={4} side={140} />
          ))}
        </ScrollView>
        {isWaiting && start > 0 && <CouponCountdown endTimpstamp={start} onEnd={() => setOpen(true)} />}
      </View>
      <View style={styles.right}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.money, String(data.money).length > 8 && styles.longMoney]}>
          <Text style={styles.sign}>¥</Text>
          {data.money}
        </Text>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.condition}>
          {condition > 0 ? `满${data.condition_money}使用` : '无门槛'}
        </Text>
        <CouponButton
          state={state}
          isDone={isTabRouter && Number(data.type) === 1}
          onPress={() => (state === 'use' ? toUse(data) : receive(data))}
        />
      </View>
    </View>
  );
}

/**
 * Needs an entry for every CouponState, as the button looks its state up here. Those without a
 * gradient get their look from the styles: an outline for receive, plain grey for wait.
 */
const buttons = {
  receive: { label: '领取' },
  use: { label: '去使用', gradient: ['#FF947D', colors.theme] },
  upgrade: { label: '升级领取', gradient: ['#6B6B6B', colors.title] },
  wait: { label: '等待开始' },
} as const;

/** `isDone`: one that the user holds has nowhere to lead. */
function CouponButton({ state, isDone, onPress }: { state: CouponState; isDone: boolean; onPress: () => void }) {
  // With the label split off, look holds at most a gradient, and the `in` check below lets
  // TypeScript see which states have one.
  const { label, ...look } = buttons[state];
  return (
    <Touchable
      accessibilityRole="button"
      disabled={state === 'wait'}
      onPress={onPress}
      containerStyle={[styles.button, state === 'receive' && styles.outlined, state === 'wait' && styles.idle]}
    >
      {'gradient' in look && (
        <LinearGradient colors={look.gradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={StyleSheet.absoluteFill} />
      )}
      <Text style={[styles.label, state === 'receive' && styles.themed]}>{state === 'use' && isDone ? '已领取' : label}</Text>
    </Touchable>
  );
}

/**
 * longMoney and tall override money and card because they come later in their style arrays. An
 * amount of 9 characters such as 123456.78 is set in 15, one of 8 stays at 20. The button hides
 * its overflow so that the gradient, which fills it, follows the round corners.
 */
const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  row: { columnGap: 8 },
  name: { fontSize: 14, lineHeight: 20, fontWeight: 'bold' },
  money: { fontSize: 20, lineHeight: 28, fontWeight: 'bold', color: colors.theme },
  longMoney: { fontSize: 15 },
  sign: { fontSize: 12, color: colors.theme },
  condition: { fontSize: 11, lineHeight: 16, color: colors.content },
  label: { fontSize: 12, color: '#fff' },
  themed: { color: colors.theme },
  outlined: { borderWidth: 1, borderColor: colors.theme },
  idle: { backgroundColor: '#C8C8C8' },
  ...px2dp({
    card: { height: 276, marginHorizontal: 20, marginTop: 20, flexDirection: 'row' },
    tall: { height: 324 },
    left: { width: 500, paddingLeft: 24, paddingRight: 16, paddingVertical: 20 },
    samples: { flexGrow: 0, marginTop: 10, marginBottom: 8 },
    right: { flex: 1, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
    button: {
      width: 160,
      height: 56,
      marginTop: 20,
      borderRadius: 28,
      overflow: 'hidden',
      alignItems: 'center',
      justifyContent: 'center',
    },
  }),
});
