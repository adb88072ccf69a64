/*
 * Draws the bar that acts on the ticked lines: select-all on the left, then a delete button or the
 * sum with a settle button, as `isEdit` says. Ticks and sums are read from `cartStore`, and the
 * observer redraws the bar when they change. Deleting goes to the store once confirmed, while
 * settling is left to the caller through `onSettle`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '~/component/modals/ConfirmDialog';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { subjectTheme } from '~/theme/subjectTheme';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { cutMoney } from '~/utils/money';
import { Selector } from './CartGoodsRow';
import { cartStore } from './cartStore';

/**
 * The promise can be dropped: `deleteByedit` shows its own toast when nothing is ticked, and
 * `delete` reports its failures itself.
 */
const askToDelete = () => ConfirmDialog.open({ title: '确认删除宝贝？', confirmfn: () => void cartStore.deleteByedit() });

/** What can be done with the ticked goods. */
export const CartBottomBar = observer(function CartBottomBar({ isEdit, onSettle }: { isEdit: boolean; onSettle: () => void }) {
  // `changeSelectAll` takes the present state and sets the opposite: true unticks the valid lines,
  // false ticks them all.
  const { isSelectAll, getSelectAllMoney, getSelectLength } = cartStore;
  return (
    <View style={styles.bar}>
      <Selector label="全选" isOn={isSelectAll} onPress={() => cartStore.changeSelectAll(isSelectAll)} />
      <Text style={styles.text}>全选</Text>
      <View style={styles.rest} />
      {isEdit ? (
        <Touchable accessibilityRole="button" onPress={askToDelete} containerStyle={styles.remove}>
          <Text style={styles.removeText}>删除</Text>
        </Touchable>
      ) : (
        <>
          <Text style={styles.text}>合计：</Text>
          <Text numberOfLines={1} style={styles.total}>
            ¥ {cutMoney(getSelectAllMoney)}
          </Text>
          <Touchable accessibilityRole="button" onPress={onSettle}>
            <LinearGradient colors={subjectTheme.zyBottomColor} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.settle}>
              <Text style={styles.settleText}>结算({getSelectLength})</Text>
            </LinearGradient>
          </Touchable>
        </>
      )}
    </View>
  );
});

/**
 * `rest` grows and so pushes the buttons to the right. `total` may shrink, which cuts a long sum
 * to one line instead of squeezing out the settle button.
 */
const styles = StyleSheet.create({
  ...px2dp({
    bar: { height: 104, paddingLeft: 20, paddingRight: 24, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
    remove: {
      width: 160,
      height: 64,
      borderRadius: 32,
      borderWidth: 1,
      borderColor: colors.theme,
      alignItems: 'center',
      justifyContent: 'center',
    },
    total: { flexShrink: 1, marginRight: 20, fontSize: 17, fontWeight: 'bold', color: subjectTheme.zyColor },
    settle: { width: 200, height: 72, borderRadius: 36, alignItems: 'center', justifyContent: 'center' },
  }),
  text: { fontSize: 13 },
  rest: { flexGrow: 1 },
  removeText: { fontSize: 14, color: colors.theme },
  settleText: { fontSize: 14, color: '#fff' },
});
