/*
 * Draws a row's selection mark, one of two pictures of the same size, so switching does not shift
 * the row.
 */
import { StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { Images } from '~/theme/icons/images';

/** Whether a row is the chosen one. */
export const Mark = ({ isOn }: { isOn: boolean }) => (
  <Image source={isOn ? Images.oto_chosen : Images.ziying_unselected} style={styles.mark} />
);

const styles = StyleSheet.create({ mark: { width: 18, height: 18 } });
