import { StyleSheet } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

/** What the user should know before filling in the form. */
export const NoteBox = ({ text }: { text: string }) => <Text style={styles.note}>{text}</Text>;

const styles = StyleSheet.create({
  note: {
    margin: 12,
    marginBottom: 0,
    padding: 10,
    borderRadius: 6,
    fontSize: 13,
    lineHeight: 20,
    color: colors.theme,
    backgroundColor: '#FDEEEA',
  },
});
