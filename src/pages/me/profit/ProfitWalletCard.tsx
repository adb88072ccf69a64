/*
 * Shows the balance that can be withdrawn, the frozen amount and three running totals, with a
 * button that leads to the wallet. The amounts live in the user store and are loaded anew each
 * time the screen gains focus; the observer redraws the card when they change. Until a balance is
 * known, a waiting section takes its place, which turns into an offer to retry when a load has
 * failed.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { SectionWait } from '~/component/views/SectionWait';
import { navigationService } from '~/core/navigationService';
import type { Amount } from '~/services/userCenterTypes';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * One of the three totals at the bottom. An amount that hasn't come leaves the line blank but
 * keeps its height.
 */
const Column = ({ label, amount }: { label: string; amount?: Amount }) => (
  <View style={styles.column}>
    <Text numberOfLines={1} style={styles.label}>
      {label}
    </Text>
    <Text numberOfLines={1} adjustsFontSizeToFit style={styles.columnAmount}>
      {amount}
    </Text>
  </View>
);

/** All that was earned so far, and the way to the wallet. */
export const ProfitWalletCard = observer(function ProfitWalletCard() {
  // Only the balance decides between the waiting section and the number. It is compared with
  // undefined, so a balance of 0 is shown as an amount.
  const { balance_amount, frozen_amount, total_income_amount, total_withdraw_amount, prepare_income_amount } = userStore.profit;
  // Matters only while there is no balance: when a later load fails, the amounts already in the
  // store stay on show.
  const [hasFailed, setFailed] = useState(false);
  // Kept the same across renders by its empty dependencies. The focus effect depends on it, and
  // with a new function each time it would load again after every render.
  const load = useCallback(async () => {
    // Takes back an earlier failure, so that a retry shows as waiting again.
    setFailed(false);
    const hasCome = await userStore.getProfit();
    // An answer without a balance counts as a failure too; otherwise the waiting section would
    // stay with no way to retry. The store is read afresh here, since the values taken out above
    // belong to the render and not to this answer.
    setFailed(!hasCome || userStore.profit.balance_amount === undefined);
  }, []);
  // Money may have been withdrawn meanwhile.
  useFocusEffect(useCallback(() => void load(), [load]));
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Text style={styles.label}>可用金额(元)</Text>
        <Touchable accessibilityRole="button" onPress={() => navigationService.goToRoute('walletPage')} containerStyle={styles.withdraw}>
          <Image source={Images.i_tx} style={styles.icon} />
          <Text style={styles.withdrawText}>去提现</Text>
        </Touchable>
      </View>
      {balance_amount === undefined ? (
        <SectionWait hasFailed={hasFailed} onRetry={load} style={styles.wait} textStyle={styles.label} />
      ) : (
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
          {balance_amount}
        </Text>
      )}
      <Text style={styles.label}>冻结金额(元) {frozen_amount}</Text>
      <View style={styles.columns}>
        <Column label="累计收入(元)" amount={total_income_amount} />
        <Column label="已经提现(元)" amount={total_withdraw_amount} />
        <Column label="未结算(元)" amount={prepare_income_amount} />
      </View>
    </View>
  );
});

/**
 * The waiting section and the amount share a height of 40 and the same margins, so the lines below
 * stay in place when the number replaces the wait.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  label: { fontSize: labelSize(12), color: colors.content },
  amount: { minHeight: 40, marginTop: 2, marginBottom: 4, fontSize: 30, fontWeight: 'bold' },
  wait: { height: 40, marginTop: 2, marginBottom: 4, alignItems: 'flex-start' },
  withdrawText: { fontSize: 13, color: colors.theme },
  ...px2dp({
    card: { margin: 20, paddingHorizontal: 30, paddingTop: 20, paddingBottom: 26, borderRadius: 16, backgroundColor: colors.elbg },
    withdraw: { paddingVertical: 12, flexDirection: 'row', alignItems: 'center' },
    icon: { width: 32, height: 32, marginRight: 8 },
    columns: {
      marginTop: 24,
      paddingTop: 24,
      flexDirection: 'row',
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: colors.lineTip,
    },
  }),
  column: { flex: 1, alignItems: 'center' },
  columnAmount: { minHeight: 22, marginTop: 6, fontSize: 16, fontWeight: 'bold' },
});
