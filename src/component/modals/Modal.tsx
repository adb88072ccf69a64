/*
 * Puts a question with up to two buttons over the screen and reports the answer as a boolean. The
 * owner holds the visibility: each way out calls setModalVisible with false, and the buttons then
 * call onConfirm as well. The body is either a text or the owner's own view, and a view also
 * switches the card to a fixed height.
 */
import type { ReactNode } from 'react';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { PillButton, PromptCard } from './PromptCard';

export interface ModalProps {
  visible?: boolean;
  /**
   * Called with false alone; showing the box is up to the owner.
   */
  setModalVisible: (visible: boolean) => void;
  title?: string;
  /**
   * With neither content nor contentView the box reads "提示".
   */
  content?: string;
  /** Takes the place of the text. */
  contentView?: ReactNode;
  cancelButton?: boolean;
  confirmButton?: boolean;
  /**
   * An empty string counts as missing and gives "确定".
   */
  confirmTitle?: string;
  confirmTextbgColor?: string;
  /** Gets the answer. Closing beside the box gives none. */
  onConfirm?: (confirmed: boolean) => void;
}

/** A question in the middle of the screen. */
export function Modal({
  visible,
  setModalVisible,
  title,
  content = '提示',
  contentView,
  cancelButton = true,
  confirmButton = true,
  confirmTitle,
  confirmTextbgColor,
  onConfirm,
}: ModalProps) {
  const hide = () => setModalVisible(false);
  // Makes the handler for one button. Hiding comes first, so an onConfirm that calls
  // setModalVisible(true) for a next question has the last word; in the other order the box would
  // close on it.
  const answer = (confirmed: boolean) => () => {
    hide();
    onConfirm?.(confirmed);
  };
  return (
    <ModalLayer visible={visible} animated={false} onBackdrop={hide} onBack={hide}>
      <PromptCard
        style={[styles.box, contentView ? styles.viewBox : null]}
        title={title}
        titleStyle={styles.title}
        titleLines={1}
        textStyle={styles.text}
        buttonsStyle={[styles.buttons, contentView ? styles.low : null]}
        buttons={
          <>
            {cancelButton ? (
              <PillButton
                label="取消"
                onPress={answer(false)}
                style={[styles.button, confirmButton && styles.gap]}
                textStyle={styles.label}
              />
            ) : null}
            {confirmButton ? (
              <PillButton
                label={confirmTitle || '确定'}
                onPress={answer(true)}
                style={[styles.button, { backgroundColor: confirmTextbgColor || colors.tomato, borderWidth: 0 }]}
                textStyle={[styles.label, styles.confirmLabel]}
              />
            ) : null}
          </>
        }
      >
        {contentView ?? content}
      </PromptCard>
    </ModalLayer>
  );
}

/**
 * In design units, 540 less 80 of padding leaves 460, but two buttons of 202 and the gap of 58
 * need 462. The side margins of -20 widen the row to 500, so the buttons needn't shrink. With a
 * contentView the height is fixed, and the automatic top margin pushes the row to the card's lower
 * edge.
 */
const styles = px2dp({
  box: { width: 540, borderRadius: 10, paddingTop: 64, paddingBottom: 50, paddingHorizontal: 40 },
  viewBox: { height: px2dp._not(200) },
  title: { color: colors.title, fontSize: 18 },
  text: { marginTop: 15, color: colors.title, fontSize: 15 },
  buttons: { marginTop: 28, marginHorizontal: -20 },
  low: { marginTop: 'auto' },
  button: { width: 202, height: 62 },
  gap: { marginRight: 58 },
  label: { fontSize: 14 },
  confirmLabel: { color: colors.elbg },
});
