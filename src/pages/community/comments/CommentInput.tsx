/*
 * Shows a comment draft in two places: a bar at rest, and a layer over the screen with the real
 * text field. Both read and change the same CommentDraft, whose isOpen decides which one is drawn.
 * Pressing the bar opens the draft, and the backdrop, the back key or a hidden keyboard closes it.
 * Sending goes through submit, which closes the layer itself.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, TextInput, View } from 'react-native';
import { SingleTouchable } from '~/component/buttons/DebouncedTouchable';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { hostApp } from '~/host/app';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { CommentDraft } from './CommentDraft';

interface CommentInputProps {
  /**
   * Belongs to the caller and holds text, target and open state, so what was typed outlives the
   * field.
   */
  draft: CommentDraft;
  /** While nobody in particular is answered. */
  placeholder?: string;
  /** Without the bar, which shows what is written and opens the input. */
  hasBar?: boolean;
  /** The keyboard's return key sends. */
  returnSends?: boolean;
}

/** Where a comment is written: above the keyboard, over all else. */
export const CommentInput = observer(function CommentInput({
  draft,
  placeholder: standard = '我也来说两句',
  hasBar = true,
  returnSends = true,
}: CommentInputProps) {
  // The target's name takes the place of the standard hint, also as the accessibility label.
  const placeholder = draft.target ? `回复:${draft.target.nickname}` : standard;
  useEffect(() => {
    // The keyboard can be dismissed without touching the layer, which would then stay open with no
    // way to type. The draft binds its methods, so close can be passed as it is.
    const subscription = Keyboard.addListener('keyboardDidHide', draft.close);
    return () => subscription.remove();
  }, [draft]);
  // The bar opens without a target, which leaves one kept from an earlier, unfinished answer in
  // place.
  return (
    <>
      {hasBar && !draft.isOpen && (
        <View style={styles.bar}>
          <SingleTouchable
            accessibilityLabel={placeholder}
            onPressWithSecond={0}
            onPress={() => draft.open()}
            style={[styles.field, styles.shown]}
          >
            <Text numberOfLines={1} style={draft.text === '' && styles.hint}>
              {draft.text || placeholder}
            </Text>
          </SingleTouchable>
          <Send draft={draft} />
        </View>
      )}
      <ModalLayer visible={draft.isOpen} align="bottom" dim="transparent" animated={false} onBackdrop={draft.close} onBack={draft.close}>
        <View style={styles.bar}>
          <Field draft={draft} placeholder={placeholder} returnSends={returnSends} />
          <Send draft={draft} />
        </View>
      </ModalLayer>
    </>
  );
});

/** Acts at once: the press takes the focus from the field, and with it the keyboard goes. */
const Send = ({ draft }: Pick<CommentInputProps, 'draft'>) => (
  <Touchable accessibilityRole="button" onPress={() => void draft.submit()} containerStyle={styles.send}>
    <Text style={styles.sendText}>发送</Text>
  </Touchable>
);

/** Android opens no keyboard for a field that has just appeared. */
const focusDelay = 200;

/**
 * An observer of its own: while the layer is open the parent doesn't read the text, so typing
 * redraws just this field.
 */
const Field = observer(function Field({ draft, placeholder, returnSends }: CommentInputProps) {
  const field = useRef<TextInput>(null);
  // iOS focuses through autoFocus below. Elsewhere the focus is set after the delay, and the timer
  // is cleared if the field goes before that.
  useEffect(() => {
    if (hostApp.os === 'ios') return;
    const timer = setTimeout(() => field.current?.focus(), focusDelay);
    return () => clearTimeout(timer);
  }, []);
  // The value comes from the draft, so a field that appears anew starts with the unsent text.
  // Without returnSends the return key keeps its default behaviour.
  return (
    <TextInput
      ref={field}
      autoFocus={hostApp.os === 'ios'}
      allowFontScaling={false}
      accessibilityLabel={placeholder}
      value={draft.text}
      onChangeText={draft.write}
      placeholder={placeholder}
      placeholderTextColor={colors.content}
      maxLength={200}
      underlineColorAndroid="transparent"
      {...(returnSends && { returnKeyType: 'send' as const, onSubmitEditing: () => void draft.submit() })}
      style={[styles.field, styles.input]}
    />
  );
});

/**
 * The radius of 19 is half the height of 38, which rounds the ends fully. The resting bar and the
 * real field share this shape, so opening doesn't change the look.
 */
const styles = StyleSheet.create({
  bar: {
    paddingVertical: 8,
    paddingLeft: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lineTip,
    backgroundColor: colors.elbg,
  },
  field: { flex: 1, minWidth: 0, height: 38, paddingHorizontal: 14, borderRadius: 19, backgroundColor: colors.minebg },
  shown: { justifyContent: 'center' },
  input: { paddingVertical: 0, fontSize: 14, color: colors.font },
  hint: { color: colors.content },
  send: { height: 38, paddingHorizontal: 14, justifyContent: 'center' },
  sendText: { fontSize: 15, color: colors.theme },
});
