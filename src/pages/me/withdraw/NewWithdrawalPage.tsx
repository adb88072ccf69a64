/*
 * Takes an amount, checks it, asks for confirmation and sends it as a withdrawal request. The
 * confirm bar hands submit to whenSure; submit opens the dialog, and the dialog's confirm button
 * runs withdraw under runOnce. withdraw passes requestPayout to takeOut, then refreshes the store
 * and ends in a toast, in ResultPage or silently, depending on the outcome. Limits, fee and payout
 * account come from userStore.withdrawalInfo, which the callback given to useSureBalance reloads,
 * so the page has to be an observer to render new figures.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KitGradientConfirmDialog } from '~/component/modals/KitGradientConfirmDialog';
import { AmountField } from '~/component/withdraw/AmountField';
import { useSureBalance } from '~/component/withdraw/useSureBalance';
import { WithdrawalNotes, withdrawalNotes } from '~/component/withdraw/WithdrawalNotes';
import { isUnknown } from '~/component/withdraw/withdrawOnce';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { isAsked } from '~/http/makeOnce';
import { withdrawApi } from '~/services/withdrawApi';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { failureText } from '~/utils/failureText';
import { typedNumber } from '~/utils/typedNumber';
import { amountFault } from './amountText';
import { ConfirmBar, WithdrawPage } from './form/WithdrawPage';
import { payoutCells } from './payoutCells';
import { takeOut } from './takeOut';

/** Pays an amount of a balance out to the account that is bound to it. */
export default observer(function NewWithdrawalPage() {
  const screen = useScreen();
  const runOnce = useAsyncLock();
  // Taken once, when the page mounts. A later change of balance_type in the store does not alter
  // which balance this page pays from.
  const [kind] = useState(userStore.balance_type);
  const [amount, setAmount] = useState('');
  const [asksConfirmation, setAsksConfirmation] = useState(false);
  const [isSending, setSending] = useState(false);
  const { whenSure, readAgain } = useSureBalance(
    useCallback(async () => {
      // The answer is used as a success flag and goes back to useSureBalance. The toast is skipped
      // when another screen covers this one.
      const isRead = await userStore.getWithdrawalInfo();
      if (!isRead && screen.isOnTop()) Toast.show('余额获取失败，请稍后再试');
      return isRead;
    }, [screen]),
  );

  const info = userStore.withdrawalInfo;
  const { payment, whole_money, withdrawal_fee, withdrawal_min_amount, arrival_time, company_withdraw_describe } = info;
  // NaN when no payment is stored, so none of the comparisons with a type number below can match
  // by accident.
  const type = Number(payment?.withdraw_type);
  const isCompany = type === 3;
  const cells = payoutCells(payment);
  // Compared as a number, so "0" and "0.00" both mean that no fee is shown. A fee of "6" gives the
  // percent text "6%", used in the notes and under the amount.
  const fee = Number(withdrawal_fee) === 0 ? undefined : { title: isCompany ? '服务费' : '税费', percent: `${withdrawal_fee}%` };

  // Cells mean that an account is there to be changed or unbound, so the type goes along. Without
  // cells the Alipay form opens, provided there is no payment at all or its type is 1.
  const changeAccount = () => {
    if (cells) navigationService.goToRoute('UnbundleGMPage', { withdraw_type: type });
    else if (!payment || type === 1) navigationService.goToRoute('AddZfbPage', { type: 2 });
  };

  // Sends nothing. It shows the first fault that amountFault finds, or opens the dialog when there
  // is none.
  const submit = () => {
    const fault = amountFault(amount, info);
    if (fault) Toast.show(fault);
    else setAsksConfirmation(true);
  };

  // An answer other than 1 is turned into a rejection, so takeOut does not take a refused request
  // for a finished one. The number conversion lets "1" pass as well as 1.
  const requestPayout = async () => {
    if (Number(await withdrawApi.withdrawal({ amount, balance_type: kind })) !== 1) throw { message: '' };
  };
  const withdraw = async () => {
    // The dialog closes and the confirm bar is disabled before the request starts, so the form
    // offers no second submission while it runs.
    setAsksConfirmation(false);
    setSending(true);
    // Both outcomes become a plain value: undefined for success, the error for a failure. That way
    // the steps below run in either case without a try block.
    const failure = await takeOut(kind, amount, requestPayout).then(
      () => undefined,
      error => error as unknown,
    );
    setSending(false);
    // Wallet and withdrawal info are read again after a failure too, since a request with an
    // unknown outcome may have changed the balance. Neither read is awaited, so the result appears
    // without delay.
    void userStore.updateWallet();
    void readAgain();
    // Emptied after a success or an unknown outcome, so that the same amount is not sent twice by
    // a quick press. After a definite refusal the text stays, ready to be corrected.
    if (!failure || isUnknown(failure)) setAmount('');
    // Must come before the result page: with an unknown outcome neither the success text nor the
    // failure text would be true.
    if (isUnknown(failure)) return Toast.errorHandle(failure);
    // No result page is pushed over a screen that the user has opened in the meantime.
    if (isAsked(failure) || !screen.isOnTop()) return;
    // No popCount is given, so ResultPage falls back to 1 and this form stays below it in the
    // stack.
    navigationService.goToRoute(
      'ResultPage',
      !failure
        ? { title: '提现成功', result: true, message: '您的提现申请已受理' }
        : { title: '提现失败', result: false, message: failureText(failure) },
    );
  };

  return (
    <WithdrawPage
      title="提现"
      rightComponent={
        <WithdrawalNotes
          notes={[
            withdrawalNotes.arrival(arrival_time, '账户'),
            withdrawalNotes.minimum(withdrawal_min_amount),
            ...(fee ? [fee.title + fee.percent] : []),
          ]}
        />
      }
    >
      <View style={styles.card}>
        <Text style={styles.label}>提现至</Text>
        <View style={styles.account}>
          <View style={styles.cells}>
            {(cells ?? [['', '您还未设置支付宝账号']]).map(([title, value]) => (
              <View key={title} style={styles.cell}>
                {title ? <Text style={styles.cellTitle}>{title}</Text> : null}
                <Text numberOfLines={2} style={styles.cellValue}>
                  {value}
                </Text>
              </View>
            ))}
          </View>
          <Touchable accessibilityRole="button" onPress={changeAccount} containerStyle={styles.textButton}>
            <Text style={styles.link}>{payment ? '修改' : '设置'}</Text>
          </Touchable>
        </View>
      </View>

      <View style={styles.card}>
        <Text style={styles.label}>提现金额</Text>
        <AmountField
          sign="￥"
          value={amount}
          clean={typedNumber}
          onChangeText={setAmount}
          placeholder="请输入提现金额"
          maxLength={10}
          isPlain
        />
        <View style={styles.balance}>
          <Text style={styles.balanceText}>{`全部金额  ${whole_money}`}</Text>
          <Touchable accessibilityRole="button" onPress={() => setAmount(String(whole_money))} containerStyle={styles.textButton}>
            <Text style={styles.link}>全部提现</Text>
          </Touchable>
        </View>
      </View>

      {fee && (
        <Text style={styles.fee}>
          {fee.title}
          {fee.percent}
        </Text>
      )}
      <ConfirmBar title="提交申请" disabled={isSending} onPress={() => whenSure(submit)} style={styles.submit} />
      {isCompany && <Text style={styles.fee}>{company_withdraw_describe}</Text>}

      <KitGradientConfirmDialog
        isVisible={asksConfirmation}
        content="是否确认提交提现申请?"
        onConfirmButtonPress={() => void runOnce(withdraw)}
        onCancelButtonPress={() => setAsksConfirmation(false)}
        onBackdropPress={() => setAsksConfirmation(false)}
      />
    </WithdrawPage>
  );
});

/**
 * Sizes are given for a design 375 wide. The margin of -8 on textButton offsets its padding of 8:
 * the touch area grows while the link text still ends at the card's inner edge. The bottom margin
 * of account does the same for the height.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      card: { marginTop: 10, marginHorizontal: 12, padding: 15, borderRadius: 8, backgroundColor: colors.elbg },
      label: { fontSize: 13, color: colors.content },
      account: { marginTop: 6, marginBottom: -8, flexDirection: 'row', alignItems: 'center' },
      cells: { flex: 1, rowGap: px2dp._px2dp(8, 375) },
      cell: { flexDirection: 'row', alignItems: 'baseline' },
      cellTitle: { width: 84, fontSize: 14, color: colors.content },
      cellValue: { flex: 1, fontSize: 14 },
      textButton: { marginRight: -8, padding: 8 },
      link: { fontSize: 14, color: colors.theme },
      balance: { marginTop: 6, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
      balanceText: { flexShrink: 1, fontSize: 13, color: colors.content },
      fee: { marginTop: 14, marginHorizontal: 27, fontSize: 12, lineHeight: 18, color: colors.content },
      submit: { marginTop: 30, marginHorizontal: 12, borderRadius: 23 },
    },
    { uiWidthPx: 375 },
  ),
);
