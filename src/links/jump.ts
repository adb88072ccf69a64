/*
 * Carries out links. `readLink` turns a link into steps; `getJumpRoute` performs them in order,
 * except for a route or an action, which it hands back so that a caller can navigate by itself.
 * `jumpFn` is the usual way in and pushes or runs what is left. Steps that need location,
 * onboarding or a partner finish later, after these functions have returned. Favourites are
 * separate from links and share only the default export.
 */
import { appJson } from '~/config/appJson';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import type { JumpLink, JumpRoute, PartnerLink } from '~/core/jumpTypes';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { jdOpenAppByUrl } from '~/native/jdOpenAppByUrl';
import { payBridge } from '~/native/payBridge';
import { reqLocal } from '~/native/permissions';
import { ToviAlbc } from '~/native/ToviAlbc';
import { type FavoriteRecord, favoriteApi } from '~/services/favoriteApi';
import { noPosition, otoLocationStore } from '~/stores/otoLocationStore';
import { enterRouter } from './enterRouter';
import { type JumpStep, readLink } from './jumpTable';
import { wantedTap } from './wantedTap';

/** Where the user looks for shops right now. */
function shopArea() {
  // A chosen city wins over the located one: with `localData.id` null and a located id of 430100,
  // the shops of 430100 are looked for. The text for a failed location is no district, so it is
  // replaced by the one for the whole area.
  const { localData, district } = otoLocationStore;
  const { id, latitude, longitude } = appStore.userLocalInfo;
  return {
    cityId: localData.id || id,
    districtName: district.name === noPosition ? '全部区域' : district.name,
    districtId: district.id || null,
    lat: latitude ?? 0,
    lon: longitude ?? 0,
  };
}

/** Only few links lead to a partner, so their launches load when one does. */
async function openPartner(link: PartnerLink) {
  const isWanted = wantedTap();
  try {
    const { preparePartner } = await import('./partners');
    const open = await preparePartner(link);
    // Loading takes time, so the launch is held back until here and dropped if the tap is no
    // longer wanted. `preparePartner` may also leave nothing to open.
    if (isWanted()) open?.();
  } catch (error) {
    if (isWanted()) Toast.errorHandle(error);
  }
}

/**
 * Routes and actions are excluded by the type, since `getJumpRoute` keeps those for its caller.
 */
function perform(step: Exclude<JumpStep, { do: 'route' | 'run' }>) {
  switch (step.do) {
    case 'push':
      return navigationService.goToRoute(step.routeName, step.params);
    case 'pushLocated':
      return reqLocal(() => navigationService.goToRoute(step.routeName, step.params));
    case 'shopCategory': {
      const { category_id, category_name } = step;
      // `shopArea` is read inside the callback, so it sees the position as it is once access is
      // granted and not as it was at the tap.
      return reqLocal(() => navigationService.goToRoute('SearchClassResultPage', { ...shopArea(), category_id, category_name }));
    }
    case 'enter':
      // Not awaited: `enterRouter` shows its own loading failures, as `openPartner` does below.
      return void enterRouter(step.subject);
    case 'partner':
      return void openPartner(step.link);
    case 'toast':
      return Toast.show(step.text);
    case 'openJd':
      return jdOpenAppByUrl(step.url);
    case 'openTaobao':
      return ToviAlbc.authByUrl(step.url);
    case 'openMiniProgram':
      return payBridge.openMiniProgramUserName(step.userName, step.path, appJson.MiniType, '', noop);
  }
}

/** Does what a link does by itself and returns what is left to push or to run. */
export function getJumpRoute(link?: JumpLink | null, businessType?: number): JumpRoute | undefined {
  if (!link) return undefined;
  let left: JumpRoute = {};
  // If several steps leave a route or an action, the last one counts. A link with other steps only
  // leaves an empty object, which `jumpFn` takes as nothing more to do.
  for (const step of readLink(link, businessType)) {
    if (step.do === 'route') left = { routeName: step.routeName, params: step.params };
    else if (step.do === 'run') left = step.action;
    else perform(step);
  }
  return left;
}

/** Opens whatever a link stands for. `businessType` counts for a link without its own. */
export function jumpFn(link?: JumpLink | null, businessType?: number) {
  const target = getJumpRoute(link, businessType);
  if (typeof target === 'function') target();
  else if (target?.routeName) navigationService.openLink(target.routeName, target.params);
}

/** Adds or removes a favourite and says so; `done` runs on success. Always fulfils. */
export async function doCollect(item: FavoriteRecord, done: () => void = noop) {
  const text = item.oldStatus ? '取消收藏' : '收藏';
  try {
    await favoriteApi.doCollect(item);
  } catch {
    Toast.show(`${text}失败`);
    return;
  }
  Toast.show(`${text}成功`);
  // Outside the `try`, so that an error thrown by `done` is not announced as a failed favourite.
  done();
}

export default { jumpFn, getJumpRoute, doCollect };
