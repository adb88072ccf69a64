import { merchantSession } from '~/core/merchantSession';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { appEvents } from '~/utils/appEvents';
import { serverFault } from '~/utils/failureText';

/** The merchant is signed in to a shop: on to its dashboard, which an open one turns into. */
export function finishLogin({ access_token }: { access_token: string }) {
  if (!access_token) throw new Error(serverFault);
  merchantSession.begin(access_token);
  appEvents.emit('RefreshShopIndex');
  Toast.show('登录成功');
  navigationService.openScreen('OtoShopIndex');
}
