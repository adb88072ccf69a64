/*
 * Runs the buy, share and collect buttons of a goods detail on the data held in its DetailStore.
 * Buying and sharing first need a share link and then pass mayGoOn, which checks sign-in;
 * collecting goes straight to doCollect. Sharing asks the server for the text and then for the
 * poster, under a progress overlay, and hands both to the share screen. Because the user may leave
 * during any of these waits, the screen is asked again after them whether it is still on top.
 */
import { QdzPageName } from '~/config/pageNames';
import { navigationService } from '~/core/navigationService';
import type { Screen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import type { ApiError } from '~/http/types';
import { doCollect } from '~/links/jump';
import { jdOpenAppByUrl } from '~/native/jdOpenAppByUrl';
import { goodsApi } from '~/services/goodsApi';
import { isSignedIn } from '~/services/isSignedIn';
import { tbCouponApi } from '~/services/tbCouponApi';
import { withAsyncLock } from '~/utils/asyncLock';
import { openProgress } from '../openProgress';
import type { DetailStore } from './DetailStore';

/** Leads to sign-in whoever isn't signed in. False too when the user has left the screen meanwhile. */
async function mayGoOn(screen: Screen) {
  const isUser = await isSignedIn();
  if (!screen.isOnTop()) return false;
  // Comes after the isOnTop check, so a late answer can't reset the navigation under another
  // screen.
  if (!isUser) navigationService.resetMain();
  return isUser;
}

async function buy({ goodsId, isJd, bottomMenuInfo }: DetailStore, screen: Screen) {
  const { coupon_share_url } = bottomMenuInfo;
  if (!coupon_share_url || !(await mayGoOn(screen))) return;
  // A JD link is opened directly; the other goods go through tbCouponApi, which also needs the
  // goods id.
  if (isJd) jdOpenAppByUrl(coupon_share_url);
  else await tbCouponApi.jumpToTbCoupon(coupon_share_url, goodsId);
}

/** Has the server write the share text and draw the poster, for the screen where the user shares them. */
async function prepareShare({ goodsId, baseInfo, bottomMenuInfo, banner }: DetailStore, isWanted: () => boolean) {
  const { coupon_share_url: jump_url = '', item_type: type = '', title = '', recommend = '', share_commission } = baseInfo;
  const { coupon_amount = 0, zk_final_price = 0, coupon_after_price = 0, buyers_amount, self_buy_commission } = baseInfo;
  const common = { coupon_amount, title, zk_final_price, coupon_after_price, jump_url, type };

  const { copywriting, copy_content: tpwd } = await goodsApi.getShareCopywriting({ ...common, recommend, self_buy_commission });
  // Giving up here saves the poster request, and the undefined result keeps share from navigating.
  if (!isWanted()) return undefined;
  const known = banner.filter(picture => typeof picture === 'string');
  // With a banner of 'a' and 'b', the poster is drawn from 'a' and others holds 'b'. Entries that
  // aren't strings are skipped; if none is left, bottomMenuInfo.pict_url steps in, then an empty
  // string.
  const [pict_url = bottomMenuInfo.pict_url ?? '', ...others] = known;
  const { poster_url } = await goodsApi.getSharePoster({ ...common, pict_url, buyers_amount, item_id: goodsId });
  // The poster takes the place of the picture it was drawn from: 'poster', 'b' instead of 'a',
  // 'b'. Without a poster the picture itself stays first, and empty addresses drop out.
  return { type, imgs: [poster_url || pict_url, ...others].filter(Boolean), copywriting, tpwd, share_commission };
}

/**
 * Compared through Number in share, so a code sent as the string '404' matches too.
 */
const notAuthorised = 404;

async function share(store: DetailStore, screen: Screen) {
  const { coupon_share_url } = store.baseInfo;
  if (!coupon_share_url || !(await mayGoOn(screen))) return;
  const progress = openProgress('生成海报中');
  try {
    const params = await prepareShare(store, screen.isOnTop);
    if (params && screen.isOnTop()) navigationService.goToRoute(QdzPageName.GoodShare, params);
  } catch (error) {
    // The user has given up waiting, so the failure is no longer worth a message.
    if (!screen.isOnTop()) return;
    if (Number((error as ApiError).code) !== notAuthorised) return Toast.errorHandle(error);
    Toast.show('请先授权');
    void tbCouponApi.jumpToTbCoupon(coupon_share_url, store.goodsId);
  } finally {
    // Runs on the early returns as well. After the back key the handle has been destroyed already,
    // so this is then its second call.
    progress.destroy();
  }
}

async function collect(store: DetailStore) {
  const { isCollect, itemId = '', item_type, buy_commission, share_commission, ...goods } = store.bottomMenuInfo;
  // Without a known state there is nothing to toggle.
  if (isCollect === undefined) return;
  // The new state is stored through the callback handed to doCollect, as the opposite of the old
  // one: false leads to collectDone(true).
  await doCollect({ ...goods, oldStatus: isCollect, item_id: itemId, type: item_type }, () => store.collectDone(!isCollect));
}

/** What the buttons of a goods detail do, each once at a time. */
export const goodsFlows = (store: DetailStore, screen: Screen) => ({
  buy: withAsyncLock(() => buy(store, screen)),
  share: withAsyncLock(() => share(store, screen)),
  collect: withAsyncLock(() => collect(store)),
});

export type GoodsFlows = ReturnType<typeof goodsFlows>;
