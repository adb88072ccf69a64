/*
 * Draws two kinds of bottom sheet from the same row and the same modal layer. They differ in who
 * holds the visibility: `ModalSheet` follows its owner's `visible` and asks to be hidden through
 * `setModalVisible`, while `KitActionSheetModal` keeps the state itself and hands out functions to
 * change it. In both, a tap on an option only reports it, and the sheet stays until it is told to
 * hide.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { Pressable, ScrollView, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';

interface SheetRowProps {
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * Later styles win: the caller's `style` over the row's own, and the pressed colour over both. The
 * row has a fixed height, so a long label is cut to one line.
 */
function SheetRow({ label, onPress, style, textStyle }: SheetRowProps) {
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={({ pressed }) => [styles.row, style, pressed && styles.pressed]}>
      <Text style={[styles.label, textStyle]} numberOfLines={1}>
        {label}
      </Text>
    </Pressable>
  );
}

export interface ModalSheetProps {
  visible?: boolean;
  /**
   * The sheet calls it with `false` only; opening is up to the owner.
   */
  setModalVisible: (visible: boolean) => void;
  title?: string;
  titlestyle?: StyleProp<TextStyle>;
  /**
   * Each text is its row's key and also what `selectOption` receives, so no text may occur twice.
   */
  options?: string[];
  /** Shows the row "取消". */
  cancelOption?: boolean;
  /** Its owner closes the sheet. */
  selectOption?: (option: string) => void;
}

/** A bottom sheet with one row per text. */
export function ModalSheet({ visible, setModalVisible, title, titlestyle, options, cancelOption, selectOption }: ModalSheetProps) {
  // The backdrop, the back action and the row "取消" all end here. Nothing is hidden until the owner
  // passes `visible` as false.
  const hide = () => setModalVisible(false);
  return (
    <ModalLayer visible={visible} animated={false} align="bottom" onBackdrop={hide} onBack={hide}>
      <View style={[styles.sheet, styles.rounded]}>
        {title ? (
          <View style={styles.titleRow}>
            <Text style={[styles.title, titlestyle]}>{title}</Text>
          </View>
        ) : null}
        <ScrollView style={styles.rows} alwaysBounceVertical={false}>
          {Array.isArray(options)
            ? options.map(option => <SheetRow key={option} label={option} onPress={() => selectOption?.(option)} />)
            : null}
        </ScrollView>
        {cancelOption ? <SheetRow label="取消" onPress={hide} style={styles.last} /> : null}
      </View>
    </ModalLayer>
  );
}

/**
 * `id` is the row's key and what the owner gets on a tap, so it must be unique within a sheet;
 * titles may repeat.
 */
export interface ActionSheetItem {
  id: string | number;
  title: string;
}

/**
 * Both set a fixed state and don't toggle, so calling one of them twice does no more than calling
 * it once.
 */
export interface ActionSheetRef {
  showModal: () => void;
  cancelModal: () => void;
}

export interface KitActionSheetModalProps {
  items?: ActionSheetItem[];
  modalTitle?: string;
  itemStyle?: StyleProp<ViewStyle>;
  itemTitleStyle?: StyleProp<TextStyle>;
  actionTitleStyle?: StyleProp<TextStyle>;
  /** Its owner closes the sheet. */
  actionsheetItemClick?: (id: ActionSheetItem['id']) => void;
  ref?: Ref<ActionSheetRef>;
}

/** A bottom sheet of records that its owner opens through a reference. The backdrop doesn't close it. */
export function KitActionSheetModal(props: KitActionSheetModalProps) {
  const { items = [], modalTitle, itemStyle, itemTitleStyle, actionTitleStyle, actionsheetItemClick, ref } = props;
  const [modalVisible, setModalVisible] = useState(false);
  const cancelModal = () => setModalVisible(false);
  // The empty dependency list keeps one handle for as long as the sheet is mounted. That works
  // because both functions use only the state setter, which React keeps the same; one that read
  // props or state would go on seeing the first render's values.
  useImperativeHandle(ref, () => ({ showModal: () => setModalVisible(true), cancelModal: () => setModalVisible(false) }), []);
  // Back and the row "取消" close the sheet without telling the owner, which hears only of a tapped
  // record.
  return (
    <ModalLayer visible={modalVisible} dim="rgba(0,0,0,0.2)" align="bottom" onBack={cancelModal}>
      <View style={styles.sheet}>
        {modalTitle ? <Text style={[styles.smallTitle, actionTitleStyle]}>{modalTitle}</Text> : null}
        <ScrollView style={styles.rows} alwaysBounceVertical={false}>
          {items.map(({ id, title }) => (
            <SheetRow
              key={id}
              label={title}
              onPress={() => actionsheetItemClick?.(id)}
              style={itemStyle}
              textStyle={[styles.blue, itemTitleStyle]}
            />
          ))}
        </ScrollView>
        <View style={styles.separator} />
        <SheetRow label="取消" onPress={cancelModal} style={styles.last} textStyle={styles.blue} />
      </View>
    </ModalLayer>
  );
}

/**
 * `rows` doesn't grow, so a short list makes a low sheet, but it may shrink: a list too long for
 * the sheet's `maxHeight` scrolls, while the title and "取消" stay in view. `last` removes the line
 * under the bottom row and works only when it is applied after `row`, as `SheetRow` does.
 */
const styles = px2dp({
  sheet: { maxHeight: '100%', overflow: 'hidden', backgroundColor: colors.elbg },
  rounded: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  titleRow: {
    minHeight: px2dp._px2dp(122),
    padding: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  title: { color: colors.content, fontSize: 16, textAlign: 'center' },
  smallTitle: { paddingVertical: 24, paddingHorizontal: 20, color: colors.content, fontSize: 13, textAlign: 'center' },
  rows: { flexGrow: 0, flexShrink: 1 },
  row: {
    height: 92,
    paddingHorizontal: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  last: { borderBottomWidth: 0 },
  pressed: { backgroundColor: colors.bodybg },
  label: { color: colors.title, fontSize: 18 },
  blue: { color: '#007AFF' },
  separator: { height: 14, backgroundColor: colors.bodybg },
});
