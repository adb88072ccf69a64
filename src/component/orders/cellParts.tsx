/** Parts of the cells of order lists. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { copyAndSay } from '~/feedback/copyAndSay';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { Image } from '../image/Image';

/**
 * A title in text is drawn bold and cut to one line; any other node is drawn as it is and must
 * bring its own style.
 */
interface CellHeadProps {
  title: ReactNode;
  status: string;
  kind?: 'own' | 'lucky' | 'fans' | 'shop';
}

/**
 * Compared with the status text itself, so the entries must match the shown wording exactly.
 */
const dullStates = ['已取消', '已完成'];

/** Whose order it is, and its state. */
export function CellHead({ title, status, kind = 'own' }: CellHeadProps) {
  // The first match decides the colour: a shop's 已完成 takes the title colour although it is in the
  // dull list, then come the dull states, then brown for fans, then the theme colour. So 待付款 is
  // dull for `lucky`, brown for `fans` and in the theme colour for `own`, while a fans' order that
  // is 已取消 is dull. 已失效 also gets the pill behind it.
  const isInvalid = status === '已失效';
  const isDull = isInvalid || dullStates.includes(status) || (kind === 'lucky' && status === '待付款');
  const isPlain = kind === 'shop' && status === '已完成';
  const colour = isPlain ? colors.title : isDull ? colors.content : kind === 'fans' ? colors.brown : colors.theme;
  return (
    <View style={styles.head}>
      {typeof title === 'string' ? (
        <Text numberOfLines={1} style={styles.name}>
          {title}
        </Text>
      ) : (
        title
      )}
      <Text style={[styles.status, isInvalid && styles.pill, { color: colour }]}>{status}</Text>
    </View>
  );
}

/**
 * A long number may be cut off on screen, but the button copies all of it. `copied` is the message
 * to show afterwards.
 */
export const OrderNumber = ({ number, copied = '订单号复制成功' }: { number: string; copied?: string }) => (
  <View style={styles.number}>
    <Text numberOfLines={1} style={styles.numberText}>
      订单号：{number}
    </Text>
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="复制订单号"
      onPress={() => copyAndSay(number, copied)}
      containerStyle={styles.copyArea}
    >
      <Image source={Images.order_copy} style={styles.copy} />
    </Touchable>
  </View>
);

/**
 * Each figure takes an equal share of its row through `flex: 1`, so it belongs in a parent that
 * lays out in a row.
 */
export const Figure = ({ value, label }: { value: string; label: string }) => (
  <View style={styles.figure}>
    <Text style={styles.figureValue}>{value}</Text>
    <Text style={styles.figureLabel}>{label}</Text>
  </View>
);

/**
 * The pill needs `overflow: 'hidden'` because iOS does not otherwise clip a text's background to
 * its rounded corners.
 */
const styles = StyleSheet.create(
  px2dp({
    head: { marginBottom: 8, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    name: { flexShrink: 1, fontSize: 14, fontWeight: 'bold' },
    status: { flexShrink: 0, marginLeft: 20, fontSize: 13 },
    pill: { paddingVertical: 4, paddingHorizontal: 16, borderRadius: 20, overflow: 'hidden', backgroundColor: colors.divider },
    number: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
    numberText: { flexShrink: 1, fontSize: 12, color: colors.content },
    copyArea: { margin: px2dp._not(-10), marginLeft: px2dp._not(-4), padding: px2dp._not(10) },
    copy: { width: 24, height: 24 },
    figure: { flex: 1, alignItems: 'center' },
    figureValue: { fontSize: 18, fontWeight: 'bold' },
    figureLabel: { marginTop: 10, fontSize: 12, color: colors.content },
  }),
);
