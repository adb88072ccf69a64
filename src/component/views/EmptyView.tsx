import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Diment } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { Images } from '../icons/images';
import { Image } from '../image/Image';
import type { PictureSource } from '../image/pictureSource';
import { kitImages } from '../kitImages';
import { Text } from '../Text';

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
export function EmptyView({
  imgSource = Images.empty,
  imgStyle = styles.picture,
  hitText = '无更多数据',
  flex = false,
  style,
}: EmptyViewProps) {
  return (
    <View style={[styles.box, flex ? styles.parentWide : styles.windowWide, style]}>
      <Image source={imgSource} style={imgStyle} />
      <Text style={[styles.text, styles.lines]}>{hitText}</Text>
    </View>
  );
}

export interface ShopEmptyViewProps extends StateProps {
  marginBottom?: number;
}

/** The merchant kit's version. */
export function ShopEmptyView({
  imgSource = kitImages.empty,
  imgStyle = styles.picture,
  hitText = '无更多数据',
  marginBottom = 0,
  style,
}: ShopEmptyViewProps) {
  return (
    <View style={[styles.box, styles.windowWide, style]}>
      <Image source={imgSource} style={imgStyle} />
      <Text style={[styles.text, { marginBottom }]}>{hitText}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  windowWide: { width: Diment.size.width },
  parentWide: { width: '100%' },
  picture: { width: 290, height: 260 },
  text: { marginTop: 30, color: colors.content },
  lines: { textAlign: 'center', lineHeight: 21 },
});
