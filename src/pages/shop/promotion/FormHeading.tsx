import { StyleSheet, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';

/** Over a part of the task's form; with a question mark that is only drawn. */
export const FormHeading = ({ title, hasMark }: { title: string; hasMark?: boolean }) => (
  <View style={styles.row}>
    <Text style={styles.title}>{title}</Text>
    {hasMark && <PlainImage source={Images.ques} style={styles.mark} />}
  </View>
);

const styles = StyleSheet.create({
  row: { height: 44, flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: 15, fontWeight: 'bold' },
  mark: { width: 14, height: 14, marginLeft: 5 },
});
