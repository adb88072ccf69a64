/*
 * Lists answers in a panel at the bottom of the screen and marks the one equal to chosen. A tap
 * calls itemClick and nothing more; the mark moves when the owner passes the new chosen back in.
 * The backdrop, the back key and the bottom button all end in closeModal, and the owner then
 * clears visible.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface GoodsStateModalProps {
  visible: boolean;
  title: string;
  /**
   * The texts must differ from one another: each serves as React key, as label and as the value
   * compared with chosen. Two equal ones would clash as keys and be marked together.
   */
  options: readonly string[];
  /**
   * A text that isn't among the options leaves every row unmarked.
   */
  chosen: string;
  /**
   * Also called for the row that is already marked, so the owner must accept the same option
   * again.
   */
  itemClick: (option: string) => void;
  closeModal: () => void;
}

/** A panel with one answer marked. It stays open, so that the user sees what the tap has chosen. */
export const GoodsStateModal = ({ visible, title, options, chosen, itemClick, closeModal }: GoodsStateModalProps) => (
  <ModalLayer visible={visible} align="bottom" onBackdrop={closeModal} onBack={closeModal}>
    <View style={styles.panel}>
      <Text style={styles.title}>{title}</Text>
      <ScrollView style={styles.options} alwaysBounceVertical={false}>
        {options.map(option => (
          <Touchable
            key={option}
            accessibilityRole="radio"
            accessibilityLabel={option}
            aria-checked={option === chosen}
            onPress={() => itemClick(option)}
            containerStyle={styles.option}
          >
            <Text style={styles.text}>{option}</Text>
            {option === chosen ? <Image source={Images.back_chosen} style={styles.mark} /> : <View style={[styles.mark, styles.empty]} />}
          </Touchable>
        ))}
      </ScrollView>
      <Touchable accessibilityRole="button" onPress={closeModal} containerStyle={styles.close}>
        <Text style={styles.closeText}>关闭</Text>
      </Touchable>
    </View>
  </ModalLayer>
);

/**
 * The panel may grow to the full height. Past that the list shrinks and scrolls, as it has
 * flexShrink 1, while title and close button stay in view. The empty ring is drawn at the size of
 * the chosen mark, 36 with a radius of 18, so a row's text doesn't move when the mark changes.
 */
const styles = StyleSheet.create(
  px2dp({
    panel: {
      maxHeight: '100%',
      borderTopLeftRadius: 24,
      borderTopRightRadius: 24,
      backgroundColor: colors.elbg,
    },
    title: { paddingVertical: 30, fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
    options: { flexGrow: 0, flexShrink: 1 },
    option: {
      minHeight: px2dp._px2dp(92),
      paddingHorizontal: 40,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
    },
    text: { flexShrink: 1, fontSize: 14 },
    mark: { width: 36, height: 36 },
    empty: { borderRadius: 18, borderWidth: 1, borderColor: '#C3C3C3' },
    close: { height: 90, marginTop: 10, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.theme },
    closeText: { fontSize: 16, color: '#fff' },
  }),
);
