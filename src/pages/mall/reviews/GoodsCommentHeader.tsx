/*
 * Draws a single tappable row with a title and an optional second line at the left, and a text
 * with an arrow at the right. It keeps no state: what a tap does is up to `itemClick`.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '~/component/image/Image';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

export interface GoodsCommentHeaderProps {
  /**
   * The default applies only when this is left out; an empty string stays empty.
   */
  title?: string;
  /**
   * Wins over a colour in the title's own style, as it comes later in the style list.
   */
  titleColor?: string;
  /** After the title, in brackets. */
  num?: number;
  /** A second line. */
  des?: string;
  /** At the right, before an arrow. */
  moreStr?: string;
  /** In layout units. */
  height?: number;
  /**
   * Comes after `height` in the style list, so a height given here wins.
   */
  style?: StyleProp<ViewStyle>;
  itemClick?: () => void;
}

/** The row that leads to more: by default, to a goods' reviews. */
export const GoodsCommentHeader = ({
  title = '商品评价',
  titleColor = colors.title,
  num,
  des,
  moreStr,
  height = 64,
  style,
  itemClick,
}: GoodsCommentHeaderProps) => (
  <Touchable accessibilityRole="button" onPress={itemClick} containerStyle={[styles.row, { height }, style]}>
    <View style={styles.texts}>
      <Text numberOfLines={1} style={[styles.title, { color: titleColor }]}>
        {title}
        {num ? `(${num})` : ''}
      </Text>
      {des ? (
        <Text numberOfLines={1} style={styles.red}>
          {des}
        </Text>
      ) : null}
    </View>
    <Text style={styles.red}>{moreStr}</Text>
    <Image source={Images.ZY_Goods_1} style={styles.arrow} />
  </Touchable>
);

/**
 * `texts` takes all the free width, which pushes `moreStr` and the arrow to the right edge.
 */
const styles = StyleSheet.create({
  ...px2dp({
    row: { paddingHorizontal: 24, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
    arrow: { width: 24, height: 24, marginLeft: 6 },
  }),
  texts: { flex: 1 },
  title: { fontSize: 14, fontWeight: 'bold' },
  red: { fontSize: 12, color: colors.theme },
});
