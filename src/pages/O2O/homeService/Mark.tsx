import { StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { Images } from '~/theme/icons/images';

/** Whether a row is the chosen one. */
export const Mark = ({ isOn }: { isOn: boolean }) => (
  <Image source={isOn ? Images.radio_selected : Images.radio_no_selected} style={styles.mark} />
);

const styles = StyleSheet.create({ mark: { width: 18, height: 18 } });
