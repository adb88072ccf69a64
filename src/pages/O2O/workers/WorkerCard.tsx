/*
 * Draws a card for one worker: a head with portrait and experience, a row with the shop and an
 * optional button, and the introduction below. What the card shows and what can be pressed follows
 * from the flags and from which callbacks are given; each callback receives the whole `worker`.
 * Two ready navigation functions, for the worker's page and the shop's page, have the signature of
 * those callbacks. The card is memoized with a shallow comparison, so it skips a render only if
 * the caller passes the same `worker`, `style` and functions again.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '~/component/image/Image';
import { navigationService } from '~/core/navigationService';
import type { Worker } from '~/services/nearbyWorkerService';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { isNil } from '~/utils/checks';
import { experienceText, genderText, workerDistance } from '../workerTexts';

/**
 * Takes the whole worker so that it can be passed as `toStaffDetail` as it is. Being a module
 * constant, it also keeps the card's memo effective, where an inline arrow would be new on each
 * render.
 */
export const openWorker = ({ id }: Worker) => navigationService.goToRoute('StaffDetail', { id });
export const openWorkerShop = ({ shop_id }: Worker) => navigationService.openScreen('BusinessDetails', { shop_id }, 'shop_id');

interface WorkerCardProps {
  worker: Worker;
  /**
   * Without it the head can't be pressed and isn't announced as a button.
   */
  toStaffDetail?: (worker: Worker) => void;
  /**
   * Used only while `isShop` is false, as the compact card has no shop row to press.
   */
  toStoreDetail?: (worker: Worker) => void;
  /** Without it there is no button. */
  toSelect?: (worker: Worker) => void;
  /**
   * The button's label, which has an effect only together with `toSelect`.
   */
  button?: string;
  /** Compact: without distance and shop. */
  isShop?: boolean;
  /** The whole introduction. */
  isDetail?: boolean;
  /** In place of a missing introduction. */
  noIntroduction?: string;
  /**
   * Applied after the card's own style, so its values win over the padding and background set
   * here.
   */
  style?: StyleProp<ViewStyle>;
}

/** Someone who does services at home. */
export const WorkerCard = memo(function WorkerCard({
  worker,
  toStaffDetail,
  toStoreDetail,
  toSelect,
  button = '选择',
  isShop = false,
  isDetail = false,
  noIntroduction = '',
  style,
}: WorkerCardProps) {
  const { avatar, name, gender, experience, distance, shop_name } = worker;
  // `||` and not `??`, so an empty introduction gives way to `noIntroduction` as well. If both are
  // empty, the text block with its dividing line is left out.
  const introduction = worker.introduction || noIntroduction;
  // Stays undefined without `toStaffDetail`. The head reads its role, its `disabled` and its
  // `onPress` from this one value, so the three can't disagree.
  const open = toStaffDetail && (() => toStaffDetail(worker));
  return (
    <View style={[styles.card, style]}>
      <Touchable accessibilityRole={open && 'button'} disabled={!open} onPress={open} containerStyle={[styles.row, styles.first]}>
        <Image source={avatar} style={styles.avatar} />
        <View style={styles.fill}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text style={styles.small}>{`${genderText(gender)} 从业${experienceText(experience, '月')}`}</Text>
        </View>
        {!isShop && !isNil(distance) && <Text style={styles.small}>{workerDistance(distance, 1)}</Text>}
      </Touchable>
      <View style={styles.second}>
        {isShop ? (
          <View style={styles.fill} />
        ) : (
          <Touchable accessibilityRole="button" onPress={() => toStoreDetail?.(worker)} containerStyle={[styles.row, styles.fill]}>
            <Image source={Images.task_shop_icon} style={styles.icon} />
            <Text numberOfLines={1} ellipsizeMode="middle" style={[styles.small, styles.shop]}>
              {shop_name}
            </Text>
          </Touchable>
        )}
        {toSelect && (
          <Touchable accessibilityRole="button" onPress={() => toSelect(worker)}>
            <LinearGradient colors={['#FCAC55', '#F1993D']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.button}>
              <Text style={styles.buttonText}>{button}</Text>
            </LinearGradient>
          </Touchable>
        )}
      </View>
      {introduction ? (
        <Text numberOfLines={isDetail ? undefined : 2} style={[styles.introduction, !isShop && styles.divided]}>
          {introduction}
        </Text>
      ) : null}
    </View>
  );
});

/**
 * `second` has a minimum height equal to the button's 28, so the row is as tall without a button
 * as with one. The shop name's line height of 28 centres its text in the same space.
 */
const styles = StyleSheet.create({
  card: { padding: 12, backgroundColor: colors.elbg },
  row: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  first: { paddingBottom: 8 },
  avatar: { width: 48, height: 48, marginRight: 10, borderRadius: 24, backgroundColor: colors.minebg },
  name: { marginBottom: 5, fontSize: 15, fontWeight: 'bold' },
  small: { fontSize: 12, color: colors.content },
  second: { minHeight: 28, flexDirection: 'row', alignItems: 'center' },
  icon: { width: 14, height: 14, marginRight: 6 },
  shop: { flex: 1, marginRight: 12, lineHeight: 28 },
  button: { height: 28, paddingHorizontal: 16, borderRadius: 14, justifyContent: 'center' },
  buttonText: { fontSize: 13, color: '#fff' },
  introduction: { marginTop: 10, fontSize: 13, lineHeight: 19, color: colors.textColor66 },
  divided: { paddingTop: 10, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.lineTip },
});
