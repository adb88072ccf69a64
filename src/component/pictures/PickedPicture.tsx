import { type ImageStyle, type StyleProp, View } from 'react-native';
import { Images } from '~/theme/icons/images';
import { Touchable } from '~/theme/Touchable';
import { Image } from '../image/Image';
import { DeleteBadge } from './DeleteBadge';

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
    <DeleteBadge label={`第${index + 1}张图片`} onDelete={onDelete} />
  </View>
);
