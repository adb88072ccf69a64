/*
 * Opens a card with numbered notes over the page. Whether it is open is the component's own state,
 * so the owner gives just the texts, which the two exported builders can word. The cross and
 * `onBack` close it, and so does the backdrop unless `isFirm` is set.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Image } from '~/component/image/Image';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** The button in the header of a withdrawal, with what it explains. */
export function WithdrawalNotes({ notes, isFirm }: { notes: string[] /** Only its cross closes it. */; isFirm?: boolean }) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // The card is a `Pressable` without an action, so that it takes the taps on itself. The notes
  // are keyed by their text and must differ from each other.
  return (
    <>
      <Touchable accessibilityRole="button" onPress={() => setOpen(true)} containerStyle={styles.opener}>
        <Text style={styles.text}>提现说明</Text>
      </Touchable>
      <ModalLayer visible={isOpen} onBackdrop={isFirm ? undefined : close} onBack={close}>
        <Pressable accessible={false} tabIndex={-1} style={styles.card}>
          <Text style={styles.heading}>提现说明</Text>
          {notes.map((note, index) => (
            <Text key={note} style={styles.note}>{`${index + 1}. ${note}`}</Text>
          ))}
        </Pressable>
        <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={close} containerStyle={styles.close}>
          <Image source={Images.hui_1_close} tintColor="#fff" style={styles.cross} />
        </Touchable>
      </ModalLayer>
    </>
  );
}

/**
 * Both values go into the sentence as they come, so `undefined` would be shown as a word. With 1
 * for `days` it reads "T+1个工作日内".
 */
const arrival = (days: unknown, where: string) =>
  `会员可随时提现，提现后会在T+${days}个工作日内提现到账至您的${where}中(您理解并同意，如遇提现高峰，提现到账时间会适当延长)。`;
/**
 * An `amount` of 10 gives "最低提现额度为10元"; the unit is part of the text.
 */
const minimum = (amount: unknown) => `最低提现额度为${amount}元`;
export const withdrawalNotes = { arrival, minimum };

/**
 * The opener's margin of -15 and padding of 15 cancel out: its text stays in place while the area
 * that takes taps grows by 15 on both sides.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      opener: { height: '100%', marginHorizontal: -15, paddingHorizontal: 15, justifyContent: 'center' },
      text: { fontSize: 13 },
      card: { width: 300, alignSelf: 'center', padding: 20, borderRadius: 8, cursor: 'auto', backgroundColor: colors.elbg },
      heading: { marginBottom: 8, fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
      note: { marginTop: 8, fontSize: 13, lineHeight: 21 },
      close: { alignSelf: 'center', marginTop: 16, padding: 10 },
      cross: { width: 28, height: 28 },
    },
    { uiWidthPx: 375 },
  ),
);
