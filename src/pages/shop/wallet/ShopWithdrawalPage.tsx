/*
 * Collects an Alipay account, a name and an amount, and sends them as a withdrawal. A press on the
 * button goes through whenSure to submit, which checks the entries and opens a confirmation;
 * confirming runs send under a lock. After sending, the balance is read again whatever the
 * outcome, because the shared wallet supplies the limits, the notes and the default account.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseTextInput } from '~/component/BaseTextInput';
import { DebouncedTouchable } from '~/component/buttons/DebouncedTouchable';
import { FormPage } from '~/component/forms/FormPage';
import { AlertModel } from '~/component/modals/AlertModel';
import { PillButton } from '~/component/modals/PromptCard';
import { AmountField } from '~/component/withdraw/AmountField';
import { useSureBalance } from '~/component/withdraw/useSureBalance';
import { WithdrawalNotes, withdrawalNotes } from '~/component/withdraw/WithdrawalNotes';
import { isUnknown, withdrawOnce } from '~/component/withdraw/withdrawOnce';
import { noop } from '~/config/constants';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { shopWalletApi } from '~/services/shopWalletApi';
import { shopStore } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { appEvents } from '~/utils/appEvents';
import { money } from '~/utils/money';
import { numberText } from '../form/numberText';
import { withdrawalFault } from './withdrawal';

/** `refresh` runs when the shop's money has moved. */
type Params = { ShopWithdrawalPage: { refresh?: () => void } | undefined };

