/*
 * Draws a product title with the shop platform's icon at the start of its first line.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { ChannelIcon } from '../ChannelIcon';

export interface GoodsTitleProps {
  title?: string;
  /** Shop platform: "TM", "TB", "JD" or "JDZY". */
  itemType?: string;
  needIcon?: boolean;
  numberOfLines?: number;
  fontSize?: number;
  /**
   * Also places the icon, so set it here: a `lineHeight` in `textStyle` would move the text but
   * not the icon.
   */
  lineHeight?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The title begins with blanks that leave room for the icon, which lies over them. */
export function GoodsTitle({
  title,
  itemType,
  needIcon = true,
  numberOfLines = 2,
  fontSize = 16,
  lineHeight = 22,
  style,
  textStyle,
}: GoodsTitleProps) {
  // Half the spare height centres the icon on the first line: a line of 22 and a side of 16 would
  // give a top of 3.
  return (
    <View style={style}>
      <Text numberOfLines={numberOfLines} style={[{ fontSize, lineHeight }, textStyle]}>
        {needIcon ? `\u2003\u00a0${title ?? ''}` : title}
      </Text>
      {needIcon && <ChannelIcon type={itemType} style={[styles.icon, { top: (lineHeight - iconSide) / 2 }]} />}
    </View>
  );
}

/**
 * Must stand before `styles`, which reads it while the module loads.
 */
const iconSide = px2dp._px2dp(30);

const styles = StyleSheet.create({ icon: { position: 'absolute', left: 0, width: iconSide, height: iconSide } });
