import { StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { colors } from '~/theme/colors';

interface DraftButtonsProps {
  text: string;
  onSave: () => void;
  onDraft: () => void;
}

/** At the foot of a form for something new: it can be sent, or kept for later. */
export const DraftButtons = ({ text, onSave, onDraft }: DraftButtonsProps) => (
  <View style={styles.row}>
    <BottomBar text="保存草稿" onPress={onDraft} style={[styles.button, styles.pale]} textStyle={styles.paleText} />
    <BottomBar text={text} onPress={onSave} style={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  button: { flex: 1 },
  pale: { backgroundColor: colors.elbg },
  paleText: { color: colors.theme },
});
