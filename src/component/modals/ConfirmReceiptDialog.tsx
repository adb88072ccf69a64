import { Pressable, View } from 'react-native';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { PillButton } from './PromptCard';

export interface ConfirmReceiptDialogProps {
  title?: string;
  sureClick: () => void;
  /** Without it there is no "取消". */
  cancelClick?: () => void;
  SureColor?: string;
  SurebgColor?: string;
}

/** A question of the order screens. Its owner puts it in a `ModalLayer` and closes that. */
export function ConfirmReceiptDialog({
  title = '确认已收到商品且无误',
  sureClick,
  cancelClick,
  SureColor = '#FFFFFF',
  SurebgColor = colors.theme,
}: ConfirmReceiptDialogProps) {
  return (
    // Keeps taps on the card from reaching the backdrop.
    <Pressable accessible={false} tabIndex={-1} style={styles.card}>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.buttons}>
        {cancelClick && <PillButton label="取消" onPress={cancelClick} style={styles.button} textStyle={styles.label} />}
        <PillButton
          label="确认"
          onPress={sureClick}
          style={[styles.button, { backgroundColor: SurebgColor, borderColor: SurebgColor }]}
          textStyle={[styles.label, { color: SureColor }]}
        />
      </View>
    </Pressable>
  );
}

const styles = px2dp({
  card: { alignSelf: 'center', width: 552, paddingVertical: 50, paddingHorizontal: 40, borderRadius: 16, backgroundColor: colors.elbg },
  title: { fontSize: 16, lineHeight: 23, textAlign: 'center' },
  buttons: { marginTop: 44, flexDirection: 'row', justifyContent: 'space-evenly' },
  button: { width: 200, height: 60 },
  label: { fontSize: 14 },
});
