/*
 * Shows a prompt on command: a parent calls show on the ref, and the component keeps both the
 * visibility and the options it was given. A button hides the card and then runs its callback. The
 * back key hides it without running either one, and no handler is passed for the backdrop. The
 * parent needs no state of its own for this.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { PillButton, PromptCard } from './PromptCard';

export interface OkModalOptions {
  title?: string;
  text?: string;
  cannelText?: string;
  sureText?: string;
  /**
   * Anything but false or another falsy value keeps the cancel button; leaving it out counts as
   * true.
   */
  needCancel?: boolean;
  onSure?: () => void;
  onCannel?: () => void;
  btnStyle?: StyleProp<ViewStyle>;
}

export interface OkModalRef {
  show: (options?: OkModalOptions) => void;
}

/** A prompt that stands once in a screen; every `show` starts from the defaults. */
export function OkModal({ ref }: { ref?: Ref<OkModalRef> }) {
  const [visible, setVisible] = useState(false);
  // Hiding leaves the options in place, so the card keeps its texts until the next show replaces
  // them.
  const [options, setOptions] = useState<OkModalOptions>({});
  useImperativeHandle(
    ref,
    () => ({
      // Replaces the options rather than merging them: after show({ title: 'A' }), a show({ text:
      // 'B' }) has no title.
      show(next = {}) {
        setOptions(next);
        setVisible(true);
      },
    }),
    [],
  );

  const { title, text, cannelText = '取消', sureText = '确定', needCancel = true, onSure, onCannel, btnStyle } = options;
  const hide = () => setVisible(false);
  // Hides before it runs the callback, so a callback may call show for a follow-up prompt. Its
  // setVisible(true) then comes after the false and wins.
  const answer = (run?: () => void) => () => {
    hide();
    run?.();
  };
  return (
    <ModalLayer visible={visible} dim="#373737D9" onBack={hide}>
      <PromptCard
        style={styles.card}
        title={title}
        titleStyle={styles.title}
        textStyle={styles.text}
        buttonsStyle={styles.buttons}
        buttons={
          <>
            {needCancel ? (
              <PillButton label={cannelText} onPress={answer(onCannel)} style={[styles.button, styles.gap]} textStyle={styles.label} />
            ) : null}
            <PillButton
              label={sureText}
              onPress={answer(onSure)}
              style={[styles.button, styles.sure, btnStyle]}
              textStyle={[styles.label, styles.sureLabel]}
            />
          </>
        }
      >
        {text}
      </PromptCard>
    </ModalLayer>
  );
}

/**
 * In design units, the card's 542 less 80 of padding leaves 462; two buttons of 202 leave 58 for
 * the gap.
 */
const styles = px2dp({
  card: { width: 542, padding: 40, borderRadius: 16 },
  title: { marginBottom: 16, color: '#030303', fontSize: 16, fontWeight: 'normal' },
  text: { color: colors.content, fontSize: 14, lineHeight: 24 },
  buttons: { marginTop: 40 },
  button: { width: 202, height: 62 },
  gap: { marginRight: px2dp._not(15) },
  sure: { borderColor: colors.theme },
  label: { fontSize: 14 },
  sureLabel: { color: colors.theme },
});
