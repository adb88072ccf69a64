/*
 * Works out which platforms can take a share from the apps on the phone, then passes the
 * invitation's texts, image and link to the native share board, or shows a toast when no platform
 * is left.
 */
import { noop } from '~/config/constants';
import { Toast } from '~/feedback/Toast';
import type { SharePlatform } from '~/host/toviShare/types';
import { isAppInstalled, ToviShare } from '~/native/ToviShare';
import type { Invitation } from '~/services/userCenterTypes';

async function shareTargets() {
  const hasWechat = await isAppInstalled('wechat');
  const hasQq = await isAppInstalled('qq');
  const targets: SharePlatform[] = [0, 2, 3, 4];
  // Targets 0 and 4 need QQ, 2 and 3 need WeChat: a phone with WeChat alone gets [2, 3].
  return targets.filter(target => (target === 0 || target === 4 ? hasQq : hasWechat));
}

/** Opens the host's share board over the platforms whose apps are installed. */
export async function shareInvitation(share: Partial<Invitation['wechat_share']> = {}) {
  const targets = await shareTargets();
  if (targets.length === 0) return Toast.show('没有安装相应的分享平台');
  const { content = '', image = '', url = '', titile = '' } = share;
  ToviShare.shareboard(content, image, url, titile, targets, noop);
}
