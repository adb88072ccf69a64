import { navigationService } from '~/core/navigationService';
import type { Screen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { underLoading } from '~/feedback/underLoading';
import { otoEnterApi } from '~/services/enterApi';
import { enterFormStore } from '~/stores/enterFormStore';
import { enterModal } from '~/stores/enterModal';
import { withAsyncLock } from '~/utils/asyncLock';
import { unlessReached } from '../unlessReached';

function send(shop_id?: number | string) {
  if (enterModal.subjectType === 'oto') return otoEnterApi.uploadData(enterFormStore.otoApplication(shop_id));
  return enterModal.entertype === 0 ? enterFormStore.submitCom() : enterFormStore.submitPer();
}

/** What the server has accepted is not sent again when only the look at its state failed. */
async function sendOnce(shop_id?: number | string) {
  if (!enterFormStore.isSent) {
    await unlessReached('applied', send(shop_id));
    enterFormStore.isSent = true;
  }
  await enterModal.fetchEntering();
}

/** Files the application and shows how its audit stands. `shop_id` is the claimed local shop, if any. */
export const submitApplication = withAsyncLock(
  async (screen: Screen, shop_id?: number | string) => {
    try {
      await underLoading(sendOnce(shop_id));
      if (screen.isOnTop()) navigationService.goToRoute('Auditresults');
    } catch (error) {
      Toast.errorHandle(error);
    }
  },
  { fromStart: true },
);
