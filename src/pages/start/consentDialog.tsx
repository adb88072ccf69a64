import { type AgreementPage, AgreementText } from '~/component/AgreementText';
import { openDialog } from '~/component/dialog/openDialog';
import { ConfirmDialog } from '~/component/modals/ConfirmDialog';
import { hostApp } from '~/host/app';

const openInBrowser = ({ link }: AgreementPage) => void hostApp.openURL(link).catch(() => {});

/** Asks for consent to the registration agreement; without it the app is left. Returns the dialog's handle. */
export function openConsentDialog() {
  return openDialog.confirm({
    title: '温馨提示',
    isNeed: true,
    isConfirmFull: true,
    contentComponent: <AgreementText onOpen={openInBrowser} />,
    cancelText: '不同意',
    confirmText: '同意',
    isCancelClose: true,
    cancelPress: () =>
      ConfirmDialog.open({
        title: '您需要同意 《用户协议》与《隐私条款》，才能继续使用我们的服务哦',
        canceltext: '暂不',
        confirmtext: '去同意',
        cancelfn: hostApp.exitApp,
      }),
  });
}
