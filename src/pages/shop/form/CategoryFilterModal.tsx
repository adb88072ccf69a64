/*
 * Draws a panel with a header and one chip for each category, laid over the page. It holds no
 * state: visibility and the marked chip come from the caller, and taps go back through three
 * callbacks. Choosing a chip neither confirms nor closes, so the caller decides what a choice does
 * before 确定 is pressed.
 */
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { ShopHeader } from '~/component/views/HeaderBar';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { statusBarHeight } from '~/host/metrics';
import type { ShopGoodsCategory } from '~/services/shopGoodsService';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface CategoryFilterModalProps {
  /**
   * The caller must set this to false itself in `onConfirm` and `onClose`, or the panel stays
   * open.
   */
  modalVisible: boolean;
  /**
   * The ids serve as React keys and have to be unique.
   */
  items: readonly Pick<ShopGoodsCategory, 'id' | 'title'>[];
  /**
   * Compared strictly, so '3' doesn't mark the category 3; undefined marks none.
   */
  chosen?: ShopGoodsCategory['id'];
  /**
   * Also called when the marked chip is tapped again.
   */
  onChoose: (id: ShopGoodsCategory['id']) => void;
  /**
   * Gets no id; the caller must remember the last one from `onChoose`.
   */
  onConfirm: () => void;
  /** By the arrow, the back key or a tap elsewhere. */
  onClose: () => void;
}

/** Filters the goods by one of the merchant's categories. */
export function CategoryFilterModal({ modalVisible, items, chosen, onChoose, onConfirm, onClose }: CategoryFilterModalProps) {
  // The panel is itself pressable, so a tap on its blank parts closes it, while buttons and chips
  // inside take their own taps. `accessible={false}` keeps it from swallowing them into one
  // element for screen readers, and the tab index keeps it out of the keyboard's order.
  return (
    <ModalLayer visible={modalVisible} align="fill" onBackdrop={onClose} onBack={onClose}>
      <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={styles.panel}>
        <ShopHeader
          title="选择商品"
          containerStyle={styles.white}
          // The layer stands outside the screens, where the usual arrow finds none to leave.
          leftComponent={
            <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={onClose} containerStyle={styles.side}>
              <ControlIcon name="angle-left" size={25} color={colors.font} />
            </Touchable>
          }
          rightComponent={
            <Touchable accessibilityRole="button" onPress={onConfirm} containerStyle={[styles.side, styles.right]}>
              <Text style={styles.chosenText}>确定</Text>
            </Touchable>
          }
        />
        <ScrollView contentContainerStyle={styles.chips}>
          {items.map(({ id, title }) => (
            <Touchable
              key={id}
              accessibilityRole="radio"
              accessibilityLabel={title}
              aria-checked={id === chosen}
              onPress={() => onChoose(id)}
              containerStyle={[styles.chip, id === chosen && styles.chosen]}
            >
              <Text numberOfLines={1} style={[styles.text, id === chosen && styles.chosenText]}>
                {title}
              </Text>
            </Touchable>
          ))}
        </ScrollView>
      </Pressable>
    </ModalLayer>
  );
}

/**
 * The padding keeps the header below the status bar, as the layer fills the screen. A chip's
 * radius of 17 is half its height, which makes its ends round.
 */
const styles = StyleSheet.create({
  panel: { maxHeight: '80%', paddingTop: statusBarHeight(), backgroundColor: colors.elbg, cursor: 'auto' },
  white: { backgroundColor: colors.elbg },
  side: { height: '100%', minWidth: 40, justifyContent: 'center' },
  right: { alignItems: 'flex-end' },
  chips: { padding: 12, flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  chip: {
    maxWidth: '100%',
    height: 34,
    paddingHorizontal: 16,
    justifyContent: 'center',
    borderRadius: 17,
    borderWidth: 1,
    borderColor: colors.lineTip,
  },
  chosen: { borderColor: colors.theme },
  text: { fontSize: 13, color: colors.textColor66 },
  chosenText: { color: colors.theme },
});
