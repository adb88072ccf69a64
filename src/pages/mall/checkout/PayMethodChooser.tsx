import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import type { PictureSource } from '~/component/image/pictureSource';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { type Amount, money, roundMoney } from '~/utils/money';

/** 0 the wallet, 1 Alipay, 2 WeChat. */
export type PayMethod = 0 | 1 | 2;

export interface PaymentSwitch {
  balance: boolean;
  alipay: boolean;
  wechat: boolean;
}

interface PayMethodChooserProps {
  /** In the wallet. */
  balance: Amount;
  price: Amount;
  paymentSwitch?: PaymentSwitch;
  /** The chosen method. */
  show: PayMethod;
  changeshow: (method: PayMethod) => void;
}

const allOff: PaymentSwitch = { balance: false, alipay: false, wechat: false };

export function PayMethodChooser({ balance, price, paymentSwitch = allOff, show, changeshow }: PayMethodChooserProps) {
  const isEmpty = money(balance).eq(0);
  const coversPrice = !isEmpty && money(balance).gte(money(price));
  const row = (method: PayMethod, picture: PictureSource, name: string, canChoose = true) => (
    <Touchable
      accessibilityRole="radio"
      aria-checked={show === method && canChoose}
      disabled={!canChoose}
      onPress={() => changeshow(method)}
      containerStyle={styles.row}
    >
      <Image source={picture} style={styles.picture} />
      <Text style={styles.name}>{name}</Text>
      {canChoose && <Image source={show === method ? Images.ziying_chosen : Images.ziying_unselected} style={styles.mark} />}
      {!canChoose && isEmpty && <View style={[styles.mark, styles.off]} />}
    </Touchable>
  );
  return (
    <View style={styles.card}>
      {paymentSwitch.balance && row(0, Images.ziying_qb, `钱包余额(可用${roundMoney(balance)}元)`, coversPrice)}
      {paymentSwitch.alipay && row(1, Images.ziying_zfb, '支付宝')}
      {paymentSwitch.wechat && row(2, Images.ziying_wxzf, '微信')}
    </View>
  );
}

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
