/*
 * Asks the user to confirm the claim of a named shop. It keeps no state: the parent shows it
 * through `modalVisible` and must hide it again when a callback fires. Backdrop, back key and the
 * cancel button all end in `onClose`.
 */
import { StyleSheet } from 'react-native';
import { PillButton, PromptCard } from '~/component/modals/PromptCard';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

interface ClaimConfirmModalProps {
  modalVisible: boolean;
  /**
   * Falls back to an empty string, so a missing name leaves empty quotes instead of the word
   * "undefined".
   */
  storeName?: string;
  onClose: () => void;
  /**
   * Called alone, without `onClose`: closing after a confirmation is up to the parent.
   */
  onConfirm: () => void;
}

export const ClaimConfirmModal = ({ modalVisible, storeName = '', onClose, onConfirm }: ClaimConfirmModalProps) => (
  <ModalLayer visible={modalVisible} dim="rgba(0,0,0,0.5)" onBackdrop={onClose} onBack={onClose}>
    <PromptCard
      style={styles.card}
      buttonsStyle={styles.buttons}
      buttons={
        <>
          <PillButton label="取消" onPress={onClose} style={[styles.button, styles.cancel]} textStyle={styles.label} />
          <PillButton
            label="确认认领"
            onPress={onConfirm}
            style={[styles.button, styles.confirm]}
            textStyle={[styles.label, styles.white]}
          />
        </>
      }
    >
      <Text style={styles.line}>是否确认认领店铺</Text>
      <Text style={styles.line}>{`“${storeName}”?`}</Text>
    </PromptCard>
  </ModalLayer>
);

/**
 * The buttons just fit: 290 less twice 20 of padding leaves 250, and two of 115 take 230, so
 * `space-between` puts 20 between them.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      card: { width: 290, paddingVertical: 28, paddingHorizontal: 20, borderRadius: 10 },
      line: { fontSize: 16, lineHeight: 26, textAlign: 'center' },
      buttons: { marginTop: 26, justifyContent: 'space-between' },
      button: { width: 115, height: 38, borderWidth: 0 },
      cancel: { backgroundColor: '#EDEDED' },
      confirm: { backgroundColor: colors.theme },
      label: { fontSize: 15 },
      white: { color: '#fff' },
    },
    { uiWidthPx: 375 },
  ),
);