/** Pays a shop's money out to an Alipay account. */
export default observer(function ShopWithdrawalPage({ route }: ScreenProps<Params, 'ShopWithdrawalPage'>) {
  // The route may be opened without params, and noop then spares send a check.
  const { refresh = noop } = route.params ?? {};
  const screen = useScreen();
  const runOnce = useAsyncLock();
  const wallet = shopStore.shopInfo;
  // What isn't typed follows the wallet, which may be late.
  const [typed, setTyped] = useState<{ alipay?: string; alipay_name?: string }>({});
  // Only a field never typed in falls back to the wallet. One that was emptied holds '' and stays
  // empty; with || the wallet's account would reappear as soon as the user cleared it.
  const account = typed.alipay ?? String(wallet.alipay);
  const account_name = typed.alipay_name ?? String(wallet.alipay_name);
  // Stays text from the field to the request, so no conversion to a number can alter what was
  // entered.
  const [amount, setAmount] = useState('');
  const [submitabled, setSubmitabled] = useState(false);
  const [modelVisible, setModelVisible] = useState(false);
  // The callback passes on whether the read succeeded and shows its toast only while this screen
  // is on top. Memoising it keeps its identity stable as long as screen is.
  const { whenSure, readAgain } = useSureBalance(
    useCallback(async () => {
      const isRead = await shopStore.updateShopWallet();
      if (!isRead && screen.isOnTop()) Toast.show('余额获取失败，请稍后再试');
      return isRead;
    }, [screen]),
  );

  const hasAccount = account !== '' && account_name !== '';
  const isPositive = money(amount).gt(0);
  // Once complete, the form says what is missing when it is sent.
  if (!submitabled && isPositive && hasAccount) setSubmitabled(true);
  // Once set, submitabled survives an emptied account, so the button stays live and submit can say
  // what is missing. The amount is checked anew on each render: with 50 and both names the button
  // is live, without the name it still is, and with an amount of 0 it is not.
  const isLive = submitabled && isPositive;

  // The one place that can set submitabled back to false: a wallet with 0, or a missing account or
  // name, turns the button grey again.
  const takeAll = () => {
    setAmount(String(wallet.money));
    setSubmitabled(money(wallet.money).gt(0) && hasAccount);
  };
  // The grey button can still be pressed, so the check belongs here as well as in the colours.
  const submit = () => {
    if (!isLive) return;
    const fault = withdrawalFault({ account, account_name, amount }, wallet);
    if (fault) Toast.show(fault);
    else setModelVisible(true);
  };

  const send = async () => {
    Loading.show();
    // Kept instead of returning from the catch, because the steps after the request must run for
    // both outcomes.
    let failure: unknown;
    try {
      await withdrawOnce({
        name: 'shop balance',
        isMerchants: true,
        request: { account, account_name, amount },
        // Carries the same three values as `request` above; a field added to one belongs in the
        // other too.
        send: () => shopWalletApi.withDraw({ account, account_name, amount }),
        showAll: () => navigationService.goToRoute('ShopBalancePage'),
      });
    } catch (error) {
      failure = error;
    } finally {
      // In the finally, so that the overlay also goes away after an error, before any toast or
      // navigation.
      Loading.hide();
    }
    // The money may have moved although the answer was lost.
    refresh();
    appEvents.emit('RefreshShopIndex');
    void readAgain();
    // Emptying the amount here makes the user enter it afresh before another withdrawal. After a
    // failure that isUnknown does not match, the amount stays for another try.
    if (isUnknown(failure)) setAmount('');
    if (failure) Toast.errorHandle(failure);
    else if (screen.isOnTop()) navigationService.goToRoute('WithDrawSuccess');
  };

  const { shop_minimum_withdrawal, shop_settlement_encash_desc, shop_settlement_poundage } = wallet;
  // A list of no or one text, which lets it be spread into the notes and tested by its length
  // below. A rate of 0.6 gives 手续费0.6%, and 0 gives no line at all.
  const fee = money(shop_settlement_poundage).gt(0) ? [`手续费${shop_settlement_poundage}%`] : [];
  const notes = [
    `可随时提现，提现后会在${shop_settlement_encash_desc}(您理解并同意，如遇提现高峰，提现到账时间会适当延长)。`,
    withdrawalNotes.minimum(shop_minimum_withdrawal),
    ...fee,
  ];
  // Merges into the latest state, so typing in one field leaves the other still following the
  // wallet.
  const change = (fields: typeof typed) => setTyped(before => ({ ...before, ...fields }));
  return (
    <FormPage title="提现" rightComponent={<WithdrawalNotes isFirm notes={notes} />}>
      <View style={[styles.card, styles.account]}>
        <BaseTextInput
          must
          title="支付宝账号"
          placeholder="请输入支付宝账号"
          maxLength={50}
          useType="alipay"
          value={account}
          onChange={change}
        />
        <BaseTextInput
          must
          hideUnderLine
          title="真实姓名"
          placeholder="请输入真实姓名"
          useType="alipay_name"
          value={account_name}
          onChange={change}
        />
      </View>
      <View style={styles.card}>
        <Text style={styles.label}>提现金额</Text>
        <AmountField
          isPlain
          sign="￥"
          placeholder="请输入提现金额"
          maxLength={10}
          value={amount}
          clean={text => numberText(text, { nextMaxValue: Infinity }) ?? ''}
          onChangeText={setAmount}
        />
        <View style={styles.balance}>
          <Text style={styles.whole}>{`全部金额  ${wallet.money}`}</Text>
          <DebouncedTouchable onPress={takeAll} hitSlop={8} style={styles.all}>
            <Text style={styles.allText}>全部提现</Text>
          </DebouncedTouchable>
        </View>
      </View>
      {fee.length > 0 && <Text style={styles.fee}>{fee}</Text>}
      <PillButton
        debounced
        label="提交申请"
        onPress={() => whenSure(submit)}
        gradient={isLive ? ['#F89168', colors.theme] : ['#C8C8C8', '#C8C8C8']}
        style={styles.submit}
        textStyle={styles.submitText}
      />
      <AlertModel
        isVisible={modelVisible}
        content="是否确认提交提现申请?"
        onBackdropPress={() => setModelVisible(false)}
        onCancelButtonPress={() => setModelVisible(false)}
        onConfirmButtonPress={() => {
          // Closes the confirmation before sending, so it can't be confirmed again while the
          // request runs.
          setModelVisible(false);
          void runOnce(send);
        }}
      />
    </FormPage>
  );
});

const styles = StyleSheet.create({
  card: { marginTop: 12, marginHorizontal: 12, padding: 14, borderRadius: 8, backgroundColor: colors.elbg },
  account: { padding: 0, overflow: 'hidden' },
  label: { fontSize: 14 },
  balance: { marginTop: 12, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  whole: { flexShrink: 1, fontSize: 13, color: colors.textColor66 },
  all: { marginLeft: 12, paddingVertical: 5, paddingHorizontal: 10, borderWidth: 1, borderColor: colors.theme, borderRadius: 14 },
  allText: { fontSize: 12, color: colors.theme },
  fee: { marginTop: 10, marginHorizontal: 26, fontSize: 12, color: colors.content },
  submit: { height: 46, marginTop: 32, marginHorizontal: 12 },
  submitText: { fontSize: 16, color: '#fff' },
});
