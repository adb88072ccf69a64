import { navigationService } from '~/core/navigationService';
import type { RouteName } from '~/core/routeTypes';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { enterFormStore } from '~/stores/enterFormStore';
import { type EnterSubject, enterModal } from '~/stores/enterModal';
import { wantedTap } from './wantedTap';

/** The screen of each entry step; any other step begins with the packages. */
const screens: Record<EnterSubject, Record<number, RouteName>> = {
  zy: { 2: 'Entersigning', 3: 'Auditresults', 4: 'Auditresults', 5: 'Busioverview_z' },
  oto: { 2: 'Payment', 3: 'StoreClaim', 4: 'Auditresults', 6: 'Auditresults' },
};

/** The one way into merchant onboarding: loads the applicant's state and opens the screen of their step. */
export async function enterRouter(wanted = 'zy') {
  const subject = wanted === 'zy' ? 'zy' : 'oto';
  const isWanted = wantedTap();
  // A screen of the other subject that was opened meanwhile takes over.
  const isLeft = () => !isWanted() || enterModal.subjectType !== subject;
  enterModal.subjectChange(subject);
  enterFormStore.clearData();
  Loading.show();
  try {
    if (!(await enterModal.enterIndex()) || isLeft()) return;
    await enterModal.fetchEntering();
    if (isLeft()) return;
    if (subject === 'zy' && enterModal.enterinfo.length === 0) {
      Toast.show('入驻通道关闭');
      return;
    }
    navigationService.goToRoute(screens[subject][enterModal.enterstep] ?? 'EnterOne');
  } catch (error) {
    if (!isLeft()) Toast.errorHandle(error);
  } finally {
    Loading.hide();
  }
}
