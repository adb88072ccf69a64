/*
 * Draws a card with one radio row for each method that is switched on, in the fixed order wallet,
 * Alipay, WeChat. It keeps no state: a press goes to `onChoose`, and the mark moves only when the
 * owner passes a new `chosen`. Only the wallet's row can be barred, by `coversPrice`; the other
 * two can be pressed whenever they are shown.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Image } from '../image/Image';
import type { PictureSource } from '../image/pictureSource';
import type { PayMethod, PaymentSwitch } from './payMethods';

interface PayMethodRowsProps {
  offered: PaymentSwitch;
  /** What the wallet's row says. */
  wallet: ReactNode;
  /** False: the wallet can't be chosen. */
  coversPrice: boolean;
  /** The wallet that can't be chosen has a grey mark. */
  hasOffMark: boolean;
  chosen?: PayMethod;
  /** The picture of the chosen one. */
  mark?: number;
  onChoose: (method: PayMethod) => void;
}

export function PayMethodRows({
  offered,
  wallet,
  coversPrice,
  hasOffMark,
  chosen,
  mark = Images.ziying_chosen,
  onChoose,
}: PayMethodRowsProps) {
  // A barred row ignores presses and is announced as unchecked even if it is still the `chosen`
  // one, for `chosen` itself isn't changed here. It gets the grey mark or, without `hasOffMark`,
  // none at all.
  const row = (method: PayMethod, picture: PictureSource, name: ReactNode, canChoose = true) => (
    <Touchable
      accessibilityRole="radio"
      aria-checked={chosen === method && canChoose}
      disabled={!canChoose}
      onPress={() => onChoose(method)}
      containerStyle={styles.row}
    >
      <Image source={picture} style={styles.picture} />
      <Text style={styles.name}>{name}</Text>
      {canChoose && <Image source={chosen === method ? mark : Images.ziying_unselected} style={styles.mark} />}
      {!canChoose && hasOffMark && <View style={[styles.mark, styles.off]} />}
    </Touchable>
  );
  return (
    <View style={styles.card}>
      {offered.balance && row(0, Images.ziying_qb, wallet, coversPrice)}
      {offered.alipay && row(1, Images.ziying_zfb, '支付宝')}
      {offered.wechat && row(2, Images.ziying_wxzf, '微信')}
    </View>
  );
}

/**
 * `off` sets no width or height: it relies on being laid over `mark`, and its radius of 18, half
 * of 36, makes it round.
 */
const styles = StyleSheet.create(
  px2dp({
    card: { marginHorizontal: 20, marginTop: 20, borderRadius: 12, backgroundColor: colors.elbg },
    row: { height: 108, paddingHorizontal: 24, flexDirection: 'row', alignItems: 'center' },
    picture: { width: 48, height: 48 },
    name: { flex: 1, marginHorizontal: 20, fontSize: 14 },
    mark: { width: 36, height: 36 },
    off: { borderRadius: 18, borderWidth: 1, borderColor: '#dcdcdc', backgroundColor: colors.minebg },
  }),
);
