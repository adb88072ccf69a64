import { merchantSession } from '~/core/merchantSession';
import { shopStore } from '~/stores/shopStore';
import { shopLoginService } from './login/shopLoginService';

/** Asks what the signed-in merchant may do. False when another one has signed in meanwhile. */
export async function loadRights() {
  const rights = await merchantSession.ask(shopLoginService.user_get_right);
  if (rights) shopStore.applyRights(rights);
  return rights !== undefined;
}
