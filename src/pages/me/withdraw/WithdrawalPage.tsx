/*
 * Takes an amount, sends it as a payout request through takeOut and shows the outcome as a toast.
 * loadSummary fills summary with the balance, the limits and the current account, and is handed to
 * useSureBalance, whose whenSure receives each press on the confirm bar. The Alipay account for
 * the edit form is loaded separately on every focus. After a request the balance is read again
 * before the bar is released, and isRefused blocks a repeat of an amount that has been turned
 * down.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePressGuard } from '~/component/buttons/BounceButton';
import { Image } from '~/component/image/Image';
import { AmountField } from '~/component/withdraw/AmountField';
import { useSureBalance } from '~/component/withdraw/useSureBalance';
import { WithdrawalNotes, withdrawalNotes } from '~/component/withdraw/WithdrawalNotes';
import { isUnknown } from '~/component/withdraw/withdrawOnce';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { userCenterApi } from '~/services/userCenterApi';
import type { AlipaySummary } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { failureText } from '~/utils/failureText';
import { newest } from '~/utils/newest';
import { ConfirmBar, WithdrawPage } from './form/WithdrawPage';
import { takeOut } from './takeOut';

/** Pays out to an Alipay account alone. Only links of the server lead here. */
export default function WithdrawalPage() {
  const screen = useScreen();
  // Partial because nothing is known before the first answer, so the fields read from it need a
  // fallback where a value is shown.
  const [summary, setSummary] = useState<Partial<AlipaySummary>>({});
  const [account, setAccount] = useState<AlipaySummary['payment']>();
  const [text, setText] = useState('');
  /** Until the amount is changed. */
  const [isRefused, setRefused] = useState(false);
  const [isSending, setSending] = useState(false);

  // Created once per mount and kept, so that all loads are counted by the same turn.
  const [turn] = useState(newest);
  const loadSummary = useCallback(async () => {
    // Taken before the request starts. If two loads overlap, the answer of the older one is
    // dropped and cannot overwrite the newer figures.
    const isNewest = turn();
    try {
      const answer = await userCenterApi.reflectindex({ type: 1 });
      if (isNewest()) setSummary(answer);
      // The result tells useSureBalance whether the read succeeded, so a failure is reported as
      // false and not thrown.
      return true;
    } catch (error) {
      if (isNewest() && screen.isOnTop()) Toast.errorHandle(error);
      return false;
    }
  }, [turn, screen]);
  const { isUnsure, whenSure, readAgain } = useSureBalance(loadSummary);
  useFocusEffect(
    useCallback(() => {
      // Runs on each focus, so the account is up to date after a return from the Alipay form.
      userCenterApi.reflectAccount().then(setAccount, error => screen.isOnTop() && Toast.errorHandle(error));
    }, [screen]),
  );

  const { type, payment, withdrawal_fee, withdrawal_min_amount, arrival_time } = summary;
  // A missing or unreadable balance counts as 0, so any positive amount is then over it.
  const whole = Number(summary.whole_money) || 0;
  // An empty text converts to 0 and is therefore not over the balance.
  const isOver = Number(text) > whole;

  // Every edit goes through here, the "all" button and the emptying after a request included, so a
  // refusal never outlives the amount it belongs to.
  const change = (typed: string) => {
    setText(typed);
    setRefused(false);
  };
  const submit = usePressGuard(1000, async () => {
    // Set before the check and the request, so whatever fails leaves this amount blocked. Only a
    // change of the text or the case below, where nothing was sent, lifts it.
    setRefused(true);
    // Rounded before the check, so that the checked and the sent amount are the same: "12.5" is
    // sent as "12.50", while "0.004" becomes "0.00" and is turned down.
    const amount = Number(text).toFixed(2);
    // Written as a negation so that "NaN", from a text that is no number, is caught too.
    if (!(Number(amount) > 0)) return Toast.show('提现金额不能为0');
    setSending(true);
    try {
      await takeOut('user', amount, () => userCenterApi.reflectadd({ amount }));
      if (screen.isUppermost()) Toast.show('提现申请成功');
      change('');
    } catch (error) {
      if (screen.isUppermost()) Toast.errorHandle(error);
      // The request may have gone through, so the amount is emptied to keep a quick press from
      // sending it again.
      if (isUnknown(error)) change('');
      if (!failureText(error)) setRefused(false); // nothing was sent
    }
    // Awaited while isSending still holds the bar disabled, so the next press does not meet the
    // balance from before this request.
    await readAgain();
    setSending(false);
  });

  // While isUnsure is set, an excessive or refused amount does not disable the confirm bar, so
  // that a press can still reach whenSure. isSending disables it in either case. The account row
  // hands the separately loaded account to the form if it has a name, and the payment from the
  // summary otherwise.
  return (
    <WithdrawPage
      title="提现金额"
      rightComponent={
        <WithdrawalNotes
          notes={[
            withdrawalNotes.arrival(arrival_time ?? '1', '支付宝'),
            withdrawalNotes.minimum(withdrawal_min_amount ?? '10'),
            `提现手续费${withdrawal_fee ?? '0'}%`,
          ]}
        />
      }
    >
      <Touchable
        accessibilityRole="button"
        onPress={() => navigationService.goToRoute('AddZfbPage', { type, zfbData: account?.name ? account : payment })}
        containerStyle={[styles.card, styles.row]}
      >
        <Text style={styles.label}>提现至</Text>
        <View style={styles.account}>
          {type === 1 ? (
            <>
              <Text numberOfLines={2}>支付宝账号 {payment?.salary_account}</Text>
              <Text style={styles.holder}>真实姓名 {payment?.name}</Text>
            </>
          ) : (
            <Text>点击添加支付宝信息</Text>
          )}
        </View>
        <Image source={Images.right_arrow} style={styles.arrow} />
      </Touchable>

      <View style={styles.card}>
        <Text style={styles.label}>提现金额</Text>
        <AmountField sign="¥" value={text} onChangeText={change} placeholder="0.00" />
        <View style={[styles.row, styles.balance]}>
          {isOver ? (
            <Text style={styles.over}>金额已超过可提现余额</Text>
          ) : (
            <Text style={styles.label}>{type === 2 ? `全部金额${whole}元` : `当前可提现${whole}元`}</Text>
          )}
          <Touchable accessibilityRole="button" onPress={() => change(whole ? String(whole) : '')} containerStyle={styles.all}>
            <Text style={styles.over}>全部提现</Text>
          </Touchable>
        </View>
      </View>

      <ConfirmBar
        title="提交申请"
        disabled={isSending || (!isUnsure && (isOver || isRefused))}
        onPress={() => whenSure(submit)}
        style={styles.submit}
      />
      <Text style={styles.fee}>提现手续费{withdrawal_fee ?? 0}%</Text>
    </WithdrawPage>
  );
}

/**
 * Drawn for a width of 375. The negative margin of the "all" button offsets its padding, so its
 * text ends at the card's inner edge.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      card: { marginTop: 10, marginHorizontal: 12, padding: 15, borderRadius: 8, backgroundColor: colors.elbg },
      row: { flexDirection: 'row', alignItems: 'center' },
      label: { fontSize: 13, color: colors.content },
      account: { flex: 1, marginHorizontal: 14 },
      holder: { marginTop: 6 },
      arrow: { width: 16, height: 16 },
      balance: { marginTop: 6, justifyContent: 'space-between' },
      over: { fontSize: 13, color: colors.theme },
      all: { marginRight: -8, padding: 8 },
      submit: { marginTop: 30, marginHorizontal: 12, borderRadius: 23 },
      fee: { marginTop: 14, fontSize: 12, color: colors.content, textAlign: 'center' },
    },
    { uiWidthPx: 375 },
  ),
);
