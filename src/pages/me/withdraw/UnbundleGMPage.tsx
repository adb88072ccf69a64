/*
 * Offers two entries for a payout account: change its details or unbind it. The withdraw_type from
 * the route picks the form for a change, and also the code screen that an unbinding passes through
 * after the dialog. Both actions share runOnce, so they run under one lock.
 */
import { useState } from 'react';
import { KitGradientConfirmDialog } from '~/component/modals/KitGradientConfirmDialog';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { withdrawApi } from '~/services/withdrawApi';
import { useKnownUser } from '~/stores/useKnownUser';
import { userStore } from '~/stores/userStore';
import { Chooser } from './Chooser';
import { WithdrawPage } from './form/WithdrawPage';

const edit = { pageType: 'edit' };

/** Changes or frees the payout account of a balance. */
export default function UnbundleGMPage({ route: { params } }: { route: { params?: { withdraw_type?: number } } }) {
  const screen = useScreen();
  const runOnce = useAsyncLock();
  useKnownUser();
  const [asksConfirmation, setAsksConfirmation] = useState(false);
  // Falls back to 2, the bank card form, when the route carries no type.
  const type = Number(params?.withdraw_type ?? 2);

  // The form gets its present values from the server, so the load comes first. If the user has
  // left by then, nothing opens.
  const changeAlipay = async () => {
    const { sign_name: name, salary_account } = await withdrawApi.getUserInfo();
    if (screen.isOnTop()) navigationService.goToRoute('AddZfbPage', { type: 1, zfbData: { name, salary_account } });
  };
  // A type without an entry here, such as 4, makes the press do nothing, because the call below is
  // optional.
  const changes: Partial<Record<number, () => unknown>> = {
    1: changeAlipay,
    2: () => screen.replace('CashInfoPage', edit),
    3: () => navigationService.goToRoute('UploadCompanyPage', edit),
    5: () => screen.replace('QiYingUploadInfo', edit),
    6: () => navigationService.goToRoute('XZSUploadInfo', edit),
  };

  const close = () => setAsksConfirmation(false);
  // Frees nothing by itself: it fetches the user's mobile number and goes to the code screen,
  // which receives type 'unbundle'. That screen replaces this one, so going back does not return
  // here.
  const unbind = async () => {
    close();
    try {
      const { mobile } = (await userStore.known()).user;
      screen.replace(type === 5 ? 'QiYingSendCode' : 'SignCodeCheck', { mobile, type: 'unbundle' });
    } catch (error) {
      if (screen.isOnTop()) Toast.errorHandle(error);
    }
  };
  return (
    <WithdrawPage title="修改/解绑">
      <Chooser
        entries={[
          ['修改提现信息', () => void runOnce(() => changes[type]?.())],
          ['解绑提现信息', () => setAsksConfirmation(true)],
        ]}
      />
      <KitGradientConfirmDialog
        isVisible={asksConfirmation}
        content={'是否确认解绑提现信息？\n 解绑后需重新签约'}
        confimText="确认解绑"
        onConfirmButtonPress={() => void runOnce(unbind)}
        onCancelButtonPress={close}
        onBackdropPress={close}
      />
    </WithdrawPage>
  );
}
