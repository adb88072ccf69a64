/*
 * Shows one bank card form in three modes, chosen by pageType. 'upload' sends a new card and goes
 * on to the code check, 'show' goes there directly with the stored card, and 'edit' saves a new
 * card number and closes. For the last two the stored account is loaded first and copied into
 * card, the state that the fields and submit work on. runOnce guards both submit and the loading
 * of the agreement.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Image } from '~/component/image/Image';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { withdrawApi } from '~/services/withdrawApi';
import { useKnownUser } from '~/stores/useKnownUser';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { checkRule } from '~/utils/checkRule';
import { FormInputCell, InfoRow } from '../form/FormInputCell';
import { WithdrawPage } from '../form/WithdrawPage';
import { withdrawFormStyles as styles } from '../form/withdrawFormStyles';
import { useStoredAccount } from './useStoredAccount';

const salary_type = 0;

/** The bank card of a contract: to be signed with, to be looked at, or to be changed. */
export default observer(function CashInfoPage({ route: { params } }: { route: { params?: { pageType?: 'upload' | 'show' | 'edit' } } }) {
  const { pageType = 'upload' } = params ?? {};
  const screen = useScreen();
  const runOnce = useAsyncLock();
  useKnownUser();
  // A new signing has no stored account to wait for, hence the flag.
  const account = useStoredAccount(pageType !== 'upload', true);
  const [card, setCard] = useState({ salary_account: '', mobile: '' });
  const [agreement, setAgreement] = useState<string>();
  const [isBusy, setBusy] = useState(false);

  // The account arrives after the first render, so its values are copied over then. Missing ones
  // become empty text, which submit turns down.
  useEffect(() => {
    if (account && pageType !== 'upload') setCard({ salary_account: account.salary_account ?? '', mobile: account.sign_mobile ?? '' });
  }, [account, pageType]);

  const showAgreement = async () => {
    // The text is kept in state after the first load, so opening the agreement again needs no
    // second request.
    const text = agreement ?? (await withdrawApi.vezeDiriAgreeMent({ key: 'Agreement', category: 'app_config_withdraw' }));
    setAgreement(text);
    if (screen.isOnTop()) navigationService.goToRoute('UserAgreement', { agreement: text });
  };

  const submit = async () => {
    const { salary_account, mobile } = card;
    // Checked in every mode, although the number can be typed only in 'upload'; in the others it
    // comes from the stored account.
    if (!checkRule(mobile, 'Mobile')) return Toast.show('预留手机号输入有误，请重新填写');
    if (!salary_account) return Toast.show('请输入银行卡号');
    // Replaces this form, so going back from the code check does not return to it.
    const check = () => screen.replace('SignCodeCheck', { mobile });
    // Nothing was edited, so nothing is uploaded before the code check.
    if (pageType === 'show') return check();
    setBusy(true);
    try {
      if (pageType === 'upload') {
        // Only an answer of exactly true leads on to the code check. The return still passes
        // through finally, which releases the button.
        if ((await withdrawApi.uploadUserInfo({ salary_type, salary_account, mobile })) === true) check();
        return;
      }
      // The mobile number is not sent, matching its read-only field in this mode.
      await withdrawApi.editBankAccount({ bank_account: salary_account, salary_type });
      // Renews the stored payout details for the screens that read them from the store. It is not
      // awaited, so closing does not depend on it.
      void userStore.getWithdrawalInfo();
      // Has to come before close, because afterwards this screen would no longer be the uppermost
      // one.
      if (screen.isUppermost()) Toast.show('修改成功');
      screen.close();
    } catch (error) {
      if (screen.isUppermost()) Toast.errorHandle(error);
    } finally {
      setBusy(false);
    }
  };

  // Builds on the current state and replaces one field, so an edit of the card number keeps the
  // mobile number and the other way round. The field name is the type given to the input cell.
  const change = (text: string, field: string) => setCard(current => ({ ...current, [field]: text }));
  const { avatar, nickname } = userStore.userinfo.user;
  // Without the stored account, 'show' and 'edit' display a loading view and keep the button
  // disabled, so the empty initial card cannot be submitted.
  const isReady = pageType === 'upload' || account !== undefined;
  const isEdit = pageType === 'edit';
  return (
    <WithdrawPage
      title="提现信息"
      button={{ title: isEdit ? '提交修改' : '开始签约', disabled: isBusy || !isReady, onPress: () => void runOnce(submit) }}
    >
      <View style={[styles.white, styles.user]}>
        <Image source={avatar || Images.default_icon} style={styles.avatar} />
        <Text numberOfLines={1} style={styles.nickname}>
          {nickname}
        </Text>
      </View>
      {account && (
        <>
          <View style={styles.group}>
            <InfoRow title="真实姓名" value={account.sign_name} />
          </View>
          <View style={styles.group}>
            <InfoRow title="证件类型" value="身份证" />
            <InfoRow title="身份认证" value="已认证" />
            <InfoRow title="身份证号" value={account.identity_num} />
          </View>
        </>
      )}
      {isReady ? (
        <View style={styles.group}>
          <InfoRow title="提现类型" value="银行卡" />
          <FormInputCell
            type="salary_account"
            title="银行卡号"
            placeholder="请输入银行卡号"
            value={card.salary_account}
            canEdit={pageType !== 'show'}
            onChangeText={change}
          />
          <FormInputCell
            type="mobile"
            title="预留手机号"
            placeholder="请输入银行预留手机号"
            value={card.mobile}
            canEdit={pageType === 'upload'}
            onChangeText={change}
          />
        </View>
      ) : (
        <LoadingView.Default />
      )}
      <Text style={styles.tips}>
        {isEdit ? (
          ' 只允许修改银行卡号 '
        ) : (
          <>
            同意
            <Text accessibilityRole="link" onPress={() => void runOnce(showAgreement)} style={{ color: colors.theme }}>
              《签约协议》
            </Text>
          </>
        )}
      </Text>
    </WithdrawPage>
  );
});
