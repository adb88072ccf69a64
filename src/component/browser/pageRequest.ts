import { settings } from '~/config/settings';

/** What a page's wish to open an address leads to. */
export interface PageRequest {
  /** The page itself opens the address. */
  loads: boolean;
  /** What the app opens. */
  opens?: 'alipay' | 'wechat' | 'filePage' | { goodsId: string };
}

/** Schemes that reach into the phone or run a script; no page may lead to them. */
export const isForbidden = (address: string, isTopFrame = true) =>
  /^\s*(file|content|javascript|intent):/i.test(address) || (isTopFrame && /^\s*data:/i.test(address));

/** The page picks files, which only the host's own web view can do on Android. */
function needsFilePage(address: string) {
  if (!/^https:\/\//i.test(address) || !/[?&]load_type=file(?![^&#])/.test(address)) return false;
  const { fileHosts } = settings.webPages;
  return fileHosts.length === 0 || fileHosts.includes(new URL(address).hostname);
}

function goodsIdIn(address: string) {
  try {
    return /[?&](?:item_id|id)=(\d+)/.exec(decodeURIComponent(address))?.[1];
  } catch {
    return undefined; // a broken escape
  }
}

/** `isChannel`: a shopping platform's page, which must not leave for the platform's app. */
export function judgePageRequest(address: string, { isChannel, isAndroid }: { isChannel: boolean; isAndroid: boolean }): PageRequest {
  if (/^alipays?:\/\/alipayclient/i.test(address)) return { loads: false, opens: 'alipay' };
  if (/^weixin:\/\/wap\/pay/i.test(address)) return { loads: false, opens: 'wechat' };
  if (/^https?:/i.test(address)) return { loads: true, opens: isAndroid && needsFilePage(address) ? 'filePage' : undefined };
  if (!isChannel) return { loads: true };
  if (/tbopen:\/\/|tmall:\/\/|ui-tbTip/i.test(address)) return { loads: false };
  const goodsId = goodsIdIn(address);
  return goodsId ? { loads: false, opens: { goodsId } } : { loads: true };
}
