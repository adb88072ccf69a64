import { appJson } from '~/config/appJson';
import { settings } from '~/config/settings';
import { appStore } from '~/core/appStore';
import { hostApp } from '~/host/app';
import { nativeMethod } from '~/host/nativeMethod';
import { reqWrite } from '~/native/permissions';
import { ToviShare } from '~/native/ToviShare';
import { userStore } from '~/stores/userStore';
import type { SharedProject } from './projectOrderApi';

/** What the phones answer when nothing was sent: there is no such module, or no WeChat. */
const faults = new Map<unknown, string>([
  [-1, '分享失败'],
  [0, '没有安装应用'],
  [2008, '没有安装应用'],
]);

/** Sends the customer a card that opens the order. `done` gets why it wasn't sent; it may never be called. */
export async function shareProjectCard({ id, shop_name, shop_logo }: SharedProject, done: (fault?: string) => void) {
  const { user } = await userStore.known();
  const path = `/pages/pageA/share-project/share_page/index?id=${id}&inviteCode=${user?.inviteCode ?? ''}&isApp=app`;
  const title = `${shop_name}(项目分享)`;
  const { mini_app } = appStore.appConfig;
  const finish = (code?: unknown) => done(faults.get(code));
  if (hostApp.os === 'ios') {
    ToviShare.shareMiniProgramToPlatformType(1, title, '', shop_logo, settings.sharePageUrl, mini_app, path, appJson.MiniType, finish);
    return;
  }
  reqWrite();
  nativeMethod.shareMiniProgramForAndroid(title, '', shop_logo, settings.sharePageUrl, mini_app, path, appJson.MiniType, finish);
}
