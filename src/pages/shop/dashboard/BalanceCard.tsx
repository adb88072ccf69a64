/*
 * Draws the dashboard's balance card: two buttons for vouchers above, and below them a coloured
 * strip with the sum and the way to withdraw it. The card keeps no state and loads nothing; each
 * button only opens a route. `money` is printed as it comes, so '5.00' keeps its zeros while the
 * number 5 reads '5', and undefined leaves the line blank.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { navigationService } from '~/core/navigationService';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { MenuIcon } from './MenuIcon';

/** What the shop can withdraw, and the way to write off vouchers. */
export function BalanceCard({ money, shop_id }: { money?: number | string; shop_id: number | string }) {
  // Shared by the camera and the record of write-offs, so both open for the same shop. The balance
  // page is opened without parameters.
  const verification = { isShop: true, shop_id };
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Touchable
          accessibilityRole="button"
          onPress={() => navigationService.goToRoute('verificationCamera', verification)}
          containerStyle={styles.action}
        >
          <MenuIcon name="scan" />
          <Text style={styles.actionText}>快速核销</Text>
        </Touchable>
        <Touchable
          accessibilityRole="button"
          onPress={() => navigationService.goToRoute('VerificationRecord', verification)}
          containerStyle={styles.action}
        >
          <MenuIcon name="clipboard" />
          <Text style={styles.actionText}>核销记录</Text>
        </Touchable>
      </View>
      <Text style={styles.heading}>账户余额</Text>
      <LinearGradient colors={['#F89168', colors.theme]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.balance}>
        <View style={styles.sum}>
          <Text style={styles.label}>店铺可用金额(元)</Text>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.money}>
            {money}
          </Text>
        </View>
        <Touchable
          accessibilityRole="button"
          onPress={() => navigationService.goToRoute('ShopBalancePage')}
          containerStyle={styles.withdraw}
        >
          <Text style={styles.withdrawText}>{'立即提现>>'}</Text>
        </Touchable>
      </LinearGradient>
    </View>
  );
}

/**
 * In a row, `flex: 1` gives both voucher buttons the same width. `sum` also has `minWidth: 0`, so
 * it may become narrower than its text: a long amount then shrinks to fit its one line instead of
 * pushing the withdraw button out of the strip.
 */
const styles = StyleSheet.create({
  card: { marginTop: 12, padding: 14, borderRadius: 10, backgroundColor: colors.elbg },
  row: { flexDirection: 'row' },
  action: { flex: 1, paddingVertical: 6, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  actionText: { fontSize: 15 },
  heading: { marginTop: 12, marginBottom: 10, fontSize: 15, fontWeight: 'bold' },
  balance: { padding: 14, borderRadius: 8, flexDirection: 'row', alignItems: 'center' },
  sum: { flex: 1, minWidth: 0 },
  label: { fontSize: 12, color: '#fff' },
  money: { marginTop: 6, fontSize: labelSize(24), fontWeight: 'bold', color: '#fff' },
  withdraw: { marginLeft: 10, paddingVertical: 7, paddingHorizontal: 12, borderRadius: 16, backgroundColor: '#fff' },
  withdrawText: { fontSize: 13, color: colors.theme },
});
