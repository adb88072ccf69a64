/*
 * Draws a goods price on one line from an optional label, a currency sign and the amount that
 * GetPrices returns. The exported components pair Price with one entry of looks, and their
 * variants hang on them as properties, as in GoodPrice.Origin. Price merges the entry's style with
 * the caller's, then sets a struck-through price as one string, or any other with a smaller sign
 * and a size that can shrink to fit.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { GetPrices } from '~/core/getPrices';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { textWidth } from '../commission';

export interface PriceProps {
  price?: number | string;
  /** Layout key. */
  type?: string;
  style?: StyleProp<TextStyle>;
  /** Layout units; a longer price is set smaller. */
  room?: number;
}

interface Look {
  /** Before the sign, in small type. */
  label?: string;
  /**
   * Falls back to the colour of the price itself.
   */
  labelColor?: string;
  sign?: string;
  style: TextStyle;
  /** In the small standing cells. */
  smallSize?: number;
  /**
   * When false, the caller's style is ignored; left out, it counts as true.
   */
  takesStyle?: boolean;
}

const struck: TextStyle = { fontSize: 11, color: colors.content, textDecorationLine: 'line-through' };
const thinSpace = '\u2009 ';

const Price = observer(function Price({ look: preset, price = 0, type, style, room }: PriceProps & { look: Look }) {
  const { label, labelColor, sign = '', style: ownStyle, smallSize, takesStyle = true } = preset;
  const amount = GetPrices(price);
  // Later entries win: the small size for default_v replaces the preset's, and the caller's style
  // overrides both. The sign and label below need the flattened colour and size.
  const look = StyleSheet.flatten([
    ownStyle,
    type === 'default_v' && smallSize !== undefined && { fontSize: smallSize },
    takesStyle && style,
  ]);
  // Room has no effect on this branch. The merged style decides, so a caller's own
  // textDecorationLine leads here too.
  if (look.textDecorationLine) return <Text numberOfLines={1} style={[styles.whole, look]}>{`${label ?? ''}${sign}${amount}`}</Text>;
  // Room can shrink a price but not enlarge it. With room 60 and a textWidth of 3.3 the bound is
  // 60 / 4 = 15, so size 18 drops to 15 and size 12 stays. The added 0.7 leaves space for the
  // sign, drawn at 0.7 of the size. A room of 0 counts as none.
  const fontSize = Math.min(look.fontSize ?? 14, room ? room / (textWidth(String(amount)) + 0.7) : Number.POSITIVE_INFINITY);
  return (
    <Text numberOfLines={1} adjustsFontSizeToFit={!room} style={[styles.whole, look, { fontSize }]}>
      {label && <Text style={[styles.label, { color: labelColor ?? look.color }]}>{label + thinSpace}</Text>}
      <Text style={{ color: look.color, fontSize: fontSize * 0.7 }}>{sign}</Text>
      {amount}
    </Text>
  );
});

const looks = {
  guide: { sign: '￥', style: { fontSize: 18, fontWeight: 'bold', color: colors.theme } },
  guideOrigin: { sign: '￥', style: struck },
  plainOrigin: { sign: '￥', style: struck, takesStyle: false },
  mall: { sign: '￥', style: { fontSize: 15, fontWeight: '600', color: colors.brown }, smallSize: 12 },
  mallMember: { label: '会员价', sign: '￥', style: { fontSize: 18, fontWeight: '600', color: colors.brown }, smallSize: 14 },
  mallOrigin: { label: '售价:', style: struck },
  local: { sign: '¥', style: { fontSize: 18, fontWeight: '600', color: colors.theme } },
  localSale: { label: '售价', labelColor: colors.theme, sign: '¥', style: { fontSize: 18, fontWeight: '600', color: colors.brown } },
  localOrigin: { sign: '¥', style: struck },
} satisfies Record<string, Look>;

/** The affiliate guide's. */
export const GoodPrice = Object.assign((props: PriceProps) => <Price {...props} look={looks.guide} />, {
  Origin: (props: PriceProps) => <Price {...props} look={looks.guideOrigin} />,
  OriginWithOutDes: (props: PriceProps) => <Price {...props} look={looks.plainOrigin} />,
});

/** The mall's. */
export const ZyGoodPrece = Object.assign((props: PriceProps) => <Price {...props} look={looks.mall} />, {
  Discount: (props: PriceProps) => <Price {...props} look={looks.mallMember} />,
  Origin: (props: PriceProps) => <Price {...props} look={looks.mallOrigin} />,
});

/** Those of local life. */
export const OtoGoodprece = Object.assign((props: PriceProps) => <Price {...props} look={looks.local} />, {
  Discount: (props: PriceProps) => <Price {...props} look={looks.localSale} />,
  Origin: (props: PriceProps) => <Price {...props} look={looks.localOrigin} />,
});

const styles = StyleSheet.create({
  // A price that is cut off reads as another price: what stands beside it gives way.
  whole: { flexShrink: 0 },
  label: { fontSize: 10, fontWeight: '400' },
});
