/*
 * A press on the header word opens a layer with a picture, an optional title and the operator's
 * text for one subject. The text is asked for on mount, ahead of the first press, and asked for
 * again on opening if it hasn't come. An undefined text means not loaded, while an empty one
 * counts as loaded.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { useScreen } from '~/core/useScreen';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { userCenterApi } from '~/services/userCenterApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * The keys are also the field names read from the answer of rechargeIndex, so they must match the
 * server's. The ratio is the picture's height over its width: 468 / 690 makes it about 0.68 times
 * as high as it is wide.
 */
const subjects = {
  credit_describe: { link: '说明', title: undefined, picture: Images.hzsm, ratio: 468 / 690 },
  charge_describe: { link: '充值说明', title: '充值说明', picture: Images.czsm, ratio: 420 / 612 },
};

/** The word in the header bar that opens the operator's explanation of points, or of their recharge. */
export function PointsExplanation({ subject }: { subject: keyof typeof subjects }) {
  const screen = useScreen();
  const runOnce = useAsyncLock();
  const [text, setText] = useState<string>();
  const [isOpen, setIsOpen] = useState(false);

  // Goes through the lock because the load on mount and one from an early press can overlap.
  const load = () =>
    runOnce(async () => {
      try {
        // A field that is missing or null becomes an empty string, so opening the layer doesn't
        // ask again.
        setText(String((await userCenterApi.rechargeIndex())[subject] ?? ''));
      } catch (error) {
        // The text stays undefined after a failure, so the next opening tries again. The toast is
        // kept back when another screen lies on top.
        if (screen.isOnTop()) Toast.errorHandle(error);
      }
    });
  // Holds the load of the first render, so the effect below can run with no dependencies and asks
  // for the subject given at mount.
  const first = useRef(load);
  useEffect(() => void first.current(), []);

  const open = () => {
    setIsOpen(true);
    // The layer opens without waiting; until the text comes, the card shows one empty line.
    if (text === undefined) void load();
  };
  const close = () => setIsOpen(false);
  const { link, title, picture, ratio } = subjects[subject];
  return (
    <>
      <Touchable accessibilityRole="button" onPress={open} containerStyle={styles.link}>
        <Text style={styles.linkText}>{link}</Text>
      </Touchable>
      <ModalLayer visible={isOpen} onBack={close}>
        <View style={styles.layer}>
          <Image source={picture} style={[styles.picture, { height: pictureWidth * ratio, marginBottom: -pictureWidth * 0.08 }]} />
          <View style={styles.card}>
            {title && <Text style={styles.title}>{title}</Text>}
            <ScrollView>
              {(text ?? '').split('#n').map((line, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: the lines stand as they are
                <Text key={index} style={styles.line}>
                  {line}
                </Text>
              ))}
            </ScrollView>
          </View>
          <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={close} containerStyle={styles.close}>
            <Text style={styles.cross}>✕</Text>
          </Touchable>
        </View>
      </ModalLayer>
    </>
  );
}

/**
 * Must stand before the styles, which read it as the module loads. The component also derives the
 * picture's height from it, and a negative margin of 8% of this width that lets the picture
 * overlap the card.
 */
const pictureWidth = px2dp._px2dp(400);

const styles = StyleSheet.create({
  link: { height: '100%', justifyContent: 'center' },
  linkText: { fontSize: 14 },
  layer: { maxHeight: '100%', alignItems: 'center', pointerEvents: 'box-none' },
  picture: { width: pictureWidth, zIndex: 1 },
  title: { marginBottom: 10, fontSize: 17, fontWeight: 'bold', textAlign: 'center' },
  line: { fontSize: 14, lineHeight: 24 },
  cross: { fontSize: 18, lineHeight: 22, color: '#fff' },
  ...px2dp({
    card: {
      flexShrink: 1,
      width: 560,
      minHeight: px2dp._px2dp(200),
      paddingTop: 60,
      paddingBottom: 40,
      paddingHorizontal: 40,
      borderRadius: 30,
      backgroundColor: colors.elbg,
    },
    close: {
      width: 68,
      height: 68,
      marginTop: 40,
      borderRadius: 34,
      borderWidth: 1,
      borderColor: '#fff',
      alignItems: 'center',
      justifyContent: 'center',
    },
  }),
});
