/*
 * Shows the user's money as one card: a coloured band of balances on top, a row of further amounts
 * below. The band comes from balancesOf, fed with the user's data and the wallet in userStore; the
 * row comes from data.balance.subMenus. A tap on a withdrawal button runs through runOnce into
 * withdraw, which asks the server first and then hands the kind to the caller. A tap on an amount
 * opens the link that came with it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { Diment } from '~/host/metrics';
import { wantedTap } from '~/links/wantedTap';
import { userCenterApi } from '~/services/userCenterApi';
import type { UserInfo } from '~/services/userCenterTypes';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { type BalanceLine, balancesOf, type WithdrawKind } from './centreMenu';

interface MineWalletCardProps {
  /**
   * Its myConfig decides which balances appear; its balance holds the entries of the lower row and
   * may be missing.
   */
  data: UserInfo;
  /** The server allows the withdrawal. */
  clickWithdrawAction: (kind: WithdrawKind) => void;
}

/** The balances with their withdrawals, over further amounts. */
export const MineWalletCard = observer(function MineWalletCard({ data, clickWithdrawAction }: MineWalletCardProps) {
  // One lock serves the buttons of both balances, as they share this runOnce.
  const runOnce = useAsyncLock();
  const withdraw = async (kind: WithdrawKind) => {
    // Taken before the request, so that the check after the wait refers to this tap. It guards the
    // error message as well as the next step.
    const isWanted = wantedTap();
    try {
      // The answer itself isn't used: what counts is that the call succeeds. A rejection jumps to
      // the catch, and the caller is never told to go on.
      await userCenterApi.reflectindex();
      if (isWanted()) clickWithdrawAction(kind);
    } catch (error) {
      if (isWanted()) Toast.errorHandle(error);
    }
  };

  // Holds two lines at most, the tasks' balance before the user's own. The wallet is read while
  // rendering, where the observer can follow it.
  const balances = balancesOf(data, userStore.userWallte);
  const entries = data.balance?.subMenus ?? [];
  // Without this an empty card would still take up its top margin.
  if (balances.length + entries.length === 0) return null;
  // The room for one amount: an equal share of the card less the padding of 3 on both sides of an
  // entry. With a card of 335 and four entries that is 83.75 - 6 = 77.75. With no entries the
  // division gives Infinity, but then nothing reads it.
  const column = cardWidth / entries.length - 6;
  return (
    <View style={styles.card}>
      {balances.length > 0 && (
        <LinearGradient colors={['#F89168', colors.theme]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.balances}>
          {balances.map((balance, place) => (
            <Balance
              key={balance.kind}
              balance={balance}
              isHalf={balances.length > 1}
              isSecond={place > 0}
              onWithdraw={() => void runOnce(() => withdraw(balance.kind))}
            />
          ))}
        </LinearGradient>
      )}
      {entries.length > 0 && (
        <View style={styles.entries}>
          {entries.map(({ title, value, location }, place) => {
            // A missing or zero value reads ￥0. The sign counts for the font size too: ￥123456.78
            // has 10 characters, so in a column of 77.75 fontFor gets 77.75 / 6.15, rounded down
            // to 12.6.
            const amount = `￥${value || 0}`;
            return (
              <Touchable
                // biome-ignore lint/suspicious/noArrayIndexKey: nothing else tells two entries apart for sure
                key={place}
                accessibilityRole="button"
                onPress={() => location && navigationService.openLink(location)}
                containerStyle={styles.entry}
              >
                <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.value, { fontSize: fontFor(amount, column) }]}>
                  {amount}
                </Text>
                <Text numberOfLines={1} style={styles.entryTitle}>
                  {title}
                </Text>
              </Touchable>
            );
          })}
        </View>
      )}
    </View>
  );
});

interface BalanceProps {
  balance: BalanceLine;
  /**
   * True when two balances share the band: the amount then stands under its label and the button
   * below both, instead of all in one line.
   */
  isHalf: boolean;
  /**
   * Draws the hairline that parts this balance from the one on its left.
   */
  isSecond: boolean;
  /**
   * Can be called only where the balance has a button text, since without one no button is drawn.
   */
  onWithdraw: () => void;
}

function Balance({ balance: { label, amount, button }, isHalf, isSecond, onWithdraw }: BalanceProps) {
  return (
    <View style={[styles.balance, isHalf ? styles.half : styles.whole, isSecond && styles.second]}>
      <View style={isHalf ? styles.column : styles.line}>
        <Text style={styles.label}>{label}</Text>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
          {amount}
        </Text>
      </View>
      {button ? (
        <Touchable accessibilityRole="button" onPress={onWithdraw} containerStyle={styles.button}>
          <Text numberOfLines={1} style={styles.buttonText}>
            {button}
          </Text>
        </Touchable>
      ) : null}
    </View>
  );
}

/**
 * The 40 is the card's marginHorizontal of 20 on both sides, so the two must change together. It
 * is worked out once, when the module loads.
 */
const cardWidth = Diment.size.width - px2dp._px2dp(40);

/** Amounts are never cut: the longer ones are smaller. Digits are a little wider than half their height. */
const fontFor = (text: string, width: number) => Math.min(15, Math.floor((width / (text.length * 0.57 + 0.45)) * 10) / 10);

/**
 * Sizes inside px2dp are converted by it; those outside are used as written, such as the entry's
 * padding of 3 that the column width counts on.
 */
const styles = StyleSheet.create({
  ...px2dp({
    card: { marginTop: 20, marginHorizontal: 20, borderRadius: 16, overflow: 'hidden', backgroundColor: colors.elbg },
    entries: { paddingVertical: 24, flexDirection: 'row' },
    balance: { paddingVertical: 20, paddingHorizontal: 20 },
    button: { maxWidth: '100%', flexShrink: 1, paddingVertical: 8, paddingHorizontal: 20, borderRadius: 24, backgroundColor: '#fff' },
  }),
  balances: { flexDirection: 'row' },
  half: { flex: 1, alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  whole: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  second: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: '#fff' },
  column: { maxWidth: '100%', alignItems: 'center' },
  line: { flexShrink: 1, flexDirection: 'row', alignItems: 'baseline' },
  label: { fontSize: 12, color: '#fff' },
  amount: { flexShrink: 1, fontSize: labelSize(18), fontWeight: 'bold', color: '#fff' },
  buttonText: { fontSize: 12, color: colors.theme },
  entry: { flex: 1, paddingHorizontal: 3, alignItems: 'center' },
  value: { lineHeight: 20, fontWeight: 'bold' },
  entryTitle: { marginTop: 4, fontSize: labelSize(12), color: colors.content },
});
