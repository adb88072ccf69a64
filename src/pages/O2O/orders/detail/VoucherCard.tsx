/*
 * Draws the vouchers of an order as pages, one for each goods line. `VoucherCard` works out each
 * line's state with `voucherState` and passes it down; `Voucher` then derives its colour, stamp,
 * note and copy button from that single value, so they can't contradict each other.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { DottedPager } from '~/component/orders/DottedPager';
import { Card } from '~/component/views/Card';
import { copyAndSay } from '~/feedback/copyAndSay';
import type { OtoOrder, OtoOrderGoodsItem } from '~/services/otoOrderTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { type VoucherState, voucherState } from './voucherState';

/**
 * A usable voucher has no stamp, so nothing covers its QR code.
 */
const stamps: Partial<Record<VoucherState, number>> = {
  invalid: Images.yishixiao,
  used: Images.oto_yihexiao,
  refunding: Images.oto_errorcode,
};
/**
 * States without a note show the remaining count instead; that includes 'refunding', which does
 * have a stamp.
 */
const notes: Partial<Record<VoucherState, string>> = { invalid: '已失效', used: '已核销' };

interface VoucherProps {
  /**
   * Its `currentCard` may be missing; the number and the copy button are then left out.
   */
  line: OtoOrderGoodsItem;
  /**
   * Worked out by `VoucherCard`, since it can depend on the order's status, which the line doesn't
   * hold.
   */
  state: VoucherState;
  /** The order has several vouchers. */
  isNamed: boolean;
}

/**
 * A voucher that can't be used keeps its QR code and number in view, but stamped, greyed and
 * struck through, and its number can't be copied.
 */
function Voucher({ line, state, isNamed }: VoucherProps) {
  // `remain_goods_num` falls back to `goods_num` only when missing: 0 of 3 shows 0/3, while no
  // value shows 3/3.
  const { goods_title, goods_num, remain_goods_num, currentCard } = line;
  const isUsable = state === 'usable';
  const colour = { color: isUsable ? colors.title : colors.content };
  // A stamp alone is enough to open the picture area, so a used voucher without a card still shows
  // its mark.
  const stamp = stamps[state];
  return (
    <Card>
      {isNamed && (
        <Text numberOfLines={1} style={styles.title}>
          {goods_title}
        </Text>
      )}
      <View style={styles.head}>
        <Text style={[styles.text, colour]}>凭证二维码</Text>
        <Text style={[styles.text, colour]}>{notes[state] ?? `剩余可用：${remain_goods_num ?? goods_num}/${goods_num}`}</Text>
      </View>
      {(currentCard || stamp) && (
        <View style={styles.code}>
          {currentCard?.qr_code_url ? <Image source={currentCard.qr_code_url} style={styles.picture} /> : null}
          {stamp && <Image source={stamp} resizeMode="contain" style={styles.stamp} />}
        </View>
      )}
      {currentCard && (
        <View style={styles.number}>
          <Text style={[styles.text, colour]}>
            凭证码：<Text style={[styles.digits, colour, !isUsable && styles.struck]}>{currentCard.no}</Text>
          </Text>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="复制凭证码"
            disabled={!isUsable}
            onPress={() => copyAndSay(currentCard.no)}
            containerStyle={styles.copyArea}
          >
            <Image source={isUsable ? Images.oto_copy : Images.copy} style={styles.copy} />
          </Touchable>
        </View>
      )}
    </Card>
  );
}

interface VoucherCardProps {
  /**
   * The status counts only with `isHot`; otherwise the goods lines decide.
   */
  order: Pick<OtoOrder, 'status' | 'orderGoods'>;
  /** Of hot goods and lucky group-buys. */
  isHot?: boolean;
}

/** What the shop's staff scan: a voucher for each goods, to swipe through. */
export function VoucherCard({ order, isHot = false }: VoucherCardProps) {
  // Titles appear only from two lines on. Without `isHot`, a refunded service line is 'used' if
  // its `destroyed_num` is 1 and 'invalid' if it is 0.
  const { orderGoods, status } = order;
  return (
    <DottedPager
      data={orderGoods}
      renderItem={({ item }) => <Voucher line={item} state={voucherState(item, status, isHot)} isNamed={orderGoods.length > 1} />}
    />
  );
}

/**
 * The stamp is centred on the QR code: (420 - 200) / 2 gives its offset of 110.
 */
const styles = StyleSheet.create(
  px2dp({
    title: {
      marginBottom: 20,
      paddingBottom: 20,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.divider,
      fontSize: 14,
      fontWeight: 'bold',
    },
    head: { flexDirection: 'row', justifyContent: 'space-between' },
    text: { fontSize: 14 },
    code: { marginVertical: 30, width: 420, height: 420, alignSelf: 'center' },
    picture: { width: 420, height: 420 },
    stamp: { position: 'absolute', top: 110, left: 110, width: 200, height: 200 },
    number: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
    digits: { fontSize: 16, fontWeight: 'bold' },
    struck: { textDecorationLine: 'line-through' },
    copyArea: { padding: 16, marginRight: px2dp._not(-10) },
    copy: { width: 28, height: 28 },
  }),
);
