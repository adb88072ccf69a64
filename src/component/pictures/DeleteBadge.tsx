import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { movedUnderFinger } from '~/feedback/tapShield';
import { Images } from '~/theme/icons/images';
import { Touchable } from '~/theme/Touchable';
import { Image, type PictureProps } from '../image/Image';

interface DeleteBadgeProps {
  /** What the picture is called. */
  label: string;
  onDelete: () => void;
  icon?: PictureProps['source'];
  iconStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
}

/** The mark on a picture's corner that takes it away. */
export const DeleteBadge = ({ label, onDelete, icon = Images.d1, iconStyle = styles.icon, style = styles.corner }: DeleteBadgeProps) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel={`删除${label}`}
    onPress={() => {
      movedUnderFinger(); // the next picture takes its place
      onDelete();
    }}
    containerStyle={style}
  >
    <Image source={icon} style={iconStyle} />
  </Touchable>
);

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: -10, right: -10, padding: 5 },
  icon: { width: 15, height: 15 },
});
