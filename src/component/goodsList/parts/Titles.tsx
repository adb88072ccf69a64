/*
 * Sets the texts of a goods cell: its title, a one-line description and the shop's name beside an
 * icon. The two title components hand their props to GoodsTitle and differ in that GoodTitle
 * reserves a minimum height by its number of lines, while GoodTitleAuto does not. GoodTitle passes
 * the caller's style on to the text when needIcon is false and drops it otherwise.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { GoodsTitle, type GoodsTitleProps } from '~/component/goods/GoodsTitle';
import { PlainImage } from '~/component/image/PlainImage';
import { colors } from '~/theme/colors';
import { StartImages } from '~/theme/icons/startImages';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

type TitleProps = Pick<GoodsTitleProps, 'title' | 'itemType' | 'needIcon' | 'numberOfLines'>;

/** Keeps its height however short the title is, so that cells stay level. */
export const GoodTitle = ({ style, needIcon = true, numberOfLines = 2, ...props }: TitleProps & { style?: StyleProp<TextStyle> }) => (
  <GoodsTitle
    {...props}
    needIcon={needIcon}
    numberOfLines={numberOfLines}
    fontSize={14}
    lineHeight={18}
    style={numberOfLines === 1 ? styles.oneLine : styles.lines}
    textStyle={!needIcon && style}
  />
);

/**
 * Takes the height its text needs, and leaves needIcon and numberOfLines to GoodsTitle when they
 * are not given.
 */
export const GoodTitleAuto = (props: TitleProps) => <GoodsTitle {...props} fontSize={14} lineHeight={21} />;

export const GoodDesc = ({ desc }: { desc?: string }) => (
  <Text numberOfLines={1} style={styles.small}>
    {desc}
  </Text>
);

export function ShopTitle({ title, style }: { title?: string; style?: StyleProp<TextStyle> }) {
  // An empty title also ends here, so the icon does not stand alone.
  if (!title) return null;
  // The style may be missing or a nested array, so it is flattened before its colour is read. Any
  // colour, whatever its value, selects the whiteSop icon.
  const isColoured = Boolean(StyleSheet.flatten(style)?.color);
  return (
    <View style={styles.shop}>
      <PlainImage source={isColoured ? StartImages.whiteSop : StartImages.sou_shop} style={styles.shopIcon} />
      <Text numberOfLines={1} style={[styles.small, styles.shopName, style]}>
        {title}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create(
  px2dp(
    {
      // Only at least as high: type sizes don't shrink on narrow phones.
      oneLine: { minHeight: 36, justifyContent: 'center' },
      lines: { minHeight: 72 },
      small: { fontSize: 11, lineHeight: 15, color: colors.content },
      shop: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
      shopIcon: { width: 24, height: 24, marginRight: 6 },
      shopName: { flexShrink: 1 },
    },
    { props: ['minHeight'] },
  ),
);
