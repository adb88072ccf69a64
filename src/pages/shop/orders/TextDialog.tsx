/*
 * Shows a text field in a modal card with a sure button and, if asked for, a cancel button. The
 * text lives with the owner: typing goes out through `onChange` and comes back as `text`. Neither
 * button changes `visible` here, so the owner has to close the dialog in `onClose` and, after
 * sending, in `onSure`.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { PillButton, PromptCard } from '~/component/modals/PromptCard';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

interface TextDialogProps {
  visible: boolean;
  /**
   * Without a title the hint serves as the accessibility label of the field.
   */
  title?: string;
  hint: string;
  text: string;
  onChange: (text: string) => void;
  /**
   * Limits the typing and is the second number of the counter, as in 12/30.
   */
  maxLength: number;
  hasCounter?: boolean;
  /** Without it a tap beside the dialog closes it. */
  cancelText?: string;
  sureText?: string;
  /** Nothing can be sent while there is no text. */
  needsText?: boolean;
  /**
   * Runs for the cancel button and for going back. A tap on the backdrop runs it too, but only
   * while there is no `cancelText`, so a dialog with a cancel button isn't lost by a stray tap.
   */
  onClose: () => void;
  /** Its owner closes the dialog, and keeps the text for another try. */
  onSure: () => void;
}

/** Asks a merchant for some words to a buyer. */
export function TextDialog({ text, maxLength, onClose, ...props }: TextDialogProps) {
  // The defaults give a counter, the label 确定 and a sure button that also accepts an empty text.
  const { visible, title, hint, onChange, hasCounter = true, cancelText, sureText = '确定', needsText = false, onSure } = props;
  // The flag sets both the look of the sure button and whether it can be pressed. The text is
  // compared as it is, without trimming.
  const isDisabled = needsText && text === '';
  return (
    <ModalLayer visible={visible} onBack={onClose} onBackdrop={cancelText ? undefined : onClose}>
      <PromptCard
        style={styles.card}
        title={title}
        titleStyle={styles.title}
        buttonsStyle={styles.buttons}
        buttons={
          <>
            {cancelText && <PillButton label={cancelText} onPress={onClose} style={styles.button} textStyle={styles.label} />}
            <PillButton
              label={sureText}
              disabled={isDisabled}
              onPress={onSure}
              style={[styles.button, isDisabled ? styles.disabled : styles.sure]}
              textStyle={[styles.label, isDisabled ? styles.white : styles.sureLabel]}
            />
          </>
        }
      >
        <View style={styles.box}>
          <TextInput
            multiline
            autoFocus
            accessibilityLabel={title ?? hint}
            value={text}
            onChangeText={onChange}
            maxLength={maxLength}
            placeholder={hint}
            placeholderTextColor={colors.content}
            underlineColorAndroid="transparent"
            allowFontScaling={false}
            style={styles.input}
          />
          {hasCounter && <Text style={styles.counter}>{`${text.length}/${maxLength}`}</Text>}
        </View>
      </PromptCard>
    </ModalLayer>
  );
}

const styles = StyleSheet.create(
  px2dp({
    card: { width: 590, padding: 40, borderRadius: 16 },
    title: { marginBottom: 30, fontSize: 16 },
    box: { padding: 20, borderRadius: 8, backgroundColor: colors.minebg },
    input: { height: 160, padding: 0, fontSize: 14, lineHeight: 20, textAlignVertical: 'top', color: colors.title },
    counter: { marginTop: 10, fontSize: 12, textAlign: 'right', color: colors.content },
    buttons: { marginTop: 40, gap: px2dp._px2dp(30) },
    button: { width: 220, height: 66 },
    label: { fontSize: 14 },
    sure: { borderColor: colors.theme },
    sureLabel: { color: colors.theme },
    disabled: { borderColor: colors.flasBtn, backgroundColor: colors.flasBtn },
    white: { color: '#fff' },
  }),
);
