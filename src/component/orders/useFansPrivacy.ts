import { useKnownUser } from '~/stores/useKnownUser';
import { userStore } from '~/stores/userStore';

/** Whether fans' orders are shown without their numbers and goods. For observers. */
export function useFansPrivacy(isNeeded: boolean) {
  useKnownUser(isNeeded);
  return Boolean(Number(userStore.userinfo.myConfig?.fans_order_privacy_mode));
}
