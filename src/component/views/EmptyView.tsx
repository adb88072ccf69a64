import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { StartImages } from '~/theme/icons/startImages';
import { Text } from '~/theme/Text';
import { Image } from '../image/Image';
import type { PictureSource } from '../image/pictureSource';
import { kitImages } from '../kitImages';

interface StateProps {
  imgSource?: PictureSource;
  /** Replaces the picture's own size. */
  imgStyle?: StyleProp<ImageStyle>;
  hitText?: string;
  style?: StyleProp<ViewStyle>;
}

export interface EmptyViewProps extends StateProps {
  /** As wide as the parent instead of the window. */
  flex?: boolean;
}

/** What a list or page shows when it has nothing to show. */
export function EmptyView({ flex = false, style, ...props }: EmptyViewProps) {
  return <PictureAndText {...props} style={[flex && styles.parentWide, style]} textStyle={styles.lines} />;
}

export interface ShopEmptyViewProps extends StateProps {
  marginBottom?: number;
}

/** The merchant kit's version, always as wide as the parent. */
export function ShopEmptyView({ imgSource = kitImages.empty, marginBottom = 0, style, ...props }: ShopEmptyViewProps) {
  return <PictureAndText {...props} imgSource={imgSource} style={[styles.parentWide, style]} textStyle={{ marginBottom }} />;
}

function PictureAndText({
  imgSource = StartImages.empty,
  imgStyle = styles.picture,
  hitText = '无更多数据',
  style,
  textStyle,
}: StateProps & { textStyle: StyleProp<TextStyle> }) {
  return (
    <View style={[styles.box, style]}>
      <Image source={imgSource} resizeMode="contain" style={imgStyle} />
      <Text style={[styles.text, textStyle]}>{hitText}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, width: Diment.size.width, justifyContent: 'center', alignItems: 'center' },
  parentWide: { width: '100%' },
  // In a column beside others there may be less room.
  picture: { width: 290, maxWidth: '100%', height: 260 },
  text: { marginTop: 30, color: colors.content },
  lines: { textAlign: 'center', lineHeight: 21 },
});
