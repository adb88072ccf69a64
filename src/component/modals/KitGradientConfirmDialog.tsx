/*
 * Draws a question whose texts, confirm gradient and confirm text colour can be set by the owner.
 * ModalLayer supplies the dimmed backdrop and PromptCard the layout, while each way out is passed
 * straight to its own callback. There is no state here, so the card stays until the owner clears
 * isVisible.
 */
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { PillButton, PromptCard } from './PromptCard';

export interface KitGradientConfirmDialogProps {
  isVisible?: boolean;
  /**
   * Without it, or when it is empty, PromptCard leaves the title line out and the content moves
   * up.
   */
  title?: string;
  content?: string;
  confimText?: string;
  cancelText?: string;
  /** The confirm button's gradient. */
  buttonColor?: readonly [string, string];
  confimTextColor?: string;
  /**
   * Kept apart from cancelling, so an owner that wants a tap beside the card to cancel must pass
   * the same function twice.
   */
  onBackdropPress?: () => void;
  /** The back key as well. */
  onCancelButtonPress?: () => void;
  onConfirmButtonPress?: () => void;
}

/**
 * Stands outside the component, so the default gradient is the same array at each render.
 */
const dark = ['#686868', colors.title] as const;

/** A question with a highlighted answer. Its owner hides it. */
export function KitGradientConfirmDialog({
  isVisible,
  title,
  content = '',
  confimText = '确定',
  cancelText = '取消',
  buttonColor = dark,
  confimTextColor = '#FFE0C1',
  onBackdropPress,
  onCancelButtonPress,
  onConfirmButtonPress,
}: KitGradientConfirmDialogProps) {
  // Neither button is debounced, so two quick taps can call a callback twice; the owner must be
  // ready for that until the card is hidden.
  return (
    <ModalLayer visible={isVisible} dim="rgba(0,0,0,0.65)" onBackdrop={onBackdropPress} onBack={onCancelButtonPress}>
      <PromptCard
        style={styles.card}
        title={title}
        titleStyle={styles.title}
        textStyle={styles.text}
        buttonsStyle={styles.buttons}
        buttons={
          <>
            <PillButton label={cancelText} onPress={onCancelButtonPress} style={styles.button} textStyle={styles.label} />
            <PillButton
              label={confimText}
              onPress={onConfirmButtonPress}
              gradient={buttonColor}
              style={styles.button}
              textStyle={[styles.label, { color: confimTextColor }]}
            />
          </>
        }
      >
        {content}
      </PromptCard>
    </ModalLayer>
  );
}

/**
 * In design units, the card's 300 less 40 of padding leaves 260; two buttons of 120 leave 20,
 * which space-between puts in the middle.
 */
const styles = px2dp(
  {
    card: { width: 300, paddingVertical: 25, paddingHorizontal: 20, borderRadius: 8 },
    title: { marginBottom: 12, color: colors.title, fontSize: 17 },
    text: { color: colors.title, fontSize: 15, lineHeight: 22 },
    buttons: { marginTop: 25, justifyContent: 'space-between' },
    button: { width: 120, height: 36 },
    label: { fontSize: 15 },
  },
  { uiWidthPx: 375 },
);
