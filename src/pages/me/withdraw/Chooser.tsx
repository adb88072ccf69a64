import { View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { withdrawFormStyles as styles } from './form/withdrawFormStyles';

/** Lines that lead on. */
export const Chooser = ({ entries }: { entries: [title: string, onPress: () => void][] }) => (
  <View style={styles.group}>
    {entries.map(([title, onPress], index) => (
      <Touchable
        key={title}
        accessibilityRole="button"
        onPress={onPress}
        containerStyle={[styles.chooser, index < entries.length - 1 && styles.cellLine]}
      >
        <Text style={styles.chooserText}>{title}</Text>
        <Image source={Images.right_arrow} style={styles.arrow} />
      </Touchable>
    ))}
  </View>
);
