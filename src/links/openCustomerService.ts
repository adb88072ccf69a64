import { QdzPageName } from '~/config/pageNames';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { toH5ForAndroidWithFile } from '~/native/nativeBridge';
import { userStore } from '~/stores/userStore';

/** The customer service that buyers write to. On Android its page may send files. */
export async function openCustomerService() {
  const link = (await userStore.known().catch(Toast.errorHandle))?.alipay_zero_customer;
  if (!link || !/^https?:\/\//i.test(link)) return;
  const title = '客服聊天';
  if (hostApp.os === 'ios') navigationService.goToRoute(QdzPageName.Linker, { title, link });
  else toH5ForAndroidWithFile(title, link, appStore.appConfig.loadingAnimation);
}
