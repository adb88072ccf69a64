/*
 * Offers withdrawal as a person or as a company and replaces itself with the chosen screen, so
 * going back doesn't return here. Each focus asks for the withdrawal info that the personal way
 * depends on.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { channelScreens, type PayoutScreen } from '~/services/payoutStep';
import { userStore } from '~/stores/userStore';
import { Chooser } from './Chooser';
import { WithdrawPage } from './form/WithdrawPage';

/** Whether a person or a company is paid. */
export default function ChooseIdentityPage() {
  const screen = useScreen();
  useFocusEffect(useCallback(() => void userStore.getWithdrawalInfo(), []));

  const choosePerson = () => {
    // Read at the tap, not at render, to use the latest info.
    const { payout_type } = userStore.withdrawalInfo;
    // A type without an entry in `channelScreens` gives undefined and ends in the message.
    const next: PayoutScreen | undefined = payout_type === 'alipay' ? { route: 'NewWithdrawalPage' } : channelScreens[payout_type];
    if (next) screen.replace(next.route, next.params);
    else Toast.show('请选择类别');
  };
  return (
    <WithdrawPage title="身份类型">
      <Chooser
        entries={[
          ['个人提现', choosePerson],
          ['企业提现', () => screen.replace('UploadCompanyPage', { pageType: 'add' })],
        ]}
      />
    </WithdrawPage>
  );
}
