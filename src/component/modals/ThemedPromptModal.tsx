/*
 * Draws a prompt whose confirm button takes its colour from the enterModal store, while texts,
 * buttons and width come from props. As an observer it redraws when the subjectType it has read
 * changes, even if the owner doesn't. The owner holds the visibility: each way out calls
 * setModalVisible with false, and a button then runs its own callback.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { enterModal } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { subjectTheme } from '~/theme/subjectTheme';
import { PillButton, PromptCard } from './PromptCard';

export interface ThemedPromptModalProps {
  visible?: boolean;
  setModalVisible: (visible: boolean) => void;
  title?: string;
  /**
   * Cut after two lines by textLines; longer matter needs a contentView that isn't a plain string.
   */
  content?: string;
  /** Takes the place of the text. */
  contentView?: ReactNode;
  /**
   * With one of the two buttons off, the other is centred; with both off the row is empty and
   * closing is left to the backdrop and the back key.
   */
  cancelButton?: boolean;
  confirmButton?: boolean;
  canceltxt?: string;
  confirmtxt?: string;
  /**
   * Runs for the cancel button alone. The backdrop and the back key hide the prompt without it.
   */
  onCancel?: () => void;
  onConfirm?: () => void;
  /**
   * Can change the button's size or border but not its fill, as the store's colour comes after it
   * in the style list.
   */
  confirmStyle?: StyleProp<ViewStyle>;
  /** On a 375-unit design width. */
  boxWidth?: number;
}

/** A prompt in the colour of the kind of shop that is being opened. */
export const ThemedPromptModal = observer(function ThemedPromptModal({
  visible,
  setModalVisible,
  title,
  content = '提示',
  contentView,
  cancelButton = true,
  confirmButton = true,
  canceltxt = '取消',
  confirmtxt = '确定',
  onCancel,
  onConfirm,
  confirmStyle,
  boxWidth = 270,
}: ThemedPromptModalProps) {
  // Must be read while rendering, or the observer wouldn't track it. Any subjectType other than
  // 'zy' gets otoColor.
  const backgroundColor = enterModal.subjectType === 'zy' ? subjectTheme.zyColor : subjectTheme.otoColor;
  const hide = () => setModalVisible(false);
  // Hides first and runs the callback after, so a callback that shows the prompt again isn't
  // undone by the hiding.
  const answer = (run?: () => void) => () => {
    hide();
    run?.();
  };
  return (
    <ModalLayer visible={visible} onBackdrop={hide} onBack={hide}>
      <PromptCard
        style={[styles.card, { width: px2dp._px2dp(boxWidth, 375) }]}
        title={title}
        titleStyle={styles.title}
        titleLines={2}
        textStyle={styles.text}
        textLines={2}
        buttonsStyle={[styles.buttons, cancelButton && confirmButton && styles.apart]}
        buttons={
          <>
            {cancelButton ? (
              <PillButton label={canceltxt} onPress={answer(onCancel)} style={styles.button} textStyle={styles.label} />
            ) : null}
            {confirmButton ? (
              <PillButton
                label={confirmtxt}
                onPress={answer(onConfirm)}
                style={[styles.button, styles.confirm, confirmStyle, { backgroundColor }]}
                textStyle={[styles.label, styles.white]}
              />
            ) : null}
          </>
        }
      >
        {contentView ?? content}
      </PromptCard>
    </ModalLayer>
  );
});

/**
 * The width is missing here because it depends on boxWidth. At the default, 270 less 40 of padding
 * leaves 230, so two buttons of 105 stand 20 apart; a boxWidth under 250 would make them shrink.
 */
const styles = px2dp(
  {
    card: { paddingVertical: 24, paddingHorizontal: 20, borderRadius: 8 },
    title: { marginBottom: 10, marginHorizontal: -5, color: colors.title, fontSize: 15, lineHeight: 21 },
    text: { color: colors.content, fontSize: 14, lineHeight: 20 },
    buttons: { marginTop: 22 },
    apart: { justifyContent: 'space-between' },
    button: { width: 105, height: 33 },
    confirm: { borderWidth: 0 },
    label: { fontSize: 14 },
    white: { color: '#fff' },
  },
  { uiWidthPx: 375 },
);
