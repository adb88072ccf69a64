/*
 * Draws the bar with the buttons to add, bulk edit and save specs, and the sheet in which bulk
 * amounts are typed. The bar knows just whether the sheet is open; the amounts live in the sheet
 * and reach the specs in one go, through saveAll and bulkEditSave. Until then typing there changes
 * no spec.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ShopSpecChoiceModal } from './ShopSpecChoiceModal';
import { noAmounts, type SpecAmounts } from './specEdits';
import { bulkRows } from './specFields';

interface ShopSpecBottomBarProps {
  spec_type: number;
  goodsType: number;
  /**
   * Leaves saving as the bar's one button: a copy gets neither new specs nor bulk changes from
   * here.
   */
  isClone: boolean;
  /**
   * Offered for spec_type 1 alone.
   */
  addSpec: () => void;
  save: () => void;
  /**
   * Gets the whole set of amounts, in which fields that weren't touched are still as noAmounts has
   * them.
   */
  bulkEditSave: (amounts: SpecAmounts) => void;
}

export function ShopSpecBottomBar({ spec_type, goodsType, isClone, addSpec, save, bulkEditSave }: ShopSpecBottomBarProps) {
  const [isOpen, setOpen] = useState(false);
  // Asks for the sheet to close whatever bulkEditSave then does with the amounts; it doesn't wait
  // for a result.
  const saveAll = (amounts: SpecAmounts) => {
    setOpen(false);
    bulkEditSave(amounts);
  };
  // The empty view between the buttons takes the free width, so saving stays at the right edge
  // even when the other buttons are missing.
  return (
    <View style={styles.bar}>
      {!isClone && spec_type === 1 && (
        <Touchable accessibilityRole="button" onPress={addSpec} containerStyle={styles.side}>
          <Text style={styles.add}>+添加规格</Text>
        </Touchable>
      )}
      <View style={styles.gap} />
      {!isClone && (
        <Touchable accessibilityRole="button" onPress={() => setOpen(true)} containerStyle={styles.side}>
          <Text style={styles.bulk}>批量修改</Text>
        </Touchable>
      )}
      <Touchable accessibilityRole="button" onPress={save}>
        <LinearGradient colors={['#FF8A5C', colors.theme]} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} style={styles.save}>
          <Text style={styles.saveText}>保存</Text>
        </LinearGradient>
      </Touchable>
      <ShopSpecBulkEditModal isOpen={isOpen} goodsType={goodsType} setModalVisible={setOpen} bulkSave={saveAll} />
    </View>
  );
}

interface ShopSpecBulkEditModalProps {
  isOpen: boolean;
  goodsType: number;
  /**
   * Called with false in here; opening is up to the bar.
   */
  setModalVisible: (isOpen: boolean) => void;
  bulkSave: (amounts: SpecAmounts) => void;
}

/** Sets amounts of all specs at once. It keeps what was typed until the screen closes. */
function ShopSpecBulkEditModal({ isOpen, goodsType, setModalVisible, bulkSave }: ShopSpecBulkEditModalProps) {
  // The bar renders this component all the time and switches isOpen, which is why the state
  // outlives closing. Rendering it only while open would empty the fields each time.
  const [amounts, setAmounts] = useState(noAmounts);
  // Shared by the cancel button, the backdrop and the back action. None of them clears or saves
  // the amounts.
  const close = () => setModalVisible(false);
  // Which fields appear depends on goodsType through bulkRows. Each row is keyed by its first
  // field, so no two rows may begin with the same one. Changes build on the held amounts, so that
  // two in quick succession both survive.
  return (
    <ModalLayer visible={isOpen} align="bottom" onBackdrop={close} onBack={close}>
      {/* Keeps taps on the sheet from reaching the backdrop. */}
      <Pressable accessible={false} tabIndex={-1} style={styles.sheet}>
        <View style={styles.head}>
          <Text style={styles.title}>批量修改</Text>
          <Touchable accessibilityRole="button" onPress={close} containerStyle={styles.cancel}>
            <Text style={styles.bulk}>取消</Text>
          </Touchable>
        </View>
        <View style={styles.fields}>
          {bulkRows(goodsType).map(row => (
            <ShopSpecChoiceModal
              key={row[0]?.field}
              row={row}
              values={amounts}
              isEdit
              keyboardType="default"
              onChange={(field, value) => setAmounts(held => ({ ...held, [field]: value }))}
            />
          ))}
        </View>
        <BottomBar text="批量保存" onPress={() => bulkSave(amounts)} />
      </Pressable>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 56,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.lineTip,
    backgroundColor: colors.elbg,
  },
  side: { paddingVertical: 12, paddingRight: 16 },
  gap: { flex: 1 },
  add: { fontSize: 14, color: colors.theme },
  bulk: { fontSize: 14, color: colors.textColor66 },
  save: { width: 110, height: 38, borderRadius: 19, alignItems: 'center', justifyContent: 'center' },
  saveText: { fontSize: 15, color: '#fff' },
  sheet: { borderTopLeftRadius: 12, borderTopRightRadius: 12, overflow: 'hidden', backgroundColor: colors.elbg, cursor: 'auto' },
  head: { paddingLeft: 16, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 16, fontWeight: 'bold' },
  cancel: { padding: 16 },
  fields: { paddingHorizontal: 16, paddingBottom: 20 },
});
