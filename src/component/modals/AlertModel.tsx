/*
 * Draws a two-button question from its props: a dimmed ModalLayer holds a PromptCard with the
 * answers in one row. It keeps no state, so an answer leaves through a callback and the card stays
 * up until the owner turns isVisible off. Cancelling reaches the owner in two ways, through the
 * debounced button and straight from the back key.
 */
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { PillButton, PromptCard } from './PromptCard';

export interface AlertModelProps {
  isVisible?: boolean;
  title?: string;
  content?: string;
  onBackdropPress?: () => void;
  /** The back key as well. */
  onCancelButtonPress?: () => void;
  onConfirmButtonPress?: () => void;
}

/** The merchant kit's question. Its owner hides it. */
export function AlertModel({
  isVisible,
  title = '',
  content = '',
  onBackdropPress,
  onCancelButtonPress,
  onConfirmButtonPress,
}: AlertModelProps) {
  // An empty title is passed on as a space. PromptCard drops its title line for an empty string,
  // but a space is truthy, so the line and its height stay.
  return (
    <ModalLayer visible={isVisible} dim="rgba(0,0,0,0.65)" onBackdrop={onBackdropPress} onBack={onCancelButtonPress}>
      <PromptCard
        style={styles.card}
        title={title || ' '}
        titleStyle={styles.text}
        textStyle={styles.text}
        buttonsStyle={styles.buttons}
        buttons={
          <>
            <PillButton debounced label="取消" onPress={onCancelButtonPress} style={styles.button} textStyle={styles.label} />
            <PillButton
              debounced
              label="确定"
              onPress={onConfirmButtonPress}
              gradient={gradient}
              style={styles.button}
              textStyle={[styles.label, styles.white]}
            />
          </>
        }
      >
        {content}
      </PromptCard>
    </ModalLayer>
  );
}

const gradient = ['#F89168', colors.theme] as const;

/**
 * In design units, the card's 271 less 32 of padding leaves 239; two buttons of 100 leave 39 for
 * space-around to share out.
 */
const styles = px2dp(
  {
    card: { width: 271, paddingVertical: 20, paddingHorizontal: 16, borderRadius: 8 },
    text: { marginBottom: 6, color: colors.title, fontSize: 16, fontWeight: 'normal', lineHeight: 23 },
    buttons: { marginTop: 16, justifyContent: 'space-around' },
    button: { width: 100, height: 31 },
    label: { fontSize: 15 },
    white: { color: '#fff' },
  },
  { uiWidthPx: 375 },
);
