/*
 * Opens the customer service address held for the user, through navigation on iOS and through the
 * native bridge elsewhere.
 */
import { QdzPageName } from '~/config/pageNames';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { failureTeller } from '~/feedback/failureTeller';
import { hostApp } from '~/host/app';
import { toH5ForAndroidWithFile } from '~/native/nativeBridge';
import { userStore } from '~/stores/userStore';
import { wantedTap } from './wantedTap';

/** The customer service that buyers write to. On Android its page may send files. */
export async function openCustomerService() {
  // Must come before the await, since `wantedTap` notes the tap and the screen at the moment it is
  // called.
  const isWanted = wantedTap();
  const link = (await userStore.known().catch(failureTeller()))?.alipay_zero_customer;
  // A missing address or one that isn't http(s) opens nothing.
  if (!isWanted() || !link || !/^https?:\/\//i.test(link)) return;
  const title = '客服聊天';
  if (hostApp.os === 'ios') navigationService.goToRoute(QdzPageName.Linker, { title, link });
  else toH5ForAndroidWithFile(title, link, appStore.appConfig.loadingAnimation);
}
