import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { movedUnderFinger } from '~/feedback/tapShield';
import { Images } from '~/theme/icons/images';
import { Touchable } from '~/theme/Touchable';
import { Image } from '../image/Image';

interface PickedPictureProps {
  source: string;
  /** Among the picked ones. */
  index: number;
  /** Its size and corners. */
  style: StyleProp<ImageStyle>;
  /** Shows it large. */
  onOpen?: () => void;
  onDelete: () => void;
}

/** A picture that the user has picked, with the mark that takes it away again. */
export const PickedPicture = ({ source, index, style, onOpen, onDelete }: PickedPictureProps) => (
  <View>
    <Touchable
      accessibilityRole={onOpen ? 'imagebutton' : 'image'}
      accessibilityLabel={`第${index + 1}张图片`}
      disabled={!onOpen}
      onPress={onOpen}
    >
      <Image source={source} placeholder={Images.sou_photo} resizeMode="cover" style={style} />
    </Touchable>
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`删除第${index + 1}张图片`}
      onPress={() => {
        movedUnderFinger();
        onDelete();
      }}
      containerStyle={styles.remove}
    >
      <Image source={Images.d1} style={styles.mark} />
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  remove: { position: 'absolute', top: -10, right: -10, padding: 5 },
  mark: { width: 15, height: 15 },
});
